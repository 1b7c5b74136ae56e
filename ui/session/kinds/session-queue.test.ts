/*
 * Asks about indexes 1 to 3: of three words, index 2 is the last and 3 the end; without words,
 * both answers stay false.
 */
import { expect, test } from 'vitest'
import { createSessionQueue } from './session-queue'

test('a session without words has neither a last one nor an end', () => {
  const places = (length: number) => {
    const queue = createSessionQueue(length)
    return [1, 2, 3].map((index) => [queue.isLastIndex(index), queue.resolveEndOfSession(index)])
  }
  expect(places(3)).toEqual([
    [false, false],
    [true, false],
    [true, true],
  ])
  expect(places(0)).toEqual([1, 2, 3].map(() => [false, false]))
})
