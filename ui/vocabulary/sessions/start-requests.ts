import type { PracticeWordOrder, Side } from '@/shared/contracts/learning/enumerations'
import type {
  LearningSessionSource,
  SessionRecordStartBody,
  StudySessionSettings,
} from '@/shared/contracts/learning/session-records'
import { useRecordSettings } from '@/ui/session/records/use-record-settings'
import {
  entryIdsOf,
  searchToVocabularyListState,
  type VocabularySearch,
} from '@/ui/vocabulary/notebook/vocabulary-search'
import { useVocabularyWordOrder } from './word-order'

/** What a session takes over from the record that it goes on with. */
export interface RecordConditions extends Pick<StudySessionSettings, 'order' | 'seed'> {}

type Intent = SessionRecordStartBody['intent']

interface VocabularyStart {
  readonly search: VocabularySearch
  readonly intent?: Intent
  readonly conditions?: RecordConditions | null | undefined
}

/** What the record of a notebook session is opened with; null when nothing in it can be studied. */
export function useVocabularyStartRequest({
  search,
  intent = 'continue',
  conditions,
}: VocabularyStart): SessionRecordStartBody | null {
  const wordOrder = useVocabularyWordOrder()
  // Records know no order of the list: what they call the order by Days is the list's for them.
  const ownOrder: PracticeWordOrder = wordOrder === 'random' ? 'random' : 'day_order'
  const settings = useRecordSettings('vocabulary', {
    order: conditions?.order ?? ownOrder,
    filter: searchToVocabularyListState(search),
  })
  if ((search.filter_target_type ?? 'word') !== 'word') return null
  const vocabulary_ids = [...entryIdsOf(search)]
  return {
    source: { mode: 'vocabulary', ...(vocabulary_ids.length > 0 && { vocabulary_ids }) },
    side: 'review',
    settings: { ...settings, ...(conditions?.seed !== undefined && { seed: conditions.seed }) },
    intent,
  }
}

interface RecapStart {
  readonly words: readonly { readonly word_id: string; readonly book_id?: string | null | undefined }[]
  /** From which recap; null for a session without a record. */
  readonly entry: Extract<LearningSessionSource, { mode: 'recap' }>['entry'] | null
  readonly side: Side
  readonly intent?: Intent
  /** Those of the recap's plan, by `useRecordSettings`. */
  readonly settings: SessionRecordStartBody['settings']
}

/** What the record of a session is opened with whose words a recap has picked; null when there is none to keep. */
export function buildRecapStartRequest({
  words,
  entry,
  side,
  intent = 'continue',
  settings,
}: RecapStart): SessionRecordStartBody | null {
  const book_id = words.find((word) => word.book_id)?.book_id
  if (!book_id || !entry) return null
  const word_ids = words.map(({ word_id }) => word_id)
  return { source: { mode: 'recap', book_id, word_ids, entry }, side, settings, intent }
}
