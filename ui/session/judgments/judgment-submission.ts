/*
 * Takes a judgment from a session screen to the outbox or straight to the server, then tells the
 * clock, the figures, the notebook and the learner what follows from the result. submit builds the
 * request from the session as it stands at that moment and hands it to submitRequest, which
 * registers it as under way until everything has been told. The resilience option chooses the
 * path: offline-queue stores before sending, throw only sends. A conflicting answer is returned
 * without any follow-up, and a failure that isn't kept for later rejects.
 */
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { perfNow, recordPerfMark } from '@/ui/session/clock/perf-marks'
import type { SessionTimes } from '@/ui/session/clock/session-times'
import type { NotebookEffect } from '@/ui/word/notebook/use-settlement-feedback'
import { type Delivery, type DeliveryDependencies, deliverJudgment } from './judgment-delivery'
import type { JudgmentInput, SubmissionResult, SubmitJudgment, SubmitOptions } from './judgment-input'
import { isResponseAccepted } from './judgment-outcomes'
import { buildJudgmentRequest, type JudgingSession } from './judgment-request'
import { trackJudgment } from './judgments-under-way'
import { createOfflineNotices } from './offline-notices'

interface SubmitRequestOptions extends SubmitOptions {
  readonly round?: string | undefined
  readonly wordLabel?: string | undefined
}

export interface JudgmentSubmission {
  readonly buildRequest: (input: JudgmentInput) => JudgmentRequest
  readonly submitRequest: (
    request: JudgmentRequest,
    options: SubmitRequestOptions,
  ) => Promise<SubmissionResult>
  readonly submit: SubmitJudgment
}

interface SubmissionDependencies extends DeliveryDependencies {
  /** As the screen shows it now. */
  readonly session: () => JudgingSession
  /** False once another learner has signed in than the one who began the session. */
  readonly isOwnSession: () => boolean
  readonly onSessionTime: (answer: SessionTimes) => void
  readonly refreshFigures: () => void
  readonly noticeNotebook: (facts: NotebookEffect) => void
}

/** Sends the judgments of one session screen, and lets the learner, the clock and the figures know what came of it. */
export function createJudgmentSubmission(dependencies: SubmissionDependencies): JudgmentSubmission {
  const { session, send, onSessionTime, refreshFigures, noticeNotebook } = dependencies
  // Lives as long as this submission, because it remembers what has already been said and which
  // words were put in the notebook. A new one for each judgment would repeat the notices.
  const notices = createOfflineNotices()

  function deliver(request: JudgmentRequest, options: SubmitRequestOptions): Promise<Delivery> {
    if (options.resilience === 'offline-queue') return deliverJudgment(dependencies, request, options)
    return send(request).then((response) => ({ status: 'submitted', request, response }))
  }

  function noticeAnswer(request: JudgmentRequest, response: JudgeResponse, wordLabel?: string): void {
    const autoAdded = response.auto_added_to_vocabulary === true
    const autoRemovedVocabularyId = response.auto_removed_vocabulary_id ?? null
    // An addition goes before a removal if an answer should report both.
    if (autoAdded) notices.notebookChanged(request.word_id, 'added')
    else if (autoRemovedVocabularyId !== null) notices.notebookChanged(request.word_id, 'removed')
    noticeNotebook({ isCorrection: request.is_correction, autoAdded, autoRemovedVocabularyId, wordLabel })
  }

  async function deliverAndTell(
    request: JudgmentRequest,
    options: SubmitRequestOptions,
  ): Promise<SubmissionResult> {
    // Comes before anything is stored or sent, so a judgment can't end up under the account of
    // another learner.
    if (!dependencies.isOwnSession()) throw createClientFailure('session-boundary')
    const startedAt = perfNow()
    // From here on use delivery.request: the outbox may have given it a later position than the
    // request passed in.
    const delivery = await deliver(request, options)
    if (delivery.status === 'submitted') {
      if (!isResponseAccepted(delivery.response)) return delivery
      onSessionTime(delivery.response)
    }
    if (!options.suppressPerf) markDuration(delivery, startedAt, options.round)
    // Runs for a waiting judgment too, as that counts as done.
    refreshFigures()

    if (delivery.status === 'submitted') {
      noticeAnswer(delivery.request, delivery.response, options.wordLabel)
      return delivery
    }
    if (delivery.hearing === 'kept') notices.judgmentKept(delivery.request)
    // Covers kept and notebook alike, so a word leaving the notebook is told even when no promise
    // of keeping can be made.
    if (delivery.hearing !== 'nothing') notices.notebookChangeAhead(delivery.request)
    // Leaves out the hearing, which only matters for the notices here.
    return { status: 'offline', request: delivery.request }
  }

  const buildRequest = (input: JudgmentInput) => buildJudgmentRequest(session(), input)
  // Tracks the whole of deliverAndTell and not just the sending, so whoever waits for the judgment
  // to land goes on after the clock and the figures have been told.
  const submitRequest = (request: JudgmentRequest, options: SubmitRequestOptions) =>
    trackJudgment(request, deliverAndTell(request, options))

  return {
    buildRequest,
    submitRequest,
    submit: (input, options) =>
      submitRequest(buildRequest(input), { ...options, round: input.round, wordLabel: input.wordLabel }),
  }
}

/**
 * The duration includes storing as well as sending. Any judgment but unknown counts as recognized,
 * so fuzzy does too.
 */
function markDuration({ request, status }: Delivery, startedAt: number, round: string | undefined): void {
  recordPerfMark('judgment', {
    durationMs: Math.round(perfNow() - startedAt),
    recognized: request.judgment !== 'unknown',
    wordId: request.word_id,
    round: round ?? null,
    mode: request.mode,
    offlineQueued: status === 'offline',
  })
}
