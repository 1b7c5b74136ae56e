/*
 * Runs both mark hooks in a drawn page, with a fake host and the real toaster, and follows what
 * the learner sees while answers are outstanding. The first test sets a mark, undoes it and then
 * declines the removal; the second marks a large table, lets the write fail and then goes over the
 * limit. State is polled, since renders follow the calls with a delay.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { toast } from 'sonner'
import { afterEach, expect, it, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { drawHook } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { markRevokeConfirmationStore } from './revoke-confirmation'
import { useMarkRevokeConfirmation } from './revoke-decision'
import { useAnalysisSeenMarks } from './use-analysis-seen-marks'
import { useMnemonicMark } from './use-mnemonic-mark'

afterEach(() => {
  // Toasts live outside the React tree and could otherwise turn up in the next test's `texts`.
  toast.dismiss()
  vi.unstubAllGlobals()
})

function serve(respond: Parameters<typeof fakeHost>[0]) {
  const host = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  return host
}

const withToasts = (content: ReactNode) => (
  <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
    {content}
    <Toaster />
  </QueryClientProvider>
)

const pressUndo = () => document.querySelector<HTMLElement>('[data-action]')?.click()
const texts = () => [...document.querySelectorAll('[data-title]')].map((title) => title.textContent)

it('shows a mnemonic mark at once, and asks before its undo takes a finished Day back', async () => {
  // Both answers are held back, so that the states in between can be observed.
  const marking = later<FakeAnswer>()
  const impact = later<FakeAnswer>()
  const { sent } = serve(({ method, endpoint }) => {
    if (endpoint.endsWith('/revoke-impact')) return impact.promise
    if (method === 'PUT') return marking.promise
    return success({ items: [] })
  })
  const mark = drawHook(
    () => useMnemonicMark({ wordId: 'a/b', beforeRevoke: useMarkRevokeConfirmation() }),
    withToasts,
  )
  // `toggle` does nothing while the mark is unknown, so the first read has to arrive before the
  // presses.
  await expect.poll(() => mark().isMarked).toBe(false)
  mark().toggle()
  // The second press comes before a redraw. The check of running mutations in the hook stops it,
  // and only one PUT is listed at the end.
  mark().toggle()
  await expect.poll(() => [mark().isMarked, mark().isPending]).toEqual([true, true])
  marking.resolve(success({ word_id: 'a/b', marked: true, marked_at: '2026-01-01T00:00:00Z' }))
  await expect.poll(texts).toEqual(['已添加巧记标记'])
  pressUndo()
  // Pending already, although no write runs yet: the question about the cost counts too.
  await expect.poll(() => mark().isPending).toBe(true)
  impact.resolve(success({ requires_confirmation: true, confirmation: 'c', books: [] }))
  await expect.poll(() => markRevokeConfirmationStore.getState().pending).not.toBeNull()
  // The learner declines, so the mark stays and no DELETE follows the impact request.
  markRevokeConfirmationStore.getState().pending?.settle(false)
  await expect.poll(texts).toContain('已取消')
  expect([mark().isMarked, mark().isPending]).toEqual([true, false])
  const path = '/api/v1/user/vocabulary/mnemonic-marks/a%2Fb'
  // The first request is the read of the marks and is skipped. The id `a/b` shows up encoded in
  // the paths.
  expect(sent.slice(1).map(({ method, endpoint }) => `${method} ${endpoint}`)).toEqual([
    `PUT ${path}`,
    `GET ${path}/revoke-impact`,
  ])
})

it('marks many words of a root at once, only those that need it, and never too many', async () => {
  const words = Array.from({ length: 300 }, (_, nth) => `w${nth}`)
  // The words from `w150` on are seen, which leaves `w0` to `w149` to be marked.
  const seen = words.slice(150).map((word_id) => ({ word_id, root_id: 'r', seen_at: '2026-01-01T00:00:00Z' }))
  const marking = later<FakeAnswer>()
  const { sent } = serve(({ method, body }) => {
    if (method === 'PUT') return marking.promise
    // Reads may come in slices, so the fake answers only for the words it was asked about.
    const asked: string[] = JSON.parse(body ?? '').word_ids
    return success({ items: seen.filter((mark) => asked.includes(mark.word_id)) })
  })
  const marks = drawHook(() => useAnalysisSeenMarks(words, 'r'), withToasts)
  await expect.poll(() => marks().isSeen('w150')).toBe(true)
  // The empty id and the 150 seen words drop out, so the PUT carries 150 items.
  const applying = marks().applyBatch([...words, ''], true)
  await expect.poll(() => [marks().isSeen('w0'), marks().isPending('w0')]).toEqual([true, true])
  expect(marks().isPending('w150')).toBe(false)
  marking.resolve(refusal(500, 'INTERNAL_ERROR'))
  expect(await applying).toBe('failed')
  // The failure takes back `w0` but leaves `w150`, which was never part of the write.
  await expect.poll(() => [marks().isSeen('w0'), marks().isSeen('w150')]).toEqual([false, true])
  const put = sent.filter(({ method }) => method === 'PUT')
  expect(put.map(({ body }) => JSON.parse(body ?? '').items.length)).toEqual([150])

  // 150 unseen words and 300 unknown ones make 450 targets, more than 200, so the batch is turned
  // down before any request.
  expect(await marks().applyBatch([...words, ...words.map((word) => `${word}x`)], true)).toBe('cancelled')
  await expect.poll(texts).toContain('一次最多处理 200 条')
  expect(sent.filter(({ method }) => method === 'PUT')).toHaveLength(1)
})
