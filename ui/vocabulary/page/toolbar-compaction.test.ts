/*
 * Checks when the toolbar folds and when it tries its full layout again, with widths given as
 * plain numbers.
 */
import { expect, it } from 'vitest'
import { expandedToolbar, fitToolbar, type ToolbarRoom } from './toolbar-compaction'

const room = (availablePx: number, neededPx: number, contentKey = '000'): ToolbarRoom => ({
  availablePx,
  neededPx,
  contentKey,
})
const paused = { isResizing: false }
const resizing = { isResizing: true }

/** Folded at 600 px, where it has needed 500 since. */
const compact = fitToolbar(fitToolbar(expandedToolbar, room(600, 700), resizing), room(600, 500), paused)

it('folds at once where there is too little room, but not for a rounding', () => {
  expect(compact.layout).toBe('compact')
  // 700 is not more than 699.5 plus the tolerance of 0.5, so the same object comes back.
  expect(fitToolbar(expandedToolbar, room(699.5, 700), paused)).toBe(expandedToolbar)
})

it.each([
  ['there is more room', room(601, 500), 'expanded'],
  ['its controls have become smaller', room(600, 499), 'expanded'],
  ['it has other content', room(600, 500, '0,000'), 'expanded'],
  ['nothing has changed', room(600, 500), 'compact'],
  ['there is less room and its controls are larger', room(580, 520), 'compact'],
])('once compact, tries again when %s, after the window has come to rest', (_, now, layout) => {
  expect(fitToolbar(compact, now, resizing)).toBe(compact)
  expect(fitToolbar(compact, now, paused).layout).toBe(layout)
})
