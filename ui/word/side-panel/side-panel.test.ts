/*
 * Checks with plain numbers, and without a browser, when a title sticks or comes back and how long
 * the rail's ticks are.
 */
import { expect, it } from 'vitest'
import { previewRailTickScale } from './preview-rail-scale'
import { staysStuck, stickThresholds } from './sticky-topic'

it('lets the title stick and come back at offsets that lie apart', () => {
  // Gives 122 to stick and 118 to come back; between the two the title stays as it is.
  const thresholds = stickThresholds(120, 4)
  const after = (isStuck: boolean, offset: number) => staysStuck(isStuck, offset, thresholds)
  expect([after(false, 122), after(false, 123)]).toEqual([false, true])
  expect([after(true, 118), after(true, 117), after(true, 0)]).toEqual([true, false, false])
  // A title at the very top must come back there.
  expect(staysStuck(true, 0, stickThresholds(1, 4))).toBe(false)
})

it('draws ticks the longer, the nearer they are to the highlighted one', () => {
  const scales = (highlighted: number) =>
    [0, 1, 2, 3, 4, 5, 6].map((i) => previewRailTickScale(i, highlighted))
  expect(scales(2)).toEqual([0.5, 0.75, 1, 0.75, 0.5, 0.375, 0.375])
  // With -1 even the first tick, only one step away, stays at the shortest.
  expect(new Set(scales(-1))).toEqual(new Set([0.375]))
})
