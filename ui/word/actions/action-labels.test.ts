/*
 * Checks fitLabels without a DOM, by feeding each result back in until it holds, with made-up
 * natural widths for the three levels.
 */
import { expect, it } from 'vitest'
import { fitLabels, fullyLabelled, type LabelFitting } from './action-labels'

const naturalWidths = [300, 200, 100]

/** Measures until nothing changes, as the bar does before it is painted. */
function settle(fitting: LabelFitting, width: number, nameOf = (_level: number) => '加入生词本') {
  let current = fitting
  for (let round = 0; round < 10; round += 1) {
    const naturalWidth = naturalWidths[current.level] ?? 0
    const next = fitLabels(current, { naturalWidth, width, buttonsKey: nameOf(current.level) })
    // An unchanged fitting comes back as the same object, so identity is the sign that it has
    // settled.
    if (next === current) return current
    current = next
  }
  throw new Error('The labels never settle')
}

it.each([
  [300, 0],
  [299.6, 0],
  [250, 1],
  [199, 2],
  [50, 2],
])('a row of %d px has level %d, whatever it had before', (width, level) => {
  expect(settle(fullyLabelled, width).level).toBe(level)
  // Starting from level 2 checks the way back up.
  expect(settle(settle(fullyLabelled, 50), width).level).toBe(level)
})

it('settles also when buttons are called otherwise without their text', () => {
  const nameOf = (level: number) => `level ${level}`
  expect(settle(fullyLabelled, 150, nameOf).level).toBe(2)
  // 250 exceeds the remembered 150, so all labels are tried again: 300 is too wide, 200 fits.
  expect(settle(settle(fullyLabelled, 150, nameOf), 250, nameOf).level).toBe(1)
})

it('keeps its labels folded while the row grows by less than can be seen', () => {
  const folded = settle(fullyLabelled, 250)
  expect(settle(folded, 250.4)).toBe(folded)
})
