/*
 * Draws the preference hooks against a fake host and checks what they show, what they send and
 * what `setValue` resolves to. Each test draws its hooks under a query client made anew, and polls
 * where a value changes only with a later render. The flags need no host, so their test looks at
 * the local settings instead.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { settingsSnapshot } from '@/ui/core/preferences/preferences-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawHook } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleArrangement } from '@/ui/session/endpoints/study.fixture'
import { useDailyReviewLimit, useFsrsDailyLimits, useNewWordsDailyLimit } from './daily-limits'
import { useAutoAddVocabulary, useSkipOtherModesToday } from './local-flags'
import { useMemoryStrength } from './memory-strength'

const bookId = '0a4f9c2e-6f0b-4c57-9d3a-1f2b3c4d5e6f'
const stored = sampleArrangement(bookId, { daily_review_limit_set: false, new_words_daily_limit_set: false })
let client: QueryClient

beforeEach(() => {
  localStorage.clear()
  switchStorageAccount('42')
  // Without retries a refused read shows its error at once.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
})
afterEach(() => {
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

function serve(respond: Parameters<typeof fakeHost>[0]) {
  const host = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  return () => host.sent.flatMap(({ method, body }) => (method === 'PUT' ? [JSON.parse(body ?? '')] : []))
}

const drawPreference = <Value,>(useValue: () => Value) =>
  drawHook(useValue, (content) => (
    <StrictMode>
      <QueryClientProvider client={client}>{content}</QueryClientProvider>
    </StrictMode>
  ))

test('a memory strength shows at once, and what the server refused is taken back', async () => {
  // Held back so that the changes are still pending while the shown value is checked.
  const answers = [later<FakeAnswer>(), later<FakeAnswer>()]
  const written = serve(({ method }, nth) =>
    method === 'PUT'
      ? (answers[nth - 1]?.promise ?? refusal(500))
      : success({ memory_strength: 'standard', chosen: false }),
  )
  const strength = drawPreference(() => useMemoryStrength())
  expect(strength()).toMatchObject({ value: 'standard', ready: false, loading: true })
  // Nothing has been read yet, so the change is turned down without a request.
  expect(await strength().setValue('firm')).toBe(false)
  await expect.poll(() => strength().ready).toBe(true)
  // This is the value already shown and nothing is being saved, so it counts as done without a
  // write.
  expect(await strength().setValue('standard')).toBe(true)
  expect(written()).toEqual([])

  const firm = strength().setValue('firm')
  await expect.poll(() => strength().value).toBe('firm')
  const relaxed = strength().setValue('relaxed')
  await expect.poll(() => strength().value).toBe('relaxed')
  // Equal to the value shown, but that one is still unconfirmed, so it is sent too. Taking it as
  // done would answer true for a change that is then refused.
  const again = strength().setValue('relaxed')
  for (const { resolve } of answers) resolve(refusal(500))
  expect(await Promise.all([firm, relaxed, again])).toEqual([false, false, false])
  // No pending save is left, so the value is again that of the read.
  await expect.poll(() => strength().value).toBe('standard')
  expect(written().map(({ memory_strength }) => memory_strength)).toEqual(['firm', 'relaxed', 'relaxed'])
})

test('a change whose answer was lost is found out, so that it can be taken back', async () => {
  const kept = { memory_strength: 'standard', chosen: true }
  const written = serve(({ method, body }, nth) => {
    // The change is kept even when the answer below is a refusal, as if only the answer had been
    // lost.
    if (method === 'PUT') Object.assign(kept, JSON.parse(body ?? ''))
    return method === 'PUT' && nth === 1 ? refusal(500) : success({ ...kept })
  })
  const strength = drawPreference(() => useMemoryStrength())
  await expect.poll(() => strength().ready).toBe(true)
  expect(await strength().setValue('firm')).toBe(false)
  // The failed save sets off a new read, which finds `firm` on the server.
  await expect.poll(() => strength().value).toBe('firm')
  // Sent only because the new read made `firm` the shown value; with the old `standard` still
  // shown, there would be nothing to change.
  expect(await strength().setValue('standard')).toBe(true)
  expect(written()).toEqual([{ memory_strength: 'firm' }, { memory_strength: 'standard' }])
})

test('a daily limit holds for its book once the server has it, and the queue is read anew', async () => {
  const kept = { ...stored }
  const refuse = { reads: true, writes: false }
  const written = serve(({ method, body }) => {
    if (method === 'PUT' ? refuse.writes : refuse.reads) return refusal(403, 'FORBIDDEN')
    // For a read the second argument is `false`, which `Object.assign` ignores, so `kept` is
    // answered as it stands; a write is merged into it first.
    return success(Object.assign(kept, method === 'PUT' && JSON.parse(body ?? '')))
  })
  // The root key with the book added, so invalidating by the root reaches this entry as well.
  const queue = [...queryKeys.fsrsReviewQueueRoot(), bookId]
  client.setQueryData(queue, [])
  const shown = drawPreference(() => ({
    limits: useFsrsDailyLimits(true, bookId),
    dailyReview: useDailyReviewLimit(true, bookId),
    newWords: useNewWordsDailyLimit(true, bookId),
  }))
  await expect.poll(() => shown().limits.status).toBe('error')
  refuse.reads = false
  // Both limits come from one query, so a single retry brings both back.
  shown().limits.retry()
  await expect.poll(() => shown().limits.status).toBe('ready')

  // The read that follows the change fails; what the server said of the change stands.
  refuse.reads = true
  expect(await shown().dailyReview.setValue(100)).toBe(true)
  expect(client.getQueryState(queue)?.isInvalidated).toBe(true)
  refuse.writes = true
  // The refused write leaves the cached arrangement alone, so the 80 stays.
  expect(await shown().newWords.setValue(0)).toBe(false)
  expect(written()).toEqual([
    { book_id: bookId, daily_review_limit: 100 },
    { book_id: bookId, new_words_daily_limit: 0 },
  ])
  // Once the failed reads are over the cached arrangement is still there, and with data at hand a
  // failed read doesn't turn the status to `error`.
  await expect.poll(() => client.isFetching()).toBe(0)
  await expect
    .poll(() => shown().limits)
    .toMatchObject({ dailyReviewLimit: 100, newWordsDailyLimit: 80, status: 'ready' })
})

test('without a book of its own a limit is that of the active book, and says when that can’t be found', async () => {
  const refuse = { reads: true }
  const book = { name: '', target_exam: null, total_words: 1, lifecycle_status: 'ready' }
  serve(({ endpoint }) => {
    if (refuse.reads) return refusal(403, 'FORBIDDEN')
    if (endpoint.endsWith('/books')) return success({ books: [{ ...book, id: bookId, is_active: true }] })
    return success({ ...stored, daily_review_limit: 100 })
  })
  const dailyReview = drawPreference(() => useDailyReviewLimit())
  // The list of books is refused, so no book id is known and it is the error of that list that
  // shows.
  await expect.poll(() => dailyReview().error).not.toBeNull()
  refuse.reads = false
  // The retry goes to the list of books; the active book found there then lets the limit itself be
  // read.
  dailyReview().retry()
  await expect.poll(dailyReview).toMatchObject({ value: 100, ready: true, error: null })
})

test('flags kept on this computer change at once, where the binding is in use', async () => {
  const shown = drawPreference(() => ({
    autoAdd: useAutoAddVocabulary(),
    unused: useAutoAddVocabulary(false),
    skipOthers: useSkipOtherModesToday(),
  }))
  expect(shown().skipOthers.value).toBeNull()
  // A binding that isn't enabled writes nothing, so the other one on the same flag still shows
  // false.
  expect(await shown().unused.setValue(true)).toBe(false)
  expect(shown().autoAdd.value).toBe(false)
  expect(await shown().autoAdd.setValue(true)).toBe(true)
  // False is a choice here, as opposed to the null before any.
  expect(await shown().skipOthers.setValue(false)).toBe(true)
  await expect.poll(() => [shown().autoAdd.value, shown().skipOthers.value]).toEqual([true, false])
  expect(settingsSnapshot().learning).toMatchObject({
    auto_add_vocabulary: true,
    fsrs_skip_other_modes_today: false,
  })
})
