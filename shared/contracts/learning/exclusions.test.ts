/*
 * Checks how exclusion flags are completed and how response times are bounded before they are
 * sent.
 */
import { expect, test } from 'vitest'
import { normalizeExclusionFlags } from './exclusions'
import { clampResponseTime } from './response-time'

/**
 * Spread first in the expectation, so a row names only the flags that should be on.
 */
const none = {
  excludeJudged: false,
  excludeKnown: false,
  excludeFuzzy: false,
  excludeUnknown: false,
  excludeAnalysisMarked: false,
  excludeMnemonicMarked: false,
}
const judged = { excludeJudged: true, excludeKnown: true, excludeFuzzy: true, excludeUnknown: true }

// Two ratings stay as they are; the third one turns on `excludeJudged`, and `excludeJudged` alone
// turns on all three.
test.each([
  [
    { excludeKnown: true, excludeFuzzy: true },
    { excludeKnown: true, excludeFuzzy: true },
  ],
  [{ excludeKnown: true, excludeFuzzy: true, excludeUnknown: true }, judged],
  [
    { excludeJudged: true, excludeMnemonicMarked: true },
    { ...judged, excludeMnemonicMarked: true },
  ],
])('%j leaves out the same words as its full form', (flags, expected) => {
  expect(normalizeExclusionFlags(flags)).toEqual({ ...none, ...expected })
})

// The last two rows pin the edge: 900,000 ms is still cut to 300,000, one more gives null.
test.each([
  [-5, 0],
  [1200, 1200],
  [900_000, 300_000],
  [900_001, null],
])('a response time of %i ms is sent as %s', (taken, sent) => {
  expect(clampResponseTime(taken)).toBe(sent)
})
