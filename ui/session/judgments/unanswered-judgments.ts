import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { OfflineOutbox, OutboxTicket, SendOutcome } from '@/ui/core/outbox/outbox-engine'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { SubmissionResult } from './judgment-input'
import { isSubmissionAccepted } from './judgment-outcomes'
import type { JudgmentSubmission } from './judgment-submission'
import { trackJudgment } from './judgments-under-way'

interface Unanswered {
  readonly request: JudgmentRequest
  /** Null when it could not be stored, or waits in the outbox already. */
  readonly ticket: Promise<OutboxTicket | null>
  isSending: boolean
  /** Nobody is there any more who would send it again. */
  isLeft: boolean
}

interface UnansweredParts {
  readonly outbox: Pick<OfflineOutbox, 'admit' | 'concludeOnline'>
  /** Who judges. */
  readonly userId: string | null
  readonly submitRequest: JudgmentSubmission['submitRequest']
}

export type UnansweredJudgments = ReturnType<typeof createUnansweredJudgments>

/**
 * For a screen on which the learner sends a judgment again that the server has not answered. Until then it is stored:
 * when the learner leaves instead, signs out or ends the application, the outbox brings it to the server.
 */
export function createUnansweredJudgments({ outbox, userId, submitRequest }: UnansweredParts) {
  const unanswered = new Map<string, Unanswered>()
  let isScreenGone = false

  async function store(request: JudgmentRequest, wordLabel?: string): Promise<OutboxTicket | null> {
    if (userId === null) return null
    try {
      const credential = { userId, permit: null }
      const admitted = await outbox.admit({
        credential,
        request,
        how: 'route',
        knownOffline: false,
        wordLabel,
      })
      return admitted.kind === 'online' ? admitted.ticket : null
    } catch (error) {
      console.error('判断没有存入本机:', error)
      return null
    }
  }

  async function conclude({ request, ticket }: Unanswered, outcome: SendOutcome): Promise<void> {
    unanswered.delete(request.event_id)
    const stored = await ticket
    if (!stored) return
    await outbox
      .concludeOnline(stored, outcome)
      .catch((error) => console.error('判断结果没有记入离线队列:', error))
  }

  function unansweredOf(request: JudgmentRequest, wordLabel?: string): Unanswered {
    const known = unanswered.get(request.event_id)
    if (known) return known
    const added = { request, ticket: store(request, wordLabel), isSending: false, isLeft: false }
    unanswered.set(request.event_id, added)
    return added
  }

  async function send(request: JudgmentRequest, options: SubmitHow): Promise<SubmissionResult> {
    const judgment = unansweredOf(request, options.wordLabel)
    judgment.isSending = true
    try {
      const result = await submitRequest(request, { ...options, resilience: 'throw' })
      const isAccepted = result.status === 'submitted' && isSubmissionAccepted(result)
      void conclude(
        judgment,
        isAccepted ? { kind: 'accepted', response: result.response } : { kind: 'rejected' },
      )
      return result
    } catch (error) {
      judgment.isSending = false
      if (classifyReplayFailure(error, request.event_id) === 'fail')
        void conclude(judgment, { kind: 'rejected' })
      else if (judgment.isLeft || isScreenGone) await conclude(judgment, { kind: 'unknown' })
      throw error
    }
  }

  /** What was not answered is left to the outbox; what is on its way, if it fails. */
  function leave(): void {
    for (const judgment of [...unanswered.values()]) {
      judgment.isLeft = true
      if (!judgment.isSending) void trackJudgment(judgment.request, conclude(judgment, { kind: 'unknown' }))
    }
  }

  return {
    /** Fails when the server can't be reached or refuses; the same request may then be sent again. */
    send: (request: JudgmentRequest, options: SubmitHow = {}) =>
      trackJudgment(request, send(request, options)),
    leave,
    screenAppears(): void {
      isScreenGone = false
    },
    screenGoes(): void {
      isScreenGone = true
      leave()
    },
  }
}

type SubmitHow = Omit<Parameters<JudgmentSubmission['submitRequest']>[1], 'resilience'>
