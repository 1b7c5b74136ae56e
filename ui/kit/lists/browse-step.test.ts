/*
 * Checks arrow steps inside a list, at both its ends, with nothing selected and with no entries.
 */
import { expect, it } from 'vitest'
import { browseStep } from './browse-step'

it.each([
  ['ArrowDown', 0, 3, 1],
  ['ArrowDown', 2, 3, null],
  ['ArrowUp', 2, 3, 1],
  ['ArrowUp', 0, 3, null],
  ['ArrowUp', -1, 3, 0],
  ['ArrowDown', -1, 0, null],
])('%s from entry %i of %i leads to %s', (key, current, total, target) => {
  expect(browseStep(key, current, total)).toBe(target)
})
