/*
 * Drives the study calendar in a browser, by keyboard and mouse, against a fake host that answers
 * by path. The setup before each test draws the nav item and opens the calendar from it, so a test
 * starts with the dialog open on today. Tests replace `readMonth` to hold back or change the next
 * answer for a month. What the host was asked and what the page reported gather in `monthsRead`
 * and `told`, which are emptied before each test.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { CalendarDay, CalendarMonth } from '@/shared/contracts/calendar/month'
import { StartTodayLearningProvider } from '@/ui/books/day-actions/start-today-learning'
import { type FakeAnswer, fakeHost, later, success } from '@/ui/core/api/host.fixture'
import { sampleBook } from '@/ui/core/books/books.fixture'
import { booksQueryOptions } from '@/ui/core/books/books-query'
import { SidebarProvider } from '@/ui/kit/sidebar/SidebarProvider'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { StudyCalendarNavItem } from './StudyCalendarNavItem'

/**
 * A Sunday, so it closes one Monday-based week and `tomorrow` begins the next.
 */
const today = '2026-03-01'
const tomorrow: CalendarDay = {
  date: '2026-03-02',
  status: 'future',
  leave_action: 'request',
  learned_day_numbers: [],
  time_spent_seconds: 0,
  facts: { studied_study_days: [], studied_review_days: [], focus_seconds: 0, leave: false, plan_day: 3 },
}
/**
 * `tomorrow` is a Monday and can serve as `week_start`. With 0 of 2 used, its week has 2 days
 * left, which the first test reads as '这一周还可请 2 天'.
 */
const month: CalendarMonth = {
  calendar: [tomorrow],
  leave_count_this_week: 0,
  leave_limit: 2,
  today,
  leave_weeks: [{ week_start: tomorrow.date, used: 0, limit: 2 }],
  can_request_leave: true,
  plan_header: { kind: 'not_started' },
}

let client: QueryClient
/**
 * The host looks this up at each request, so a replacement made during a test counts from the next
 * read of a month on.
 */
let readMonth: () => FakeAnswer | Promise<FakeAnswer>
const told: string[] = []
const monthsRead: string[] = []

beforeEach(async () => {
  // Only Date is faked: timers and animation frames must go on running for the page to draw and
  // the waits to end. Noon at +08:00 is 04:00 UTC, the same date in both.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse(`${today}T12:00:00+08:00`) })
  told.length = 0
  monthsRead.length = 0
  readMonth = () => success(month)
  const host = fakeHost(({ endpoint, method }) => {
    const { pathname, searchParams } = new URL(endpoint, 'https://localhost')
    if (pathname.endsWith('/books')) return success({ books: [sampleBook('b', { is_active: true })] })
    if (pathname.endsWith('/calendar')) {
      monthsRead.push(searchParams.get('month') ?? '')
      return readMonth()
    }
    // A POST for leave carries its date in the body, not in the query, so it falls back to
    // tomorrow, the date on which these tests take leave.
    const date = searchParams.get('date') ?? tomorrow.date
    if (pathname.endsWith('/day')) {
      return success({ date, new_words: 0, review_words: 0, focus_seconds: 0, plan: null })
    }
    // Whatever is neither books, calendar nor day is answered as a leave request from here on.
    const week = { week_start: date, used: 1, limit: 2 }
    const leave = { success: true, date, leave_count_this_week: 1, week, replayed: false }
    return success({ ...leave, current: { leave: method === 'POST' } })
  })
  vi.stubGlobal('desktop', host)
  await page.viewport(1024, 680)
  await moveMouseAway()
  // A new client for each test, so that no month or book cached by one reaches the next.
  client = new QueryClient()
  drawOnPage(
    <QueryClientProvider client={client}>
      <StartTodayLearningProvider value={{ start: async () => void told.push('start'), isPending: false }}>
        <SidebarProvider open onOpenChange={() => {}}>
          <StudyCalendarNavItem onOpenChange={(open) => told.push(open ? 'open' : 'closed')} />
        </SidebarProvider>
      </StartTodayLearningProvider>
    </QueryClientProvider>,
  )
  // Tab brings the focus to the nav item and Enter opens the calendar.
  await userEvent.keyboard('{Tab}{Enter}')
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * Locators search anew at each use, so these can be defined before anything is drawn.
 */
const calendar = page.getByRole('dialog', { name: '学习日历' })
const dateButton = (date: string) => calendar.getByRole('button', { name: date })
const selected = () => document.querySelector('[aria-selected=true]')?.getAttribute('data-day')

test('the keyboard walks on into the months beside this one, and the calendar keeps its size', async () => {
  await expect.element(dateButton(today)).toHaveFocus()
  // Read before the book is known, the month would be drawn anew under the keyboard.
  expect(monthsRead).toEqual(['2026-03'])
  const { offsetWidth, offsetHeight } = calendar.element() as HTMLElement
  const expectSameSize = () => expect(calendar.element()).toMatchObject({ offsetWidth, offsetHeight })

  // Held back until the test resolves it, so that the calendar can be looked at while February is
  // still being read.
  const february = later<FakeAnswer>()
  readMonth = () => february.promise
  // From 1 March this leads to 28 February, in a month that has not been read yet.
  await userEvent.keyboard('{ArrowLeft}')
  await expect.element(calendar.getByRole('heading').first()).toHaveTextContent(/^2026年2月$/)
  await expect.element(calendar.getByRole('grid')).not.toBeInTheDocument()
  expectSameSize()
  february.resolve(success(month))
  await expect.element(dateButton('2026-02-28')).toHaveFocus()
  // Focus and selection part here: the key moved the focus to the 28th, while a month other than
  // today's opens with its first day selected.
  expect(selected()).toBe('2026-02-01')
  expectSameSize()

  await userEvent.keyboard('{PageDown}')
  // One month on from 28 February is 28 March, and the selection goes back to today because March
  // contains it.
  await expect.element(dateButton('2026-03-28')).toHaveFocus()
  expect(selected()).toBe(today)
  await userEvent.click(dateButton(tomorrow.date))
  await expect.element(calendar.getByText('这一周还可请 2 天').last()).toBeVisible()
  expectSameSize()
})

test('a day off can be pressed again only when the calendar shows what the last press did', async () => {
  await userEvent.click(dateButton(tomorrow.date))
  const refreshing = later<void>()
  const refreshed = later<FakeAnswer>()
  // The next read of the month is the refresh after the leave request. `refreshing` tells that it
  // has begun, `refreshed` holds back its answer.
  readMonth = () => {
    refreshing.resolve()
    return refreshed.promise
  }
  const takeLeave = calendar.getByRole('button', { name: '这天请假' })
  await userEvent.click(takeLeave)
  await refreshing.promise
  // One frame lets the page draw the state after the leave request was answered, so the button is
  // then disabled on account of the refresh.
  await new Promise(requestAnimationFrame)
  await expect.element(takeLeave).toHaveAttribute('aria-disabled', 'true')

  refreshed.resolve(success({ ...month, calendar: [{ ...tomorrow, leave_action: 'cancel' }] }))
  const giveBack = calendar.getByRole('button', { name: '取消请假' })
  await expect.element(giveBack).toHaveAttribute('aria-disabled', 'false')
  // The focus must outlast the change from '这天请假' to '取消请假', or a keyboard user would lose their
  // place.
  await expect.element(giveBack).toHaveFocus()
})

test('another book never shows what was planned in the last one', async () => {
  // This promise never resolves, so the old text can only vanish through the change of book, not
  // through a new answer.
  const { promise } = later<FakeAnswer>()
  const planned = calendar.getByText('还没开始学')
  await expect.element(planned).toBeVisible()
  readMonth = () => promise
  client.setQueryData(booksQueryOptions().queryKey, [sampleBook('c', { is_active: true })])
  await expect.element(planned).not.toBeInTheDocument()
})

test('the calendar makes way before learning starts', async () => {
  await userEvent.click(calendar.getByRole('button', { name: '开始学习' }))
  await expect.element(calendar).not.toBeInTheDocument()
  // The order matters: the calendar has to report that it closed before learning starts.
  expect(told).toEqual(['open', 'closed', 'start'])
})
