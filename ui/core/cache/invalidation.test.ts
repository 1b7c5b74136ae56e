import { QueryClient, QueryObserver } from '@tanstack/react-query'
import { expect, test } from 'vitest'
import {
  invalidateAfterContentRefresh,
  invalidateAfterJudgmentSettlement,
  invalidateArrangements,
  invalidateDayPreview,
  invalidateRagePractice,
  markBooksStale,
  refreshReviewAccess,
} from './invalidation'
import { type CacheKey, queryKeys } from './query-keys'

type Effect = 'read anew' | 'stale' | 'gone'
type Group = (client: QueryClient) => Promise<void>

const ragePreview = (book_id: string, side: string) =>
  queryKeys.sessionRecordPreview({ source: { mode: 'rage', book_id }, side })

const cached: Record<string, CacheKey> = {
  books: queryKeys.books(),
  booksProgress: queryKeys.booksProgress(),
  wordInBook: queryKeys.wordDetail('w', 'b'),
  wordInAccent: queryKeys.wordDetail('w', 'b', null, 'uk'),
  latestJudgment: queryKeys.dataCenterLatestJudgment(),
  calendar: queryKeys.calendar(),
  reviewAccess: [...queryKeys.reviewAccess(), 'b'],
  day3: queryKeys.dayPreview('b', 'planned', 3),
  day3WithoutKnown: queryKeys.dayPreview('b', 'planned', 3, { excludeKnown: true }),
  day4: queryKeys.dayPreview('b', 'planned', 4),
  queue: queryKeys.fsrsReviewQueue('b', {}, {}),
  candidates: queryKeys.learningCandidates(),
  judgmentList: queryKeys.judgmentList('b', 'home_list'),
  judgmentSummary: queryKeys.judgmentListSummary('b', 'home_list'),
  rageStudy: ragePreview('b', 'study'),
  rageReview: ragePreview('b', 'review'),
  rageOtherBook: ragePreview('c', 'study'),
}

/** Runs the group over a cache in which every key is in use, and tells what became of those it touched. */
async function effectOf(group: Group): Promise<Record<string, Effect>> {
  const client = new QueryClient()
  const reads = new Map<string, number>()
  for (const [name, queryKey] of Object.entries(cached)) {
    const queryFn = async () => reads.set(name, (reads.get(name) ?? 0) + 1).size
    await client.fetchQuery({ queryKey, queryFn })
    new QueryObserver(client, { queryKey, queryFn, staleTime: Number.POSITIVE_INFINITY }).subscribe(() => {})
  }
  await group(client)
  const effects: Record<string, Effect> = {}
  for (const [name, queryKey] of Object.entries(cached)) {
    const state = client.getQueryState(queryKey)
    if (!state) effects[name] = 'gone'
    else if ((reads.get(name) ?? 0) > 1) effects[name] = 'read anew'
    else if (state.isInvalidated) effects[name] = 'stale'
  }
  client.clear()
  return effects
}

const settled = { calendar: 'read anew', latestJudgment: 'read anew', judgmentSummary: 'read anew' }
const previews = ['rageStudy', 'rageReview', 'rageOtherBook']
const each = (names: readonly string[], effect: string) =>
  Object.fromEntries(names.map((name) => [name, effect]))

test.each<[string, Group, Record<string, string>]>([
  [
    'judgments in a session',
    (client) => invalidateAfterJudgmentSettlement(client, 'session'),
    {
      ...settled,
      ...each(previews, 'read anew'),
      ...each(['day3', 'day3WithoutKnown', 'day4', 'queue', 'candidates', 'judgmentList'], 'stale'),
    },
  ],
  [
    'judgments in a list on screen',
    (client) => invalidateAfterJudgmentSettlement(client, 'list'),
    {
      ...settled,
      ...each([...previews, 'day3', 'day3WithoutKnown', 'day4', 'queue'], 'read anew'),
      ...each(['candidates', 'judgmentList'], 'stale'),
    },
  ],
  ['new content', invalidateAfterContentRefresh, each(['books', 'wordInBook', 'wordInAccent'], 'read anew')],
  ['a book that changed during a read', markBooksStale, { latestJudgment: 'gone', books: 'stale' }],
  [
    'a changed Day',
    (client) => invalidateDayPreview(client, { bookId: 'b', mode: 'planned', dayNumber: 3 }),
    each(['day3', 'day3WithoutKnown', 'booksProgress', 'calendar'], 'read anew'),
  ],
  [
    'a new rage target',
    (client) => invalidateRagePractice(client, { bookId: 'b', side: 'study' }),
    each(['rageStudy', 'candidates'], 'read anew'),
  ],
  [
    'another arrangement',
    invalidateArrangements,
    {
      ...each(['candidates', 'day3', 'day3WithoutKnown', 'day4', 'queue'], 'stale'),
      ...each(['reviewAccess', 'judgmentList', 'judgmentSummary', 'latestJudgment'], 'read anew'),
    },
  ],
])('after %s', async (_name, group, expected) => {
  expect(await effectOf(group)).toEqual(expected)
})

test('an answer from before the change cannot land after it', async () => {
  const client = new QueryClient()
  const queryKey = [...queryKeys.reviewAccess(), 'b']
  let answerFirst: (access: string) => void = () => {}
  const answers = [new Promise<string>((resolve) => (answerFirst = resolve)), Promise.resolve('open')]
  const observer = new QueryObserver(client, { queryKey, queryFn: () => answers.shift() ?? 'open' })
  const stop = observer.subscribe(() => {})
  const refreshed = refreshReviewAccess(client)
  answerFirst('locked')
  await refreshed
  expect(client.getQueryData(queryKey)).toBe('open')
  stop()
  client.clear()
})
