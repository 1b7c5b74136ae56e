/*
 * Fixes the rules of spelling rating in tables of cases, then the checks on the record of an
 * attempt. Both parts start from a plain valid example and spread a small change over it, so that
 * a failing case points at the changed fields. The record is tested in two ways: through the
 * consistency check alone, by the paths of its issues, and through the whole schema, by their
 * messages.
 */
import { describe, expect, test } from 'vitest'
import { checkSpellingAttemptConsistency, SpellingAttemptRecord } from './spelling-attempt'
import {
  areSpellingThresholdsValid,
  DEFAULT_SPELLING_THRESHOLDS,
  deriveSpellingJudgment,
  scoreSpellingAttempt,
} from './spelling-rating'

/**
 * No hint, not given up and not out of time, so the error count alone decides the judgment.
 */
const plain = {
  letterHintCount: 0,
  abandoned: false,
  timedOut: false,
  thresholds: DEFAULT_SPELLING_THRESHOLDS,
}

// The raw count is given by hand and not worked out from the two words, which is why house and
// jouse can appear with 1, 0 and 4 errors. With 4, one is forgiven and the remaining 3 exceed the
// fuzzy limit of 2. Two slips, as in jousr, forgive nothing.
test.each([
  ['house', 'jouse', 1, 0, 'recognized'],
  ['House', 'jouse', 1, 0, 'recognized'],
  ['house', 'housr', 1, 0, 'recognized'],
  ['house', 'mouse', 1, 1, 'fuzzy'],
  ['house', 'hous', 1, 1, 'fuzzy'],
  ['house', 'jousr', 2, 2, 'fuzzy'],
  ['house', 'jouse', 0, 0, 'recognized'],
  ['house', 'jouse', 4, 3, 'unknown'],
])(
  '%s typed as %s with %i errors counts %i and is %s',
  (target, submittedAnswer, rawErrorCount, rated, judgment) => {
    const score = scoreSpellingAttempt({ ...plain, target, submittedAnswer, rawErrorCount })
    // An exemption is expected exactly where the rated count is below the raw one. With 0 raw
    // errors it must therefore be false, even though the letters differ by a neighbouring key.
    expect(score).toEqual({ judgment, ratedErrorCount: rated, typoExempted: rated < rawErrorCount })
  },
)

// The change is spread last and can replace the count of 0. The second row does so with 3, which
// shows that too many errors outweigh the fuzzy that a hint would leave.
test.each([
  [{ letterHintCount: 1 }, 'fuzzy'],
  [{ letterHintCount: 1, ratedErrorCount: 3 }, 'unknown'],
  [{ abandoned: true }, 'unknown'],
  [{ timedOut: true }, 'unknown'],
])('%j is never better than %s', (change, judgment) => {
  expect(deriveSpellingJudgment({ ...plain, ratedErrorCount: 0, ...change })).toBe(judgment)
})

// 2 and 4 are the highest values allowed. The refused rows break one rule each: equal limits, a
// recognized limit above 2, a fuzzy limit above 4, and a fraction.
test.each([
  [0, 1, true],
  [2, 4, true],
  [1, 1, false],
  [3, 4, false],
  [0, 5, false],
  [0.5, 2, false],
])('thresholds %d and %d', (recognized_max_errors, fuzzy_max_errors, valid) => {
  expect(areSpellingThresholdsValid({ recognized_max_errors, fuzzy_max_errors })).toBe(valid)
})

describe('the record of an attempt', () => {
  const id = '3f2b8c1e-5a4d-4e6f-8a9b-0c1d2e3f4a5b'
  // Typing j for h is a neighbouring slip and is exempted; the missing e is not. Together they
  // give the record a raw count of 2 and a rated count of 1.
  const slip = { position: 0, expected_char: 'h', actual_char: 'j', typo_exempted: true }
  const miss = { position: 4, expected_char: 'e', actual_char: null, typo_exempted: false }
  const policy = {
    version: 'spelling_v1' as const,
    recognized_max_errors: 0,
    fuzzy_max_errors: 2,
    hint_judgment_cap: 'fuzzy' as const,
    terminal_failure_judgment: 'unknown' as const,
  }
  // Its fields must agree with each other, since the first case expects no issue. One rated error
  // under the limits 0 and 2 derives fuzzy, yet the learner may choose recognized, and the final
  // judgment follows that choice. `attempt_error_count` may differ from the raw count.
  const record: SpellingAttemptRecord = {
    schema_version: 1,
    word_id: id,
    book_id: id,
    side: 'study',
    mode: 'planned',
    session_entry_source: 'mode_default',
    form: 'dictation',
    error_mode: 'free_correction',
    errors: [slip, miss],
    raw_error_count: 2,
    rated_error_count: 1,
    attempt_error_count: 5,
    settle_reason: 'answered',
    duration_ms: 4000,
    timeout_limit_ms: null,
    letter_hint_count: 0,
    abandoned: false,
    timed_out: false,
    rating_policy: policy,
    derived_judgment: 'fuzzy',
    user_selected_judgment: 'recognized',
    final_judgment: 'recognized',
    judgment_event_id: id,
    downgrade_corrections: [],
  }
  // These fields have to change together: the cases further down that change only the settle
  // reason or only the choice each bring an issue.
  const skipped = {
    abandoned: true,
    settle_reason: 'skipped',
    derived_judgment: 'unknown',
    user_selected_judgment: null,
    final_judgment: 'fuzzy',
  } as const
  const correction = { judgment_event_id: id, from: 'recognized', to: 'fuzzy', after_reveal_ms: 0 } as const

  // Each row holds a title, the changed fields and the paths of the expected issues. A path
  // appears once for each issue, hence "errors" twice for two exemptions at one position.
  // Thresholds out of range expect no issue here, because the schema reports them, as the last
  // test shows.
  test.each<[string, Partial<SpellingAttemptRecord>, string[]]>([
    ['rated and confirmed', {}, []],
    ['given up', skipped, []],
    ['given up and out of time', { ...skipped, timed_out: true }, ['timed_out']],
    ['traced with hints', { form: 'tracing', letter_hint_count: 1 }, ['letter_hint_count']],
    ['the notebook on the study side', { mode: 'vocabulary' }, ['session_entry_source']],
    ['a recap in another mode', { session_entry_source: 'recap_sweep' }, ['session_entry_source']],
    [
      'two slips forgiven at one place, one of them no slip',
      { errors: [slip, { ...slip, actual_char: 'm' }], rated_error_count: 0, derived_judgment: 'recognized' },
      ['errors', 'errors', 'errors.1.typo_exempted'],
    ],
    ['other counts', { raw_error_count: 3, rated_error_count: 2 }, ['raw_error_count', 'rated_error_count']],
    ['a better judgment than earned', { derived_judgment: 'recognized' }, ['derived_judgment']],
    ['skipped but not given up', { settle_reason: 'skipped' }, ['settle_reason']],
    ['no choice', { user_selected_judgment: null, final_judgment: 'fuzzy' }, ['user_selected_judgment']],
    ['another choice sent', { final_judgment: 'fuzzy' }, ['final_judgment']],
    ['a corrected downgrade', { downgrade_corrections: [correction] }, ['downgrade_corrections']],
    ['thresholds out of range', { rating_policy: { ...policy, fuzzy_max_errors: 0 } }, []],
  ])('%s', (_, change, expected) => {
    // The spread is shallow: a changed `rating_policy` or `errors` replaces the whole field, so a
    // row has to give it in full.
    const issues = checkSpellingAttemptConsistency({ ...record, ...change })
    // The arrays are compared in order, so the order in which issues are found counts too.
    expect(issues.map((issue) => issue.path.join('.'))).toEqual(expected)
  })

  test('its own fields and its consistency are reported together', () => {
    // Neither error is exempted now, so the rated count should be 2 while the record still says 1.
    // Limits of 0 and 0 are invalid, and no issue about the derived judgment is expected beside
    // that.
    const { error } = SpellingAttemptRecord.safeParse({
      ...record,
      errors: [
        { ...miss, expected_char: null },
        { ...slip, actual_char: 'jj', typo_exempted: false },
      ],
      rating_policy: { ...policy, fuzzy_max_errors: 0 },
    })
    expect(error?.issues.map((issue) => issue.message)).toEqual([
      'expected_char and actual_char cannot both be null',
      'must be one Unicode code point',
      'spelling rating thresholds are invalid',
      'rated_error_count does not match errors',
    ])
  })
})
