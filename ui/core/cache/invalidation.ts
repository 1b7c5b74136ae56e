import type { QueryClient } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { isRecord } from '@/shared/contracts/values/record'
import { getQueryClient } from './query-client'
import { arrangementFamilies, type CacheKey, queryKeys, SESSION_LIST, SESSION_PREVIEW } from './query-keys'

/** Marks everything below the keys stale and reads anew what is in use. */
async function invalidate(client: QueryClient, ...keys: readonly CacheKey[]): Promise<void> {
  await Promise.all(keys.map((queryKey) => client.invalidateQueries({ queryKey })))
}

/** Marks everything below the keys stale; it is read anew when it is next used. */
async function markStale(client: QueryClient, ...keys: readonly CacheKey[]): Promise<void> {
  await Promise.all(keys.map((queryKey) => client.invalidateQueries({ queryKey, refetchType: 'none' })))
}

/** Drops reads under way first, so that an answer from before the change cannot land after it. */
async function restart(client: QueryClient, queryKey: CacheKey): Promise<void> {
  await client.cancelQueries({ queryKey })
  await client.invalidateQueries({ queryKey })
}

const refreshCalendar = (client: QueryClient) => restart(client, queryKeys.calendar())

export const refreshReviewAccess = (client: QueryClient) => restart(client, queryKeys.reviewAccess())

/** After judgments were settled. With "list" the list they were made in is still on screen. */
export async function invalidateAfterJudgmentSettlement(
  client: QueryClient,
  refetchMode: 'list' | 'session',
): Promise<void> {
  const arrangeWords = refetchMode === 'list' ? invalidate : markStale
  const summaries = queryKeys.judgmentListSummaryRoot()
  await Promise.all([
    invalidate(
      client,
      queryKeys.bookScopeRoot(),
      queryKeys.sessionRecordsRoot(),
      queryKeys.dataCenter(),
      queryKeys.dashboardStats(),
      queryKeys.bookPlan(),
      queryKeys.assaultModeRoot(),
      queryKeys.sweepModeRoot(),
      summaries,
    ),
    refreshCalendar(client),
    arrangeWords(
      client,
      queryKeys.fsrsReviewQueueRoot(),
      queryKeys.dayPreviewRoot(),
      queryKeys.rageConfigRoot(),
    ),
    // The learner may have left the Day before its last judgments arrived.
    refetchMode === 'session' && refreshDayPreviews(client),
    markStale(client, queryKeys.learningCandidates()),
    client.invalidateQueries({
      queryKey: queryKeys.judgmentListRoot(),
      predicate: ({ queryKey }) => queryKey[1] !== summaries[1],
      refetchType: 'none',
    }),
  ])
}

/** After the server's content changed its version. */
export async function invalidateAfterContentRefresh(client: QueryClient): Promise<void> {
  await Promise.all([
    invalidate(
      client,
      queryKeys.wordDetailPrefix(),
      queryKeys.sentenceZonePrefix(),
      queryKeys.wordFrequenciesPrefix(),
      queryKeys.wordCollocationsPrefix(),
      queryKeys.rootFamilyOutlinePrefix(),
      queryKeys.rootFamilySectionPrefix(),
      queryKeys.rootListPrefix(),
      queryKeys.rootMarkupDetailPrefix(),
      // It reads the words and roots above, which have to be stale by then.
      queryKeys.markupPopoverRequestPrefix(),
    ),
    client.invalidateQueries({ queryKey: queryKeys.books(), exact: true }),
  ])
}

/** After a setting changed that alters what word content says or sounds like. */
export const invalidateWordContentViews = (client: QueryClient) =>
  invalidate(
    client,
    queryKeys.wordDetailPrefix(),
    queryKeys.markupPopoverRequestPrefix(),
    queryKeys.rootFamilySectionPrefix(),
  )

function dropLatestJudgment(client: QueryClient): void {
  client.removeQueries({ queryKey: queryKeys.dataCenterLatestJudgment() })
}

/** When a read finds that another book became the active one while it ran. */
export async function markBooksStale(client: QueryClient): Promise<void> {
  dropLatestJudgment(client)
  await client.invalidateQueries({ queryKey: queryKeys.books(), exact: true, refetchType: 'none' })
}

export async function invalidateAfterActiveBookChange(client: QueryClient): Promise<void> {
  dropLatestJudgment(client)
  await Promise.all([
    invalidate(
      client,
      queryKeys.books(),
      // Read without a book, a word comes with the sentences of the active one; popovers read it from here.
      queryKeys.wordDetailPrefix(),
      queryKeys.markupPopoverRequestPrefix(),
      queryKeys.dashboardStats(),
      queryKeys.bookPlan(),
      queryKeys.dataCenter(),
    ),
    refreshReviewAccess(client),
    refreshCalendar(client),
  ])
}

/** After entries of the notebook changed, which a judgment does too. A session goes on with the list it has. */
export async function invalidateVocabulary(client: QueryClient): Promise<void> {
  await client.invalidateQueries({
    queryKey: queryKeys.vocabulary(),
    predicate: ({ queryKey }) => !queryKey.includes(SESSION_LIST),
  })
}

export const invalidateNotifications = (client: QueryClient) =>
  invalidate(client, queryKeys.notifications(), queryKeys.unreadCount())

/** After a change of the plan, or a step in a Day. */
export async function invalidateProgressViews(client: QueryClient): Promise<void> {
  await Promise.all([
    invalidate(
      client,
      queryKeys.userProgress(),
      queryKeys.dashboardStats(),
      queryKeys.bookPlan(),
      queryKeys.dataCenter(),
    ),
    refreshCalendar(client),
  ])
}

export interface PreviewedDay {
  readonly bookId: string
  readonly mode: string
  readonly dayNumber: number
}

/** After a Day's content changed, whatever words its previews leave out. */
export async function invalidateDayPreview(
  client: QueryClient,
  { bookId, mode, dayNumber }: PreviewedDay,
): Promise<void> {
  const everyPreview = [...queryKeys.dayPreviewRoot(), bookId, mode, dayNumber]
  await Promise.all([invalidate(client, everyPreview, queryKeys.booksProgress()), refreshCalendar(client)])
}

/** After a Day has begun or gone on: its previews tell of before. The session goes by a preview of its own. */
export async function refreshDayPreviews(client: QueryClient): Promise<void> {
  await client.invalidateQueries({
    queryKey: queryKeys.dayPreviewRoot(),
    predicate: ({ queryKey }) => !queryKey.includes(SESSION_PREVIEW),
  })
}

/** After words were done, or the setting that hides them changed. */
export const invalidateHideDone = (client: QueryClient) =>
  invalidate(client, queryKeys.learningHideDone(), queryKeys.learningCandidates())

/** After the choice changed of words that other books cover. */
export async function invalidateBookScope(client: QueryClient): Promise<void> {
  await Promise.all([
    invalidate(
      client,
      queryKeys.bookScopeRoot(),
      queryKeys.bookPlan(),
      queryKeys.dayPreviewRoot(),
      queryKeys.dashboardStats(),
      queryKeys.dataCenter(),
    ),
    refreshReviewAccess(client),
  ])
}

export interface RagePractice {
  readonly bookId: string
  readonly side: Side
}

/** After the daily target of rage practice changed. */
export async function invalidateRagePractice(
  client: QueryClient,
  { bookId, side }: RagePractice,
): Promise<void> {
  await Promise.all([
    invalidate(client, queryKeys.rageConfig(bookId, side), queryKeys.learningCandidates()),
    client.resetQueries({
      queryKey: [...queryKeys.sessionRecordsRoot(), 'preview'],
      predicate: ({ queryKey: [, , request] }) =>
        isRecord(request) &&
        request.side === side &&
        isRecord(request.source) &&
        request.source.mode === 'rage' &&
        request.source.book_id === bookId,
    }),
  ])
}

/** After the learner changed how words are arranged: what is left out, what is marked. */
export async function invalidateArrangements(client: QueryClient): Promise<void> {
  await Promise.all([
    markStale(client, ...arrangementFamilies),
    refreshReviewAccess(client),
    invalidate(
      client,
      queryKeys.bookPlan(),
      queryKeys.dashboardStats(),
      queryKeys.judgmentListRoot(),
      queryKeys.dataCenter(),
    ),
  ])
}

/** A started study session takes back the notice that the words a book covers have changed. */
export async function invalidateBookScopeAfterStart(): Promise<void> {
  await getQueryClient()?.invalidateQueries({ queryKey: queryKeys.bookScopeRoot() })
}
