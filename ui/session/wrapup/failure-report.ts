import { StaleAccountError } from './account-guard'

type WrapupStage = 'begin' | 'record' | 'settle'

/** How the end of the session record went: "unneeded" when the session keeps none. */
export type RecordEndResult = 'ended' | 'unneeded' | 'refused'

interface WrapupFailure {
  readonly stage: WrapupStage
  /** It is sent again once the server can be reached. */
  readonly queued: boolean
}

/** How the learner and the developers hear of failures. */
export interface WrapupNotices {
  record(error: unknown, failure: WrapupFailure): void
  showQueued(): void
  /** False when the failure is shown in another way. */
  showUnsaved(error: unknown): boolean
  takeBackUnsaved(): void
}

export type FailureReport = ReturnType<typeof createFailureReport>

/** Says what of one session could not be saved, and takes that back when it was saved after all. */
export function createFailureReport(notices: WrapupNotices) {
  let isRecorded = false
  let saysUnsaved = false
  let isSettled = false
  let recordEnd: RecordEndResult | null = null

  function takeBackOnceSaved(): void {
    if (!saysUnsaved || !isSettled || recordEnd === null || recordEnd === 'refused') return
    saysUnsaved = false
    notices.takeBackUnsaved()
  }

  return {
    report(error: unknown, failure: WrapupFailure): void {
      if (error instanceof StaleAccountError) return
      // The others follow from the first.
      if (!isRecorded) notices.record(error, failure)
      isRecorded = true
      if (failure.queued) notices.showQueued()
      else if (notices.showUnsaved(error) && failure.stage !== 'record') saysUnsaved = true
    },
    settled(): void {
      isSettled = true
      takeBackOnceSaved()
    },
    recordEnded(result: RecordEndResult): void {
      recordEnd = result
      takeBackOnceSaved()
    },
  }
}
