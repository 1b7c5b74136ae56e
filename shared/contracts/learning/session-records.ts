/*
 * Describes what a client sends to start, advance, end and list session records, and checks it
 * while reading it. A start request combines a source, chosen by its `mode`, with settings,
 * optional targets and an optional answer to a drift report. Shapes are checked field by field,
 * and rules that span two fields follow in `withRules`. Request bodies are strict, so an unknown
 * field is refused, while record answers loosen the same settings and source schemas with
 * `strip()`.
 */
import { count, id, ordinal, time, withRules, z } from '@/shared/contracts/content/schema'
import { PASS_METHODS, PRACTICE_WORD_ORDERS, SIDES } from './enumerations'
import { LearningSessionId } from './learning-sessions'
import { DAILY_REVIEW_LIMIT_RANGE, MAX_WORD_IDS, NEW_WORDS_DAILY_LIMIT_RANGE } from './limits'

/** Which entries of the notebook a session goes through. */
export const StudySessionFilter = z.strictObject({
  query: z.string().max(200).default(''),
  book_id: id.nullable().default(null),
  unknown_count: count.nullable().default(null),
  mastered: z.boolean().nullable().default(null),
  reviewed: z.boolean().nullable().default(null),
  sort_by: z.enum(['created_at', 'unknown_count', 'spelling']).default('created_at'),
  sort_order: z.enum(['ASC', 'DESC']).default('DESC'),
})
/**
 * The type after parsing, so fields with a default are present in it: `{}` becomes a filter with
 * an empty query, sorted by `created_at` in `DESC` order.
 */
export type StudySessionFilter = z.infer<typeof StudySessionFilter>

/**
 * Changes here reach further than requests, because record answers extend this schema. `seed`,
 * `limit`, `start_word_id` and `filter` have no default and stay absent when left out.
 */
export const StudySessionSettings = z.strictObject({
  pass_method: z.enum(PASS_METHODS).default('judgment'),
  scheme: z.string().max(100).default('default'),
  exclude_known: z.boolean().default(false),
  exclude_judged: z.boolean().default(false),
  exclude_fuzzy: z.boolean().default(false),
  exclude_unknown: z.boolean().default(false),
  exclude_analysis_marked: z.boolean().default(false),
  exclude_mnemonic_marked: z.boolean().default(false),
  order: z.enum(PRACTICE_WORD_ORDERS).default('day_order'),
  seed: z.string().min(1).max(100).optional(),
  hide_done: z.boolean().default(true),
  limit: ordinal.max(MAX_WORD_IDS).optional(),
  start_word_id: id.optional(),
  filter: StudySessionFilter.optional(),
})
export type StudySessionSettings = z.infer<typeof StudySessionSettings>

/** The soft daily targets of smart review. */
export const FsrsTargets = z.strictObject({
  daily_review_limit: z.int().min(DAILY_REVIEW_LIMIT_RANGE.min).max(DAILY_REVIEW_LIMIT_RANGE.max).optional(),
  new_words_daily_limit: z
    .int()
    .min(NEW_WORDS_DAILY_LIMIT_RANGE.min)
    .max(NEW_WORDS_DAILY_LIMIT_RANGE.max)
    .optional(),
  skip_other_modes_today: z.boolean().optional(),
})
/**
 * Both ends of the ranges hold here: a review limit of 20 or 300 passes, 19 or 301 does not, and 0
 * new words is allowed. `ReviewArrangement` checks the lower ends alone.
 */
export type FsrsTargets = z.infer<typeof FsrsTargets>

/**
 * An empty list is refused. A notebook source without chosen entries therefore leaves
 * `vocabulary_ids` out instead of sending `[]`.
 */
const wordIds = z.array(id).min(1).max(MAX_WORD_IDS)
const stage = z.enum(SIDES).optional()
/**
 * Shared by `rage` and `speed`. A day left out reads as null, so code after parsing has one form
 * of "no day" to handle.
 */
const practiceSource = { book_id: id, day_number: ordinal.nullable().default(null) }

/** Where the words of a session come from. */
export const LearningSessionSource = z.discriminatedUnion('mode', [
  z.strictObject({ mode: z.literal('rage'), ...practiceSource }),
  z.strictObject({ mode: z.literal('speed'), ...practiceSource }),
  z.strictObject({ mode: z.literal('fsrs'), book_id: id.nullable() }),
  z.strictObject({ mode: z.literal('vocabulary'), vocabulary_ids: wordIds.optional() }),
  z.strictObject({
    mode: z.literal('recap'),
    book_id: id,
    word_ids: wordIds,
    entry: z.discriminatedUnion('kind', [
      z.strictObject({ kind: z.literal('assault'), day_id: id, day_number: ordinal, stage }),
      z.strictObject({ kind: z.literal('sweep'), stage }),
    ]),
  }),
  z.strictObject({ mode: z.literal('rebrowse'), day_id: id }),
  z.strictObject({ mode: z.literal('planned'), day_id: id }),
])
/**
 * Record answers take these options apart by position, as they do the two kinds of recap entry. A
 * new or moved option has to be matched there, or names such as `recap` would be bound to the
 * wrong schema.
 */
export type LearningSessionSource = z.infer<typeof LearningSessionSource>

/** Answers the report that the words of a resumed session no longer match its settings. */
export const ResumeDriftDecision = z.strictObject({
  target_id: id,
  command_id: id,
  skip_word_ids: z.array(id).max(MAX_WORD_IDS),
  restore_word_ids: z.array(id).max(MAX_WORD_IDS),
})
/**
 * Either list may be empty but not missing, so a decision that skips words and restores none sends
 * `restore_word_ids` as `[]`.
 */
export type ResumeDriftDecision = z.infer<typeof ResumeDriftDecision>

/**
 * `prefault` sends `{}` through the settings schema, which fills in the inner defaults. With
 * `default`, the empty object would be the result itself.
 */
export const SessionRecordStartRequest = withRules(
  z.strictObject({
    source: LearningSessionSource,
    side: z.enum(SIDES),
    settings: StudySessionSettings.prefault({}),
    fsrs_targets: FsrsTargets.optional(),
    intent: z.enum(['continue', 'restart']).default('continue'),
    learning_session_id: LearningSessionId.optional(),
    resume_drift_decision: ResumeDriftDecision.optional(),
  }),
  (body, report) => {
    const { mode } = body.source
    // Smart review and the notebook have no study side. The fault is put on `side`, not on the
    // source.
    if ((mode === 'fsrs' || mode === 'vocabulary') && body.side !== 'review') {
      report(['side'], '此来源仅支持复习侧')
    }
    // Tests for presence, not content, so `{}` is refused too. This check does not depend on the
    // one above: a notebook source on the study side with targets gets both faults.
    if (body.fsrs_targets && mode !== 'fsrs') report(['fsrs_targets'], '软目标只属于智能复习来源')
  },
)
/** As read, with every default filled in. */
export type SessionRecordStartRequest = z.infer<typeof SessionRecordStartRequest>
/** As sent: what has a default may be left out. */
export type SessionRecordStartBody = z.input<typeof SessionRecordStartRequest>

export const SessionRecordAdvanceRequest = z.strictObject({
  position: count,
  walked_word_id: id.optional(),
})
export type SessionRecordAdvanceRequest = z.infer<typeof SessionRecordAdvanceRequest>

export const SessionRecordEndRequest = z.strictObject({
  reason: z.enum(['complete', 'exit', 'expired', 'restart']),
  position: count.optional(),
  ended_at: time.optional(),
  walked_word_id: id.optional(),
  learning_session_id: LearningSessionId.optional(),
})
/**
 * Unlike in an advance, `position` may be left out here; only `reason` is required.
 */
export type SessionRecordEndRequest = z.infer<typeof SessionRecordEndRequest>

export const SESSION_RECORD_STATUSES = ['in_progress', 'ended', 'expired'] as const

/** Query fields arrive as texts. */
export const SessionRecordListQuery = z.object({
  cursor: z.string().regex(/^\d+$/).optional(),
  status: z.enum(SESSION_RECORD_STATUSES).optional(),
  limit: z.string().regex(/^\d+$/).transform(Number).pipe(z.int().min(1).max(100)).prefault('20'),
})
/**
 * Here `limit` is a number, although it is sent as text: '30' passes the digit test, becomes 30
 * and is then held to 1 to 100. The default is the text '20' because it takes the same path.
 */
export type SessionRecordListQuery = z.infer<typeof SessionRecordListQuery>
