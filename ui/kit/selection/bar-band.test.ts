/*
 * Checks the pure arithmetic that places the selection bar, with plain numbers and no page.
 */
import { expect, it } from 'vitest'
import { anchorOffset, moveIntoBand, visibleBand } from './bar-band'

it('sees what neither the window nor anything around the list cuts off', () => {
  const column = { left: 200, right: 700 }
  const scrolled = { left: -80, right: 900 }
  expect(visibleBand(800, [scrolled])).toEqual({ left: 0, right: 800 })
  expect(visibleBand(800, [scrolled, column])).toEqual(column)
})

it.each([
  ['inside', { left: 120, right: 180 }, 0],
  ['over the left end', { left: 90, right: 180 }, 10],
  ['over the right end', { left: 120, right: 230 }, -30],
  ['over both ends, where the left one counts', { left: 90, right: 230 }, 10],
])('moves a bar %s', (_, bar, move) => {
  // A bar from 90 to 230 misses the band by 10 and by -30; the left end wins.
  expect(moveIntoBand(bar, { left: 100, right: 200 })).toBe(move)
})

it('follows a list that is shorter or narrower than its area', () => {
  const area = { left: 0, right: 1000, bottom: 600 }
  // 199.6 rounds to 200, and the centres 300.3 and 500 differ by -199.7.
  expect(anchorOffset(area, { left: 0, right: 600.6, bottom: 400.4 })).toEqual({ lift: 200, shift: -200 })
  // An anchor ending 40 px lower gives no negative lift.
  expect(anchorOffset(area, { left: 0, right: 999.9, bottom: 640 })).toEqual({ lift: 0, shift: 0 })
})
