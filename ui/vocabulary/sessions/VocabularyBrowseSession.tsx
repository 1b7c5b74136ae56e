import type { Side } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

export interface VocabularyBrowseSessionProps {
  readonly items: readonly VocabularyItem[]
  readonly isLoading: boolean
  readonly error: Error | null
  readonly entry: 'vocabulary' | 'recap'
  readonly record: SessionRecordStartBody | null
  readonly onExit: () => void
  readonly side?: Side | undefined
}

// NOT BUILT
/** Entries of the notebook to be read, not judged. */
export function VocabularyBrowseSession(_props: VocabularyBrowseSessionProps) {
  return null
}
