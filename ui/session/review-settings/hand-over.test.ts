/*
 * Checks that choices kept in local storage reach the server once, and that they are dropped only
 * while the account that sent them is active. Each case signs in an account with stored
 * preferences, puts a fake host in place of `desktop` and runs the real queries, whose query
 * functions do the handing over. The bodies sent and what is left in local storage are then
 * compared.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { localMemoryStrength } from '@/ui/core/preferences/memory-strength'
import { localDailyLimits } from '@/ui/core/preferences/preferences-store'
import { accountScopedStorage, switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { arrangementQuery, memoryStrengthQuery } from './review-settings-queries'

const client = new QueryClient()
const bookId = '0a4f9c2e-6f0b-4c57-9d3a-1f2b3c4d5e6f'

beforeEach(() => {
  vi.stubGlobal('window', fakeStorageWindow())
})
afterEach(() => {
  // The cases share one client, so its cache is emptied before the next one.
  client.clear()
  switchStorageAccount(null)
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** Signs in a learner whose preferences an older version wrote. */
function signInWith(learning: object, account = '42') {
  accountScopedStorage(account).setItem(
    'local-preferences',
    JSON.stringify({ state: { learning }, version: 0 }),
  )
  switchStorageAccount(account)
}

function serve(read: object, write: () => FakeAnswer | Promise<FakeAnswer>) {
  const host = fakeHost(({ method }) => (method === 'PUT' ? write() : success(read)))
  vi.stubGlobal('desktop', host)
  return () => host.sent.flatMap(({ method, body }) => (method === 'PUT' ? [JSON.parse(body ?? '')] : []))
}

// The third row holds the default strength, which is dropped without a request. In the last the
// write is refused, so the read falls back to the server's `relaxed`, and the held choice is
// dropped all the same.
test.each([
  { held: 'firm', chosen: false, sent: 1, strength: 'firm' },
  { held: 'firm', chosen: true, sent: 0, strength: 'relaxed' },
  { held: 'standard', chosen: false, sent: 0, strength: 'relaxed' },
  { held: 'firm', chosen: false, refused: true, sent: 1, strength: 'relaxed' },
])(
  'a memory strength kept here goes to the server once: %j',
  async ({ held, chosen, refused, ...expected }) => {
    signInWith({ memory_strength: held })
    const written = serve({ memory_strength: 'relaxed', chosen }, () =>
      refused ? refusal(500) : success({ memory_strength: held, chosen: true }),
    )
    const read = () => client.fetchQuery({ ...memoryStrengthQuery(), staleTime: 0 })
    expect((await read()).memory_strength).toBe(expected.strength)
    // The host still answers with the same `chosen` as before, so where it is false only the local
    // drop keeps this second read from sending the choice again.
    await read()
    expect(written()).toEqual(expected.sent ? [{ memory_strength: held, initialize_if_unset: true }] : [])
    expect(localMemoryStrength()).toBeNull()
  },
)

const limits = (daily_review_limit: number, isSet = false) => ({
  book_id: bookId,
  daily_review_limit,
  new_words_daily_limit: 80,
  daily_review_limit_set: isSet,
  new_words_daily_limit_set: false,
})

// With `isSet` the server's review limit wins and the kept 100 isn't sent. In the last row the 0
// for new words still goes, alone, since only null means that none is kept.
test.each([
  { kept: {}, sent: [] },
  { kept: { fsrs_daily_review_limit: 100 }, sent: [{ daily_review_limit: 100 }] },
  { kept: { fsrs_daily_review_limit: 100 }, isSet: true, sent: [] },
  {
    kept: { fsrs_daily_review_limit: 100, new_words_daily_limit: 0 },
    isSet: true,
    sent: [{ new_words_daily_limit: 0 }],
  },
])('daily limits kept here go to the server once: %j', async ({ kept, isSet, sent }) => {
  signInWith(kept)
  const written = serve(limits(60, isSet), () => success(limits(100, true)))
  const { daily_review_limit } = await client.fetchQuery(arrangementQuery(bookId))
  expect(daily_review_limit).toBe(sent.length > 0 ? 100 : 60)
  expect(written()).toEqual(sent.map((limit) => ({ book_id: bookId, ...limit, initialize_if_unset: true })))
  expect(localDailyLimits()).toEqual({ newWords: null, dailyReview: null })
})

test('a slow answer holds up no read, and until it comes nobody’s choice is dropped', async () => {
  vi.useFakeTimers()
  signInWith({ fsrs_daily_review_limit: 100 })
  const answer = later<FakeAnswer>()
  const written = serve(limits(60), () => answer.promise)
  const reading = client.fetchQuery(arrangementQuery(bookId))
  await vi.waitFor(() => expect(written()).toHaveLength(1))
  // As long as the hand-over waits for an answer; the read then goes on with the 60 it fetched
  // itself.
  await vi.advanceTimersByTimeAsync(3000)
  expect((await reading).daily_review_limit).toBe(60)

  signInWith({ fsrs_daily_review_limit: 200 }, '43')
  // The first account's answer comes while the second is signed in. Dropping now would delete the
  // 200 of account 43, so neither that nor the 100 of account 42 is touched.
  answer.resolve(success(limits(100, true)))
  await vi.advanceTimersByTimeAsync(0)
  expect(localDailyLimits().dailyReview).toBe(200)
  switchStorageAccount('42')
  expect(localDailyLimits().dailyReview).toBe(100)
})
