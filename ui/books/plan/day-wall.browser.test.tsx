/*
 * Drives the wall of cards and the dialog of unfinished Days in a real browser, since focus, inert
 * faces, scrolling and the number of columns depend on actual layout. Each test draws its own
 * page, acts by mouse or keyboard, and reads the result from the focus or from two mocks that all
 * the tests share. Those mocks are cleared and the viewport is reset before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { samplePlanDay } from '@/ui/core/books/books.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { DayCardWall } from './DayCardWall'
import { ReviewLockedDialog } from './ReviewLockedDialog'

const onOpenDay = vi.fn()
const onDayAction = vi.fn()

// Without the clearing, calls from an earlier test would break the checks for exactly one call;
// the viewport has to be set again because one test narrows it.
beforeEach(async () => {
  vi.clearAllMocks()
  // Wide enough for three cards in a row.
  await page.viewport(600, 700)
  await moveMouseAway()
})

/**
 * Days 1 to 4 are completed, Day 5 is the current one, and Days 5 to 8 are not started.
 */
const days = Array.from({ length: 8 }, (_, index): PlanDay => {
  const status = index < 4 ? 'completed' : 'not_started'
  return samplePlanDay(index + 1, { status, is_current_day: index === 4 })
})

async function drawWall(plan: readonly PlanDay[] = days) {
  drawOnPage(
    // What scrolls is never the document itself.
    <div className="h-dvh overflow-y-auto">
      <DayCardWall days={plan} onOpenDay={onOpenDay} onDayAction={onDayAction} />
      <button type="button">后面</button>
    </div>,
  )
  // Keys go to whatever has the focus at that moment, so the wall must be there before a test
  // presses any.
  await expect.element(card(1)).toBeVisible()
}

/**
 * The name matches as a substring; the comma after the number keeps Day 1 from also matching Day
 * 10.
 */
const card = (dayNumber: number) => page.getByRole('button', { name: `Day ${dayNumber}，` })
const back = (dayNumber: number) =>
  page.getByRole('group', { name: `Day ${dayNumber} 动作，翻回正面：Esc，也可右键` })
const recap = (dayNumber: number) => back(dayNumber).getByRole('button', { name: '突击复盘' })
const press = (keys: string) => userEvent.keyboard(keys)

// In rows of three, Day 5 leads up to Day 2 and right to Day 3, where the row ends and a further
// step stays put. In the narrow viewport Day 3 begins the second row of two, so down leads to Day
// 5. Tab then leaves the wall at once, and Shift+Tab returns to the card last focused.
test('the arrow keys walk the rows as they are laid out, from the current Day', async () => {
  await drawWall()
  await press('{Tab}')
  await expect.element(card(5)).toHaveFocus()
  await press('{ArrowUp}{ArrowRight}')
  await expect.element(card(3)).toHaveFocus()
  await press('{ArrowRight}')
  await expect.element(card(3)).toHaveFocus()

  await page.viewport(420, 700)
  // The next step depends on the new number of columns, so this waits until Day 3 has moved to the
  // left edge.
  await expect.poll(() => card(3).element().getBoundingClientRect().left).toBeLessThan(20)
  await press('{ArrowDown}')
  await expect.element(card(5)).toHaveFocus()
  await press('{Tab}')
  await expect.element(page.getByRole('button', { name: '后面' })).toHaveFocus()
  await press('{Shift>}{Tab}{/Shift}{Enter}')
  expect(onOpenDay).toHaveBeenCalledExactlyOnceWith(days[4])
})

test('a long plan opens where the learner is in it', async () => {
  const plan = Array.from({ length: 90 }, (_, index) =>
    samplePlanDay(index + 1, { is_current_day: index === 59 }),
  )
  await drawWall(plan)
  await expect.element(card(60)).toBeInViewport({ ratio: 1 })
})

test('a completed card turns over to its recap and back, by mouse and by keyboard', async () => {
  await drawWall()
  await userEvent.click(card(1), { button: 'right' })
  await expect.element(recap(1)).toHaveFocus()
  await expect.element(card(1)).toHaveAttribute('inert')

  await press('{Escape}')
  await expect.element(card(1)).toHaveFocus()
  await expect.element(back(1)).toHaveAttribute('inert')

  await press('{ContextMenu}')
  await expect.element(recap(1)).toHaveFocus()
  await press('{Shift>}{F10}{/Shift}')
  await expect.element(card(1)).toHaveFocus()

  // Day 2 is turned over here. ArrowLeft on its back doesn't lead to Day 1, so Enter starts the
  // recap of Day 2 instead of opening a Day.
  await press('{ArrowRight}{Shift>}{F10}{/Shift}')
  await press('{ArrowLeft}{Enter}')
  expect(onDayAction).toHaveBeenCalledExactlyOnceWith(days[1], 'recap')
  expect(onOpenDay).not.toHaveBeenCalled()
})

// The front of Day 1 is inert while its back is up, so the step from Day 2 has to land on the
// recap button.
test('the arrow keys lead to whichever face is up', async () => {
  await drawWall()
  await userEvent.click(card(1), { button: 'right' })
  await userEvent.click(card(2))
  await press('{ArrowLeft}')
  await expect.element(recap(1)).toHaveFocus()
})

test('a Day that is not completed tells when it will turn, as long as one stays with it', async () => {
  await drawWall()
  const hint = page.getByRole('status')
  await userEvent.click(card(6), { button: 'right' })
  await expect.element(hint).toHaveTextContent('学完这一天后，可以右键进入突击复盘')
  await moveMouseAway()
  await expect.element(hint).toHaveTextContent('')
})

// The calls are recorded in one list to prove their order: false, for closing, comes before each
// action. The dialog stays open for the second click because this parent ignores the request to
// close. The button names only Day 5 but hands over all four Days.
test('the dialog is closed before a Day opens from it', async () => {
  const calls: unknown[] = []
  const openDays = days.slice(4)
  drawOnPage(
    <ReviewLockedDialog
      open
      onOpenChange={(open) => calls.push(open)}
      isReopening
      days={openDays}
      onOpenDay={(day) => calls.push(day.day_number)}
      onCatchUp={(dayNumbers) => calls.push(dayNumbers)}
      onSwitchToReview={() => {}}
    />,
  )
  await expect.element(page.getByRole('dialog')).toHaveTextContent('未完成的学习 Day（共 4 个）')
  await userEvent.click(card(6))
  await userEvent.click(page.getByRole('button', { name: '去学完 Day 5' }))
  expect(calls).toEqual([false, 6, false, [5, 6, 7, 8]])
})
