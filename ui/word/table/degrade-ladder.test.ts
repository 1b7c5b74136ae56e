/*
 * Checks how a table gives up columns when a probed one is too narrow, and how it gets them back
 * when it is resized. The first test takes single steps down; the second goes on from such a step
 * to wider, narrower and unknown table widths.
 */
import { expect, it } from 'vitest'
import { type Ladder, resizeLadder, stepDown, unmeasuredLadder } from './degrade-ladder'

/**
 * The definition needs 4 × 16 = 64 px, and the word 120 less a tolerance of 0.5.
 */
const columns = { showPhonetic: true, showDefinition: true, wordColumnWidth: 120, rootFontSize: 16 }
const at = (step: Ladder['step'], tableWidth = 500): Ladder => ({ ...unmeasuredLadder, step, tableWidth })

it.each([
  ['enough for the definition', columns, 'full', 64, 'full', Number.POSITIVE_INFINITY],
  ['too little for the definition', columns, 'full', 60, 'without-phonetic', 504],
  ['still too little', columns, 'without-phonetic', 40, 'without-definition', 524],
  ['no phonetic to give up', { ...columns, showPhonetic: false }, 'full', 60, 'without-definition', 504],
  [
    'enough for the word',
    columns,
    'without-definition',
    119.5,
    'without-definition',
    Number.POSITIVE_INFINITY,
  ],
  ['too little for the word', columns, 'without-definition', 100, 'wrap-word', 520],
  ['no definition', { ...columns, showDefinition: false }, 'full', 100, 'without-phonetic', 520],
  ['words alone', { ...columns, showDefinition: false }, 'without-phonetic', 100, 'wrap-word', 520],
  ['nothing left to give up', columns, 'wrap-word', 0, 'wrap-word', Number.POSITIVE_INFINITY],
] as const)('answers %s', (_case, shown, step, probedWidth, next, restoreWidth) => {
  // Where the step changes, the restore width is the table's width plus what was missing: 500 + 64
  // − 60 = 504.
  expect(stepDown(at(step), shown, probedWidth)).toEqual({ step: next, tableWidth: 500, restoreWidth })
})

it('tries again with everything once the table is as wide as the last step missed', () => {
  const narrow = stepDown(at('without-definition'), columns, 100)
  expect(resizeLadder(narrow, 519).step).toBe('wrap-word')
  expect(resizeLadder(narrow, 520)).toEqual(at('full', 520))
  // A width of 0 means not known, so the very same ladder comes back.
  expect(resizeLadder(narrow, 0)).toBe(narrow)
  expect(stepDown(at('full', 0), columns, 0).step).toBe('full')
})
