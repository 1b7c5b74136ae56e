/*
 * Lists the orders that the notebook offers and converts a sort between its forms: a basis with a
 * direction, one string for a select, and the sort_by and sort_order parameters. What was stored
 * is checked field by field before it counts as a sort.
 */
import { isRecord } from '@/shared/contracts/values/record'
import type { VocabularySortParams } from '@/ui/word/notebook/list-parameters'

/** By what the notebook's entries are ordered. */
export interface VocabularySort {
  readonly basis: NonNullable<VocabularySortParams['sort_by']>
  readonly direction: NonNullable<VocabularySortParams['sort_order']>
}

interface VocabularySortOption {
  readonly value: string
  readonly label: string
  readonly sort: VocabularySort
}

/** The newest entry first. */
export const DEFAULT_VOCABULARY_SORT: VocabularySort = { basis: 'created_at', direction: 'DESC' }

/**
 * The options and the current sort get their strings from here, so the two match. created_at with
 * DESC gives "created_at_DESC"; as a basis may itself have an underscore, the way back is a lookup
 * and not a split.
 */
export const sortOptionValue = ({ basis, direction }: VocabularySort): string => `${basis}_${direction}`

const option = (
  basis: VocabularySort['basis'],
  direction: VocabularySort['direction'],
  label: string,
): VocabularySortOption => {
  const sort = { basis, direction }
  return { value: sortOptionValue(sort), label, sort }
}

export const vocabularySortOptions: readonly VocabularySortOption[] = [
  option('created_at', 'DESC', '添加时间 新→旧'),
  option('created_at', 'ASC', '添加时间 旧→新'),
  option('unknown_count', 'DESC', '不认识次数 多→少'),
  option('unknown_count', 'ASC', '不认识次数 少→多'),
  option('spelling', 'ASC', '字母 A-Z'),
  option('spelling', 'DESC', '字母 Z-A'),
]

/** Undefined for what is no sort at all. */
export function parseVocabularySort(stored: unknown): VocabularySort | undefined {
  if (!isRecord(stored)) return undefined
  // Older versions have stored it under this name.
  const basis = stored.basis === 'marked_count' ? 'unknown_count' : stored.basis
  // Each field falls back by itself: a record with marked_count and no direction becomes
  // unknown_count with DESC, and an empty record the default sort.
  return {
    basis: basis === 'unknown_count' || basis === 'spelling' ? basis : 'created_at',
    direction: stored.direction === 'ASC' ? 'ASC' : 'DESC',
  }
}

export function sortFromOptionValue(value: string): VocabularySort {
  // A string that no option has gives the default, so callers get a sort in any case.
  return vocabularySortOptions.find((known) => known.value === value)?.sort ?? DEFAULT_VOCABULARY_SORT
}

export const sortParams = ({ basis, direction }: VocabularySort): Required<VocabularySortParams> => ({
  sort_by: basis,
  sort_order: direction,
})
