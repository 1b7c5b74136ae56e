/*
 * Checks filtering, searching and counting over four words held in memory. One execution serves
 * all tests, which works because neither a run nor a count changes the words.
 */
import { expect, it } from 'vitest'
import type { ListFilterDimension } from './list-filters'
import { localFilterExecution } from './local-filters'

interface Word {
  readonly spelling: string
  readonly status: string
  readonly days?: readonly number[]
}

/**
 * "able" has day 2 twice and "above" has no days, to cover repeated and absent values.
 */
const words: readonly Word[] = [
  { spelling: 'able', status: 'known', days: [1, 2, 2] },
  { spelling: 'about', status: 'fuzzy', days: [2] },
  { spelling: 'above', status: 'fuzzy' },
  { spelling: 'cat', status: 'known', days: [10] },
]
const status: ListFilterDimension<Word> = { key: 'status', label: '状态', of: (word) => word.status }
const day: ListFilterDimension<Word> = { key: 'day', label: '来源', of: (word) => word.days }
const execution = localFilterExecution(words, {
  searchMatch: (word, text) => word.spelling.includes(text),
})

it.each([
  ['everything', [], '', words],
  ['what the search finds', [], 'ab', words.slice(0, 3)],
  ['any value of one filter', [{ dimension: day, values: ['1', '10'] }], '', [words[0], words[3]]],
  [
    'what passes all filters and the search',
    [
      { dimension: day, values: ['2'] },
      { dimension: status, values: ['fuzzy'] },
    ],
    'ab',
    [words[1]],
  ],
])('leaves %s', (_, selections, searchText, left) => {
  expect(execution.run(selections, searchText)).toEqual(left)
})

it('gives the very list while nothing narrows it', () => {
  // `toBe` asks for the same array, not an equal copy.
  expect(execution.run([], '')).toBe(words)
  // Without a `searchMatch` the search text is ignored.
  expect(localFilterExecution(words).run([], 'ab')).toBe(words)
})

it('counts what each option would leave under the other filters and the search', () => {
  const known = [{ dimension: status, values: ['known'] }]
  const hitCountOf = execution.countHits?.([status, day], known, 'ab')
  const counted = (key: string, values: readonly string[]) => values.map((value) => hitCountOf?.(key, value))
  // The choice of 认识's value, "known", is left out for its own filter: "ab" finds three words, one
  // known and two fuzzy.
  expect(counted('status', ['', 'known', 'fuzzy', 'unheard'])).toEqual([3, 1, 2, 0])
  // Here "known" does apply and leaves "able" alone. Its repeated day 2 counts once, and "cat"
  // with day 10 fails the search.
  expect(counted('day', ['', '1', '2', '10'])).toEqual([1, 1, 1, 0])
  // A filter that was not declared has no count, which differs from zero.
  expect(counted('book', [''])).toEqual([undefined])
})
