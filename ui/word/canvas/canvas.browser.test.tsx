/*
 * Draws the word canvas in a real browser, because widths, focus and inert wings can't be checked
 * without layout. The column tests share the draw helper, which puts a card into a box of fixed
 * size, and they steer the columns through the preferences store or the buttons. Column changes
 * are awaited by polling, since React and the transitions settle after the store has changed. The
 * last test draws the review hint by itself, without the canvas.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { WordCard } from '@/ui/word/card/WordCard'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { respectWord } from '@/ui/word/sentences/sentences.fixture'
import { patchCanvasColumns, setCanvasColumnHidingAllowed, setCanvasColumnShown } from './canvas-columns'
import { ReviewHintPanel } from './ReviewHintPanel'
import { WordCardDetails } from './WordCardDetails'

// No autoplay slot is handed out, so drawing a card doesn't depend on playback.
vi.mock('@/ui/word/playback/use-autoplay-slot', () => ({ useAutoplaySlot: () => null }))

const client = new QueryClient()
const popover = createPopoverHandle()
const closedPopovers = { getHandle: () => popover, openFromTrigger: () => false }

/**
 * Fields in card override the defaults, a judged word in study mode. The width of 1100 is the base
 * of the expected column widths below.
 */
function draw(card: Partial<WordCardContext> = {}) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={closedPopovers}>
        <div style={{ width: 1100, height: 500 }}>
          <WordCard
            value={{ word: respectWord, hasJudged: true, mode: 'study', detailsLayout: 'canvas', ...card }}
          >
            <WordCardDetails />
          </WordCard>
        </div>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )
}

const canvas = () => page.getByTestId('learn-detail-canvas-layout')
/**
 * Looked up anew on every call, so a wing that was replaced or removed is never read from a stale
 * element.
 */
const wing = (side: 'left' | 'right') => canvas().element().querySelector<HTMLElement>(`[data-wing=${side}]`)
const widthOf = (element: Element | null | undefined) => element?.getBoundingClientRect().width ?? 0
const details = () => page.getByRole('group', { name: '单词详情内容' })
/**
 * The body contains the details too, so it is ruled out first; otherwise lost focus would pass as
 * focus in the centre.
 */
const hasCenterFocus = () =>
  document.activeElement !== document.body && document.activeElement?.contains(details().element())
/**
 * Labels of the column buttons in document order, whether they offer to show or to hide.
 */
const toggles = () =>
  page
    .getByRole('button', { name: /^(显示|隐藏).+栏$/ })
    .elements()
    .map((button) => button.getAttribute('aria-label'))

beforeEach(() => {
  setCanvasColumnHidingAllowed(false)
  // Widths live in the same shared store as the flags, so they are put back to null before each
  // test.
  patchCanvasColumns({ wingPercents: null, singlePercent: null })
})

it('keeps its wings out of reach until the word is revealed', async () => {
  draw({ hasJudged: false })
  await expect.element(canvas()).toHaveAttribute('data-revealed', 'false')
  // The wings are already in the document before the reveal, but inert, so neither keyboard nor
  // pointer reaches them.
  expect([wing('left')?.inert, wing('right')?.inert]).toEqual([true, true])
  expect(page.getByRole('separator', { name: /栏宽度/ }).elements()).toHaveLength(0)
  expect(details().elements()).toHaveLength(0)
  draw()
  expect([wing('left')?.inert, wing('right')?.inert]).toEqual([false, false])
  await expect.element(page.getByRole('complementary', { name: '长难句面板' })).toBeVisible()
})

it('leaves the room of hidden columns and the focus to the card, whose text stays as wide as it was', async () => {
  draw()
  expect(toggles()).toEqual([])
  setCanvasColumnHidingAllowed(true)
  await expect.poll(toggles).toEqual(['隐藏词根栏', '隐藏长难句栏'])
  // Taken while all three columns stand, as the width the text must still have in focus mode.
  const textWidth = widthOf(details().element())

  page.getByRole('button', { name: '隐藏词根栏' }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(canvas()).toHaveAttribute('data-columns', 'single')
  expect(hasCenterFocus()).toBe(true)
  // The gap of 12 leaves 1088 of the 1100 pixels, a third of which is about 362.7. Precision 0
  // accepts a difference below half a pixel.
  await expect.poll(() => widthOf(wing('right'))).toBeCloseTo((1100 - 12) / 3, 0)

  // Focus is put into the wing that is about to go, and checked to be outside the centre, so that
  // the later check proves it was moved.
  wing('right')?.querySelector('button')?.focus()
  expect(hasCenterFocus()).toBe(false)
  setCanvasColumnShown('sentence', false)
  await expect.element(canvas()).toHaveAttribute('data-columns', 'focus')
  await expect
    .poll(() => widthOf(document.querySelector('[data-slot=canvas-triptych-center-card]')))
    .toBe(1100)
  expect(hasCenterFocus()).toBe(true)
  // The card has grown to the full 1100, yet the text inside keeps its measured width.
  expect(widthOf(details().element())).toBe(textWidth)
  await expect.poll(toggles).toEqual(['显示词根栏', '显示长难句栏'])

  // Both columns are hidden at this point; taking the permission away has to bring them back along
  // with removing the buttons.
  setCanvasColumnHidingAllowed(false)
  await expect.element(canvas()).toHaveAttribute('data-columns', 'triptych')
  expect(toggles()).toEqual([])
})

it('says what its wings wait for, and leaves them empty when nothing came', async () => {
  draw({ detailLoading: true })
  const loading = () =>
    page
      .getByRole('status', { name: /加载中$/ })
      .elements()
      .map((status) => status.getAttribute('aria-label'))
  // The root wing announces two panels and the sentence wing one, in document order with the root
  // on the left.
  expect(loading()).toEqual(['词根词缀分析加载中', '真题加载中', '长难句加载中'])
  draw({ detailUnfetched: true })
  await expect.poll(loading).toEqual([])
  // Just the title remains: the exam panel is left out altogether when the detail was not fetched.
  expect(wing('left')?.textContent).toBe('词根词缀分析')
  expect(wing('right')?.textContent).toBe('长难句')
})

it('helps to recall a word under review, less and less', () => {
  const shown = (card: Partial<WordCardContext>) => {
    drawOnPage(
      <WordCard
        value={{
          word: respectWord,
          hasJudged: false,
          mode: 'review',
          reviewHint: '提示',
          reviewExample: { sentence: 'Example.' },
          ...card,
        }}
      >
        <output>
          <ReviewHintPanel />
        </output>
      </WordCard>,
    )
    // Read straight after drawing, without waiting, so drawOnPage has to have rendered by the time
    // it returns.
    return document.querySelector('output')?.textContent
  }
  expect(shown({ round: 'R1' })).toBe('提示')
  // The example joins the hint at R4, and at R5 both are gone. The two cases after that show that
  // study mode or a judged word hides the help even at R4.
  expect(shown({ round: 'R4' })).toBe('提示Example.')
  expect(shown({ round: 'R5' })).toBe('')
  expect(shown({ round: 'R4', mode: 'study' })).toBe('')
  expect(shown({ round: 'R4', hasJudged: true })).toBe('')
})
