/*
 * Checks which pass methods a Day offers by its mode and entry status, and what becomes of a wish
 * to spell.
 */
import { expect, test } from 'vitest'
import { browseKindOf, coerceDayPassMethod, dayPassMethods } from './day-pass-methods'

// The last column is the outcome of asking for spelling: a review Day doesn't offer it and falls
// back to judgment.
test.each([
  ['study', 'start', 'attempt', ['judgment', 'spelling', 'browse'], 'spelling'],
  ['study', 'restart', 'revisit', ['judgment', 'spelling', 'browse'], 'spelling'],
  ['review', 'continue', null, ['judgment'], 'judgment'],
  ['review', 'restart', 'revisit', ['judgment', 'browse'], 'judgment'],
] as const)('a %s Day at "%s"', (mode, status, browseKind, methods, whenSpelt) => {
  const day = { mode, session_entry: { status } }
  expect(browseKindOf(day)).toBe(browseKind)
  expect(dayPassMethods(day)).toEqual(methods)
  expect(coerceDayPassMethod('spelling', day)).toBe(whenSpelt)
})
