/*
 * Tries the insights and the trend chart in a real browser: whether opening one moves the others,
 * whether long words fit, how bars stand out, and what the axis says. drawInsights fills a sample
 * snapshot with the given parts and puts a recording controller around the insights. A test acts
 * on the page and then reads from the returned list which popover was asked for. Much is polled,
 * because panels and charts settle only after they are drawn.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { MarkupPopoverControllerContext, type MarkupPopoverRequest } from '@/ui/word/links/markup-popover'
import { DataCenterInsights } from './DataCenterInsights'
import { sampleSnapshot } from './snapshot.fixture'
import { TrendsChart } from './TrendsChart'

/**
 * Long enough to need a smaller font to stay on one line, which the first test checks.
 */
const LONG_WORD = 'antidisestablishmentarianism'

/**
 * The returned list starts empty and is filled by later clicks and keys, so read it after acting.
 */
function drawInsights(given: Partial<DataCenterSnapshot>) {
  const requests: MarkupPopoverRequest[] = []
  const handle = createPopoverHandle()
  const controller = {
    getHandle: () => handle,
    openFromTrigger: (request: MarkupPopoverRequest) => {
      requests.push(request)
      return false
    },
  }
  drawOnPage(
    <MarkupPopoverControllerContext value={controller}>
      <div style={{ width: 640 }}>
        <DataCenterInsights snapshot={sampleSnapshot(given)} />
      </div>
    </MarkupPopoverControllerContext>,
  )
  return requests
}

const head = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) })
/**
 * Position and size as text, so that two measurements compare by value.
 */
const boxOf = (element: Element) => JSON.stringify(element.getBoundingClientRect())

test('an insight opens without moving the other column; its rows fit, and say what a click does', async () => {
  const { efficiency } = sampleSnapshot()
  const words = ['abandon', LONG_WORD].map((spelling, index) => ({
    content_id: `w${index}`,
    spelling,
    unknown_count: 3,
  }))
  const requests = drawInsights({
    study_time: {
      ...sampleSnapshot().study_time,
      recent_study_days: [
        { date: '2026-03-05', focus_seconds: 1800 },
        { date: '2026-03-03', focus_seconds: 600 },
      ],
    },
    efficiency: { ...efficiency, stubborn_words: words },
  })
  await moveMouseAway()
  const other = head('时长变化').element()
  // Measured before the click, to show that opening 顽固词 leaves the insight in the other column
  // exactly where it was.
  const place = boxOf(other)
  await userEvent.click(head('顽固词'))
  const row = page.getByRole('button', { name: `查看顽固词 ${LONG_WORD} 详情` })
  await expect.element(row).toBeVisible()
  expect(boxOf(other)).toBe(place)

  const spelling = page.getByText(LONG_WORD).element()
  const line = spelling.closest('button')
  // A single client rect means that the word does not wrap; a font under 14 px means that it was
  // shrunk to fit.
  await expect
    .poll(() => [
      spelling.getClientRects().length,
      Number.parseFloat(getComputedStyle(spelling).fontSize) < 14,
    ])
    .toEqual([1, true])
  const hint = row.getByText('点击查看')
  // The hint is in the page from the start and only its opacity changes, so it can appear without
  // pushing the word aside.
  await expect.element(hint).toHaveStyle({ opacity: '0' })
  const before = boxOf(spelling)
  line?.focus()
  // Tab away and back makes the focus come from the keyboard, as opposed to the call of focus()
  // above.
  await userEvent.tab()
  await userEvent.tab({ shift: true })
  await expect.element(hint).toHaveStyle({ opacity: '1' })
  // While the panel still opens, the focus scrolls it.
  await expect.poll(() => boxOf(spelling)).toBe(before)
  await userEvent.keyboard('{Enter}')
  // w1 is the long word, second in the list; Enter on its row asks for exactly one popover.
  expect(requests).toMatchObject([{ identifier: LONG_WORD, targetType: 'word', targetId: 'w1' }])
})

test('the bar under the mouse or the arrow keys stands out until one leaves the chart', async () => {
  drawInsights({
    study_time: {
      ...sampleSnapshot().study_time,
      recent_study_days: [1800, 600, 900].map((focus_seconds, index) => ({
        date: `2025-03-0${9 - 2 * index}`,
        focus_seconds,
      })),
    },
  })
  await userEvent.click(head('时长变化'))
  const bars = () => [...document.querySelectorAll('.recharts-bar-rectangle path')]
  // Full opacity on every bar means that none is picked out; otherwise the others drop to 0.35.
  const opacities = () => bars().map((bar) => bar.getAttribute('fill-opacity'))
  await expect.poll(opacities).toEqual(['1', '1', '1'])
  // The middle of three bars, 7 March with 600 seconds, which the details show as 10 minutes.
  await userEvent.hover(page.elementLocator(bars()[1] ?? document.body), { force: true })
  await expect.poll(opacities).toEqual(['0.35', '1', '0.35'])
  await expect
    .element(page.getByRole('region', { name: '时长变化详情' }))
    .toHaveTextContent('3月7日时长10 分钟')
  await moveMouseAway()
  await expect.poll(opacities).toEqual(['1', '1', '1'])
  // These two steps bring the focus into the chart, where the right arrow picks the middle bar.
  // One more Tab leaves it, and all bars are even again.
  await userEvent.tab()
  await userEvent.tab()
  await userEvent.keyboard('{ArrowRight}')
  await expect.poll(opacities).toEqual(['0.35', '1', '0.35'])
  await userEvent.tab()
  await expect.poll(opacities).toEqual(['1', '1', '1'])
})

test('the trend colours the last day with study, and the top of its axis names the unit', async () => {
  // 10 minutes, 20 minutes and a last day without study, so the latest day and the last one with
  // study differ.
  const days = [600, 1200, 0].map((focus_time_seconds, index) => ({
    date: `2026-03-0${index + 1}`,
    focus_time_seconds,
  }))
  drawOnPage(
    <div style={{ width: 600, height: 256 }}>
      <TrendsChart days="7" trends={{ daily: { '7': days } }} />
    </div>,
  )
  const fills = () =>
    [...document.querySelectorAll('.recharts-bar-rectangle path')].map((bar) => bar.getAttribute('fill'))
  // Two bars for three days: the day of 0 draws none, and the colour goes to the one before it.
  await expect.poll(fills).toEqual(['var(--color-prior)', 'var(--color-latest)'])
  const ticks = [...document.querySelectorAll('.recharts-yAxis-tick-labels text')].map(
    (tick) => tick.textContent,
  )
  expect([ticks.at(0), ticks.at(-1)]).toEqual(['0', '20 分钟'])
})
