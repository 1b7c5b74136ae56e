/*
 * Builds complete sample answers about days, sessions, practice and review, so that a test states
 * only what it is about. The builders start from defaults, take counts and first words from the
 * list they are given, and spread `fields` last so that an override wins. Overrides are shallow
 * and nothing is recomputed after them, so values that depend on each other have to be overridden
 * together. Ids come from `sampleId`, where the builders use 600, 700, 800 and 900 for their own
 * things; words with lower numbers cannot collide with them.
 */
import type { DayEntry, DayPreview, DaySession, DayWord } from '@/shared/contracts/learning/days'
import type { ExclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import type { SessionWord } from '@/shared/contracts/learning/judgments'
import type { CandidatePage, PracticeWord, ReviewQueue } from '@/shared/contracts/learning/practice'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import type { ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import type { ReviewArrangement } from '@/shared/contracts/learning/review-settings'

// For tests: what the server answers about a small book whose words are numbered.

/** The same number always gives the same id. */
export const sampleId = (number: number) => `00000000-0000-4000-8000-${String(number).padStart(12, '0')}`

/**
 * The session record's settings and the attempt both spread these flags, so a change here reaches
 * the defaults of both.
 */
export const noExclusions: ExclusionFields = {
  exclude_known: false,
  exclude_judged: false,
  exclude_fuzzy: false,
  exclude_unknown: false,
  exclude_analysis_marked: false,
  exclude_mnemonic_marked: false,
}

/**
 * The texts shared by the word builders, which spread them before `fields`: 3 gives `word3` and
 * `释义3` until a test says otherwise.
 */
const wordLine = (number: number) => ({
  spelling: `word${number}`,
  pronunciation: '',
  definition_cn: `释义${number}`,
})

export const samplePracticeWord = (number: number, fields: Partial<PracticeWord> = {}): PracticeWord => ({
  word_id: sampleId(number),
  ...wordLine(number),
  day_number: 1,
  memorized_count: 0,
  reviewed_count: 0,
  from_root_seen: false,
  ...fields,
})

/**
 * Both counts are the length of `words`. Replacing `words` through `fields` would leave them at
 * the length of the first argument.
 */
export function sampleCandidatePage(
  words: readonly PracticeWord[],
  fields: Partial<CandidatePage> = {},
): CandidatePage {
  return {
    book_id: sampleId(900),
    side: 'study',
    hide_done: false,
    total_candidates: words.length,
    returned_candidates: words.length,
    words: [...words],
    cursor: null,
    hasMore: false,
    skipped: [],
    skipped_total: 0,
    skipped_counts: {},
    ...fields,
  }
}

export function sampleReviewQueue(
  words: readonly (PracticeWord & { readonly entry_kind?: 'new' | 'due' })[],
  fields: Partial<ReviewQueue> = {},
): ReviewQueue {
  // Each word is spread after the defaults, so its own `entry_kind` replaces `due`. The total
  // counts every word passed, new ones included: two due words and one new one give a `total_due`
  // of 3 unless `fields` sets another.
  return {
    words: words.map((word) => ({
      entry_kind: 'due',
      due: null,
      analysis_marked: false,
      mnemonic_marked: false,
      browsed: false,
      ...word,
    })),
    total_due: words.length,
    daily_limit: 60,
    limited: false,
    due_limited: false,
    new_words_limited: false,
    new_words_daily_limit: 80,
    reviews_done_today: 0,
    new_words_used_today: 0,
    beyond_target: false,
    skipped: [],
    skipped_total: 0,
    skipped_counts: {},
    skipped_due_count: 0,
    skipped_new_word_count: 0,
    ...fields,
  }
}

/**
 * The two limits equal those in `sampleReviewQueue`, 60 and 80, so an arrangement and a queue
 * built with defaults agree.
 */
export const sampleArrangement = (
  book_id: string,
  fields: Partial<ReviewArrangement> = {},
): ReviewArrangement => ({
  book_id,
  daily_review_limit: 60,
  new_words_daily_limit: 80,
  daily_review_limit_set: true,
  new_words_daily_limit_set: true,
  ...fields,
})

/**
 * `satisfies` checks the object against the contract, while the return type is still inferred from
 * what is written here.
 */
export function sampleSessionRecord(wordIds: readonly string[], fields: Partial<SessionRecord> = {}) {
  // The book id stands both at the top and inside `source`, so a test about another book overrides
  // both. Passing `settings` or `source` replaces that whole object and does not merge into it.
  return {
    id: sampleId(800),
    status: 'in_progress',
    position: 0,
    queue_total: wordIds.length,
    word_ids: [...wordIds],
    started_at: '2026-03-01T02:00:00Z',
    updated_at: '2026-03-01T02:00:00Z',
    duration_ms: 0,
    settings: {
      pass_method: 'judgment',
      scheme: 'coverage',
      ...noExclusions,
      order: 'frequency',
      hide_done: false,
    },
    source: { mode: 'speed', book_id: sampleId(900), day_number: null },
    side: 'study',
    book_id: sampleId(900),
    book_name: '样书',
    day_number: null,
    source_key: 'speed',
    ...fields,
  } satisfies SessionRecord
}

/** A word that was judged elsewhere since its session was left. */
export const sampleChangedWord = (
  number: number,
  fields: Partial<ResumeDriftItem> = {},
): ResumeDriftItem => ({
  word_id: sampleId(number),
  ...wordLine(number),
  reason: 'known',
  place: 'rage',
  day_number: null,
  changed_at: '2026-03-01T02:00:00Z',
  ...fields,
})

/**
 * An entry that can be started and has no attempt yet. `sampleDaySession` overrides the status and
 * adds an attempt to show one under way.
 */
export const sampleDayEntry = (fields: Partial<DayEntry> = {}): DayEntry => ({
  status: 'start',
  blocked_reason: null,
  can_start: true,
  action_label: '开始学习',
  needs_confirmation: false,
  previous_pass_note: null,
  scope: null,
  attempt: null,
  resume_drift: null,
  ...fields,
})

/** An open attempt at the Day. */
export const sampleAttempt = (
  fields: Partial<NonNullable<DayEntry['attempt']>> = {},
): NonNullable<DayEntry['attempt']> => ({
  id: sampleId(700),
  position: 0,
  queue_total: 3,
  pass_method: 'judgment',
  review_queue_order: 'canonical',
  started_at: '2026-03-01T02:00:00Z',
  ...noExclusions,
  ...fields,
})

/**
 * The id is under `id` here and under `word_id` in a practice word, but equal numbers give equal
 * values, so the two can be matched: number 5 is the same word in both.
 */
export const sampleDayWord = (number: number, fields: Partial<DayWord> = {}): DayWord => ({
  id: sampleId(number),
  ...wordLine(number),
  is_completed: false,
  unjudged: false,
  never_judged: false,
  latest_study_judgment: null,
  latest_review_judgment: null,
  analysis_marked: false,
  mnemonic_marked: false,
  browsed: false,
  skipped_reason: null,
  ...fields,
})

export function sampleDayPreview(words: readonly DayWord[], fields: Partial<DayPreview> = {}): DayPreview {
  // An empty list gives totals of 0 and a null `continue_word_id`. `completed_words` stays 0 even
  // when some of the words passed are marked as completed, so a test about progress sets it
  // itself.
  return {
    day_id: sampleId(600),
    mode: 'study',
    day_number: 1,
    total_words: words.length,
    day_total_words: words.length,
    completed_words: 0,
    skipped_total: 0,
    current_round: null,
    round_progress: [],
    continue_word_id: words[0]?.id ?? null,
    all_words_excluded: false,
    rebrowse_position: null,
    words: [...words],
    excluded_words: [],
    exempt_words: [],
    session_entry: sampleDayEntry(),
    ...fields,
  }
}

/**
 * Carries no judgment of its own; judgments belong to the session, in `judgment_stats` and
 * `judgment_history`.
 */
export const sampleSessionWord = (number: number, fields: Partial<SessionWord> = {}): SessionWord => ({
  id: sampleId(number),
  ...wordLine(number),
  from_root_seen: false,
  audio_url: null,
  vocabulary_id: null,
  ...fields,
})

export function sampleDaySession(
  words: readonly SessionWord[],
  fields: Partial<DaySession> = {},
): DaySession {
  // The current word and index both point at the first word, so moving on in a test means
  // overriding the two together. The default attempt keeps its `queue_total` of 3 whatever the
  // length of `words`; a test that compares them passes its own `session_entry`.
  return {
    progress_id: sampleId(600),
    current_word: words[0] ?? null,
    current_index: 0,
    total_words: words.length,
    completed_words: 0,
    session_words: [...words],
    judgment_stats: { recognized: 0, fuzzy: 0, not_recognized: 0 },
    judgment_history: [],
    current_round: null,
    round_progress: [],
    review_day_label: null,
    all_words_excluded: false,
    time_spent_seconds: 0,
    today_total_seconds: 0,
    session_entry: sampleDayEntry({ status: 'continue', attempt: sampleAttempt() }),
    ...fields,
  }
}
