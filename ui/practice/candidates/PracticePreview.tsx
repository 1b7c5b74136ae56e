import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PagedPractice } from '@/ui/practice/entry-dialog/PracticeModeEntryDialog'
import type { RecordIntent } from '@/ui/session/records/record-intent'

export interface PracticePreviewProps {
  readonly bookId: string
  readonly mode: PagedPractice
  readonly side: Side
  readonly onStart: (intent: RecordIntent['intent'], startWordId?: string) => void
  readonly recordIntent?: RecordIntent | undefined
}

// NOT BUILT
export function PracticePreview({ mode }: PracticePreviewProps) {
  return <p>{mode}</p>
}
