/*
 * Checks, without drawing anything, what practiceAvailability says of a start and how
 * dailyTargetBounds limits the daily target. Each row of the first table changes a few fields of
 * one ready rage start, so a row shows just what makes its answer differ.
 */
import { expect, test } from 'vitest'
import { dailyTargetBounds } from './daily-target'
import { practiceAvailability } from './practice-availability'

const noSkips = {
  skipKnown: false,
  skipJudged: false,
  skipFuzzy: false,
  skipUnknown: false,
  skipAnalysisMarked: false,
  skipMnemonicMarked: false,
}
/**
 * With 20 candidates, 6 words left for today and no failure, these figures alone lead to the ready
 * state.
 */
const figures = { remainingCandidates: 20, remainingToday: 6, isFetching: false, error: null }
const start = {
  scope: null,
  aligning: false,
  rage: figures,
  isPeeking: false,
  freshTotal: 6,
  skipped: 2,
  skipFlags: noSkips,
  onRetry() {},
}

// The order of the checks is part of what is tested: figures that carry an old error but are being
// fetched count as loading, and 0 candidates with 0 left today isn't called a target reached.
test.each([
  ['the words to come', {}, { state: 'ready', willPass: 6, skipped: 2 }],
  ['a record that keeps its own words', { freshTotal: null }, { state: 'ready', willPass: null }],
  [
    'speed practice, whatever is being read',
    { rage: null, isPeeking: true },
    { state: 'ready', willPass: null },
  ],
  [
    'the target of today reached',
    { rage: { ...figures, remainingToday: 0 } },
    { reason: '今天的狂暴目标已完成' },
  ],
  [
    'figures that are read anew',
    { rage: { ...figures, isFetching: true, error: Error() } },
    { state: 'loading' },
  ],
  ['figures that could not be read', { rage: { ...figures, error: Error() } }, { state: 'error' }],
  [
    'no words at all',
    { rage: { ...figures, remainingCandidates: 0, remainingToday: 0 } },
    { adjustTarget: null },
  ],
  [
    'every word skipped',
    { freshTotal: 0, skipFlags: { ...noSkips, skipKnown: true } },
    { state: 'empty', adjustTarget: 'known' },
  ],
  ['a scope that is being read', { scope: { state: 'loading' }, rage: null }, { state: 'loading' }],
] as const)('says of a start: %s', (_case, given, said) => {
  // The spread replaces whole fields, so rows that change one rage figure spread the figures
  // again. Fields that a row doesn't name aren't compared.
  expect(practiceAvailability({ ...start, ...given })).toMatchObject(said)
})

// The baseline wins over the words left: 30 and 20 give 30 to 30. With both unknown the range is 1
// to 1.
test.each([
  [30, 20, { min: 30, max: 30 }],
  [6, 30, { min: 6, max: 30 }],
  [null, null, { min: 1, max: 1 }],
])('a baseline of %s and %s words left bound the daily target', (baseline, left, bounds) => {
  expect(dailyTargetBounds(baseline, left)).toEqual(bounds)
})
