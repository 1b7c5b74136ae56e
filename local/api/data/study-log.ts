import { z } from '@/shared/contracts/content/schema'
import {
  EXCLUSION_REASONS,
  JUDGMENT_LIST_SOURCES,
  JUDGMENTS,
  LEARNING_MODES,
  LEARNING_SESSION_MODES,
  PASS_METHODS,
  SESSION_ENTRY_SOURCES,
  SIDES,
} from '@/shared/contracts/learning/enumerations'
import { MARK_ENTRY_CONTEXTS } from '@/shared/contracts/learning/marks'
import { MEMORY_STRENGTHS } from '@/shared/contracts/learning/review-settings'
import {
  FsrsTargets,
  LearningSessionSource,
  StudySessionSettings,
} from '@/shared/contracts/learning/session-records'
import { SettlementFacts } from '@/shared/contracts/learning/settlement'

/** Points in time are kept as milliseconds since 1970. */
export const at = z.number()
const id = z.string()

/** What was done with one word: a judgment, a word read without judging, or a word seen in the first review rounds. */
export const Answer = z.object({
  id,
  kind: z.enum(['judgment', 'browse', 'seen']),
  word_id: id,
  /** Only of judgments. */
  judgment: z.enum(JUDGMENTS).optional(),
  /** Absent when no book that holds the word was named. */
  book_id: id.optional(),
  side: z.enum(SIDES),
  /** Absent for the list of words never judged, which belongs to no mode. */
  mode: z.enum(LEARNING_MODES).optional(),
  at,
  /** When the judgment was last corrected. */
  corrected_at: at.optional(),
  day_id: id.optional(),
  attempt_id: id.optional(),
  session_id: z.string().optional(),
  list: z.enum(JUDGMENT_LIST_SOURCES).optional(),
  entry: z.enum(SESSION_ENTRY_SOURCES).optional(),
  /** Decides, with the judgment, when the word comes back. */
  strength: z.enum(MEMORY_STRENGTHS).optional(),
  /** The notebook entry that the judgment added by itself. */
  added_entry_id: id.optional(),
})
export type Answer = z.infer<typeof Answer>

/** A mark set or taken away; without a root it is a mnemonic mark. */
export const MarkChange = z.object({
  id,
  word_id: id,
  root_id: id.optional(),
  marked: z.boolean(),
  at,
  entry_context: z.enum(MARK_ENTRY_CONTEXTS),
  session_record_id: z.string().optional(),
  day_attempt_id: id.optional(),
})
export type MarkChange = z.infer<typeof MarkChange>

export const Skips = StudySessionSettings.pick({
  exclude_known: true,
  exclude_judged: true,
  exclude_fuzzy: true,
  exclude_unknown: true,
  exclude_analysis_marked: true,
  exclude_mnemonic_marked: true,
}).strip()
export type Skips = z.infer<typeof Skips>

/** The words that the opening of a session left out, or that a later decision did. */
export const SkipSegment = z.object({
  id,
  at,
  words: z.array(z.object({ word_id: id, reason: z.enum(EXCLUSION_REASONS), restored_at: at.optional() })),
})
export type SkipSegment = z.infer<typeof SkipSegment>

export const Attempt = z.object({
  id,
  day_id: id,
  pass_method: z.enum(PASS_METHODS),
  review_queue_order: z.enum(['canonical', 'random']),
  skips: Skips,
  started_at: at,
  updated_at: at,
  /** The visit whose start opened it. */
  opened_by: id.optional(),
  /** The study tracks of all visits to it. */
  track_ids: z.array(z.string()),
  /** Places of the Day, by their number there. */
  queue: z.array(z.number()),
  /** The answer that passed each place of the queue. */
  answers: z.array(id.nullable()),
  skipped: z.array(SkipSegment),
  closed: z
    .object({ at, how: z.enum(['complete', 'restart']), settlement: SettlementFacts.optional() })
    .optional(),
})
export type Attempt = z.infer<typeof Attempt>

export const RebrowsePosition = z.object({ position: z.number(), queue_total: z.number() })

/** What is kept of a Day beside its attempts. */
export const DayState = z.object({
  /** Places passed since the last restart; Days of new words need none, they look at the words. */
  passed: z.array(z.number()),
  completed_at: at.optional(),
  rebrowse: RebrowsePosition.optional(),
})
export type DayState = z.infer<typeof DayState>

export const LearningSession = z.object({
  id: z.string(),
  book_id: id.nullable(),
  mode: z.enum(LEARNING_SESSION_MODES),
  side: z.enum(SIDES),
  day_id: id.optional(),
  pass_method: z.enum(['judgment', 'browse']).optional(),
  started_at: at,
  ended: z
    .object({
      at,
      duration_ms: z.number(),
      word_count: z.number(),
      recognized_count: z.number(),
      fuzzy_count: z.number(),
      unknown_count: z.number(),
      browsed_word_count: z.number().optional(),
      rebrowse_position: RebrowsePosition.optional(),
    })
    .optional(),
})
export type LearningSession = z.infer<typeof LearningSession>

export const SessionRecord = z.object({
  id,
  source: LearningSessionSource,
  side: z.enum(SIDES),
  settings: StudySessionSettings,
  fsrs_targets: FsrsTargets.optional(),
  status: z.enum(['in_progress', 'ended', 'expired']),
  position: z.number(),
  word_ids: z.array(id),
  /** Of a smart review: the words that had never been judged. */
  new_word_ids: z.array(id).optional(),
  started_at: at,
  updated_at: at,
  learning_session_ids: z.array(z.string()),
  skipped: z.array(SkipSegment),
})
export type SessionRecord = z.infer<typeof SessionRecord>

/** The moments at which the learner did something in one visit or session; study time is told from them. */
export const StudyTrack = z.object({
  id: z.string(),
  actions: z.array(at),
  /** The end of a visit is an action, too: only the first one counts. */
  ended: z.literal(true).optional(),
})
export type StudyTrack = z.infer<typeof StudyTrack>
