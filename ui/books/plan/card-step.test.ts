import { expect, it } from 'vitest'
import { cardStep } from './card-step'

/**
 *  0  1  2
 *  3  4  5
 *  6  7
 */
const grid = { columns: 3, count: 8 }

it.each([
  [4, { ArrowLeft: 3, ArrowRight: 5, ArrowUp: 1, ArrowDown: 7, Home: 0, End: 7, Enter: null }],
  // A row ends where it ends.
  [3, { ArrowLeft: 3 }],
  [2, { ArrowRight: 2, ArrowUp: 2 }],
  [7, { ArrowRight: 7, ArrowDown: 7 }],
  // No card lies under this one.
  [5, { ArrowDown: 5 }],
])('steps from card %i', (index, steps) => {
  const taken = Object.keys(steps).map((key) => [key, cardStep(key, index, grid)])
  expect(Object.fromEntries(taken)).toEqual(steps)
})
