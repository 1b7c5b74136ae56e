/*
 * Draws the top bar of a session in a browser and checks what it tells and offers: progress or
 * elapsed time, the way out, and the menu of words already passed. Playing a word and opening its
 * popover are replaced by recorders, so the tests see which word was meant. `draw` fills in
 * default props, and each test overrides what it needs.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import type { WordToPlay } from '@/ui/word/audio/play-current-word'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { SessionTopBar, type SessionTopBarProps } from './SessionTopBar'

/**
 * `vi.mock` is lifted above the other statements, so the list that its factory uses is lifted too.
 * It isn't emptied between tests: another test that plays a word would add to it.
 */
const sounded = vi.hoisted(() => [] as string[])
vi.mock('@/ui/word/audio/play-current-word', () => ({
  playCurrentWordNow: ({ wordId, spelling }: WordToPlay) => sounded.push(`${wordId} ${spelling}`),
}))

const client = new QueryClient()
const handle = createPopoverHandle()
const openFromTrigger = vi.fn(() => true)
const popovers = { getHandle: () => handle, openFromTrigger }

/**
 * The total is 130, so `passed(13)` is 10 percent.
 */
const passed = (count: number, scope: 'attempt' | 'session' = 'attempt') =>
  ({ kind: 'passed', scope, passed: count, total: 130 }) as const
const sessionWords = Array.from({ length: 130 }, (_, index) => ({
  id: `id-${index + 1}`,
  spelling: `word-${index + 1}`,
}))

const draw = (props: Partial<SessionTopBarProps>) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={popovers}>
        <SessionTopBar progress={passed(0)} entry="planned-study" onExit={() => {}} {...props} />
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )
/**
 * The labels in document order, so the order of the buttons is checked too.
 */
const names = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.ariaLabel)
const menu = page.getByRole('menu')
const focusedWord = () => document.activeElement?.getAttribute('data-word-id')

// A pointer left over a control by one test could hover something in the next.
beforeEach(() => moveMouseAway())

it('names where the learner is, and the way out', () => {
  const place = () => page.getByRole('progressbar').element()
  // A position reads differently from a count of passed words: 12 of 40 is told as where the
  // learner is, at 30 percent.
  draw({ progress: { kind: 'position', at: 12, total: 40 }, sessionWords })
  expect([place().ariaLabel, place().ariaValueText]).toEqual(['学习进度', '读到 12 / 40 · 30%'])
  expect(names()).toEqual(['前面的词', '退出学习'])
  draw({ progress: passed(13, 'session'), sessionWords, entry: 'rage', exitBusy: true })
  expect([place().ariaLabel, place().ariaValueText]).toEqual(['练习进度', '13 / 130 · 10%'])
  expect(names()).toEqual(['这一场已过', '停止并结算'])
  expect(page.getByRole('button', { name: '停止并结算' }).element().ariaBusy).toBe('true')
  // A placeholder ignores the 13 passed words and shows 0 of 100, with no buttons.
  draw({ progress: passed(13), placeholder: true, sessionWords })
  expect(place().ariaValueText).toBe('0 / 100 · 0%')
  expect(names()).toEqual([])
})

it('leads out of a session that never comes', async () => {
  const onExit = vi.fn()
  // With no word on the screen yet, the bar itself answers Escape.
  draw({ placeholder: true, onExit })
  await userEvent.keyboard('{Escape}')
  expect(onExit).toHaveBeenCalledOnce()
  // The word screen has the key from here on.
  draw({ onExit })
  // The count stays at one, as the bar leaves this press alone.
  await userEvent.keyboard('{Escape}')
  expect(onExit).toHaveBeenCalledOnce()
})

it('counts up where there is no end', () => {
  const timed = (seconds: number) => {
    draw({ entry: 'speed', completed: 12, openEnded: { getTimeSpentSeconds: () => seconds } })
    return page.getByRole('timer').element().ariaLabel
  }
  // Time below zero reads as 0:00, parts of a second are cut off, and minutes don't turn into
  // hours: 4503 seconds are 75:03.
  expect([-1, 59.9, 75 * 60 + 3].map(timed)).toEqual(['学习时长 0:00', '学习时长 0:59', '学习时长 75:03'])
  expect(page.getByRole('progressbar').elements()).toEqual([])
  expect(page.getByRole('img', { name: '本场已背 12 个' }).elements()).toHaveLength(1)
})

it('opens the words behind the learner at the last one, to be read and looked up', async () => {
  // With 120 of 130 words passed, the menu ends at `id-120`. That item takes the focus and must be
  // scrolled fully into view.
  draw({ progress: passed(120), sessionWords })
  await userEvent.click(page.getByRole('button', { name: '这一遍已过' }))
  await expect.poll(focusedWord).toBe('id-120')
  await expect.element(page.getByRole('menuitem', { name: 'word-120' })).toBeInViewport({ ratio: 1 })
  // The space after `{ArrowUp}` is a key press of its own: the arrow moves to word 119, and the
  // space plays it.
  await userEvent.keyboard('{ArrowUp} ')
  expect(sounded).toEqual(['id-119 word-119'])
  await userEvent.keyboard('{Enter}')
  expect(openFromTrigger).toHaveBeenCalledOnce()

  // A button outside the menu, marked as a popover layer. Clicking it and pressing Escape there
  // must leave the menu open; once it is gone, Escape closes the menu.
  const popover = document.body.appendChild(document.createElement('button'))
  popover.textContent = 'word-119'
  popover.dataset.markupPopoverLayer = 'primary'
  await userEvent.click(popover)
  await userEvent.keyboard('{Escape}')
  expect(menu.element().hasAttribute('data-open')).toBe(true)
  popover.remove()
  await userEvent.keyboard('{Escape}')
  await expect.element(menu).not.toBeInTheDocument()
})

it('says that no word is behind the learner yet', async () => {
  // The default progress is `passed(0)`, so the menu has words to draw on but none to list.
  draw({ sessionWords })
  await userEvent.click(page.getByRole('button', { name: '这一遍已过' }))
  await expect.element(menu).toHaveTextContent('还没有过完的词')
})
