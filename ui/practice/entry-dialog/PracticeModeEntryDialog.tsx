import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecordIntent } from '@/ui/session/records/record-intent'

/** Modes that are started from a page of their book's words. */
export type PagedPractice = 'rage' | 'speed'

export interface PracticeModeEntryDialogProps {
  /** Null while it is closed. */
  readonly mode: PagedPractice | null
  readonly bookId: string
  readonly side: Side
  readonly onOpenChange: (open: boolean) => void
  readonly onStart: (mode: PagedPractice, intent: RecordIntent['intent']) => void
  readonly recordIntent?: RecordIntent | undefined
  readonly startWordId?: string | undefined
  readonly onScopeNoticePendingChange?: ((pending: boolean) => void) | undefined
}

// NOT BUILT
export function PracticeModeEntryDialog(_props: PracticeModeEntryDialogProps) {
  return null
}
