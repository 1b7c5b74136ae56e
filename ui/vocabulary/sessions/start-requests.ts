import type {
  SessionRecordStartBody,
  StudySessionSettings,
} from '@/shared/contracts/learning/session-records'
import type { VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'

/** What a session takes over from the record that it goes on with. */
export interface RecordConditions extends Pick<StudySessionSettings, 'order' | 'seed'> {}

interface VocabularyStart {
  readonly search: VocabularySearch
  readonly intent?: 'continue' | 'restart' | undefined
  readonly conditions?: RecordConditions | null | undefined
}

// NOT BUILT
/** What the record of a notebook session is opened with; null when nothing in it can be studied. */
export function useVocabularyStartRequest(_start: VocabularyStart): SessionRecordStartBody | null {
  return null
}
