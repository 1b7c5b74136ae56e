/*
 * Checks the notebook's plain rules without drawing anything: how an address is read, how it is
 * turned into a session record and back, how a stored order is parsed, and what can be reviewed or
 * counted. Most cases are tables that pair an input with what must come out, where unusable input
 * is dropped and never raises an error. One helper makes the counts that the last tests share.
 */
import { expect, test } from 'vitest'
import type { VocabularyFilterCounts } from '@/shared/contracts/notebook/figures'
import { ROOTS_HAVE_NO_WORDS_NOTICE } from '@/ui/core/phrases/progress'
import { vocabularyHitCount } from './filter-dimensions'
import { reviewAvailability } from './review-availability'
import {
  searchToVocabularyListState,
  validateLocateSearch,
  validateVocabularySearch,
  vocabularyListStateToSearch,
} from './vocabulary-search'
import { parseVocabularySort } from './vocabulary-sort'

/**
 * Two well-formed ids that differ in the last digit, so a list of them can show both order and
 * duplicates.
 */
const [a, b] = ['0b0e7a3c-1111-4aaa-8aaa-000000000001', '0b0e7a3c-1111-4aaa-8aaa-000000000002']

// A row holds the key, values that must be dropped, and one pair of a usable value and its
// reading. In the last row the unusable x and the second copy of the first id go, and the order of
// the rest stays.
test.each([
  ['q', ['', 5], ['ab', 'ab']],
  ['filter_unknown_count', ['0', '-2', '2.5', '', 'x', true, null], ['3', 3]],
  ['filter_unknown_count', [], [3, 3]],
  ['filter_target_type', ['Word', 'toString', 1], ['base', 'base']],
  ['filter_is_mastered', ['TRUE', 1, ''], ['false', false]],
  ['filter_reviewed', ['no'], ['true', true]],
  ['sort_by', ['marked_count'], ['spelling', 'spelling']],
  ['sort_order', ['asc'], ['ASC', 'ASC']],
  ['vocabulary_ids', ['x,y', '', [a]], [`x,${a},${a},${b}`, `${a},${b}`]],
])('of the address, %s is dropped as %j, and read from %j', (key, dropped, [given, read]) => {
  // One key at a time, so a dropped value must leave an empty search.
  const parsed = (value: unknown) => validateVocabularySearch({ [key]: value })
  for (const value of dropped) expect(parsed(value)).toEqual({})
  expect(parsed(given)).toEqual({ [key]: read })
})

test('the address names the entry to show only by a usable id', () => {
  expect(validateLocateSearch({ locate_word_id: a, locate_target_type: 'root' })).toEqual({
    locate_word_id: a,
    locate_target_type: 'root',
  })
  // Both parts are unusable here: '7' as an id and 'idiom' as a type.
  expect(validateLocateSearch({ locate_word_id: '7', locate_target_type: 'idiom' })).toEqual({})
})

test('a session record gives back the address that it was made from', () => {
  const search = { q: 'ab', filter_reviewed: false, sort_by: 'spelling', sort_order: 'ASC' } as const
  expect(vocabularyListStateToSearch(searchToVocabularyListState(search))).toEqual(search)
  // An empty search comes back with the default order written out, so the round trip is exact just
  // for a search that names its order.
  expect(vocabularyListStateToSearch(searchToVocabularyListState({}))).toEqual({
    sort_by: 'created_at',
    sort_order: 'DESC',
  })
})

// The basis 'marked_count' is still read, as 'unknown_count'. A direction must be in capitals:
// 'asc' falls back to 'DESC' while the basis beside it is kept.
test.each([
  [
    { basis: 'marked_count', direction: 'ASC' },
    { basis: 'unknown_count', direction: 'ASC' },
  ],
  [
    { basis: 'spelling', direction: 'asc' },
    { basis: 'spelling', direction: 'DESC' },
  ],
  [['spelling'], undefined],
  ['spelling', undefined],
])('the stored order %j is read as %j', (stored, sort) => {
  expect(parseVocabularySort(stored)).toEqual(sort)
})

const counted = (words: number): VocabularyFilterCounts => {
  // The total differs from the number of words in most cases, so mixing up the two would show.
  const dimension = { all: 9, values: [{ value: 'word', count: words }] }
  return {
    books: dimension,
    target_types: dimension,
    mastered: dimension,
    reviewed: dimension,
    unknown_count: dimension,
  }
}

// With prefixes chosen the count of 9 words is ignored and 0 is given. No words at all still
// allows a start but gives a reason against reviewing everything, and missing counts leave the
// number undefined.
test.each([
  ['prefix', counted(9), [false, 0, '生词本复习仅支持单词；切换到「单词」或「全部类型」。']],
  ['word', counted(4), [true, 4, undefined]],
  [undefined, counted(0), [true, 0, ROOTS_HAVE_NO_WORDS_NOTICE]],
  [undefined, undefined, [true, undefined, undefined]],
] as const)('of the type %s the learner can review what counts as a word', (type, counts, expected) => {
  const { canStartBatchStudy, batchStudyWordCount, reviewAllDisabledReason } = reviewAvailability(
    { filter_target_type: type },
    counts,
  )
  expect([canStartBatchStudy, batchStudyWordCount, reviewAllDisabledReason]).toEqual(expected)
})

test('a choice that the server does not name leaves nothing', () => {
  const hits = (value: string) => vocabularyHitCount(counted(4), 'target_type', value)
  expect([hits(''), hits('word'), hits('base')]).toEqual([9, 4, 0])
  expect(vocabularyHitCount(undefined, 'target_type', 'word')).toBeUndefined()
})
