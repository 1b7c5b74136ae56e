/*
 * Reads stored learning settings of unknown shape into a typed record. One schema names each known
 * setting with the value to fall back on, and normalizeLearningSettings runs stored data through
 * it, then adds back the settings it does not know. The defaults come from the same path with
 * nothing stored, so they cannot drift from the schema.
 */
import { z } from '@/shared/contracts/content/schema'
import { ACCENTS, SENTENCE_VOICES } from '@/shared/contracts/content/voices'
import {
  defaultWordOrders,
  FSRS_WORD_ORDERS,
  PRACTICE_WORD_ORDERS,
  R5_TIME_LIMIT_OPTIONS,
  SPELLING_ERROR_MODES,
  SPELLING_FORMS,
  VOCABULARY_WORD_ORDERS,
} from '@/shared/contracts/learning/enumerations'
import {
  DAILY_REVIEW_LIMIT_RANGE,
  type LimitRange,
  NEW_WORDS_DAILY_LIMIT_RANGE,
} from '@/shared/contracts/learning/limits'
import {
  defaultSpellingSettings,
  LETTER_HINT_MODES,
  type SpellingContext,
} from '@/shared/contracts/learning/spelling-settings'
import { isRecord } from '@/shared/contracts/values/record'
import { flag, lenientRecord, oneOf } from './lenient'

const ROOT_SIDES = ['left', 'right'] as const

const spellingDefaults = defaultSpellingSettings()

/**
 * An override of null is a state of its own, neither on nor off, and an unreadable one becomes
 * null too. The fallback form depends on the context.
 */
function spellingContext(context: SpellingContext) {
  return lenientRecord({
    enabled_override: z.boolean().nullable().catch(null),
    form: oneOf(SPELLING_FORMS, spellingDefaults.contexts[context].form),
  })
}

/**
 * Cuts off the fraction before checking the range, so with a maximum of 100 a stored 100.5 counts
 * as 100. A number outside the range is not moved to the nearest bound: 101 gives the default.
 */
function dailyLimit({ min, max, default: fallback }: LimitRange) {
  return z.number().transform(Math.trunc).pipe(z.number().min(min).max(max)).catch(fallback)
}

/**
 * Drops the members that are not strings and keeps the rest, so one bad entry does not cost the
 * whole list. A value that is no array still fails, which is why its use below adds a catch.
 */
const texts = z.array(z.unknown()).transform((items) => items.filter((item) => typeof item === 'string'))

/**
 * A key added here is no longer carried over untouched as unknown; it is parsed, so what is
 * already stored under that name has to fit.
 */
const learningSettings = lenientRecord({
  daily_reminder: lenientRecord({ enabled: flag(false), times: texts.catch([]) }),
  pronunciation: oneOf(ACCENTS, 'us'),
  word_accent: oneOf(ACCENTS, 'us'),
  sentence_accent: oneOf(ACCENTS, 'us'),
  sentence_voice: oneOf(SENTENCE_VOICES, 'female-1'),
  recap_compact_mode: flag(false),
  expand_word_example_analysis: flag(true),
  learn_detail_root_side: oneOf(ROOT_SIDES, 'left'),
  show_learned_root_hint: flag(true),
  vocabulary_auto_open_detail: flag(true),
  five_step_review: lenientRecord({ r5_time_limit_seconds: oneOf(R5_TIME_LIMIT_OPTIONS, 3) }),
  spelling: lenientRecord({
    enabled: flag(spellingDefaults.enabled),
    contexts: lenientRecord({
      planned_study: spellingContext('planned_study'),
      rage: spellingContext('rage'),
      speed: spellingContext('speed'),
      fsrs: spellingContext('fsrs'),
      vocabulary: spellingContext('vocabulary'),
    }),
    error_mode: oneOf(SPELLING_ERROR_MODES, spellingDefaults.error_mode),
    letter_hint_mode: oneOf(LETTER_HINT_MODES, spellingDefaults.letter_hint_mode),
  }),
  rage: lenientRecord({ word_order: oneOf(PRACTICE_WORD_ORDERS, defaultWordOrders.rage) }),
  speed: lenientRecord({ word_order: oneOf(PRACTICE_WORD_ORDERS, defaultWordOrders.speed) }),
  vocabulary: lenientRecord({ word_order: oneOf(VOCABULARY_WORD_ORDERS, defaultWordOrders.vocabulary) }),
  fsrs: lenientRecord({ word_order: oneOf(FSRS_WORD_ORDERS, defaultWordOrders.fsrs) }),
  hide_done: flag(false),
  auto_add_vocabulary: flag(false),
  fsrs_daily_review_limit: dailyLimit(DAILY_REVIEW_LIMIT_RANGE),
  new_words_daily_limit: dailyLimit(NEW_WORDS_DAILY_LIMIT_RANGE),
  fsrs_skip_other_modes_today: z.boolean().nullable().catch(null),
  smart_review_onboarding_completed: flag(false),
  day_list_judgment_note_seen: flag(false),
})

type StoredLearningSettings = Readonly<z.infer<typeof learningSettings>>

/** The two daily limits are kept by the server now; what an older version kept here is dropped once it has them. */
export const DAILY_LIMIT_KEYS = ['new_words_daily_limit', 'fsrs_daily_review_limit'] as const
type DailyLimitKey = (typeof DAILY_LIMIT_KEYS)[number]

/**
 * The daily limits are optional in this type although the schema yields them, so code that reads
 * them must cope with their absence.
 */
export type LearningSettingsRecord = Omit<StoredLearningSettings, DailyLimitKey> &
  Partial<Pick<StoredLearningSettings, DailyLimitKey>>

/** Owned here, yet never kept: the first was given up, the second belongs to the server. */
const DROPPED_KEYS = ['auto_play_audio', 'memory_strength'] as const

/** Settings under names that this version does not know are kept as they are. */
export function normalizeLearningSettings(value: unknown): LearningSettingsRecord {
  // Anything but a record counts as nothing stored.
  const stored = isRecord(value) ? value : {}
  // A missing or null word_accent takes over the stored pronunciation before parsing; afterwards
  // the schema's own fallback would hide that it was missing.
  const settings = learningSettings.parse({
    ...stored,
    word_accent: stored.word_accent ?? stored.pronunciation,
  })
  // Dropped keys are unknown to the schema as well, so without the second test they would be
  // carried along as foreign settings.
  const others = Object.entries(stored).filter(
    ([key]) => !(key in settings) && !DROPPED_KEYS.some((dropped) => dropped === key),
  )
  return { ...Object.fromEntries(others), ...settings }
}

/**
 * Built once at load and shared by whoever imports it.
 */
export const defaultLearningSettings = normalizeLearningSettings({})
