/*
 * Checks when a pointer's path counts as heading into a submenu's panel, and how long the tracker
 * remembers its points.
 */
import { expect, it } from 'vitest'
import { isHeadingInto, pointerAimTracker } from './submenu-aim'

const right = { left: 200, right: 320, top: 100, bottom: 200 }
const left = { left: -120, right: 0, top: 100, bottom: 200 }

it.each([
  ['down and right, towards the panel', right, [20, 112], [100, 140], true],
  ['straight down', right, [20, 112], [20, 140], false],
  ['past the lower edge of the panel', right, [20, 112], [40, 140], false],
  ['away from the panel', right, [100, 112], [20, 118], false],
  ['towards a panel on the left', left, [180, 112], [100, 140], true],
] as const)('reads where the pointer is heading: %s', (_, panel, [fromX, fromY], [toX, toY], heading) => {
  // Row one climbs 28 over 80, so its line meets x = 200 at y = 175, within 100 to 200.
  expect(isHeadingInto(panel, { x: fromX, y: fromY }, { x: toX, y: toY })).toBe(heading)
})

it('forgets where the pointer was more than a tenth of a second ago', () => {
  const tracker = pointerAimTracker()
  tracker.add({ x: 0, y: 0, time: 1000 })
  tracker.add({ x: 5, y: 5, time: 1060 })
  // At 1100 the first point is exactly 100 old and still counts; at 1101 it is gone.
  expect(tracker.oldest(1100)?.x).toBe(0)
  expect(tracker.oldest(1101)?.x).toBe(5)
  expect(tracker.oldest(1161)).toBeUndefined()
})
