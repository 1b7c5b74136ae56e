import { LeaveResult } from '@/shared/contracts/calendar/leave'
import { z } from '@/shared/contracts/content/schema'
import {
  EXCLUSION_REASONS,
  JUDGMENT_LIST_SOURCES,
  JUDGMENTS,
  LEARNING_MODES,
  LEARNING_SESSION_MODES,
  PASS_METHODS,
  REVIEW_ROUNDS,
  SESSION_ENTRY_SOURCES,
  SIDES,
} from '@/shared/contracts/learning/enumerations'
import {
  FsrsTargets,
  LearningSessionSource,
  ResumeDriftDecision,
  StudySessionSettings,
} from '@/shared/contracts/learning/session-records'
import { SettlementFacts } from '@/shared/contracts/learning/settlement'
import { Ledger } from './ledger'

/** Points in time are kept as milliseconds since 1970. */
export const at = z.number()
const id = z.string()
const date = z.string()

const PasswordDigest = z.object({ salt: z.string(), hash: z.string() })
export type PasswordDigest = z.infer<typeof PasswordDigest>

/** Whether the right password opens a session, or what it meets instead. */
export const SIGN_IN_STATES = ['open', 'abroad', 'merged', 'locked', 'banned'] as const

export const Profile = z.object({
  id,
  email: z.string(),
  phone: z.string(),
  nickname: z.string(),
  role: z.enum(['admin', 'user']),
  password: PasswordDigest,
  sign_in: z.enum(SIGN_IN_STATES),
  merged_into: id.nullable(),
  wrong_passwords: z.number(),
  locked_until: at.nullable(),
})
export type Profile = z.infer<typeof Profile>

export const MEMORY_STRENGTHS = ['relaxed', 'standard', 'firm'] as const
export type MemoryStrength = (typeof MEMORY_STRENGTHS)[number]

/** One pass over one word: a judgment, a word read without judging, or a word seen in the first review rounds. */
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

export const MARK_ENTRY_CONTEXTS = ['no_book', 'preview', 'book_session', 'root_page'] as const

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
})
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
export const StudyTrack = z.object({ id: z.string(), actions: z.array(at) })
export type StudyTrack = z.infer<typeof StudyTrack>

export const NotebookEntry = z.object({
  id,
  target_type_id: z.union([z.literal(1), z.literal(2), z.literal(3), z.literal(4), z.literal(5)]),
  content_id: id,
  is_mastered: z.boolean(),
  is_removed: z.boolean(),
  removed_at: at.optional(),
  source_book_id: id.nullable(),
  source_day_number: z.number().nullable(),
  source_side: z.enum(SIDES).optional(),
  created_at: at,
  updated_at: at,
})
export type NotebookEntry = z.infer<typeof NotebookEntry>

export const Note = z.object({
  id,
  kind: z.enum(['word', 'root']),
  content_id: id,
  text: z.string(),
  updated_at: at,
})
export type Note = z.infer<typeof Note>

export const NOTIFICATION_TYPES = [
  'security',
  'permission',
  'content',
  'system_alert',
  'business_alert',
] as const

export const Notification = z.object({
  id,
  type: z.enum(NOTIFICATION_TYPES),
  title: z.string(),
  content: z.string().nullable(),
  created_at: at,
  read_at: at.nullable(),
  extra_data: z.record(z.string(), z.unknown()).nullable(),
})
export type Notification = z.infer<typeof Notification>

export const BookState = z.object({
  /** Set by the learner; without it the plan starts on the date of the first learned word. */
  anchor: z.object({ date, day: z.number() }).optional(),
  /** How the plan lay to the progress when the learner answered the offer to align; forgotten once they meet. */
  align_answered: z.enum(['plan_ahead', 'plan_behind']).optional(),
  reference_book_ids: z.array(id),
  scope_changed_at: at.optional(),
  scope_notice: z.boolean(),
  daily_review_limit: z.number().optional(),
  new_words_daily_limit: z.number().optional(),
  rage_target: z.object({ study: z.number().optional(), review: z.number().optional() }),
  /** The last opening of the review side, with what was exempt then. */
  review_opened: z
    .object({ at, open: z.boolean(), exempt_total: z.number(), reference_book_ids: z.array(id) })
    .optional(),
})
export type BookState = z.infer<typeof BookState>

const LeaveCall = z.object({
  request_id: id,
  date,
  action: z.enum(['request', 'cancel']),
  answer: LeaveResult,
})

/** An answer that a repeated write gets again. */
const GivenAnswer = z.object({
  id: z.string(),
  data: z.record(z.string(), z.unknown()),
  /** The judgment that the write made or corrected. */
  answer_id: id.optional(),
})

const AppliedDecision = z.object({
  id,
  decision: ResumeDriftDecision,
  data: z.record(z.string(), z.unknown()),
})

const StoredEvent = z.object({
  id: z.string(),
  event_name: z.string(),
  session_id: z.string(),
  props: z.record(z.string(), z.unknown()),
  app_version: z.string().nullable().optional(),
  occurred_at: z.string().nullable().optional(),
  seq: z.number().nullable().optional(),
  received_at: at,
})

function ledgerOf<S extends z.ZodType<{ readonly id: string }>>(item: S) {
  return z.array(item).transform((items) => new Ledger<z.output<S>>(items))
}

/** The part of an account that stays small and is saved as a whole. */
const AccountCore = z.object({
  profile: Profile,
  active_book_id: id.nullable(),
  /** Books that the learner once had; their words still count where they are known. */
  expired_book_ids: z.array(id),
  memory_strength: z.enum(MEMORY_STRENGTHS).nullable(),
  user_set: z.object({
    ui: z.record(z.string(), z.unknown()).optional(),
    learning: z.record(z.string(), z.unknown()).optional(),
  }),
  leave_days: z.array(date),
  leave_calls: z.array(LeaveCall),
  guidance: z.object({ seen_rounds: z.array(z.enum(REVIEW_ROUNDS)), suppressed: z.boolean() }),
  notifications: z.array(Notification),
  notes: z.array(Note),
  vocabulary: z.array(NotebookEntry),
  /** Words whose detail was once opened from a root. */
  seen_from_root: z.array(id),
  books: z.record(id, BookState),
  days: z.record(id, DayState),
})

export const Account = AccountCore.extend({
  judgments: ledgerOf(Answer),
  marks: ledgerOf(MarkChange),
  attempts: ledgerOf(Attempt),
  learning_sessions: ledgerOf(LearningSession),
  session_records: ledgerOf(SessionRecord),
  tracks: ledgerOf(StudyTrack),
  events: ledgerOf(StoredEvent),
  given_answers: ledgerOf(GivenAnswer),
  applied_decisions: ledgerOf(AppliedDecision),
})
export type Account = z.output<typeof Account>

export function freshAccount(profile: Profile): Account {
  return {
    profile,
    active_book_id: null,
    expired_book_ids: [],
    memory_strength: null,
    user_set: {},
    leave_days: [],
    leave_calls: [],
    guidance: { seen_rounds: [], suppressed: false },
    notifications: [],
    notes: [],
    vocabulary: [],
    seen_from_root: [],
    books: {},
    days: {},
    judgments: new Ledger(),
    marks: new Ledger(),
    attempts: new Ledger(),
    learning_sessions: new Ledger(),
    session_records: new Ledger(),
    tracks: new Ledger(),
    events: new Ledger(),
    given_answers: new Ledger(),
    applied_decisions: new Ledger(),
  }
}

/** What an account keeps of a book, made when it is first needed. */
export function bookState(account: Account, bookId: string): BookState {
  account.books[bookId] ??= {
    reference_book_ids: [],
    scope_notice: false,
    rage_target: {},
  }
  return account.books[bookId]
}

export function dayState(account: Account, dayId: string): DayState {
  account.days[dayId] ??= { passed: [] }
  return account.days[dayId]
}
