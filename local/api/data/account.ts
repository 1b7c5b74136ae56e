import { LeaveResult } from '@/shared/contracts/calendar/leave'
import { z } from '@/shared/contracts/content/schema'
import { REVIEW_ROUNDS, SIDES } from '@/shared/contracts/learning/enumerations'
import { MEMORY_STRENGTHS } from '@/shared/contracts/learning/review-settings'
import { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import { Ledger } from './ledger'
import {
  Answer,
  Attempt,
  at,
  DayState,
  LearningSession,
  MarkChange,
  SessionRecord,
  StudyTrack,
} from './study-log'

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

/** An account that goes its own way from here. */
export function copyOf(account: Account): Account {
  const { judgments, marks, attempts, learning_sessions, session_records, tracks, events, ...others } =
    account
  const { given_answers, applied_decisions, ...core } = others
  return {
    ...structuredClone(core),
    judgments: judgments.copy(),
    marks: marks.copy(),
    attempts: attempts.copy(),
    learning_sessions: learning_sessions.copy(),
    session_records: session_records.copy(),
    tracks: tracks.copy(),
    events: events.copy(),
    given_answers: given_answers.copy(),
    applied_decisions: applied_decisions.copy(),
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
