/*
 * Checks how a record's position becomes an index in the page's words, and that both helpers cope
 * with words that are missing, repeated or unlisted.
 */
import { expect, test } from 'vitest'
import { rosterIndexForPosition, rosterPositionAfter } from './roster-index'
import { orderByRecordRoster } from './roster-order'

test.each([
  ['at the start', [{}, {}, {}], 0, 0],
  ['in the middle', [{}, {}, {}], 2, 2],
  ['past the end', [{}, {}, {}], 3, 3],
  ['at a word that is no longer there', [{ roster_index: 0 }, { roster_index: 4 }], 2, 1],
  ['behind the last word', [{ roster_index: 0 }, { roster_index: 4 }], 5, 2],
])('a position %s', (_name, words, position, index) => {
  expect(rosterIndexForPosition(words, position)).toBe(index)
  // No word before the index may lie beyond the position. With roster indexes 0 and 4 and position
  // 2 the index is 1, and the word before it ends at 0 + 1.
  expect(words.slice(0, index).every((_, passed) => rosterPositionAfter(words, passed) <= position)).toBe(
    true,
  )
})

test.each([
  ['from its start', 0, 0],
  ['from a word that the page lacks', 1, 1],
  ['from its last word', 3, 2],
  ['with all of it passed', 4, 3],
])('a record’s words in its order, %s', (_name, position, startIndex) => {
  // The second 'c' is ignored, while 'gone' still uses up index 1. Position 1 therefore leads to
  // 'a' at roster index 2, which is the second word.
  const order = orderByRecordRoster(
    ['a', 'b', 'c', 'unlisted'],
    (id) => id,
    ['c', 'gone', 'a', 'b', 'c'],
    position,
  )
  expect(order.words).toEqual(['c', 'a', 'b'])
  expect([...order.rosterIndexById]).toEqual([
    ['c', 0],
    ['a', 2],
    ['b', 3],
  ])
  expect(order).toMatchObject({ startIndex, walkedThrough: startIndex === 3 })
})
