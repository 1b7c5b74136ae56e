/*
 * Drives the word collection in a real browser, since what it draws depends on true sizes and
 * scrolling. Tests draw it through one helper with numbered words, then scroll, type, resize or
 * hide it, and look at the entries and rows that are in the page. As sizes and scrolling settle
 * over several frames, most expectations poll until they hold.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { atNextPaint, drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { WordCollection, type WordCollectionProps } from './WordCollection'

beforeAll(() => page.viewport(800, 600))

const wordsUpTo = (count: number) => Array.from({ length: count }, (_, index) => `word ${index}`)

/**
 * The fixed height lets tests reckon in pixels: in the list, word 3000 begins 41 * 3000 down.
 */
const drawWord = (word: string) => (
  <button type="button" style={{ height: 41 }}>
    {word}
  </button>
)

interface Drawn extends Partial<WordCollectionProps<string>> {
  readonly count: number
  readonly width?: number
}

/**
 * The props come last in the markup, so a test can replace any default, such as the display mode
 * or a renderer.
 */
function drawWords({ count, width = 500, ...props }: Drawn) {
  drawOnPage(
    <div style={{ width, height: 400 }}>
      <WordCollection
        aria-label="words"
        displayMode="list"
        items={wordsUpTo(count)}
        itemKey={String}
        renderListItem={drawWord}
        renderGridItem={drawWord}
        footer={<p>footer</p>}
        {...props}
      />
    </div>,
  )
}

const viewport = () => page.getByRole('region', { name: 'words' }).element()
const entries = () => [...document.querySelectorAll<HTMLElement>('[data-word-collection-item-index]')]
/**
 * Exact, or "word 1" would also find "word 10".
 */
const word = (index: number) => page.getByRole('button', { name: `word ${index}`, exact: true })
const fillers = (row: ParentNode = document) =>
  row.querySelectorAll('[data-word-collection-grid-filler]').length

/** The words of the first row that is whole. */
function rowAtTop() {
  const { top } = viewport().getBoundingClientRect()
  const rows = [...document.querySelectorAll('[data-index]')]
  // The few pixels of tolerance let a row count as whole though it begins slightly above the edge.
  const row = rows.find((row) => row.getBoundingClientRect().top > top - 3)
  return row && [...row.children].map(({ textContent }) => textContent)
}

it('draws 50 words at once, and of more only those in sight', async () => {
  // 51 is one more than is drawn plainly, and without a width nothing can be measured: the list is
  // busy, with neither entries nor footer.
  drawWords({ count: 51, width: 0 })
  expect(document.querySelector('[aria-busy=true]')).not.toBeNull()
  expect(entries()).toHaveLength(0)
  await expect.element(page.getByText('footer')).not.toBeInTheDocument()

  drawWords({ count: 50 })
  expect(entries()).toHaveLength(50)
  drawWords({ count: 51, allowUnvirtualizedFallback: true })
  expect(entries()).toHaveLength(51)

  drawWords({ count: 20_000 })
  // Rows of 41 in a height of 400 make about ten in sight; the upper bound leaves room for some
  // beyond the edges.
  await expect.poll(() => entries().length).toBeGreaterThan(9)
  expect(entries().length).toBeLessThan(30)
  expect(entries().map((entry) => [entry.ariaPosInSet, entry.ariaSetSize])[4]).toEqual(['5', '20000'])
})

// A width of 500 holds three columns and 700 holds four. 7 and 52 both leave one word over in
// three columns, so two cells are missing; 52 fills four columns evenly. 7 words are drawn
// plainly, 52 are not.
it.each([
  { count: 7, width: 500, missing: 2 },
  { count: 52, width: 500, missing: 2 },
  { count: 52, width: 700, missing: 0 },
])('completes the last row of $count tiles in a width of $width', async ({ count, width, missing }) => {
  drawWords({ count, width, displayMode: 'grid' })
  // Far more than the list is high; the browser stops at the end.
  viewport().scrollTop = 1e6
  await expect.element(word(count - 1)).toBeInViewport()
  await expect.poll(() => fillers()).toBe(missing)
})

it('reaches the end by keyboard, though rows are not as high as expected', async () => {
  // Every third word is 90 high and the others 33, so no single estimate fits all rows.
  const raggedWord = (text: string, index: number) => (
    <div style={{ height: index % 3 === 0 ? 90 : 33 }}>
      {text}
      {index === 1 && <input aria-label="note" />}
    </div>
  )
  drawWords({ count: 3000, renderListItem: raggedWord })
  const shown = (index: number) => page.getByText(`word ${index}`, { exact: true })
  await expect.element(shown(0)).toBeInViewport()
  await userEvent.tab()
  await userEvent.keyboard('{End}')
  await expect.element(shown(2999)).toBeInViewport()
  await userEvent.keyboard('{Home}')
  // Inside a text field Home and End belong to the caret: b, then a before it, then c at the end
  // give "abc", and the list must not scroll.
  await userEvent.type(page.getByRole('textbox', { name: 'note' }), 'b{Home}a{End}c')
  await expect.element(page.getByRole('textbox', { name: 'note' })).toHaveValue('abc')
  expect(viewport().scrollTop).toBe(0)
})

it('is whole while it is dragged through by its scroll bar', async () => {
  drawWords({ count: 20_000 })
  await expect.element(word(0)).toBeInViewport()
  // Whole means that the lowest entry reaches the lower edge. With no entries the maximum is
  // -Infinity, so an empty list does not pass.
  const isWhole = () =>
    Math.max(...entries().map((entry) => entry.getBoundingClientRect().bottom)) >=
    viewport().getBoundingClientRect().bottom
  const painted: boolean[] = []
  for (let leap = 0; leap < 6; leap++) {
    viewport().scrollTop += 6000
    painted.push(await atNextPaint(isWhole))
    // Each leap starts from a list that has caught up, so a slow one does not spoil the next.
    while (!isWhole()) await new Promise(requestAnimationFrame)
  }
  // Only what begins a drag comes in two frames.
  expect(painted).toContain(true)
})

it('scrolls to a word as soon as it can', async () => {
  const onScrollToItemSettled = vi.fn()
  // Without a width the request has to wait, and must not be reported as settled.
  drawWords({ count: 900, width: 0, scrollToItemIndex: 700, onScrollToItemSettled })
  expect(document.querySelector('[aria-busy=true]')).not.toBeNull()
  expect(onScrollToItemSettled).not.toHaveBeenCalled()
  drawWords({ count: 900, displayMode: 'grid', scrollToItemIndex: 700, onScrollToItemSettled })
  await expect.element(word(700)).toBeInViewport({ ratio: 1 })
  expect(onScrollToItemSettled).toHaveBeenCalledOnce()

  drawWords({ count: 900, displayMode: 'grid', followItemIndex: 20 })
  await expect.element(word(20)).toBeInViewport({ ratio: 1 })
  drawWords({ count: 40, followItemIndex: 30 })
  await expect.element(word(30)).toBeInViewport({ ratio: 1 })

  const { scrollTop } = viewport()
  // With 40 words the last index is 39. A request beyond it is still settled, the second call in
  // all, but moves nothing.
  drawWords({ count: 40, scrollToItemIndex: 40, onScrollToItemSettled })
  expect(onScrollToItemSettled).toHaveBeenCalledTimes(2)
  expect(viewport().scrollTop).toBe(scrollTop)
})

it('gives each row its own place when the columns change', async () => {
  const tall = (text: string) => <div style={{ height: text.endsWith('3') ? 300 : 20 }}>{text}</div>
  const rowTops = () =>
    [...document.querySelectorAll('[data-index]')].map((row) => Math.round(row.getBoundingClientRect().top))
  drawWords({ count: 60, displayMode: 'grid', renderGridItem: tall })
  // Only words ending in 3 are tall. In three columns word 3 is in the second row, so the large
  // step lies between the second and third tops; in four columns it is in the first row. Heights
  // remembered from the old rows would put the steps in the wrong place.
  await expect.poll(() => rowTops().slice(0, 3)).toEqual([1, 145, 446])
  drawWords({ count: 60, displayMode: 'grid', renderGridItem: tall, width: 700 })
  await expect.poll(() => rowTops().slice(0, 3)).toEqual([1, 302, 446])
})

it('shows the same words in more or fewer columns, and in another font size', async () => {
  const wall = { count: 9000, displayMode: 'grid' } as const
  drawWords(wall)
  // Rows are 144 high, so row 1000 is at the top, and in three columns it begins with word 3000.
  // That word also begins a row in four columns (row 750) and in two (row 1500), so it is expected
  // first each time.
  viewport().scrollTop = 144 * 1000
  for (const [width, columns] of [
    [500, 3],
    [700, 4],
    [340, 2],
    [500, 3],
  ]) {
    drawWords({ ...wall, width })
    await expect.poll(rowAtTop).toEqual(wordsUpTo(9000).slice(3000, 3000 + (columns ?? 0)))
  }
  document.documentElement.style.fontSize = '15px'
  // Three columns make 3000 rows, so a lower total shows that the smaller font has taken effect
  // before the place is checked.
  await expect.poll(() => viewport().scrollHeight).toBeLessThan(144 * 3000)
  await expect.poll(rowAtTop).toEqual(wordsUpTo(9000).slice(3000, 3003))
  document.documentElement.removeAttribute('style')

  // On its way to a word, it still gets there.
  drawWords({ ...wall, scrollToItemIndex: 6000 })
  // The columns change while the list may still be scrolling: word 6000 moves from row 2000 to row
  // 3000, and the request must follow it.
  drawWords({ ...wall, width: 340 })
  await expect.element(word(6000)).toBeInViewport({ ratio: 1 })
})

it('is where it was when a hidden page comes back', async () => {
  drawWords({ count: 9000 })
  viewport().scrollTop = 41 * 3000
  await expect.element(word(3000)).toBeInViewport()
  // Keeps the element itself, so the position is read from the very one that was hidden.
  const list = viewport()
  const frames = () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  document.body.style.display = 'none'
  await frames()
  document.body.style.display = ''
  await frames()
  expect(list.scrollTop).toBe(41 * 3000)
  await expect.element(word(3000)).toBeInViewport()
})

it('keeps the keyboard in the list when the word that has the focus scrolls away', async () => {
  drawWords({ count: 900 })
  await expect.element(word(1)).toBeInViewport()
  word(1).element().focus()
  // About 219 rows down, so word 1 is no longer drawn. The browser would drop the focus to the
  // body when its button goes.
  viewport().scrollTop = 9000
  await expect.element(word(1)).not.toBeInTheDocument()
  expect(document.activeElement).toBe(viewport())
})

it('leaves the focus on its word when another number of columns draws the rows anew', async () => {
  const wall = { count: 900, displayMode: 'grid' } as const
  drawWords(wall)
  await expect.element(word(4)).toBeInViewport()
  word(4).element().focus()
  drawWords({ ...wall, width: 700 })
  // Four words in the top row show that the rows were drawn anew; only then does the focus on word
  // 4 prove anything.
  await expect.poll(rowAtTop).toEqual(wordsUpTo(4))
  await expect.element(word(4)).toHaveFocus()
})
