import type { PracticeMode } from '@/ui/session/endpoints/session-kinds'
import type { RecordIntent } from '@/ui/session/records/record-intent'

export interface PracticeModeSessionGateProps {
  readonly bookId: string
  readonly mode: PracticeMode
  readonly recordIntent?: RecordIntent | undefined
  readonly onRecordOpened?: (() => void) | undefined
  /** True when it has dealt with the refusal as a review that is locked. */
  readonly onReviewLocked?: ((error: unknown) => boolean) | undefined
  /** Opens the words that were never judged; smart review only. */
  readonly onOpenJudgmentList?: (() => void) | undefined
}

// NOT BUILT
export function PracticeModeSessionGate({ mode }: PracticeModeSessionGateProps) {
  return <p>{mode}</p>
}
