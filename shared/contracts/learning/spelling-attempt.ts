/*
 * Describes the record of one spelling attempt and checks that its facts agree with each other.
 * `attemptFields` holds the shape, and `reportInconsistencies` runs the cross-field checks, which
 * pass each contradiction to a `report` callback. The same checks serve two callers: the exported
 * schema, which runs them while parsing, and `checkSpellingAttemptConsistency`, which collects the
 * issues for a record that already has the right shape. Counts and judgments are worked out again
 * from the error list and the rating policy, then compared with what the record says.
 */
import { count, id, type ReportIssue, withRules, z } from '@/shared/contracts/content/schema'
import {
  JUDGMENTS,
  LEARNING_MODES,
  SESSION_ENTRY_SOURCES,
  SIDES,
  SPELLING_ERROR_MODES,
  SPELLING_FORMS,
} from './enumerations'
import {
  areSpellingThresholdsValid,
  deriveSpellingJudgment,
  INVALID_THRESHOLDS,
  isNeighbourKeyTypo,
} from './spelling-rating'

/**
 * Spreading counts code points, not UTF-16 units, so an emoji of length 2 can pass as one
 * character, while '' and 'ab' fail. Null passes without reaching this test.
 */
const character = z
  .string()
  .refine((text) => [...text].length === 1, 'must be one Unicode code point')
  .nullable()

/** One wrong, missing or superfluous letter of the rated answer. */
export const SpellingError = withRules(
  z.strictObject({
    position: count,
    expected_char: character,
    actual_char: character,
    typo_exempted: z.boolean(),
  }),
  (error, report) => {
    // One null marks a missing or superfluous letter; two would describe no error. The empty path
    // puts the fault on the error as a whole.
    if (error.expected_char === null && error.actual_char === null) {
      report([], 'expected_char and actual_char cannot both be null')
    }
  },
)
export type SpellingError = z.infer<typeof SpellingError>

/**
 * The literals admit a single version of the policy. The two thresholds can vary, and whether they
 * fit together is left to `areSpellingThresholdsValid`.
 */
const ratingPolicy = withRules(
  z.strictObject({
    version: z.literal('spelling_v1'),
    recognized_max_errors: z.int(),
    fuzzy_max_errors: z.int(),
    hint_judgment_cap: z.literal('fuzzy'),
    terminal_failure_judgment: z.literal('unknown'),
  }),
  (policy, report) => {
    if (!areSpellingThresholdsValid(policy)) report([], INVALID_THRESHOLDS)
  },
)

const attemptFields = z.strictObject({
  schema_version: z.literal(1),
  word_id: id,
  /** Null outside a book. */
  book_id: id.nullable(),
  side: z.enum(SIDES),
  mode: z.enum(LEARNING_MODES),
  session_entry_source: z.enum(SESSION_ENTRY_SOURCES),
  form: z.enum(SPELLING_FORMS),
  error_mode: z.enum(SPELLING_ERROR_MODES),
  errors: z.array(SpellingError),
  /** Errors before and after one slip was forgiven. */
  raw_error_count: count,
  rated_error_count: count,
  /** Errors made while typing, corrected or not. */
  attempt_error_count: count,
  settle_reason: z.enum(['answered', 'error_limit', 'skipped']),
  duration_ms: count,
  timeout_limit_ms: z.int().min(1).nullable(),
  letter_hint_count: count,
  abandoned: z.boolean(),
  timed_out: z.boolean(),
  rating_policy: ratingPolicy,
  derived_judgment: z.enum(JUDGMENTS),
  user_selected_judgment: z.enum(JUDGMENTS).nullable(),
  final_judgment: z.enum(JUDGMENTS),
  /** The event id of the judgment that this attempt produced. */
  judgment_event_id: id,
  downgrade_corrections: z.array(
    z.strictObject({
      judgment_event_id: id,
      from: z.enum(JUDGMENTS),
      to: z.enum(JUDGMENTS),
      after_reveal_ms: count,
    }),
  ),
})
/**
 * Inferred from the bare fields, not from the schema with rules, so that the check functions can
 * take this type and the schema can then be built from them.
 */
export type SpellingAttemptRecord = z.infer<typeof attemptFields>

/**
 * An entry source other than `mode_default` needs vocabulary mode, on either side. With
 * `mode_default`, vocabulary mode is held to the review side.
 */
function checkEntrySource(record: SpellingAttemptRecord, report: ReportIssue): void {
  const { session_entry_source: source, mode, side } = record
  if (source !== 'mode_default') {
    if (mode !== 'vocabulary') report(['session_entry_source'], 'recap entry requires vocabulary mode')
  } else if (mode === 'vocabulary' && side !== 'review') {
    report(['session_entry_source'], 'vocabulary mode requires review side')
  }
}

function checkErrors(record: SpellingAttemptRecord, report: ReportIssue): void {
  const { errors } = record
  // A set drops repeats: positions 2, 2 and 5 leave a set of 2 for 3 errors, which is a fault.
  if (new Set(errors.map((error) => error.position)).size < errors.length) {
    report(['errors'], 'error positions must be unique')
  }
  const exempted = errors.filter((error) => error.typo_exempted).length
  if (exempted > 1) report(['errors'], 'only one typo exemption is allowed')
  errors.forEach(({ expected_char, actual_char, typo_exempted }, index) => {
    // An exemption needs both letters, so a missing or superfluous one can't be forgiven. The
    // check runs one way: a neighbouring-key slip that was not exempted is fine.
    const forgivable =
      expected_char !== null && actual_char !== null && isNeighbourKeyTypo(expected_char, actual_char)
    if (typo_exempted && !forgivable) {
      report(['errors', index, 'typo_exempted'], 'typo exemption requires an adjacent-key substitution')
    }
  })
  if (record.raw_error_count !== errors.length) {
    report(['raw_error_count'], 'raw_error_count must equal errors.length')
  }
  // With 3 errors and one exempted, the raw count has to be 3 and the rated count 2.
  if (record.rated_error_count !== errors.length - exempted) {
    report(['rated_error_count'], 'rated_error_count does not match errors')
  }
}

function checkJudgments(record: SpellingAttemptRecord, report: ReportIssue): void {
  const { rating_policy: thresholds, abandoned, user_selected_judgment: selected } = record
  // No judgment is derived from thresholds that don't hold; `ratingPolicy` reports those itself.
  if (areSpellingThresholdsValid(thresholds)) {
    // Rates the count after the exemption, so a forgiven slip does not lower the judgment.
    const earned = deriveSpellingJudgment({
      ratedErrorCount: record.rated_error_count,
      letterHintCount: record.letter_hint_count,
      abandoned,
      timedOut: record.timed_out,
      thresholds,
    })
    if (record.derived_judgment !== earned) {
      report(['derived_judgment'], 'derived_judgment does not match rating policy')
    }
  }
  // Comparing two booleans demands both or neither: `skipped` without `abandoned` fails, and so
  // does the reverse.
  if ((record.settle_reason === 'skipped') !== abandoned) {
    report(['settle_reason'], 'settle_reason skipped must match abandoned')
  }
  if ((selected === null) !== abandoned) {
    report(['user_selected_judgment'], 'user_selected_judgment is required unless abandoned')
  }
  // The learner's choice prevails over the derived judgment, and the two may differ. An abandoned
  // attempt has no choice and has to end as `fuzzy`.
  if (record.final_judgment !== (selected ?? 'fuzzy')) {
    report(['final_judgment'], 'final_judgment must equal the user selection')
  }
}

/**
 * None of these checks stops the others, so one record can gather several faults, reported in the
 * order of the calls.
 */
function reportInconsistencies(record: SpellingAttemptRecord, report: ReportIssue): void {
  if (record.abandoned && record.timed_out) {
    report(['timed_out'], 'abandoned and timed_out are mutually exclusive')
  }
  if (record.form === 'tracing' && record.letter_hint_count !== 0) {
    report(['letter_hint_count'], 'tracing form cannot use letter hints')
  }
  checkEntrySource(record, report)
  checkErrors(record, report)
  checkJudgments(record, report)
  // The field is still required by the shape, but just an empty list passes.
  if (record.downgrade_corrections.length > 0) {
    report(['downgrade_corrections'], 'downgrade_corrections are no longer produced')
  }
}

interface ConsistencyIssue {
  readonly path: readonly (string | number)[]
  readonly message: string
}

/** Every way in which the facts of a well-formed record contradict each other. */
export function checkSpellingAttemptConsistency(record: SpellingAttemptRecord): ConsistencyIssue[] {
  const issues: ConsistencyIssue[] = []
  // Collects the reports in a list instead of failing a parse; an empty list means that no
  // contradiction was found.
  reportInconsistencies(record, (path, message) => issues.push({ path, message }))
  return issues
}

/**
 * Shares its name with the type above: the type describes a record, and this value parses one.
 */
export const SpellingAttemptRecord = withRules(attemptFields, reportInconsistencies)
