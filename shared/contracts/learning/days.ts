/*
 * Describes a Day before and while a learner goes through it, as schemas from which the types are
 * inferred, so that check and type change together. A preview lists the Day's words, and a session
 * carries the word to show now along with the judgments made. Both hold the same entry, which
 * tells what starting would do and nests the attempt, if there is one. The schemas are built when
 * the module loads, so an inner one must stand above those that use it.
 */
import { answerObject, count, id, ordinal, z } from '@/shared/contracts/content/schema'
import { EXCLUSION_REASONS, JUDGMENTS, PASS_METHODS, REVIEW_ROUNDS, SIDES } from './enumerations'
import { ExclusionFields } from './exclusion-fields'
import { SessionWord } from './judgments'
import { RebrowsePosition } from './learning-sessions'
import { resumeDriftFields } from './resume-drift'
import { studyTimes } from './study-times'

/** How the start of a Day treats what was begun before. */
export const DAY_ATTEMPT_STRATEGIES = ['continue', 'restart', 'restart_with_new_settings'] as const
export type DayAttemptStrategy = (typeof DAY_ATTEMPT_STRATEGIES)[number]

/** The order in which a review Day shows the words of one round. */
export const REVIEW_QUEUE_ORDERS = ['canonical', 'random'] as const
export type ReviewQueueOrder = (typeof REVIEW_QUEUE_ORDERS)[number]

/**
 * The exclusion flags are spread in from the request's schema, so they lie flat beside `position`
 * and a flag added there appears here too.
 */
export const DayAttempt = answerObject({
  id,
  position: count,
  queue_total: count,
  pass_method: z.enum(PASS_METHODS),
  review_queue_order: z.enum(REVIEW_QUEUE_ORDERS),
  started_at: z.string(),
  ...ExclusionFields.shape,
})
export type DayAttempt = z.infer<typeof DayAttempt>

/** What starting the Day now would do. */
export const DayEntry = answerObject({
  status: z.enum(['start', 'continue', 'restart', 'blocked']),
  blocked_reason: z.string().nullable(),
  can_start: z.boolean(),
  action_label: z.string(),
  needs_confirmation: z.boolean(),
  previous_pass_note: z.string().nullable(),
  scope: answerObject({
    will_pass: count,
    skipped: count,
    queue_total: count,
    restart_will_pass: count,
  }).nullable(),
  attempt: DayAttempt.nullable(),
  ...resumeDriftFields,
})
export type DayEntry = z.infer<typeof DayEntry>

/**
 * Shared by preview and session. It is a list and not a record by round, so it can be empty when
 * there are no rounds to report.
 */
const roundProgress = z.array(answerObject({ round: z.enum(REVIEW_ROUNDS), total: count, completed: count }))
export type RoundProgress = z.infer<typeof roundProgress>

/**
 * Nullable but not optional: the field has to be present, with null where there is no rating to
 * give.
 */
const latestJudgment = z.enum(JUDGMENTS).nullable()

/**
 * A word as the preview lists it. Study and review ratings are kept apart, so one word can be
 * `recognized` on one side and `fuzzy` on the other. `skipped_reason` draws on the wider list of
 * reasons, which adds `done` and `judged_today` to those that apply when a session opens.
 */
export const DayWord = answerObject({
  id,
  spelling: z.string(),
  pronunciation: z.string(),
  definition_cn: z.string().nullable(),
  /** The meaning that the book itself gives; where there is one, even an empty one, it wins. */
  fixed_short_definition: z.string().nullable().optional(),
  round: z.enum(REVIEW_ROUNDS).optional(),
  is_completed: z.boolean(),
  unjudged: z.boolean(),
  never_judged: z.boolean(),
  latest_study_judgment: latestJudgment,
  latest_review_judgment: latestJudgment,
  analysis_marked: z.boolean(),
  mnemonic_marked: z.boolean(),
  browsed: z.boolean(),
  skipped_reason: z.enum(EXCLUSION_REASONS).nullable(),
})
export type DayWord = z.infer<typeof DayWord>

/**
 * `RebrowsePosition` is strict because requests use it too; `strip` loosens it here, so an
 * additional key in the answer is dropped and does not make the whole preview unreadable.
 * `session_entry` is required even when the Day can't start, since the entry itself says so
 * through `can_start` and `blocked_reason`.
 */
export const DayPreview = answerObject({
  day_id: id,
  mode: z.enum(SIDES),
  day_number: ordinal,
  total_words: count,
  day_total_words: count,
  completed_words: count,
  skipped_total: count,
  current_round: z.enum(REVIEW_ROUNDS).nullable(),
  round_progress: roundProgress,
  continue_word_id: id.nullable(),
  all_words_excluded: z.boolean(),
  /** Where reading the finished Day again was left. */
  rebrowse_position: RebrowsePosition.strip().nullable(),
  words: z.array(DayWord),
  excluded_words: z.array(answerObject({ word_id: id, review_round: z.enum(REVIEW_ROUNDS).nullable() })),
  exempt_words: z.array(
    answerObject({
      word_id: id,
      spelling: z.string(),
      definition_cn: z.string().nullable(),
      reference_book_ids: z.array(id),
    }),
  ),
  session_entry: DayEntry,
})
export type DayPreview = z.infer<typeof DayPreview>

/** An attempt at a Day, as its session screen goes through it. */
export const DaySession = answerObject({
  /** The Day's id. */
  progress_id: id,
  /** Null when nothing is left to go through. */
  current_word: SessionWord.nullable(),
  current_index: count,
  total_words: count,
  completed_words: count,
  session_words: z.array(SessionWord),
  judgment_stats: answerObject({ recognized: count, fuzzy: count, not_recognized: count }),
  judgment_history: z.array(
    answerObject({
      word: answerObject({ id, spelling: z.string(), pronunciation: z.string() }),
      recognized: z.boolean(),
      judgment: z.enum(JUDGMENTS),
      judgment_order: count,
    }),
  ),
  current_round: z.enum(REVIEW_ROUNDS).nullable(),
  round_progress: roundProgress,
  review_day_label: z.string().nullable(),
  all_words_excluded: z.boolean(),
  session_entry: DayEntry,
  ...studyTimes,
})
export type DaySession = z.infer<typeof DaySession>

/**
 * Wraps the session under a single key, so a reader parses this object and then takes `session`
 * from it.
 */
export const DayProgress = answerObject({ session: DaySession })
