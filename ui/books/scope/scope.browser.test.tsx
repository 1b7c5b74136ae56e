/*
 * Runs the scope menu, the notice dialogs and the hook behind them in a real browser against a
 * fake host. `StartPage` exposes the hook's latest result in `notices`, so a test can call
 * `beforeStart` directly and then act as the learner in the dialog. The `answer` function decides
 * each reply and can be swapped in the middle of a test. Replies made with `later` stay open until
 * resolved, which lets a test look at the state in between.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { BookScope } from '@/shared/contracts/learning/book-scope'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { Dialog, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { BookScopeMenu } from './BookScopeMenu'
import { BookScopeNewsDialog, BookScopeNoticeDialog } from './BookScopeNoticeDialog'
import { useBookScopeNotices } from './use-book-scope-notices'

/**
 * The candidates cover three cases: chosen and available, chosen but expired, and expired without
 * being chosen. The last has no overlap count. The total has four digits so that grouping shows.
 */
const scope: BookScope = {
  candidates: [
    { book_id: 'four', name: '四级', selected: true, state: 'available', overlap_count: 1200 },
    { book_id: 'old', name: '旧版', selected: true, state: 'expired', overlap_count: 4 },
    { book_id: 'older', name: '更旧', selected: false, state: 'expired', overlap_count: null },
  ],
  exempt_total: 1234,
  latest_change_at: '2026-03-02T00:00:00Z',
  new_session_notice: null,
  promotion_notice: null,
}

let answer: (nth: number) => FakeAnswer | Promise<FakeAnswer>
let host: ReturnType<typeof fakeHost>
/**
 * Assigned anew on each render, so tests must read from `notices` at the moment they need it; a
 * value taken out earlier would be stale.
 */
let notices: ReturnType<typeof useBookScopeNotices>
const proceed = vi.fn()
const giveUp = vi.fn()

function StartPage() {
  notices = useBookScopeNotices('b', { onStartFailed: giveUp })
  const { pendingNotice, promotionNotice, acknowledge } = notices
  return <BookScopeNoticeDialog notice={pendingNotice ?? promotionNotice} onAcknowledge={acknowledge} />
}

beforeEach(() => {
  // A notice remembered as read in one test would otherwise stay hidden in the next.
  localStorage.clear()
  answer = () => success(scope)
  host = fakeHost((_request, nth) => answer(nth))
  vi.stubGlobal('desktop', host)
})
afterEach(() => {
  vi.clearAllMocks()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

function draw(content: React.ReactNode): void {
  // A fresh client shares no cache between draws, and without retries a refusal becomes an error
  // at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(<QueryClientProvider client={client}>{content}</QueryClientProvider>)
}
const read = () => userEvent.click(page.getByRole('button', { name: '知道了' }))

test('a start waits for the scope and for the learner, then goes on once', async () => {
  const reading = later<FakeAnswer>()
  answer = () => reading.promise
  draw(<StartPage />)
  // True means that the start is held, here because the scope is still being read.
  expect(notices.beforeStart('new', null, '', proceed)).toBe(true)
  reading.resolve(success({ ...scope, new_session_notice: { exempt_total: 1234 } }))
  await expect
    .element(page.getByText('这本书现在有 1,234 个词和别的书去重，这一场不会出现它们。'))
    .toBeVisible()
  // The scope has arrived by now, but its notice still stands between the learner and the session.
  expect(proceed).not.toHaveBeenCalled()
  await read()
  expect(proceed).toHaveBeenCalledTimes(1)
})

test('a start whose scope cannot be read is handed back', async () => {
  answer = () => refusal(503)
  draw(<StartPage />)
  notices.beforeStart('new', null, '', proceed)
  // The start is handed back from an effect after the read has failed, so this has to be polled.
  await expect.poll(() => giveUp.mock.calls.length).toBe(1)
  expect(notices.scopeAvailability).toMatchObject({ state: 'error', message: '去重范围读取失败，无法开始' })
  expect(proceed).not.toHaveBeenCalled()
})

test('a session from before the change explains itself once', async () => {
  draw(<StartPage />)
  // The scope must be there first, or each start would be held for the reading and return true
  // whatever its time.
  await expect.poll(() => notices.scopeAvailability).toBeNull()
  const resume = (startedAt: string) => notices.beforeStart('resume', startedAt, 'record', proceed)
  // 08:00 at +08:00 is 00:00 UTC, the very moment of the change. Equal times count as not older,
  // so there is no notice.
  expect(resume('2026-03-02T08:00:00+08:00')).toBe(false)
  // A day before the change, so the notice comes and `proceed` waits for it to be read.
  expect(resume('2026-03-01T00:00:00Z')).toBe(true)
  await read()
  // The same record and change give the same key, which is now stored as read.
  expect(resume('2026-03-01T00:00:00Z')).toBe(false)
  // The first and third starts went on at once, the second after its notice was read.
  expect(proceed).toHaveBeenCalledTimes(3)
})

test('a notice closes even where nothing can be stored', async () => {
  // With nothing stored, `unlessRead` keeps returning the notice, so it can close only through the
  // key that the hook holds in state.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  const promotion = { unlocked_at: '2026-03-01T00:00:00Z', exempt_total: 12, reference_names: ['四级'] }
  answer = () => success({ ...scope, promotion_notice: promotion })
  draw(<StartPage />)
  await read()
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument()
})

test('news waits until the learner has closed what they opened', async () => {
  const news = page.getByRole('alertdialog', { name: '复习阶段开放了' })
  const drawBeside = (isSearching: boolean, title?: string) =>
    drawOnPage(
      <>
        <Dialog open={isSearching}>
          <DialogContent>
            <DialogTitle>搜索</DialogTitle>
          </DialogContent>
        </Dialog>
        <BookScopeNewsDialog
          notice={title ? { title, body: '', key: null } : null}
          onAcknowledge={() => {}}
        />
      </>,
    )
  drawBeside(true)
  await expect.element(page.getByRole('dialog', { name: '搜索' })).toBeVisible()
  drawBeside(true, '复习阶段开放了')
  // Gives the news a frame in which it could open; checked right away, its absence would prove
  // nothing.
  await new Promise(requestAnimationFrame)
  await expect.element(news).not.toBeInTheDocument()
  drawBeside(false, '复习阶段开放了')
  await expect.element(news).toBeVisible()
})

test('an expired book can only be taken out, and a failed choice is taken back', async () => {
  const complain = vi.spyOn(toast, 'error')
  draw(<BookScopeMenu bookId="b" />)
  await userEvent.click(page.getByRole('button', { name: '和其它书去重' }))
  const book = (name: string) => page.getByRole('menuitemcheckbox', { name })
  await expect.element(book('《四级》 · 重合 1,200 个')).toBeChecked()
  // Expired and not chosen, so it can't be put in; the other expired book is chosen and can still
  // be taken out.
  await expect.element(book('《更旧》 · 已到期')).toHaveAttribute('aria-disabled', 'true')
  await expect.element(page.getByText('这本书去重 1234 个词')).toBeVisible()

  // The save is kept open so that the menu can be seen before the answer comes.
  const saving = later<FakeAnswer>()
  answer = () => saving.promise
  await userEvent.click(book('《旧版》 · 已到期'))
  // The tick goes before the host has answered.
  await expect.element(book('《旧版》 · 已到期')).not.toBeChecked()
  // Both 四级 and 旧版 were chosen, so taking out the second leaves only `four` in the list that is
  // sent.
  expect(host.sent.at(-1)).toMatchObject({ method: 'PUT', body: '{"reference_book_ids":["four"]}' })
  saving.resolve(refusal(503))
  // The refusal brings the earlier choice back, and the learner is told by a toast.
  await expect.element(book('《旧版》 · 已到期')).toBeChecked()
  expect(complain).toHaveBeenCalledWith('没能保存，请重试。', expect.anything())
})
