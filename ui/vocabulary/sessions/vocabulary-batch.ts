import type { VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import type { VocabularyFilterParams } from '@/ui/word/notebook/list-parameters'
import { isMasteredWord, isWordTargetType, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

interface VocabularyBatch {
  readonly words: readonly VocabularyItem[]
  /** Roots and affixes, which nobody judges. */
  readonly nonWords: readonly VocabularyItem[]
}

/** What of the chosen entries can be studied. Without a choice, all count as chosen. */
export function splitVocabularyBatch(
  items: readonly VocabularyItem[],
  selectedIds: ReadonlySet<string>,
  targetType: VocabularySearch['filter_target_type'] = 'word',
): VocabularyBatch {
  const chosen = selectedIds.size === 0 ? items : items.filter(({ id }) => selectedIds.has(id))
  if (targetType !== 'word') return { words: [], nonWords: chosen }
  const isWord = (item: VocabularyItem) => isWordTargetType(item.target_type_id)
  return { words: chosen.filter(isWord), nonWords: chosen.filter((item) => !isWord(item)) }
}

/** The filters that a session's own judgments change. They choose its words, and must not take any away later. */
type ChangingFilters = Pick<
  VocabularyFilterParams,
  'filter_unknown_count' | 'filter_is_mastered' | 'filter_reviewed'
>

export function fitsFilters(item: VocabularyItem, filters: ChangingFilters): boolean {
  const { filter_unknown_count: threshold, filter_is_mastered, filter_reviewed } = filters
  return (
    (threshold === undefined || item.unknown_count >= threshold) &&
    (filter_is_mastered === undefined || isMasteredWord(item) === filter_is_mastered) &&
    (filter_reviewed === undefined || item.reviewed_in_vocabulary === filter_reviewed)
  )
}

/** By the Day from which a word was added; words without one come last. */
export function inDayOrder(words: readonly VocabularyItem[]): readonly VocabularyItem[] {
  const dayOf = (word: VocabularyItem) => word.source_day_number ?? Number.POSITIVE_INFINITY
  return words.toSorted((one, other) => (dayOf(one) === dayOf(other) ? 0 : dayOf(one) - dayOf(other)))
}
