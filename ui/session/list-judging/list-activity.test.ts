/*
 * Runs list activities with a real unconfirmed store against a fake host and fake browser storage.
 * Most tests open a list, submit judgments while the host answers, fails or is held back, and then
 * compare three things: the requests sent, what is still stored or doubtful, and the notices on
 * screen. The signed-in account and the notices are shared by all tests, so they are set and
 * cleared around each one.
 */
import { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ListJudgeRequest } from '@/shared/contracts/learning/judgment-lists'
import { type FakeAnswer, fakeHost, hostFailure, later, refusal, success } from '@/ui/core/api/host.fixture'
import { endSessionBoundary, forceSessionBoundary } from '@/ui/core/api/session-generation'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { accountScopedStorage, switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { createUnconfirmedStore } from './create-unconfirmed-store'
import type { JudgmentListScope } from './judgment-list-scope'
import {
  createListActivity,
  doubtfulBucket,
  type ListActivity,
  type ListResultsListener,
} from './list-activity'
import { parseUnconfirmedStore } from './unconfirmed-document'

const bookId = sampleId(900)
const home: JudgmentListScope = { source: 'home_list', bookId }

/**
 * Goes through the contract's schema, so a body of the wrong shape fails wherever a test reads it.
 */
const bodyOf = ({ body }: { readonly body: string | null }) => ListJudgeRequest.parse(JSON.parse(body ?? ''))
const eventsIn = (request: { readonly body: string | null }) =>
  bodyOf(request).items.map((item) => item.event_id)

/** What the server says when it has saved all but the given words. */
function saved(request: { readonly body: string | null }, failedWords: readonly string[] = []): FakeAnswer {
  // Built from the request itself, so the event ids match. A failed word is one status within a
  // successful answer, unlike a refusal, which leaves the whole slice unconfirmed.
  const results = bodyOf(request).items.map(({ event_id, word_id }) => ({
    event_id,
    status: failedWords.includes(word_id) ? 'failed' : 'applied',
  }))
  return success({ results })
}

/**
 * The number makes both the id and the spelling, so the same number again is the same word to
 * submit.
 */
const judge = (...numbers: readonly number[]) =>
  numbers.map((number) => ({
    wordId: sampleId(number),
    spelling: `word${number}`,
    judgment: 'unknown' as const,
  }))

function openList(scope: JudgmentListScope, respond: Parameters<typeof fakeHost>[0]) {
  const { sent, ...host } = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  const unconfirmed = createUnconfirmedStore()
  // Need not be awaited: the account and its buckets are set before the first await inside, and
  // only the recovery from copies comes later.
  void unconfirmed.read()
  const client = new QueryClient()
  const onResults = vi.fn<ListResultsListener>()
  const activity = createListActivity(scope, { client, unconfirmed, onResults })
  const leave = activity.show()
  // Leaves out what the given activity has under way, so two activities on the same list can give
  // different answers.
  const doubtful = ({ bucketKey, state }: ListActivity = activity) =>
    doubtfulBucket(unconfirmed.getState().buckets, bucketKey, state.getState().underWay).items
  return { activity, unconfirmed, client, onResults, sent, leave, doubtful }
}

/**
 * Reads the stored text and not the store's state, so it shows what would outlast the page.
 */
const storedOf = (accountId: string) =>
  Object.values(
    parseUnconfirmedStore(accountScopedStorage(accountId).getItem('judgment-list-unconfirmed')),
  ).flatMap(({ items }) => items)

const notices = () => toast.getToasts().map((shown) => ('title' in shown ? shown.title : null))

beforeEach(() => {
  vi.stubGlobal('window', fakeStorageWindow())
  // A notice that closes waits for it.
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => draw())
  switchStorageAccount('ann')
})
afterEach(() => {
  // Comes before the stubs are removed, since closing a notice needs requestAnimationFrame.
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

test('many judgments go out in slices; what follows a failure waits, and goes out again under its ids', async () => {
  let isReachable = true
  const list = openList(home, (request, nth) => {
    // Requests count from 0: the first is saved, and from the second on the host stays out of
    // reach until the test lets it back.
    if (nth === 1) isReachable = false
    if (!isReachable) throw hostFailure('NETWORK_TIMEOUT')
    return saved(request)
  })
  const { activity, sent, doubtful, onResults } = list
  const submitting = activity.submit(judge(...Array.from({ length: 1200 }, (_, nth) => nth)))
  expect(activity.state.getState().isSubmitting).toBe(true)
  // All 1200 are stored before the first answer, yet none is doubtful while under way.
  expect([doubtful().length, storedOf('ann').length]).toEqual([0, 1200])
  await submitting
  // The last 200 are not tried after the second slice fails, so 500 + 200 = 700 wait.
  expect(sent.map((request) => eventsIn(request).length)).toEqual([500, 500])
  expect(activity.state.getState()).toMatchObject({ isSubmitting: false, reason: 'network' })
  expect([doubtful().length, storedOf('ann').length]).toEqual([700, 700])
  expect(notices()).toEqual(['700 个判断还没确认保存（网络中断），点页头「判断待确认」里的「重试」'])

  list.leave()
  expect(notices()).toEqual(['700 个判断还没确认保存，回到原来那一份列表可以重试'])
  activity.show()

  isReachable = true
  // Word 700 is among the 500 to 1199 that wait, so it is held back and only 5000 goes out.
  await activity.submit(judge(700, 5000))
  expect(notices()).toEqual(['有词的判断还在等确认，点页头「判断待确认」里的「重试」'])
  expect(bodyOf(sent[2] ?? { body: null }).items.map((item) => item.word_id)).toEqual([sampleId(5000)])

  // Taken before the retry, which empties the list.
  const waiting = doubtful().map((item) => item.event_id)
  await activity.retry()
  expect(sent.slice(3).flatMap(eventsIn)).toEqual(waiting)
  expect(eventsIn(sent[1] ?? { body: null })).toEqual(waiting.slice(0, 500))
  expect([doubtful(), storedOf('ann'), notices()]).toEqual([[], [], []])
  expect(activity.state.getState().reason).toBeNull()
  const [items, , spellingOf] = onResults.mock.lastCall ?? []
  expect(spellingOf?.(items?.at(-1)?.event_id ?? '')).toBe('word1199')
})

test.each([
  ['signs in over it', () => switchStorageAccount('bob')],
  [
    'signs out and in again',
    () => {
      // A new session counts as another learner even under the same account, because isPresent
      // asks for both.
      forceSessionBoundary()
      endSessionBoundary()
    },
  ],
])('judgments stay with the learner who made them when somebody %s', async (_, changeSession) => {
  const answer = later<void>()
  const { activity, sent, onResults } = openList(home, async (request) => {
    await answer.promise
    return saved(request)
  })
  const submitting = activity.submit(judge(...Array.from({ length: 600 }, (_, nth) => nth)))
  // The session may change only once the first slice is on its way; otherwise nothing would be
  // left to answer late.
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  const made = storedOf('ann')
  expect(made).toHaveLength(600)
  changeSession()
  answer.resolve()
  await submitting
  // The 600 make slices of 500 and 100; the loop stops after the first answer, and the 100 stay in
  // ann's document.
  expect(sent).toHaveLength(1)
  expect(storedOf('ann')).toEqual(expect.arrayContaining(made.slice(500)))
  expect([storedOf('bob'), notices(), onResults.mock.calls]).toEqual([[], [], []])
})

test('once the page is left, nobody hears what the server could not save: it waits with the rest', async () => {
  const answer = later<void>()
  const { activity, leave, onResults, doubtful } = openList(home, async (request, nth) => {
    // Both requests wait for one promise, so the page is left before either is answered.
    await answer.promise
    return nth === 0 ? saved(request, [sampleId(3)]) : refusal(500, 'INTERNAL_ERROR')
  })
  const submitting = activity.submit(judge(...Array.from({ length: 510 }, (_, nth) => nth)))
  leave()
  answer.resolve()
  await submitting
  expect(onResults).not.toHaveBeenCalled()
  // Word 3 failed with nobody to hear of it, so it stays stored; with the 10 of the refused slice
  // that makes 11.
  expect(doubtful().map((item) => item.word_id)).toEqual(
    [3, ...Array.from({ length: 10 }, (_, nth) => 500 + nth)].map(sampleId),
  )
  expect(notices()).toEqual(['11 个判断还没确认保存，回到原来那一份列表可以重试'])
})

test('a list that is opened again at once knows what is still on its way, and judges no word twice', async () => {
  const answers = [later<void>(), later<void>()]
  const { activity, unconfirmed, client, leave, sent, doubtful } = openList(home, async (request, nth) => {
    await answers[nth]?.promise
    return nth === 0 ? refusal(500, 'INTERNAL_ERROR') : saved(request)
  })
  const submitting = activity.submit(judge(1))
  void activity.submit(judge(1))
  leave()
  // Has an underWay set of its own, still empty, so the word sent by the first activity is
  // doubtful here, and submitting it again only holds it back.
  const reopened = createListActivity(home, { client, unconfirmed, onResults: () => {} })
  reopened.show()
  await reopened.submit(judge(1))
  expect(sent).toHaveLength(1)
  expect(doubtful(reopened).map((item) => item.word_id)).toEqual([sampleId(1)])

  const retrying = reopened.retry()
  // The retry is answered before the first request. The refusal that comes last finds nothing
  // stored under its id, so it gives no notice.
  answers[1]?.resolve()
  await retrying
  answers[0]?.resolve()
  await submitting
  expect(sent.map(eventsIn)).toEqual([
    eventsIn(sent[0] ?? { body: null }),
    eventsIn(sent[0] ?? { body: null }),
  ])
  expect([storedOf('ann'), notices()]).toEqual([[], []])
})

// The boolean tells whether a failed judgment makes the review access stale, which only the smart
// review and FSRS preview lists do.
test.each<[JudgmentListScope, object, boolean]>([
  [{ source: 'smart_review_list', bookId }, {}, true],
  [{ source: 'planned_day_list', bookId, dayId: sampleId(1) }, { day_id: sampleId(1) }, false],
  [
    { source: 'practice_preview_list', bookId, page: { side: 'review', mode: 'speed' } },
    { practice_page: { side: 'review', mode: 'speed' } },
    false,
  ],
])(
  'a list says which one it is; a judgment that failed may close the review: %j',
  async (scope, place, isRead) => {
    const { activity, client, sent, onResults, doubtful } = openList(scope, (request) =>
      saved(request, [sampleId(1)]),
    )
    const access = [...queryKeys.reviewAccess(), bookId]
    // Puts an entry in the cache, as there would otherwise be none to invalidate.
    client.setQueryData(access, 'open')
    await activity.submit(judge(1).map((word) => ({ ...word, correctedEventId: sampleId(7) })))
    // Compares the raw JSON, so a field too many shows as well.
    expect(JSON.parse(sent[0]?.body ?? '')).toEqual({
      source: scope.source,
      book_id: bookId,
      ...place,
      session_id: expect.stringMatching(`^list:${scope.source}:`),
      items: [
        {
          event_id: expect.any(String),
          word_id: sampleId(1),
          judgment: 'unknown',
          corrected_event_id: sampleId(7),
        },
      ],
    })
    // The page is still shown, so the failure goes to the listener and is no longer kept as
    // unconfirmed.
    expect([doubtful().length, onResults.mock.calls.length]).toEqual([0, 1])
    await vi.waitFor(() => expect(client.getQueryState(access)?.isInvalidated).toBe(isRead))
  },
)
