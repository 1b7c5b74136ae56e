/*
 * Checks what each group of invalidations does to the whole cache, not just to the keys it is
 * meant for. The table test fills a client with an entry for each key builder and some neighbours,
 * puts an observer on each, runs one group and sums up the effects by family. A key that is
 * touched without being listed fails the test just like a listed one that is not. Two further
 * tests cover timing: a read that depends on another read, and an answer that was under way before
 * the change.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query'
import { expect, test } from 'vitest'
import {
  invalidateAfterActiveBookChange,
  invalidateAfterContentRefresh,
  invalidateAfterJudgmentSettlement,
  invalidateArrangements,
  invalidateDayPreview,
  invalidateProgressViews,
  invalidateRagePractice,
  markBooksStale,
  refreshReviewAccess,
} from './invalidation'
import { type CacheKey, queryKeys } from './query-keys'

/**
 * 'read anew' means fetched again, 'stale' only marked as invalidated, and 'gone' removed from the
 * cache. Untouched keys have null instead.
 */
type Effect = 'read anew' | 'stale' | 'gone'
type Group = (client: QueryClient) => Promise<void>

const ragePreview = (book_id: string, side: string) =>
  queryKeys.sessionRecordPreview({ source: { mode: 'rage', book_id }, side })

/** What every key is made from here, as far as it takes that many values: a book, a side, a Day. */
const values = ['b', 'study', 3, {}]

/**
 * Each builder is called with the same four values and ignores those it has no parameter for, so a
 * new builder in `queryKeys` joins the test by itself. The entries added by hand are near
 * relatives, such as Day 4 beside Day 3, which reveal a group that reaches too far or not far
 * enough.
 */
const cached: ReadonlyMap<string, CacheKey> = new Map([
  ...Object.entries(queryKeys).map(([name, keyOf]): [string, CacheKey] => [
    name,
    Reflect.apply(keyOf, null, values),
  ]),
  ['day3WithoutKnown', queryKeys.dayPreview('b', 'study', 3, { excludeKnown: true })],
  ['day4', queryKeys.dayPreview('b', 'study', 4)],
  ['rageStudy', ragePreview('b', 'study')],
  ['rageReview', ragePreview('b', 'review')],
  ['rageOtherBook', ragePreview('c', 'study')],
])

/** Runs the group over a cache in which every key is in use, and tells what became of each. */
async function effectsOf(group: Group): Promise<ReadonlyMap<string, Effect | null>> {
  const client = new QueryClient()
  const reads = new Map<string, number>()
  for (const [name, queryKey] of cached) {
    // Counts its own runs; the size is returned only because a query must have some defined data.
    const queryFn = async () => reads.set(name, (reads.get(name) ?? 0) + 1).size
    await client.fetchQuery({ queryKey, queryFn })
    // Invalidation by default refetches only queries in use, so every key gets an observer;
    // 'stale' then means that the group chose not to read. Endless freshness keeps the observer
    // from reading on its own, so any second run is the group's doing.
    new QueryObserver(client, { queryKey, queryFn, staleTime: Number.POSITIVE_INFINITY }).subscribe(() => {})
  }
  await group(client)
  const effects = [...cached].map(([name, queryKey]): [string, Effect | null] => {
    const state = client.getQueryState(queryKey)
    if (!state) return [name, 'gone']
    // Asked before the invalidated flag, since a successful read clears that flag again.
    if ((reads.get(name) ?? 0) > 1) return [name, 'read anew']
    return [name, state.isInvalidated ? 'stale' : null]
  })
  client.clear()
  return new Map(effects)
}

/** Names a family whose keys all fare alike; of the others, each key that is touched. */
async function touchedBy(group: Group): Promise<Record<string, Effect>> {
  const effects = await effectsOf(group)
  const touched: Record<string, Effect> = {}
  for (const [name, effect] of effects) {
    const family = cached.get(name)?.[0]
    const relatives = [...cached].filter(([, key]) => key[0] === family)
    // With one effect throughout, the family appears once, as 'books'. Otherwise its touched keys
    // are named singly: a new rage target reads `rageStudy` anew but not `rageReview`, which gives
    // 'session-records:rageStudy'.
    const isWhole = relatives.every(([relative]) => effects.get(relative) === effect)
    if (effect) touched[isWhole ? `${family}` : `${family}:${name}`] = effect
  }
  return touched
}

const all = (effect: Effect, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [name, effect]))

/**
 * Common to both kinds of judgment. They differ in the review queue, the rage config and the
 * preview of the session: judging in a session leaves these stale, judging in a list reads them
 * anew.
 */
const settled = all(
  'read anew',
  'book-scope session-records data-center dashboard-stats calendar book-plan assault-mode sweep-mode judgment-list:judgmentListSummary judgment-list:judgmentListSummaryRoot',
)
const listed = all('stale', 'learning-candidates judgment-list:judgmentListRoot judgment-list:judgmentList')

test.each<[string, Group, Record<string, Effect>]>([
  [
    'judgments in a session',
    (client) => invalidateAfterJudgmentSettlement(client, 'session'),
    {
      ...settled,
      ...listed,
      ...all('stale', 'fsrs-review-queue day-preview:dayPreviewSession rage-config'),
      ...all(
        'read anew',
        'day-preview:dayPreviewRoot day-preview:dayPreview day-preview:day3WithoutKnown day-preview:day4',
      ),
    },
  ],
  [
    'judgments in a list on screen',
    (client) => invalidateAfterJudgmentSettlement(client, 'list'),
    { ...settled, ...listed, ...all('read anew', 'fsrs-review-queue day-preview rage-config') },
  ],
  [
    'new content',
    invalidateAfterContentRefresh,
    all(
      'read anew',
      'books:books word-detail sentence-zone word-frequencies word-collocations root-family-outline root-family-section roots markup-popover-request root-markup-detail',
    ),
  ],
  [
    'a book that changed during a read',
    markBooksStale,
    { 'data-center:dataCenterLatestJudgment': 'gone', 'books:books': 'stale' },
  ],
  [
    'another book became the active one',
    invalidateAfterActiveBookChange,
    {
      'data-center:dataCenterLatestJudgment': 'gone',
      'data-center:dataCenter': 'read anew',
      ...all(
        'read anew',
        'books word-detail markup-popover-request dashboard-stats book-plan reviewAccess calendar',
      ),
    },
  ],
  [
    'a step in a Day',
    invalidateProgressViews,
    all('read anew', 'user-progress dashboard-stats book-plan data-center calendar'),
  ],
  [
    'a changed Day',
    (client) => invalidateDayPreview(client, { bookId: 'b', mode: 'study', dayNumber: 3 }),
    all(
      'read anew',
      'day-preview:dayPreview day-preview:dayPreviewSession day-preview:day3WithoutKnown books:booksProgress calendar',
    ),
  ],
  [
    'a new rage target',
    (client) => invalidateRagePractice(client, { bookId: 'b', side: 'study' }),
    all('read anew', 'rage-config:rageConfig session-records:rageStudy learning-candidates'),
  ],
  [
    'another arrangement',
    invalidateArrangements,
    {
      ...all('stale', 'learning-candidates day-preview fsrs-review-queue rage-config'),
      ...all('read anew', 'reviewAccess book-plan dashboard-stats judgment-list data-center'),
    },
  ],
])('after %s', async (_name, group, expected) => {
  // Untouched keys are absent from the result, so an effect that no row mentions makes this fail.
  expect(await touchedBy(group)).toEqual(expected)
})

test('a popover that is open shows the new content of its root', async () => {
  const client = new QueryClient()
  let version = 1
  const root = {
    queryKey: queryKeys.rootMarkupDetail('root', 'spect', 'us'),
    queryFn: async () => version,
    staleTime: Number.POSITIVE_INFINITY,
  }
  const queryKey = queryKeys.markupPopoverRequest('root', 'spect', '')
  // The popover gets its data through a second cached read that never ages. If the popover were
  // read anew while the root's entry still counted as fresh, it would get version 1 again.
  const popover = new QueryObserver(client, { queryKey, queryFn: () => client.fetchQuery(root) })
  const close = popover.subscribe(() => {})
  // Makes sure that version 1 is in the cache before the content changes.
  await popover.refetch()
  version = 2
  await invalidateAfterContentRefresh(client)
  expect(popover.getCurrentResult().data).toBe(2)
  close()
  client.clear()
})

test('an answer from before the change cannot land after it', async () => {
  const client = new QueryClient()
  const queryKey = [...queryKeys.reviewAccess(), 'b']
  let answerFirst: (access: string) => void = () => {}
  // The first read waits until `answerFirst` is called; the second is answered 'open' at once.
  const answers = [new Promise<string>((resolve) => (answerFirst = resolve)), Promise.resolve('open')]
  const observer = new QueryObserver(client, { queryKey, queryFn: () => answers.shift() ?? 'open' })
  const stop = observer.subscribe(() => {})
  // Starts while the first read is still open and without data. An ordinary refetch would join
  // that read and end with 'locked', so the old read has to be cancelled first.
  const refreshed = refreshReviewAccess(client)
  answerFirst('locked')
  await refreshed
  expect(client.getQueryData(queryKey)).toBe('open')
  stop()
  client.clear()
})
