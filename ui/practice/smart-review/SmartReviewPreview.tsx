import type { RecordIntent } from '@/ui/session/records/record-intent'

export interface SmartReviewPreviewProps {
  readonly bookId: string
  readonly onStart: (intent: RecordIntent['intent']) => void
  readonly recordIntent?: RecordIntent | undefined
  /** The learner goes on past today's soft target. */
  readonly beyondTarget?: boolean | undefined
  readonly onContinueBeyondTarget?: (() => void) | undefined
  /** Opens the words that were never judged. */
  readonly onOpenJudgmentList?: (() => void) | undefined
}

// NOT BUILT
export function SmartReviewPreview(_props: SmartReviewPreviewProps) {
  return null
}
