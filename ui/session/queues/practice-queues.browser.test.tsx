/*
 * Draws the rage practice and smart review hooks in a browser against a fake host, and checks both
 * the values they give and the requests they send. `serve` puts the host on the global `desktop`
 * and answers by path, often from a variable, so that a test changes the next read by assigning to
 * it. `holdPractice` draws a hook with the client that is made before each test, and `last()`
 * gives its newest value. Answers arrive asynchronously, so the checks poll for what is shown and
 * then count what the host was sent.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import type { RageConfig } from '@/shared/contracts/learning/practice'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { invalidateAfterJudgmentSettlement } from '@/ui/core/cache/invalidation'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import {
  sampleArrangement,
  sampleCandidatePage,
  sampleId,
  samplePracticeWord,
  sampleReviewQueue,
} from '@/ui/session/endpoints/study.fixture'
import { useFsrsReviewQueue } from './use-fsrs-review-queue'
import { usePracticeCandidates } from './use-practice-candidates'
import { useRageConfig } from './use-rage-config'
import { type RageDailyFigure, useRageDailyFigure } from './use-rage-daily-figure'

const bookId = sampleId(900)
/**
 * The figures agree with each other: 20 − 4 leaves 16 for today, and 90 / 20 = 4.5 rounds up to 5
 * days. Tests that change one field by hand don't work out the others again.
 */
const config: RageConfig = {
  baseline: 5,
  daily_target: 20,
  done_today: 4,
  remaining_today: 16,
  remaining_candidates: 90,
  remaining_days: 5,
}

let client: QueryClient

beforeEach(() => {
  // A new client for each test keeps cached answers from reaching the next one. Without retries a
  // refusal shows at once as an error, and 'always' keeps the query library from pausing reads and
  // saves by default when the page counts as offline.
  client = new QueryClient({
    defaultOptions: {
      queries: { retry: false, retryDelay: 0, networkMode: 'always' },
      mutations: { networkMode: 'always' },
    },
  })
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The client is looked up while drawing, so this has to be called inside a test, after
 * `beforeEach` has made one. StrictMode runs effects twice on mounting in development, so the
 * request counts below also have to hold under that.
 */
function holdPractice<Props, Value>(useValue: (props: Props) => Value, first: Props) {
  const held = holdHook(useValue, (content) => (
    <StrictMode>
      <QueryClientProvider client={client}>{content}</QueryClientProvider>
    </StrictMode>
  ))
  held.draw(first)
  return held
}

type Answers = (asked: URLSearchParams, request: ProxiedRequest) => FakeAnswer | Promise<FakeAnswer>

/** A server that knows the given paths under "learning/". */
function serve(paths: Readonly<Record<string, Answers>>) {
  // '/api/v1/user/learning/candidates?limit=2' is looked up as 'candidates', with limit=2 handed
  // over as the parameters. A path that a test doesn't list gets a 404, so an unexpected request
  // fails instead of hanging.
  const host = fakeHost((request) => {
    const [path = '', query] = request.endpoint.replace('/api/v1/user/learning/', '').split('?')
    return paths[path]?.(new URLSearchParams(query), request) ?? refusal(404)
  })
  vi.stubGlobal('desktop', host)
  return {
    // Filters the host's list anew on each call, so a count taken earlier can be compared with a
    // later one. The path may match in part, and saves are left out unless 'PUT' is asked for.
    requests: (path: string, method = 'GET') =>
      host.sent.filter((sent) => sent.method === method && sent.endpoint.includes(`/learning/${path}`)),
  }
}

const words = [samplePracticeWord(1), samplePracticeWord(2), samplePracticeWord(3)]

test('a rage session draws as many words as the day has left, and keeps them when that changes', async () => {
  let served: FakeAnswer = refusal(500, 'INTERNAL_ERROR')
  const { requests } = serve({
    'rage/config': () => served,
    // Gives as many words as were asked for, so the number of words shown tells which limit was
    // sent. There are three words, so limits of 1 and 2 can be told apart from no cut at all.
    candidates: (asked) => success(sampleCandidatePage(words.slice(0, Number(asked.get('limit'))))),
  })
  const { last } = holdPractice(usePracticeCandidates, { bookId, mode: 'rage', side: 'study', enabled: true })
  // Without the day's figures there is no limit to ask with, so the confirmation fails before any
  // request for words goes out.
  await expect.poll(() => last().candidatesConfirmation).toBe('failed')
  expect(last().candidatesConfirmationError).not.toBeNull()
  expect(requests('candidates')).toEqual([])

  // A new confirmation reads the figures again as well; 2 words left today become limit=2.
  served = success({ ...config, remaining_today: 2 })
  expect(await last().confirmFreshCandidates()).toBe(true)
  await expect.poll(() => last().candidatesConfirmation).toBe('confirmed')
  expect(last().candidates?.words).toHaveLength(2)

  // Everything in the cache is marked stale, and the day's remainder falls from 2 to 1. The
  // session under way must not lose a word to that: it keeps both, and stays confirmed.
  served = success({ ...config, remaining_today: 1 })
  await client.invalidateQueries()
  await expect.poll(() => last().rageConfig?.remaining_today).toBe(1)
  expect([last().candidatesConfirmation, last().candidates?.words.length]).toEqual(['confirmed', 2])
})

test('the next rage session draws on what the last one has left, in one read', async () => {
  let remaining_today = 2
  let gate = later<void>()
  const { requests } = serve({
    'rage/config': () => success({ ...config, remaining_today }),
    async candidates(asked) {
      // `gate` is looked up when the request arrives, so a read after the reassignment below waits
      // for the new gate and not for the one already open.
      await gate.promise
      return success(sampleCandidatePage(words.slice(0, Number(asked.get('limit')))))
    },
  })
  const { last } = holdPractice(usePracticeCandidates, { bookId, mode: 'rage', side: 'study', enabled: true })
  gate.resolve()
  await expect.poll(() => last().candidatesConfirmation).toBe('confirmed')

  const reads = requests('candidates').length
  remaining_today = 1
  gate = later()
  // Settling the judgments makes the old figures stale. The confirmation that follows has to wait
  // for the new remainder before it asks for words; asking with the old limit of 2 first would
  // cost a second read and break the count at the end.
  await invalidateAfterJudgmentSettlement(client, 'session')
  const confirmed = last().confirmFreshCandidates()
  // The words are held back until the new remainder shows, so the limit changes while the
  // confirmation is still running.
  await expect.poll(() => last().rageConfig?.remaining_today).toBe(1)
  gate.resolve()
  expect(await confirmed).toBe(true)
  await expect.poll(() => last().candidates?.words.length).toBe(1)
  expect(requests('candidates')).toHaveLength(reads + 1)
})

// Zero left is a known, complete answer: the list is empty and confirmed without a request, unlike
// unknown figures, which make the confirmation fail.
test('a rage session with nothing left of the day has no words, and asks for none', async () => {
  const { requests } = serve({ 'rage/config': () => success({ ...config, remaining_today: 0 }) })
  const { last } = holdPractice(usePracticeCandidates, { bookId, mode: 'rage', side: 'study', enabled: true })
  await expect.poll(() => last().candidatesConfirmation).toBe('confirmed')
  expect(last().candidates?.words).toEqual([])
  expect(requests('candidates')).toEqual([])
})

test('smart review asks for its queue once the daily limits are known', async () => {
  let limits: FakeAnswer = refusal(500, 'INTERNAL_ERROR')
  const { requests } = serve({
    'fsrs/target-date': () => limits,
    'fsrs/review-queue': () => success(sampleReviewQueue(words)),
  })
  const { last } = holdPractice(useFsrsReviewQueue, { bookId, enabled: true })
  await expect.poll(() => last().error).not.toBeNull()
  limits = success(sampleArrangement(bookId, { daily_review_limit: 70, new_words_daily_limit: 30 }))
  // This call brings in the limits, but reports no success, as the queue itself has not been read
  // by then. The queue follows on its own once the limits are known.
  expect(await last().refetch()).toEqual({ isSuccess: false })
  await expect.poll(() => last().queue?.words.length).toBe(3)
  // The last read is the one that counts here. The limits 70 and 30 come back as text because they
  // are taken from the address.
  const [read] = requests('fsrs/review-queue').slice(-1)
  const asked = Object.fromEntries(new URLSearchParams(read?.endpoint.split('?')[1]))
  expect(asked).toMatchObject({ limit: '70', new_words_daily_limit: '30', beyond_target: 'false' })
  expect(asked).not.toHaveProperty('exclude_known')
})

test('a new daily target shows at once; the figures are read anew after the last of several', async () => {
  // Two saves are held open, so that the test decides when each one ends. The first PUT gets the
  // first of them, as the host has already listed the request when it is answered; a third PUT or
  // later is refused.
  const saves = [later<FakeAnswer>(), later<FakeAnswer>()]
  let readAnswer: FakeAnswer = success(config)
  const { requests } = serve({
    'rage/config': (_, { method }) =>
      method === 'GET'
        ? readAnswer
        : (saves[requests('rage/config', 'PUT').length - 1]?.promise ?? refusal(500)),
  })
  const { last } = holdPractice(useRageConfig, { bookId, side: 'study', enabled: true })
  const targets = () => requests('rage/config', 'PUT').map(({ body }) => JSON.parse(body ?? '').daily_target)
  await expect.poll(() => last().config).toEqual(config)
  const reads = requests('rage/config').length

  // NaN changes nothing and is not sent, and 7.9 is cut to 7. With 4 done that leaves 7 − 4 = 3
  // for today, and 90 / 7 ≈ 12.9 gives 13 days.
  last().setDailyTarget(Number.NaN)
  last().setDailyTarget(7.9)
  await expect
    .poll(() => last().config)
    .toEqual({ ...config, daily_target: 7, remaining_today: 3, remaining_days: 13 })
  // Both are set while the save of 7 is still open. 12 is overtaken by 0 and never sent, and a
  // target of 0 gives 0 days instead of a division by zero.
  last().setDailyTarget(12)
  last().setDailyTarget(0)
  await expect.poll(() => last().config).toMatchObject({ daily_target: 0, remaining_days: 0 })

  const failure = vi.spyOn(toast, 'error')
  // The failed save of 7 is neither reported nor followed by a read, because 0 is still to be
  // saved. Undoing it here would put an old target over the newer one on screen.
  saves[0]?.resolve(refusal(500, 'INTERNAL_ERROR'))
  await expect.poll(targets).toEqual([7, 0])
  expect([last().config?.daily_target, requests('rage/config').length]).toEqual([0, reads])
  // Once the last save has ended the figures are read a single time, and the server's answer
  // replaces the 0 that was shown.
  saves[1]?.resolve(success(config))
  await expect.poll(() => requests('rage/config').length).toBe(reads + 1)
  await expect.poll(() => last().config).toEqual(config)
  expect(failure).not.toHaveBeenCalled()

  // Neither can be saved, nor can anything be read: what shows is what the server said last.
  readAnswer = refusal(500, 'INTERNAL_ERROR')
  // Two failed saves in a row give one message, for the last of them.
  last().setDailyTarget(30)
  last().setDailyTarget(31)
  await expect.poll(() => failure.mock.calls.map(([title]) => title)).toEqual(['目标量更新失败'])
  await expect.poll(() => last().config).toEqual(config)
})

type FigureOptions = Parameters<typeof useRageDailyFigure>[0]

const session: FigureOptions = {
  bookId,
  side: 'study',
  enabled: true,
  sessionKey: 'first',
  config,
  outcomeStatus: null,
  sessionDone: 3,
  crossedMidnight: false,
}
const start = { target: 20, startDone: 4 }
/**
 * The figure counted on this computer: 4 done at the start and 3 in the session make 7.
 */
const local = (reason: string) => ({ status: 'local', reason, done: 7, ...start })

/**
 * The session's own config comes in through the options, so each request counted here was sent for
 * the figure itself.
 */
function drawFigure(read: Answers) {
  const { requests } = serve({ 'rage/config': read })
  const { draw, last } = holdPractice(
    (options: FigureOptions): { readonly figure: RageDailyFigure } => ({
      figure: useRageDailyFigure(options),
    }),
    session,
  )
  return { draw, figure: () => last().figure, requests: () => requests('rage/config') }
}

test('the rage practice of today is asked for once after a session, whatever words are left out', async () => {
  const reading = later<FakeAnswer>()
  const { draw, figure, requests } = drawFigure(() => reading.promise)
  expect(figure()).toEqual(local('receipt-unsynced'))
  // The figure of the start stays, however the day's figures change meanwhile.
  draw({ ...session, config: { ...config, done_today: 6 }, outcomeStatus: 'settled' })
  expect(figure()).toEqual({ status: 'confirming' })
  reading.resolve(success({ ...config, done_today: 9, daily_target: 50 }))
  await expect.poll(figure).toEqual({ status: 'confirmed', done: 9, ...start })
  // A confirmed figure is not read again, even when the whole cache is marked stale.
  await client.invalidateQueries()
  expect(requests()).toHaveLength(1)
  // No flag is sent as true, so the server counts the day's practice without leaving words out.
  expect(requests()[0]?.endpoint).not.toContain('true')

  // Past midnight the count of the start belongs to another day, so there is no figure to show.
  draw({ ...session, crossedMidnight: true })
  expect(figure()).toBeNull()
})

test.each([
  ['that of the last session, read late', 7],
  ['nothing on a new day', 0],
])('the next session begins with %s', (_, done_today) => {
  const { draw, figure } = drawFigure(() => success(config))
  const second = { ...session, sessionKey: 'second', sessionDone: 0 }
  // The new session first sees the old count of 4. As long as it has done nothing itself, a later
  // read still sets its start: 7 and then 2 done make 9, and 0 on a new day makes 2.
  draw(second)
  const read = { ...config, done_today }
  draw({ ...second, config: read })
  draw({ ...second, config: read, sessionDone: 2 })
  expect(figure()).toMatchObject({ done: done_today + 2, startDone: done_today })
})

test('a figure that was shown from here stays on screen until the server confirms or fails it', async () => {
  const reading = later<FakeAnswer>()
  const { draw, figure } = drawFigure(() => reading.promise)
  // Unlike the test above, the outcome is pending before it settles, so the local figure is
  // already on screen. It then stays there as 'unconfirmed' instead of giving way to 'confirming'.
  draw({ ...session, outcomeStatus: 'pending' })
  expect(figure()).toEqual(local('receipt-unsynced'))
  draw({ ...session, outcomeStatus: 'settled' })
  expect(figure()).toEqual(local('unconfirmed'))
  reading.resolve(success({ ...config, done_today: 7 }))
  await expect.poll(figure).toEqual({ status: 'confirmed', done: 7, ...start })
})

test('without a connection the figure waits for it', async () => {
  const { draw, figure, requests } = drawFigure(() => refusal(500, 'INTERNAL_ERROR'))
  // The page only hears the event here. No request may go out until 'online' follows; the read is
  // then refused, and the local figure stays with that as its reason.
  window.dispatchEvent(new Event('offline'))
  draw({ ...session, outcomeStatus: 'settled' })
  expect([figure(), requests()]).toEqual([local('unconfirmed'), []])
  window.dispatchEvent(new Event('online'))
  await expect.poll(figure).toEqual(local('reload-failed'))
})
