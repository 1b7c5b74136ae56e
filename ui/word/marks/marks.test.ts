/*
 * Exercises mark reads, optimistic writes and the question before a removal, without drawing
 * anything. A fake host takes the place of the `desktop` global, and the tests look both at the
 * requests it received and at the query cache. Answers held back with `later` let a test fix the
 * order in which reads and writes end.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AnalysisMark } from '@/shared/contracts/learning/marks'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { changeAnalysisMarks } from './analysis-marks'
import { analysisSeenMarksQuery, mnemonicMarksQuery } from './mark-queries'
import { fetchMnemonicMarks } from './mark-reads'
import { beginMarkWrite, endMarkWrite, fetchSessionMarks } from './mark-write-order'
import { toggleMnemonicMark } from './mnemonic-mark'
import { createRevokeConfirmation } from './revoke-confirmation'
import type { RevokeDecision } from './revoke-decision'

let client: QueryClient
beforeEach(() => {
  // Retries are off, so that a refused read fails at once and does not add to the counted
  // requests.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
})
afterEach(() => vi.unstubAllGlobals())

/**
 * `respond` gets the request and its number, counted from 0. The stub lasts until `afterEach`
 * removes it.
 */
function serve(respond: Parameters<typeof fakeHost>[0]) {
  const host = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  return host
}

/**
 * Without `beforeRevoke` a removal is sent unasked.
 */
const sceneWith = (beforeRevoke?: () => Promise<RevokeDecision>) => ({
  client,
  context: { entry_context: 'no_book' } as const,
  source: null,
  beforeRevoke,
})

const idsOf = (body: string | null): string[] => JSON.parse(body ?? '').word_ids
const mnemonic = (word_id: string) => ({ word_id, marked_at: '2026-01-01T00:00:00Z' })

test('the marks of many words are read by fifties, each word once, and come in the order of the words', async () => {
  const firstSlice = later<void>()
  const { sent } = serve(async ({ body }, nth) => {
    // The first answer waits for the third request, so a reader that sent its slices one after
    // another would hang here. It also makes the first slice answer late, which puts the order of
    // the result to the test.
    if (nth === 0) await firstSlice.promise
    else if (nth === 2) firstSlice.resolve()
    return success({ items: idsOf(body).map(mnemonic) })
  })
  const ids = Array.from({ length: 120 }, (_, nth) => `w${nth}`)
  // 122 ids go in; the empty one and the second `w0` drop out, which leaves 120 in slices of 50,
  // 50 and 20.
  const { items } = await fetchMnemonicMarks(['', ...ids, 'w0'])
  expect(items.map((item) => item.word_id)).toEqual(ids)
  expect(sent.map(({ body }) => idsOf(body).length)).toEqual([50, 50, 20])
  // With no usable id left nothing is sent, and the count stays at 3.
  expect(await fetchMnemonicMarks([''])).toEqual({ items: [] })
  expect(sent).toHaveLength(3)
})

test('no answer from before a write reaches the screen: reads are made again after the last one', async () => {
  const old = later<FakeAnswer>()
  const { sent } = serve((_request, nth) => (nth === 0 ? old.promise : success({ items: [mnemonic('w1')] })))
  const shown = new QueryObserver(client, mnemonicMarksQuery(['w1']))
  shown.subscribe(() => {})
  await vi.waitFor(() => expect(sent).toHaveLength(1))

  // Two writes are open now, so the first `endMarkWrite` only lowers the count from 2 to 1 and
  // releases nothing.
  await beginMarkWrite(client)
  await beginMarkWrite(client)
  // The read it belongs to was cancelled when the write began, so this empty list must not become
  // data.
  old.resolve(success({ items: [] }))
  // This read starts during the writes and has to wait, which is why only one request has been
  // sent further down.
  const late = client.fetchQuery(mnemonicMarksQuery(['w1', 'w2']))
  await endMarkWrite(client)
  expect(shown.getCurrentResult().data).toBeUndefined()
  expect(sent).toHaveLength(1)

  // The count reaches 0. The interrupted read is made again and awaited, so its data is there on
  // the next line; the late read then makes the third request.
  await endMarkWrite(client)
  expect(shown.getCurrentResult().data?.items).toHaveLength(1)
  await late
  expect(sent).toHaveLength(3)
})

test('a read for a session waits for every write, also for one that begins meanwhile, and can be given up', async () => {
  const marks = { word_analysis_seen: { items: [] }, mnemonic_marks: { items: [] } }
  const { sent } = serve(() => success(marks))
  await beginMarkWrite(client)
  const waiting = new AbortController()
  const reading = fetchSessionMarks(client, ['w1'], waiting.signal)
  const leaving = new AbortController()
  const left = fetchSessionMarks(client, ['w1'], leaving.signal)
  // The signal is looked at only after the wait, so this read rejects once the first write has
  // ended, and sends nothing.
  leaving.abort(new Error('left'))
  // Both calls run up to their first await before any waiting read resumes. The first write is
  // over by then, but the next is already counted, so the loop in `untilMarksSettle` goes round
  // again.
  const ended = endMarkWrite(client)
  const next = beginMarkWrite(client)
  await Promise.all([ended, next])
  await expect(left).rejects.toThrow('left')
  expect(sent).toHaveLength(0)
  await endMarkWrite(client)
  expect(await reading).toEqual(marks)
  expect(sent).toHaveLength(1)
})

test('a failed write takes back its own marks only, and those as they were', async () => {
  const seen = (word_id: string, root_id = 'r'): AnalysisMark => ({ word_id, root_id, seen_at: 'then' })
  const { queryKey } = analysisSeenMarksQuery(['a', 'b', 'c'])
  // The mark of `a` under another root must survive, since a mark belongs to a pair of word and
  // root.
  client.setQueryData(queryKey, { items: [seen('a'), seen('a', 'other')] })
  // The last part tells whether the mark still has its first time: true for a mark kept or
  // restored, false for one newly set.
  const shown = () =>
    client
      .getQueryData(queryKey)
      ?.items.map(({ word_id, root_id, seen_at }) => [word_id, root_id, seen_at === 'then'].join())
      .sort()
  const failing = later<FakeAnswer>()
  // The batch removal stays open while the single write succeeds, so the two overlap.
  serve(({ endpoint }) =>
    endpoint.endsWith('/batch') ? failing.promise : success({ word_id: 'c', root_id: 'r', seen: true }),
  )
  const unmarking = changeAnalysisMarks(
    sceneWith(),
    { markKind: 'analysis', rootId: 'r', wordIds: ['a'] },
    false,
  )
  const marking = changeAnalysisMarks(sceneWith(), { markKind: 'analysis', rootId: 'r', wordId: 'c' }, true)
  expect(await marking).toBe('applied')
  expect(shown()).toEqual(['a,other,true', 'c,r,false'])
  failing.resolve(refusal(500, 'INTERNAL_ERROR'))
  expect(await unmarking).toBe('failed')
  // `a` is back with its old time and `c` is still there. Restoring a snapshot of the whole list
  // would have lost `c`.
  expect(shown()).toEqual(['a,other,true', 'a,r,true', 'c,r,false'])
})

test('a removal that costs more than the learner agreed to is asked about again, without a word', async () => {
  const { queryKey } = mnemonicMarksQuery(['w1'])
  client.setQueryData(queryKey, { items: [mnemonic('w1')] })
  const { sent } = serve((_request, nth) =>
    nth === 0
      ? refusal(409, 'MARK_REVOKE_CONFIRMATION_REQUIRED')
      : success({ word_id: 'w1', marked: false, marked_at: null }),
  )
  const confirmations = ['first', 'second']
  // Each question yields the next confirmation, so the two DELETE bodies show that the second
  // attempt did not reuse the first answer.
  const ask = vi.fn(async () => ({ kind: 'proceed', confirmation: confirmations.shift() ?? null }) as const)
  // The toasts are shared by the tests of this file, so the count is compared with the one before
  // and not with zero.
  const toasts = toast.getToasts().length
  await toggleMnemonicMark(sceneWith(ask), 'w1', false)
  expect(sent.map(({ method, body }) => [method, JSON.parse(body ?? '').revoke_confirmation])).toEqual([
    ['DELETE', 'first'],
    ['DELETE', 'second'],
  ])
  expect(client.getQueryData(queryKey)).toEqual({ items: [] })
  expect(toast.getToasts()).toHaveLength(toasts)
})

test('a server that wants a yes to nothing is not asked without end', async () => {
  const { sent } = serve(() => refusal(409, 'MARK_REVOKE_CONFIRMATION_REQUIRED'))
  await toggleMnemonicMark(
    sceneWith(async () => ({ kind: 'proceed', confirmation: null })),
    'w1',
    false,
  )
  // One refusal without a confirmation leads to one more question; the second refusal ends the
  // loop with a toast.
  expect(sent).toHaveLength(2)
  expect(toast.getToasts().at(-1)).toMatchObject({ title: '暂时没能撤掉这个标记' })
})

test('a new question answers the open one with no', async () => {
  const store = createRevokeConfirmation()
  const impactOf = (confirmation: string) => ({ requires_confirmation: true, confirmation, books: [] })
  const first = store.getState().ask(impactOf('1'))
  // `ask` settles the open question with false before it stores the new one.
  const second = store.getState().ask(impactOf('2'))
  expect(await first).toBe(false)
  expect(store.getState().pending?.impact.confirmation).toBe('2')
  store.getState().pending?.settle(true)
  expect(await second).toBe(true)
  expect(store.getState().pending).toBeNull()
})
