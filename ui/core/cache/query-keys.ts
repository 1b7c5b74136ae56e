/*
 * Builds the arrays under which the page's query cache stores and finds its entries. A builder
 * spells out one full key, while its root or prefix counterpart gives the leading elements, which
 * cache filters match against all longer keys that begin alike. The order of elements is therefore
 * a contract with the invalidation code, which cuts keys at certain positions and looks for
 * certain markers. While the module loads, families that depend on the arrangement of words also
 * enter themselves in a shared list, which invalidation later marks stale as a whole.
 */
import type { ExclusionFlags } from '@/shared/contracts/learning/exclusions'

/** The first element names the family; the following ones narrow it, so a shorter key reaches all below it. */
export type CacheKey = readonly unknown[]

/**
 * A missing book may come as null or undefined. Some builders turn undefined into null, so that
 * both spellings also compare equal element by element in a filter.
 */
type BookId = string | null | undefined

/** How often the content's version is asked for, and how long content that follows it stays fresh. */
export const CONTENT_VERSION_POLL_MS = 300_000

/**
 * The exported read-only list below is this same array, not a copy, so families registered later
 * show up in it. It has to stand above the first registration, which would otherwise throw while
 * the module loads.
 */
const arrangements: CacheKey[] = []

/** The families whose content depends on how the learner's words are arranged. */
export const arrangementFamilies: readonly CacheKey[] = arrangements

/**
 * Registers the key and hands it back unchanged, so declaring a family and listing it happen in
 * one step. The const type parameter keeps the literal tuple type that `as const` gives the plain
 * roots.
 */
function arrangementKeyFamily<const Key extends CacheKey>(key: Key): Key {
  arrangements.push(key)
  return key
}

const learningCandidates = arrangementKeyFamily(['learning-candidates'])
const dayPreviewRoot = arrangementKeyFamily(['day-preview'])
const fsrsReviewQueueRoot = arrangementKeyFamily(['fsrs-review-queue'])
const rageConfigRoot = arrangementKeyFamily(['rage-config'])
/**
 * Session records and judgment lists stay out of the shared list. invalidateArrangements names the
 * judgment lists itself, because those in use are to be read anew at once rather than just marked
 * stale.
 */
const sessionRecordsRoot = ['session-records'] as const
const judgmentListRoot = ['judgment-list'] as const

/** Marks what a study session reads of its Day for itself. */
export const SESSION_PREVIEW = 'metadata'

/** Marks the notebook's list with which a study session works. */
export const SESSION_LIST = 'session'

/**
 * Copies the key, since several roots are single arrays shared by all callers. Unlike `narrowed`,
 * it keeps null, false and other empty values as elements.
 */
export function appendKey(key: CacheKey, ...values: readonly unknown[]): CacheKey {
  return [...key, ...values]
}

/** Adds what narrows a key further, where it is given. */
function narrowed(key: CacheKey, ...optional: readonly unknown[]): CacheKey {
  // Null, undefined, false, 0 and an empty string count as not given and leave no gap, so later
  // values move up. wordDetail('w1', null, undefined, 'x') gives ['word-detail', 'w1', null, 'x'],
  // with the accent in the place a source would take.
  return [...key, ...optional.filter(Boolean)]
}

function dayPreview(
  bookId: BookId,
  mode: string,
  dayNumber: number,
  exclusions: Partial<ExclusionFlags> = {},
): CacheKey {
  // Book, mode and day come before the flags because invalidateDayPreview cuts the key after the
  // day to reach all its previews. An absent flag is written as false, so {} and { excludeKnown:
  // false } share one entry. For book 'b1', mode 'm', day 3 and excludeFuzzy, the key is
  // ['day-preview', 'b1', 'm', 3, false, false, true, false, false, false].
  return [
    ...dayPreviewRoot,
    bookId,
    mode,
    dayNumber,
    exclusions.excludeKnown ?? false,
    exclusions.excludeJudged ?? false,
    exclusions.excludeFuzzy ?? false,
    exclusions.excludeUnknown ?? false,
    exclusions.excludeAnalysisMarked ?? false,
    exclusions.excludeMnemonicMarked ?? false,
  ]
}

/** Every key of the page's query cache. */
export const queryKeys = {
  // Also a prefix of the progress key below. Invalidation that means the list of books alone has
  // to pass `exact: true`.
  books: () => ['books'],
  booksProgress: () => ['books', 'progress'],
  bookPlan: () => ['book-plan'],
  bookPlanDetail: (bookId: BookId, mode: string) => ['book-plan', bookId, mode],
  dashboardStats: () => ['dashboard-stats'],
  reviewAccess: () => ['reviewAccess'],
  calendar: () => ['calendar'],
  userProgress: () => ['user-progress'],
  userSettings: () => ['user-settings'],
  notifications: () => ['notifications'],
  unreadCount: () => ['unreadCount'],

  wordDetail: (wordId: string, bookId?: BookId, source?: unknown, accent?: string | null) =>
    narrowed(['word-detail', wordId, bookId ?? null], source, accent),
  wordDetailPrefix: () => ['word-detail'],
  sentenceZone: (wordId: string, bookId: BookId, projection = 'full', source?: unknown) =>
    narrowed(['sentence-zone', wordId, bookId, projection], source),
  sentenceZonePrefix: () => ['sentence-zone'],
  wordFrequencies: (wordId: string, bookId: BookId, source?: unknown) =>
    narrowed(['word-frequencies', wordId, bookId], source),
  wordFrequenciesPrefix: () => ['word-frequencies'],
  wordCollocations: (wordId: string, source?: unknown) => narrowed(['word-collocations', wordId], source),
  wordCollocationsPrefix: () => ['word-collocations'],
  wordAudio: (bookId: BookId, wordId: string, accent: string) => [
    'learning-word-audio',
    bookId,
    wordId,
    accent,
  ],
  wordAudioPrefix: () => ['learning-word-audio'],
  wordPhoneticAudio: (wordId: string, source: unknown, accent: string) => [
    'word-phonetic-audio',
    wordId,
    source,
    accent,
  ],
  // The word ids are spread into the key one by one, so the same words in another order make a
  // separate entry.
  contentSupplyBatch: (bookId: BookId, wordIds: readonly string[], generation: unknown, accent: string) => [
    'content-supply',
    'batch',
    generation,
    accent,
    bookId,
    ...wordIds,
  ],
  contentSupplyBatchPrefix: () => ['content-supply'],
  wordContent: (wordId: string, bookId?: BookId, withStudyMetadata = false) => [
    'word-content',
    wordId,
    bookId ?? null,
    withStudyMetadata ? 'study-metadata' : 'basic',
  ],
  learningSessionWord: (wordId: string) => ['learning-session-word', wordId],
  learningSessionWordPrefix: () => ['learning-session-word'],
  sentenceWord: (kind: string, sentenceId: string, tokenIndex: number) => [
    'content',
    'sentence-word',
    kind,
    sentenceId,
    tokenIndex,
  ],
  contentVersion: () => ['content-version'],
  // The kind is part of the first element, so notes on words and on roots are two families without
  // a common prefix.
  note: (kind: 'word' | 'root', id: string | null) => [`${kind}-note`, id],

  dayPreview,
  // The marker follows the ten elements of the plain preview. refreshDayPreviews skips keys that
  // contain it, while invalidating the root or the day still reaches them.
  dayPreviewSession: (...preview: Parameters<typeof dayPreview>) => [
    ...dayPreview(...preview),
    SESSION_PREVIEW,
  ],
  dayPreviewRoot: () => dayPreviewRoot,
  bookScope: (bookId: BookId) => ['book-scope', bookId],
  bookScopeRoot: () => ['book-scope'],
  learningHideDone: () => ['learning-hide-done'],
  sessionRecordsRoot: () => sessionRecordsRoot,
  // Null holds the place of a missing cursor or limit: sessionRecordPage(true) gives
  // ['session-records', 'unfinished', null, null].
  sessionRecordPage: (unfinishedOnly: boolean, cursor?: string | null, limit?: number | null) => [
    ...sessionRecordsRoot,
    unfinishedOnly ? 'unfinished' : 'all',
    cursor ?? null,
    limit ?? null,
  ],
  // The request has to stay the third element, as an object: invalidateRagePractice picks it out
  // by position and compares its side, mode and book.
  sessionRecordPreview: (request: object) => [...sessionRecordsRoot, 'preview', request],
  sessionRecord: (recordId: string | null | undefined) => [...sessionRecordsRoot, 'record', recordId],
  skippedWords: (listId: string, reason: string) => ['skipped-words-list', listId, reason],

  learningAutoAddVocabulary: () => ['learning-auto-add-vocabulary'],
  learningFsrsSkipOtherModesToday: () => ['learning-fsrs-skip-other-modes-today'],
  learningFsrsDailyReviewLimit: () => ['learning-fsrs-daily-review-limit'],
  learningFsrsNewWordsDailyLimit: () => ['learning-fsrs-new-words-daily-limit'],
  learningFsrsMemoryStrength: () => ['learning-fsrs-memory-strength'],
  learningFsrsArrangement: (bookId: BookId) => ['learning-fsrs-arrangement', bookId],
  smartReviewWorkloadEstimate: (bookId: BookId, newWordsDailyLimit: number | null | undefined) => [
    'smart-review-workload-estimate',
    bookId,
    newWordsDailyLimit,
  ],
  learningSmartReviewOnboardingCompleted: () => ['learning-smart-review-onboarding-completed'],
  learningDayListJudgmentNoteSeen: () => ['learning-day-list-judgment-note-seen'],

  judgmentListRoot: () => judgmentListRoot,
  judgmentList: (bookId: BookId, source: string) => [...judgmentListRoot, bookId, source],
  // 'summary' stands where a list has its book id. After judgments are settled, the second element
  // decides: summaries in use are read anew, while the lists are just marked stale.
  judgmentListSummary: (bookId: BookId, source: string) => [...judgmentListRoot, 'summary', bookId, source],
  judgmentListSummaryRoot: () => [...judgmentListRoot, 'summary'],
  smartReviewUnscheduledGuidance: (value: unknown) => ['guidance', 'smart-review-unscheduled', value],
  learningCandidates: () => learningCandidates,
  fsrsReviewQueueRoot: () => fsrsReviewQueueRoot,
  // Objects in a key are hashed with their properties sorted, so the order in which exclusions or
  // options were written makes no difference.
  fsrsReviewQueue: (bookId: BookId, exclusions: object, options: object) => [
    ...fsrsReviewQueueRoot,
    bookId,
    exclusions,
    options,
  ],
  assaultModeRoot: () => ['assault-mode'],
  assaultModeWords: (dayId: string, mode: string) => ['assault-mode', dayId, mode],
  sweepModeRoot: () => ['sweep-mode'],
  sweepModeWords: (bookId: BookId, mode: string) => ['sweep-mode', bookId, mode],
  rageConfig: (bookId: BookId, side: string) => [...rageConfigRoot, bookId, side],
  rageConfigRoot: () => rageConfigRoot,
  dataCenter: () => ['data-center'],
  // Lies below the data center, so invalidating that reaches it too. A change of the active book
  // removes this entry outright, since a stale one would still be shown until the new answer came.
  dataCenterLatestJudgment: () => ['data-center', 'latest-judgment'],

  adminWord: (wordId: string) => ['admin', 'word', wordId],
  adminContentBooks: () => ['admin', 'content', 'books'],
  adminContentTemplates: () => ['admin', 'content', 'templates'],
  adminContentStats: () => ['admin', 'content', 'stats'],
  // Elements are compared whole, so this prefix does not reach the 'book-words' keys.
  adminContentWordsRoot: () => ['admin', 'content', 'words'],
  adminContentWords: (filter: unknown, page: unknown) => ['admin', 'content', 'words', filter, page],
  adminContentBookWordsRoot: () => ['admin', 'content', 'book-words'],
  adminContentBookWords: (bookId: string) => ['admin', 'content', 'book-words', bookId],
  adminContentExamples: (value: unknown) => ['admin', 'content', 'examples', value],

  rememberedEntries: () => ['remembered-entries'],
  // Prefix of the lists, statistics, counts and lookups below. invalidateVocabulary passes over
  // keys that have SESSION_LIST as an element of their own; the same word inside a parameters
  // object would not count.
  vocabulary: () => ['vocabulary'],
  vocabularyList: (parameters: object) => ['vocabulary', 'list', parameters],
  vocabularyListPrefix: () => ['vocabulary', 'list'],
  vocabularyStats: () => ['vocabulary', 'stats'],
  vocabularyFilterCounts: (parameters: object) => ['vocabulary', 'filter-counts', parameters],
  vocabularyLocate: (contentId: string, targetTypeId: number, parameters: object) => [
    'vocabulary',
    'locate',
    contentId,
    targetTypeId,
    parameters,
  ],
  // The ids arrive as one string, so callers share an entry when they join the same words in the
  // same order.
  wordAnalysisSeen: (wordIds: string) => ['word-analysis-seen', wordIds],
  wordAnalysisSeenRoot: () => ['word-analysis-seen'],
  mnemonicMarks: (wordIds: string) => ['mnemonic-marks', wordIds],
  mnemonicMarksRoot: () => ['mnemonic-marks'],
  sessionMarks: (wordIds: string) => ['session-marks', wordIds],
  sessionMarksRoot: () => ['session-marks'],
  markRevokeImpact: (markKind: string, wordIds: string, rootId: string | null) => [
    'mark-revoke-impact',
    markKind,
    wordIds,
    rootId,
  ],
  // Shares its first element with the guidance on unscheduled reviews, so a filter on ['guidance']
  // would reach both.
  fiveStepReviewGuidance: () => ['guidance', 'five-step-review'],

  rootFamilyOutline: (rootId: string, bookId: BookId) => ['root-family-outline', rootId, bookId],
  rootFamilyOutlinePrefix: () => ['root-family-outline'],
  rootFamilySection: (rootId: string, sectionId: string, bookId: BookId, accent?: string | null) =>
    narrowed(['root-family-section', rootId, sectionId, bookId], accent),
  rootFamilySectionPrefix: () => ['root-family-section'],
  rootList: (type: string, sort: string, bookId: BookId, shuffleSeed?: unknown) =>
    narrowed(['roots', type, sort, bookId], shuffleSeed),
  rootListPrefix: () => ['roots'],
  markupPopoverRequest: (type: string, id: string, sourceKey: unknown) => [
    'markup-popover-request',
    type,
    id,
    sourceKey,
  ],
  markupPopoverRequestPrefix: () => ['markup-popover-request'],
  localSettingsMigration: (accountId: string | null) => ['local-settings-migration', accountId],
  // Without an accent the key is a prefix of those with one, so a filter that is not exact covers
  // all accents of that root.
  rootMarkupDetail: (rootType: string, rootId: string, accent?: string | null) =>
    narrowed(['root-markup-detail', rootType, rootId], accent),
  rootMarkupDetailPrefix: () => ['root-markup-detail'],
} satisfies Record<string, (...values: never[]) => CacheKey>
