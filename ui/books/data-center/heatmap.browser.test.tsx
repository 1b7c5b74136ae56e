/*
 * Tries the heatmap in a real browser: moving by keyboard, the tip under the mouse, the size of
 * the squares and the entrance wave. Year stands in for the parent, keeps hasEntered and puts a
 * button on either side, so that Tab has a place to come from and to go to. The count of waves is
 * shared by the module and reset before each test.
 */
import { useState } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { addDays } from '@/shared/contracts/calendar/business-date'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Heatmap } from './Heatmap'
import { arrangeHeatmapDays } from './heatmap-days'
import type { HeatmapMode } from './heatmap-modes'

const FIRST = '2025-01-01'
/**
 * Every day has as many words as its index, so a label proves which day it belongs to: 31 December
 * is index 364 and reads 364 words.
 */
const year = arrangeHeatmapDays(
  Array.from({ length: 365 }, (_, index) => ({ date: addDays(FIRST, index), words: index, leave: false })),
)
let waves = 0

beforeEach(async () => {
  waves = 0
  await page.viewport(1280, 832)
  // A block that comes in under the mouse is the one in front.
  await moveMouseAway()
})

function Year({ mode, width }: { readonly mode: HeatmapMode; readonly width: number }) {
  const [hasEntered, setEntered] = useState(false)
  // Counts the end of each wave and remembers it; a second wave would show up as a count of 2.
  const endWave = () => {
    waves += 1
    setEntered(true)
  }
  return (
    <div style={{ width, padding: 40 }}>
      <button type="button">before</button>
      <Heatmap days={year} mode={mode} hasEntered={hasEntered} onEntered={endWave} />
      <button type="button">after</button>
    </div>
  )
}

/**
 * Of the 928 px, the padding of 40 on each side leaves 848 for the heatmap.
 */
const draw = (mode: HeatmapMode = 'day', width = 928) => drawOnPage(<Year mode={mode} width={width} />)
/**
 * Lists the texts of all tips, so comparing with a list of one also proves that no second tip is
 * open.
 */
const tips = () => [...document.querySelectorAll('[data-slot=tooltip-content]')].map((tip) => tip.textContent)
const marked = () => document.querySelectorAll('[data-marked]').length

test('the keyboard stops once, goes from day to day, and one tip says where it is', async () => {
  draw()
  await userEvent.click(page.getByRole('button', { name: 'before' }))
  await userEvent.tab()
  // Tab enters the grid at the latest day, not the first.
  await expect.element(page.getByRole('gridcell', { name: /12月31日：364 个词/ })).toHaveFocus()
  // Left goes back a week, from index 364 to 357, and up one day more, to 356.
  await userEvent.keyboard('{ArrowLeft}{ArrowUp}')
  await expect.element(page.getByRole('gridcell', { name: /12月23日：356 个词/ })).toHaveFocus()
  await expect.poll(tips).toEqual([expect.stringContaining('12月23日：356 个词')])
  expect(marked()).toBe(1)

  // Drawing again in another mode leaves the focus where it was, but the tip now speaks for the
  // week. Its days hold 355 to 361 words, 2,506 together, and all seven are marked.
  draw('week')
  await expect.poll(tips).toEqual([expect.stringMatching(/12月22日—.*12月28日：2,506 个词/)])
  expect(marked()).toBe(7)
  await userEvent.keyboard('{Escape}')
  await expect.poll(tips).toEqual([])

  await userEvent.tab()
  await expect.element(page.getByRole('button', { name: 'after' })).toHaveFocus()
  await userEvent.tab({ shift: true })
  // In week mode all seven days carry the same range in their names. The second match is Tuesday
  // the 23rd, the day that had the focus before Tab left the grid.
  await expect.element(page.getByRole('gridcell', { name: /12月22日/ }).nth(1)).toHaveFocus()
  // Home leads to the first day; from there left finds no earlier day and stays.
  await userEvent.keyboard('{Home}{ArrowLeft}')
  await expect.poll(tips).toEqual([expect.stringContaining('1月1日')])
})

test('the mouse moves the tip, and the tip goes with it', async () => {
  draw()
  await userEvent.hover(page.getByRole('gridcell', { name: /6月30日/ }))
  await expect.poll(tips).toEqual([expect.stringContaining('6月30日')])
  // The start or 年 must come before the month, or 12月10日 would match as well.
  await userEvent.hover(page.getByRole('gridcell', { name: /(^|年)2月10日/ }))
  const tip = page.elementLocator(document.querySelector('[data-slot=tooltip-content]') ?? document.body)
  await expect.element(tip).toHaveTextContent('2月10日')
  const block = page
    .getByRole('gridcell', { name: /(^|年)2月10日/ })
    .element()
    .getBoundingClientRect()
  // It glides to its place above the block.
  await expect
    .poll(() => {
      const { left, width, bottom } = tip.element().getBoundingClientRect()
      // Centred over the block to within 1 px, and wholly above it.
      return Math.abs(left + width / 2 - block.x - block.width / 2) < 1 && bottom < block.top
    })
    .toBe(true)
  await moveMouseAway()
  await expect.poll(tips).toEqual([])
})

test('the year is as wide as its section, in whole squares; it comes in once', async () => {
  // Squares are whole pixels, so 790 and 756 both give 10. The right edge of the last day must
  // still meet the full width.
  for (const [width, square] of [
    [848, 11],
    [790, 10],
    [756, 10],
  ] as const) {
    draw('day', width + 80)
    const blocks = [...document.querySelectorAll<HTMLElement>('[data-day]')]
    const [first, last] = [blocks[0], document.querySelector('[data-day="364"]')].map((block) =>
      block?.getBoundingClientRect(),
    )
    expect(first?.width).toBe(square)
    expect((last?.right ?? 0) - 40).toBeCloseTo(width, 0)
  }
  // The wave must be over before the next draw, which then proves that a change of mode does not
  // start it again.
  await expect.poll(() => document.querySelector('.heatmap-wave')).toBeNull()
  draw('cumulative')
  expect(document.querySelector('.heatmap-wave')).toBeNull()
  expect(waves).toBe(1)
})
