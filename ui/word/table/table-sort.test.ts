/*
 * Checks the cycle of a header's clicks and the order of rows, which a helper boils down to a
 * string of ids.
 */
import { expect, it } from 'vitest'
import { nextSort, orderRows } from './table-sort'
import type { WordTableRowRecord, WordTableSortColumn } from './word-table'

/**
 * Rows 1 and 3 tie on the word, and rows 2 and 4 lack a phonetic, one as undefined and one as
 * null.
 */
const rows: readonly WordTableRowRecord[] = [
  { id: '1', word: 'able', phonetic: '/b/' },
  { id: '2', word: 'Zoo' },
  { id: '3', word: 'able', phonetic: '/a/' },
  { id: '4', word: 'bee', phonetic: null },
]

const order = (
  orderedBy: WordTableSortColumn | undefined,
  direction?: 'asc' | 'desc',
  getSortValue?: (row: WordTableRowRecord) => number | null | undefined,
) =>
  orderRows({ rows, orderedBy, direction, getSortValue })
    .map(({ id }) => id)
    .join('')

it('steps a column upwards, downwards and back, and starts anew with another', () => {
  const up = nextSort(null, 'word')
  const down = nextSort(up, 'word')
  expect([up, down, nextSort(down, 'word'), nextSort(down, 'phonetic')]).toEqual([
    { columnId: 'word', direction: 'asc' },
    { columnId: 'word', direction: 'desc' },
    null,
    { columnId: 'phonetic', direction: 'asc' },
  ])
})

it('sorts text by its character codes, and leaves equal rows as they were given', () => {
  expect(order(undefined)).toBe('1234')
  // "Z" has code 90 and "a" has 97, so Zoo comes before able.
  expect(order('word', 'asc')).toBe('2134')
  expect(order('word', 'desc')).toBe('4132')
  // A missing phonetic counts as empty text, so it comes first upwards and last downwards.
  expect(order('phonetic', 'asc')).toBe('2431')
  expect(order('phonetic', 'desc')).toBe('1324')
})

it("sorts by the caller's values, with rows that have none last in both directions", () => {
  const values = new Map([
    ['1', 10],
    ['3', 9],
    ['4', 11],
  ])
  const rankOf = ({ id }: WordTableRowRecord) => values.get(id) ?? null
  // As text, 9 would come after 11.
  expect(order('word', 'asc', rankOf)).toBe('3142')
  expect(order('word', 'desc', rankOf)).toBe('4132')
  // Undefined falls back to the column's own text, unlike null.
  expect(order('word', 'asc', () => undefined)).toBe('2134')
})
