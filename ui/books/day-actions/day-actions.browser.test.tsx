/*
 * Runs the align dialog and the watcher for a new study day in a real browser page, against a fake
 * host put in place of the global `desktop`. The dialog tests press what a learner would press,
 * then look at the requests sent, the toasts and the names of the controls. Several tests draw
 * more than once to change the props of what is already on the page, since the state kept between
 * draws is what they examine.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { createDispatchingCaches } from '@/ui/core/cache/failure-dispatch'
import { Dialog, DialogContent, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { PlanAlignDialog, type PlanAlignDialogProps } from './PlanAlignDialog'
import { useBusinessDayRollover } from './use-business-day-rollover'

// Toasts, the clock and globals outlive a single test; a toast left over would break the exact
// lists that `told` is compared with.
afterEach(() => {
  toast.dismiss()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * The learner is at Day 2 and the plan at Day 5, so the number in a request tells aligning from
 * declining.
 */
const plan = { first_unfinished: 2, box_day: 5, total_days: 48 }
const prompt = { ...plan, book_id: 'b', book_title: '高考核心 30 词' }

function drawDialog(props: Partial<PlanAlignDialogProps>, client = new QueryClient()) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <PlanAlignDialog bookId="b" {...props} />
    </QueryClientProvider>,
  )
}

const sentDays = (host: ReturnType<typeof fakeHost>) =>
  host.sent.map(({ body }) => JSON.parse(body ?? '{}').day_number)

test('declining to align keeps the plan as it is, and says so to the server', async () => {
  // The first request is refused and the later ones succeed, which shows that a failed refusal to
  // align can be repeated.
  const host = fakeHost((_request, nth) =>
    nth === 0
      ? refusal(503)
      : success({
          anchor_date: '2026-03-01',
          anchor_day: 5,
          set_by: 'user',
          box_day: 5,
          finish_date: '2026-04-01',
        }),
  )
  vi.stubGlobal('desktop', host)
  drawDialog({ prompt })
  const decline = page.getByRole('button', { name: '不用对齐' })
  await userEvent.click(decline)
  await expect.poll(() => host.sent.length).toBe(1)
  // The button is disabled while the request runs, so this waits for the first answer before the
  // second press.
  await expect.element(decline).toBeEnabled()
  await userEvent.click(decline)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(sentDays(host)).toEqual([5, 5])
})

test('the question about the plan waits until no other dialog is open', async () => {
  const client = new QueryClient()
  const draw = (shown: { readonly isSearching: boolean; readonly isAsked: boolean }) =>
    drawOnPage(
      <QueryClientProvider client={client}>
        <Dialog open={shown.isSearching}>
          <DialogContent>
            <DialogTitle>搜索</DialogTitle>
          </DialogContent>
        </Dialog>
        <PlanAlignDialog bookId="b" prompt={shown.isAsked ? prompt : null} />
      </QueryClientProvider>,
    )
  const question = page.getByRole('dialog', { name: '对齐学习计划' })
  draw({ isSearching: true, isAsked: false })
  await expect.element(page.getByRole('dialog', { name: '搜索' })).toBeVisible()
  draw({ isSearching: true, isAsked: true })
  // Gives the question a frame in which it could wrongly appear; its absence would otherwise be
  // confirmed before it had the chance.
  await new Promise(requestAnimationFrame)
  await expect.element(question).not.toBeInTheDocument()
  draw({ isSearching: false, isAsked: true })
  await expect.element(question).toBeVisible()
})

test('a rule of the plan is told in the server’s own words, until a Day is accepted', async () => {
  const message = '这个 Day 不在学习计划里'
  const anchor = {
    anchor_date: '2026-03-01',
    anchor_day: 2,
    set_by: 'user',
    box_day: 2,
    finish_date: '2026-04-01',
  }
  const answers = [refusal(409, 'PLAN_ALIGN_DAY_OUT_OF_RANGE', { message }), success(anchor)]
  vi.stubGlobal(
    'desktop',
    fakeHost((_request, nth) => answers[nth] ?? refusal(404)),
  )
  const onErrorDispatch = vi.fn()
  // The real caches are used with a spy, because the test also covers how the failure is passed
  // on.
  drawDialog(
    { prompt },
    new QueryClient(createDispatchingCaches({ onErrorDispatch, onSourceRecovered: () => {} })),
  )
  const told = () => toast.getToasts().map((shown) => 'title' in shown && shown.title)
  const align = page.getByRole('button', { name: '对齐到 Day 2' })
  await userEvent.click(align)
  await expect.poll(told).toEqual([message])
  // The failure is still dispatched, but marked silent, and the list of toasts holds the server's
  // message alone.
  expect(onErrorDispatch).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ silent: true }))

  await expect.element(align).toBeEnabled()
  await userEvent.click(align)
  // The list must match exactly, so the earlier refusal has to be gone once the Day is accepted.
  await expect.poll(told).toEqual(['好了，从今天起学 Day 2'])
})

test('a picked Day outlives a look at the recommended one, but not the dialog', async () => {
  // With `plan` and `open` the test controls the dialog itself, without a prompt from the server.
  const underWay = { ...plan, kind: 'in_progress', finish_date: '2026-04-01', can_align: true } as const
  const draw = (open: boolean) => drawDialog({ plan: underWay, open })
  const radio = (name: string) => page.getByRole('radio', { name })
  const align = page.getByRole('button', { name: /^对齐到/ })
  draw(true)
  await userEvent.click(radio('选别的 Day'))
  await userEvent.click(page.getByRole('button', { name: 'Day 5', exact: true }))
  await expect.element(radio('已选 Day 5，和现在的计划一样')).toBeChecked()
  await userEvent.click(radio('推荐'))
  await expect.element(align).toHaveAccessibleName('对齐到 Day 2')
  await userEvent.click(radio('选别的 Day'))
  // Day 5 comes back without another press in the grid, because the look at the recommended card
  // left the pick alone.
  await expect.element(align).toHaveAccessibleName('对齐到 Day 5')
  draw(false)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  draw(true)
  await expect.element(radio('推荐')).toBeChecked()
  await userEvent.click(radio('选别的 Day'))
  // After reopening, the second card starts from Day 2, which shows that the pick itself was
  // cleared and not just the selected card.
  await expect.element(align).toHaveAccessibleName('对齐到 Day 2')
})

/**
 * Gives the hook a component to live in; drawing it again with another callback swaps the
 * callback.
 */
function Watcher({ onNewDay }: { readonly onNewDay: () => void }) {
  useBusinessDayRollover(onNewDay)
  return null
}

test('a new study day is told once, even to a callback that came after midnight', () => {
  vi.useFakeTimers({ now: Date.parse('2026-03-01T15:59:00Z') })
  const first = vi.fn()
  const second = vi.fn()
  drawOnPage(<Watcher onNewDay={first} />)
  // From 23:59 to 00:00:30 at UTC+8. Setting the clock fires no timers, so the day has turned but
  // nobody has been told when the second callback arrives.
  vi.setSystemTime(Date.parse('2026-03-01T16:00:30Z'))
  drawOnPage(<Watcher onNewDay={second} />)
  vi.advanceTimersByTime(60_000)
  // A focus and ten more minutes of timers must not tell the same day again.
  window.dispatchEvent(new Event('focus'))
  vi.advanceTimersByTime(600_000)
  expect([first, second].map((told) => told.mock.calls.length)).toEqual([0, 1])
})
