/** The three ratings of a word. */
export const JUDGMENTS = ['recognized', 'fuzzy', 'unknown'] as const
export type Judgment = (typeof JUDGMENTS)[number]

/** The side of a book that a session works on. */
export const SIDES = ['study', 'review'] as const
export type Side = (typeof SIDES)[number]

/** The modes in which a judgment can be made. */
export const LEARNING_MODES = ['planned', 'rage', 'speed', 'fsrs', 'vocabulary'] as const
export type LearningMode = (typeof LEARNING_MODES)[number]

/** The modes of a timed learning session; `rebrowse` reads a finished Day again. */
export const LEARNING_SESSION_MODES = ['rage', 'speed', 'fsrs', 'rebrowse', 'vocabulary'] as const

export const PASS_METHODS = ['judgment', 'spelling', 'browse'] as const
export type PassMethod = (typeof PASS_METHODS)[number]

export const REVIEW_ROUNDS = ['R1', 'R2', 'R3', 'R4', 'R5'] as const
export type ReviewRound = (typeof REVIEW_ROUNDS)[number]

/** Seconds for each word that round R5 offers. */
export const R5_TIME_LIMIT_OPTIONS = [3, 5, 7] as const

export const RESPONSE_TIME_STATUSES = ['measured', 'suspended', 'unmeasured'] as const
export type ResponseTimeStatus = (typeof RESPONSE_TIME_STATUSES)[number]

/** Why a word was skipped when a session opened. */
export const OPENING_SKIP_REASONS = [
  'known',
  'fuzzy',
  'unknown',
  'analysis_mark',
  'mnemonic_mark',
  'judged',
  'seen',
] as const

/** Why a word was skipped in a session or preview, whenever that happened. */
export const EXCLUSION_REASONS = [...OPENING_SKIP_REASONS, 'done', 'judged_today'] as const
export type ExclusionReason = (typeof EXCLUSION_REASONS)[number]

/** The word lists in which words can be judged: first the two judgment lists, then the previews. */
export const JUDGMENT_LIST_SOURCES = [
  'home_list',
  'smart_review_list',
  'planned_day_list',
  'fsrs_preview_list',
  'practice_preview_list',
] as const
export type JudgmentListSource = (typeof JUDGMENT_LIST_SOURCES)[number]

export const SPELLING_FORMS = ['tracing', 'dictation', 'meaning_recall', 'cloze', 'masked'] as const
export type SpellingForm = (typeof SPELLING_FORMS)[number]

/** What a wrong letter does while a word is typed. */
export const SPELLING_ERROR_MODES = ['free_correction', 'block_on_error', 'no_backspace'] as const
export type SpellingErrorMode = (typeof SPELLING_ERROR_MODES)[number]

export const JUDGMENT_SOURCES = [
  'manual',
  'list',
  'spelling_derived',
  'spelling_manual',
  'example_sentence',
  'browse',
  'analysis_mark',
  'mnemonic_mark',
] as const
export type JudgmentSource = (typeof JUDGMENT_SOURCES)[number]

/** How a session was entered: by its mode, from the recap of one Day, from the recap of the whole book. */
export const SESSION_ENTRY_SOURCES = ['mode_default', 'recap_assault', 'recap_sweep'] as const
export type SessionEntrySource = (typeof SESSION_ENTRY_SOURCES)[number]

export const PRACTICE_WORD_ORDERS = ['random', 'day_order', 'frequency'] as const
export type PracticeWordOrder = (typeof PRACTICE_WORD_ORDERS)[number]

export const VOCABULARY_WORD_ORDERS = ['current_order', 'random', 'day_order'] as const
type VocabularyWordOrder = (typeof VOCABULARY_WORD_ORDERS)[number]

export const FSRS_WORD_ORDERS = ['due', 'random'] as const
type FsrsWordOrder = (typeof FSRS_WORD_ORDERS)[number]

interface WordOrders {
  readonly rage: PracticeWordOrder
  readonly speed: PracticeWordOrder
  readonly vocabulary: VocabularyWordOrder
  readonly fsrs: FsrsWordOrder
}

export const defaultWordOrders: WordOrders = {
  rage: 'random',
  speed: 'random',
  vocabulary: 'current_order',
  fsrs: 'due',
}

export const DAY_PROGRESS_STATUSES = ['not_started', 'in_progress', 'completed'] as const
export type DayProgressStatus = (typeof DAY_PROGRESS_STATUSES)[number]
