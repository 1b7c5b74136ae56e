/*
 * Wraps the general judgment submission for a planned Day. It adds the book, the day number and
 * the visit to each judgment, and supplies the account, attempt and visit that identify its
 * receipt. The ids of visit and attempt come through functions, since they can change between
 * renders.
 */
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { SessionTimes } from '@/ui/session/clock/session-times'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import type { JudgmentInput, SubmitOptions } from '@/ui/session/judgments/judgment-input'
import { useJudgmentSubmission } from '@/ui/session/judgments/use-judgment-submission'
import type { usePlannedDayAttempt } from './use-planned-day-attempt'

interface AttemptSubmissionOptions {
  readonly day: PlannedDay
  readonly attempt: Pick<ReturnType<typeof usePlannedDayAttempt>, 'autoAddVocabulary' | 'readVisitId'>
  /** Of the attempt that the screen shows now. */
  readonly readAttemptId: () => string | undefined
  readonly onSessionTime: (times: SessionTimes) => void
}

/** Submits the judgments of a planned Day as made on the learner's present visit to it. */
export function useAttemptSubmission(options: AttemptSubmissionOptions) {
  const { day, attempt, readAttemptId, onSessionTime } = options
  const { bookId, mode: side, dayNumber } = day
  const { autoAddVocabulary, readVisitId } = attempt
  const visitId = () => readVisitId() ?? undefined
  const submission = useJudgmentSubmission({
    mode: 'planned',
    side,
    autoAddVocabulary,
    onSessionTime,
    // Evaluated when called, so the receipt gets the ids of that moment and not those of the last
    // render.
    receiptIdentity: () => ({ userId: activeAccountId(), attemptId: readAttemptId(), visitId: visitId() }),
  })
  return {
    // The Day's own fields come after the spread and so win over fields of the same name in
    // `input`.
    submit: (input: JudgmentInput, how: SubmitOptions) =>
      submission.submit({ ...input, bookId, dayNumber, visitId: visitId() }, how),
  }
}
