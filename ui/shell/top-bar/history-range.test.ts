/*
 * Walks moveInHistory through steps, each an index and whether the page is new, and checks whether
 * forward is possible at the end.
 */
import { expect, it } from 'vitest'
import { type HistoryRange, moveInHistory } from './history-range'

it.each([
  [
    'back twice from the third page',
    [
      [1, true],
      [2, true],
      [1, false],
      [0, false],
    ],
    true,
  ],
  [
    'to a new page from there',
    [
      [1, true],
      [2, true],
      [0, false],
      [1, true],
    ],
    false,
  ],
  [
    'to another page in the same place',
    [
      [1, true],
      [2, true],
      [1, false],
      [1, false],
    ],
    true,
  ],
] as const)('forward after going %s', (_, steps, expected) => {
  // In the first case the range ends at index 0 with a maximum of 2.
  let range: HistoryRange = { currentIndex: 0, maxIndex: 0 }
  for (const [index, isNewPage] of steps) range = moveInHistory(range, index, isNewPage)
  expect(range.currentIndex < range.maxIndex).toBe(expected)
})
