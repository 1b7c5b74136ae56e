import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { OfflineOutbox } from '@/ui/core/outbox/outbox-engine'
import { chainKey } from '@/ui/core/outbox/outbox-item'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { SubmissionResult } from './judgment-input'
import type { JudgmentSubmission } from './judgment-submission'
import { trackJudgment } from './judgments-under-way'

interface UnansweredParts {
  readonly outbox: Pick<OfflineOutbox, 'admit'>
  /** Who judges. */
  readonly userId: string | null
  readonly submitRequest: JudgmentSubmission['submitRequest']
}

type SubmitHow = Omit<Parameters<JudgmentSubmission['submitRequest']>[1], 'resilience'>

export type UnansweredJudgments = ReturnType<typeof createUnansweredJudgments>

/**
 * For a screen on which the learner sends a judgment again that has failed. When the learner leaves instead, the outbox
 * brings it to the server.
 */
export function createUnansweredJudgments({ outbox, userId, submitRequest }: UnansweredParts) {
  /** By event id. */
  const unanswered = new Map<string, Parameters<typeof keep>>()
  let leftSessionId: string | undefined
  /** Of these the outbox has a judgment, which must not come after a later one. */
  const leftChains = new Set<string | undefined>()

  async function keep(request: JudgmentRequest, wordLabel?: string): Promise<SubmissionResult> {
    if (userId === null) throw createClientFailure('local-storage')
    const credential = { userId, permit: null }
    await outbox.admit({ credential, request, how: 'queue', knownOffline: false, wordLabel })
    return { status: 'offline', request }
  }

  /**
   * The server keeps of a word what it hears last. What it has not answered may still be on its way there, or go out
   * when the learner leaves, so it is told of that first.
   */
  async function submitInOrder(request: JudgmentRequest, options: SubmitHow): Promise<SubmissionResult> {
    for (const [earlier, wordLabel] of [...unanswered.values()]) {
      if (chainKey(earlier) !== chainKey(request)) continue
      await submitRequest(earlier, { wordLabel, suppressPerf: true, resilience: 'throw' }).catch(
        (error: unknown) => {
          if (classifyReplayFailure(error, earlier.event_id) !== 'fail') throw error
        },
      )
      unanswered.delete(earlier.event_id)
    }
    if (leftChains.has(chainKey(request))) return keep(request, options.wordLabel)
    return submitRequest(request, { ...options, resilience: 'throw' })
  }

  async function send(request: JudgmentRequest, options: SubmitHow): Promise<SubmissionResult> {
    const { event_id, session_id } = request
    const { wordLabel, forceOffline } = options
    if (forceOffline) return keep(request, wordLabel)
    unanswered.delete(event_id)
    try {
      return await submitInOrder(request, options)
    } catch (error) {
      if (classifyReplayFailure(error, event_id) === 'fail') throw error
      if (session_id === leftSessionId) return keep(request, wordLabel)
      unanswered.set(event_id, [request, wordLabel])
      throw error
    }
  }

  return {
    /** Fails when the server can't be reached or refuses; the same request may then be sent again. */
    send: (request: JudgmentRequest, options: SubmitHow = {}) =>
      trackJudgment(request, send(request, options)),

    /** Whether the server may have heard of another judgment than the saved one, or is still to. */
    hasChangeOf: (eventId: string) =>
      [...unanswered.values()].some(([request]) => request.corrected_event_id === eventId),

    /** Gives what the outbox has from now on. It also gets what is still on its way in that session, if it fails. */
    leave(sessionId: string): readonly JudgmentRequest[] {
      leftSessionId = sessionId
      const left = [...unanswered.values()]
      unanswered.clear()
      for (const [request] of left) leftChains.add(chainKey(request))
      for (const [request, wordLabel] of left) void trackJudgment(request, keep(request, wordLabel))
      return left.map(([request]) => request)
    },
  }
}
