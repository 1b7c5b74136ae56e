/*
 * Runs the month and day queries against a faked host in a browser and checks what the day pane
 * shows as dates, books and failures follow one another. Each test starts with a new query client
 * and a new table of answers. A test replaces an answer before the step that requests it, since
 * the table is looked up at the time of the request.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { CalendarMonth } from '@/shared/contracts/calendar/month'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { sampleBook } from '@/ui/core/books/books.fixture'
import { booksQueryOptions } from '@/ui/core/books/books-query'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { CalendarDayPane } from './CalendarDayPane'
import { useCalendarMonth } from './calendar-month'
import { daySummaryRingParams } from './day-summary-ring-params'
import { lazyDaySummaryRing } from './lazy-day-summary-ring'
import { RingCenterNumber } from './RingCenterNumber'

/**
 * The pane is given `today` from the month's answer, not from the clock, so these fixed dates keep
 * their places as past, present and future.
 */
const [today, yesterday, tomorrow, nextMonth] = ['2026-03-05', '2026-03-04', '2026-03-06', '2026-04-01']

const month: CalendarMonth = {
  calendar: [],
  leave_count_this_week: 0,
  leave_limit: 2,
  today,
  leave_weeks: [],
  can_request_leave: true,
  plan_header: {
    kind: 'in_progress',
    finish_date: nextMonth,
    box_day: 8,
    first_unfinished: 8,
    total_days: 30,
    can_align: false,
  },
}

/**
 * `total_words` is left out, so the view falls back to the sum of the amounts.
 */
const dayOf = (date: string, fields: object = {}) =>
  success({ date, new_words: 0, review_words: 0, focus_seconds: 0, plan: null, ...fields })

/**
 * A function, so that each request gets its answer when it is made; a promise lets a test hold a
 * reading open.
 */
type Answer = () => FakeAnswer | Promise<FakeAnswer>
let answers: Record<string, Answer>
let client: QueryClient

beforeEach(async () => {
  // Loaded ahead, so that no test has to wait for the ring's module.
  await lazyDaySummaryRing.preload()
  // By default a failed query is tried again after growing pauses, which would put off the error
  // the tests look for.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  answers = {
    '2026-03': () => success(month),
    '2026-04': () => success(month),
    // 20 and 4 make the 24 words expected below, and 600 seconds the 10 minutes.
    [today]: () => dayOf(today, { new_words: 20, practice_words: 4, focus_seconds: 600 }),
    [yesterday]: () => dayOf(yesterday),
    [tomorrow]: () => dayOf(tomorrow, { plan: { day_number: 9, words: 30 } }),
  }
  // The text after the last "=" is the key: "?month=2026-03" gives "2026-03", "?date=2026-03-05"
  // gives "2026-03-05". A key without an answer, such as 2026-04-01, is refused with 404.
  const respond: Parameters<typeof fakeHost>[0] = ({ endpoint }) =>
    answers[endpoint.split('=').at(-1) ?? '']?.() ?? refusal(404)
  vi.stubGlobal('desktop', fakeHost(respond))
})
afterEach(() => vi.unstubAllGlobals())

function Calendar({ date }: { readonly date: string }) {
  // The book is fixed here, so a change of the active book reaches the day query but not the
  // month.
  const { phase, calendar, planHeader, error, refetch } = useCalendarMonth(date.slice(0, 7), 'book')
  const retry = async () => !(await refetch()).isError
  return (
    <CalendarDayPane
      phase={phase}
      selectedDate={date}
      today={calendar?.today}
      planKind={planHeader?.kind}
      isLeave={false}
      monthError={phase === 'error' ? { error, retry } : null}
    />
  )
}

const select = (date: string) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <Calendar date={date} />
    </QueryClientProvider>,
  )

/**
 * Locators search the page when they are used, so they can be made before anything is drawn.
 */
const pane = page.getByRole('region', { name: '选中日期' })
const heading = pane.getByRole('heading')
const retryButton = pane.getByRole('button', { name: '重试' })

test('a date tells what the last one did until it has something of its own, and takes no other room', async () => {
  select(today)
  await expect.element(page.getByRole('img', { name: '背过 24 个词：学习 20 词，练习 4 词' })).toBeVisible()
  await expect.element(heading).toHaveTextContent(/^今天$/)
  // Written out as a string, since `toBe` would tell two equal rectangles apart as objects.
  const room = () => JSON.stringify(pane.element().getBoundingClientRect())
  const before = room()

  const reading = later<FakeAnswer>()
  answers[tomorrow] = () => reading.promise
  select(tomorrow)
  // The heading already names the new date while the time studied is still that of the last one.
  await expect.element(heading).toHaveTextContent(/^3月6日$/)
  await expect.element(pane.getByText('用时 10 分钟')).toBeVisible()
  reading.resolve(dayOf(tomorrow, { plan: { day_number: 9, words: 30 } }))
  await expect.element(page.getByRole('img', { name: '计划学 30 词' })).toBeVisible()
  await expect.element(pane.getByText('距今 1 天')).toBeVisible()
  expect(room()).toBe(before)

  select(yesterday)
  await expect.element(pane.getByText('这天没有学习')).toBeVisible()
  expect(room()).toBe(before)

  // The month of April is answered but this day is not, so the error is that of the day.
  select(nextMonth)
  await expect.element(pane.getByText('这天的记录暂时取不到')).toBeVisible()
  expect(room()).toBe(before)
})

test('the plan of a date is that of the active book', async () => {
  const activate = (id: string) =>
    client.setQueryData(booksQueryOptions().queryKey, [sampleBook(id, { is_active: true })])
  // Putting the list into the cache makes the book active without a request.
  activate('one')
  select(tomorrow)
  await expect.element(pane.getByText('Day 9')).toBeVisible()
  // This must come before the switch: the new book id changes the key of the day query, and that
  // starts the reading that gets Day 2.
  answers[tomorrow] = () => dayOf(tomorrow, { plan: { day_number: 2, words: 30 } })
  activate('other')
  await expect.element(pane.getByText('Day 2')).toBeVisible()
})

test('a plan finished before its time has no Day left for tomorrow', async () => {
  // The answer for tomorrow still names Day 9; the finished plan has to outweigh it.
  answers['2026-03'] = () => success({ ...month, plan_header: { kind: 'study_finished' } })
  select(today)
  await expect.element(heading).toHaveTextContent('今天 · 复习阶段')
  select(tomorrow)
  await expect.element(pane.getByText('这天不在学习计划里')).toBeVisible()
})

test.each([
  ['month', '2026-03', '日历暂时打不开'],
  ['day', today, '这天的记录暂时取不到'],
])(
  'the error of the %s stays until it is read, and the button tells of another failure',
  async (_, part, title) => {
    const answer = answers[part]
    answers[part] = () => refusal(503)
    select(today)
    await expect.element(pane.getByText(title)).toBeVisible()
    // Kept to prove later that the same element outlives the retry, as a replaced button would
    // lose the focus.
    const button = retryButton.element()

    const reading = later<FakeAnswer>()
    answers[part] = () => reading.promise
    await userEvent.click(retryButton)
    await expect.element(retryButton).toHaveAttribute('aria-busy', 'true')
    // One frame lets the retry be drawn, so the title is checked during the reading. A query
    // without data gives up its error state when it is read again, so only `retrying` keeps the
    // title there.
    await new Promise(requestAnimationFrame)
    await expect.element(pane.getByText(title)).toBeVisible()
    reading.resolve(refusal(503))
    await expect.element(retryButton).not.toHaveAttribute('aria-busy')
    expect(retryButton.element()).toBe(button)
    expect(button.querySelector('svg')).not.toBeNull()

    if (answer) answers[part] = answer
    await expect.element(retryButton).toBeEnabled()
    await userEvent.click(retryButton)
    await expect.element(pane.getByText('用时 10 分钟')).toBeVisible()
    await expect.element(pane.getByText(title)).not.toBeInTheDocument()
  },
)

test('the number in the ring has room written out up to 99,999, and gets shorter beyond', async () => {
  const { centerTextWidth } = daySummaryRingParams
  // 99,999 comes after a shortened number, so it also shows that the long form returns.
  for (const [value, isShort] of [
    [0, false],
    [12_345, false],
    [12_345_678, true],
    [99_999, false],
  ] as const) {
    drawOnPage(<RingCenterNumber value={value} />)
    const number = document.querySelector('[data-slot=animated-number]')
    // The digits are in a shadow root, out of reach of the element's own text. Polling gives the
    // number time to settle.
    await expect.poll(() => number?.shadowRoot?.textContent.includes('万')).toBe(isShort)
    await expect.poll(() => number?.getBoundingClientRect().width).toBeLessThanOrEqual(centerTextWidth)
  }
})
