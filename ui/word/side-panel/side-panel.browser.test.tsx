/*
 * Tries the side panel in a real browser, since positions, scroll offsets and computed styles are
 * what counts here. The tests draw through draw or drawSections into a box 400 pixels high, and
 * drawing again with other props is how they go on to another word. The helpers look up their
 * elements anew at each call, so they still hold after such a redraw. Scrolling and observers
 * report late, which is why so many expectations poll.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { flushSync } from 'react-dom'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { afterTwoFrames } from '@/ui/kit/motion/after-two-frames'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { ScrollSpyToc, type ScrollSpyTocProps } from './ScrollSpyToc'
import { stickyTopicOffset } from './sticky-topic'
import { WordSidePanel, type WordSidePanelProps } from './WordSidePanel'

const client = new QueryClient()

function draw(props: Partial<WordSidePanelProps>, width = 320) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ width, height: 400 }}>
        <WordSidePanel entityId="apple" title="apple" mainRegionLabel="单词" {...props} />
      </div>
    </QueryClientProvider>,
  )
}

const viewport = () => page.getByRole('region', { name: '单词' }).element()
const title = () => page.getByTestId('sticky-topic-title')
const headerState = () => page.getByTestId('sticky-topic-header').element().getAttribute('data-state')
const tall = <div style={{ height: 1200 }} />

// The pointer keeps its place from one test to the next and would otherwise hover what is drawn
// under it.
beforeEach(moveMouseAway)

it('keeps the title in sight as a way back to the top', async () => {
  draw({ ariaLabel: 'apple', children: tall })
  await expect.element(title()).toHaveAccessibleName('apple')
  viewport().scrollTop = 300
  await expect.element(title()).toHaveAccessibleName('返回顶部：apple')
  await title().click()
  await expect.poll(() => viewport().scrollTop).toBe(0)
  await expect.poll(headerState).toBe('resting')
})

it('keeps the title clear of the corner buttons, in the middle and at the start', async () => {
  const chrome = {
    close: { label: '关闭', onClose() {} },
    aside: { visible: true, onToggle() {}, contentHint: '词根词缀与句子' },
  }
  draw({ title: 'counterrevolution', children: tall, ...chrome })
  const text = () => page.getByText('counterrevolution').element()
  const first = page.getByRole('button', { name: '隐藏辅助栏' }).element()
  const room = () => first.getBoundingClientRect().left - text().getBoundingClientRect().right
  const offCentre = () => {
    const { left, right } = text().getBoundingClientRect()
    // 160 is half of the default width of 320, which holds only while the box begins at the left
    // edge of the page.
    return Math.abs((left + right) / 2 - 160)
  }
  // A size below 28 pixels shows that the long word has been shrunk to fit; only then are its
  // edges worth measuring.
  await expect.poll(() => Number.parseFloat(getComputedStyle(text()).fontSize)).toBeLessThan(28)
  expect(room()).toBeGreaterThan(0)
  expect(offCentre()).toBeLessThan(1)

  viewport().scrollTop = 300
  await expect.poll(() => text().getBoundingClientRect().left).toBe(24)
  expect(room()).toBeGreaterThan(0)
})

it('follows a learner who turns back in the moment in which the next word comes in', () => {
  const show = (word: string) =>
    draw({ entityId: word, title: word, children: word, contentTestId: 'content' })
  // Only these two timers are faked: the test decides when the change of word goes on, while
  // frames run as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  try {
    show('apple')
    show('pear')
    // Runs the timers that wait now, but not those that they start, so the change to pear can
    // still be under way when apple returns.
    vi.runOnlyPendingTimers()
    show('apple')
    // flushSync makes React apply what the timers set before the next line reads the content.
    flushSync(() => vi.runOnlyPendingTimers())
    const content = page.getByTestId('content').element()
    expect(content.textContent).toBe('apple')
    expect(content.hasAttribute('inert')).toBe(false)
  } finally {
    vi.useRealTimers()
  }
})

it('shows another word from its beginning', async () => {
  draw({ children: tall, contentTestId: 'content' })
  viewport().scrollTop = 500
  await expect.poll(headerState).toBe('stuck')
  draw({ entityId: 'pear', title: 'pear', children: tall, contentTestId: 'content' })
  await expect.element(page.getByTestId('content')).toHaveAttribute('data-word-id', 'pear')
  expect(viewport().scrollTop).toBe(0)
  await expect.element(title()).toHaveTextContent(/^pear$/)
})

it('opens the note beside the title, also that of the next word', async () => {
  const word = (spelling: string) => ({
    entityId: spelling,
    title: spelling,
    note: { kind: 'word', entityId: spelling, entityLabel: spelling } as const,
  })
  const button = page.getByRole('button', { name: '笔记' })
  const note = page.getByRole('dialog')
  draw(word('apple'))
  await button.click()
  await expect.element(note).toBeVisible()
  await userEvent.keyboard('{Escape}')
  // The note has to be gone first, or the dialog found below could still be that of apple.
  await expect.element(note).not.toBeInTheDocument()
  draw(word('pear'))
  await expect.element(title()).toHaveTextContent(/^pear$/)
  await button.click()
  await expect.element(note).toHaveAccessibleName(/^pear/)
  await expect
    .poll(() => {
      const place = note.element().getBoundingClientRect()
      const { right, bottom } = title().element().getBoundingClientRect()
      return place.left >= right || place.top >= bottom
    })
    .toBe(true)
})

it('toggles the bookmark by key, but not twice and not while the content is inert', async () => {
  const onToggle = vi.fn()
  const press = async (props: Partial<WordSidePanelProps>, isPending = false) => {
    draw({ favoriteKey: true, bookmark: { isFavorite: false, isPending, onToggle }, ...props })
    await userEvent.keyboard('s')
    // Counts all calls so far, because the presses share onToggle. Three times 1 therefore means
    // that only the first press toggled.
    return onToggle.mock.calls.length
  }
  expect(await press({})).toBe(1)
  expect(await press({}, true)).toBe(1)
  expect(await press({ contentInert: true })).toBe(1)
})

// Ids come from content: as part of a selector these would fail.
const ids = ['1"]', 'a b', '#c', '.d', 'e']

function drawSections(heights: readonly number[], toc: Partial<ScrollSpyTocProps> = {}) {
  draw({
    children: ids.map((id, index) => (
      <section key={id} id={`section-${id}`} style={{ height: heights[index] }} />
    )),
    scrollOverlay: (
      <ScrollSpyToc items={ids.map((id) => ({ id, title: id }))} anchorIdPrefix="section-" {...toc} />
    ),
  })
}

const current = () => document.querySelector('[aria-current=location]')?.getAttribute('data-item-id')
const item = (id: string) => page.getByRole('button', { name: id, exact: true })
const scrolled = (id: string) => {
  // A missing section gives NaN, which never equals 0, so it can't pass for one that has arrived.
  const top = document.getElementById(`section-${id}`)?.getBoundingClientRect().top ?? Number.NaN
  // 0 means that the section begins just below the sticky title and its fade.
  return Math.round(top - viewport().getBoundingClientRect().top - stickyTopicOffset(viewport()))
}

it('shows which section is being read, and leads to the others', async () => {
  drawSections([300, 300, 300, 300, 20])
  await expect.poll(current).toBe('1"]')
  await item('#c').click()
  await expect.poll(() => scrolled('#c')).toBe(0)
  await expect.poll(current).toBe('#c')
  viewport().scrollTop = 320
  await expect.poll(current).toBe('a b')
  // The browser cuts this down to the greatest offset there is. The last section is only 20 high
  // and must be marked there all the same.
  viewport().scrollTop = 5000
  await expect.poll(current).toBe('e')
  // Five sections of 20 take up 100 of the 400 pixels, so they are in sight together and no item
  // is marked.
  drawSections([20, 20, 20, 20, 20])
  await expect.poll(current).toBeUndefined()
})

it('marks a chosen section that is too near to the end to reach the top, until the learner scrolls on', async () => {
  drawSections([600, 300, 20, 20, 20])
  viewport().scrollTop = 5000
  await expect.poll(current).toBe('e')
  await item('.d').click()
  await expect.poll(current).toBe('.d')
  // The panel stands at its end, so only a move upwards changes the offset; two pixels are enough
  // to drop the choice.
  viewport().scrollTop -= 2
  await expect.poll(current).not.toBe('.d')
})

it('waits only a moment for what makes a section ready', async () => {
  // Never settles, so the section is reached only if the waiting ends by itself.
  const onBeforeNavigate = vi.fn(() => new Promise<void>(() => {}))
  drawSections([300, 300, 300, 300, 300], { onBeforeNavigate })
  await item('.d').click()
  await expect.poll(() => scrolled('.d')).toBe(0)
  expect(onBeforeNavigate).toHaveBeenCalledExactlyOnceWith('.d')
})

/** As many as the way to a section takes to begin, and two more. */
async function framesLater() {
  for (const _ of ['ready', 'on the way']) await new Promise<void>((resolve) => afterTwoFrames(resolve))
}

it('leaves the way to the learner who turns the wheel', async () => {
  const onBeforeNavigate = vi.fn()
  drawSections([300, 300, 300, 300, 300], { onBeforeNavigate })
  await expect.element(item('.d')).toBeVisible()
  const scrollTo = vi.spyOn(viewport(), 'scrollTo')
  // Dispatched by hand, so that the wheel event follows with no frame in between; a click through
  // the page would leave time for the scrolling to begin.
  item('.d')
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  expect(onBeforeNavigate).toHaveBeenCalled()
  viewport().dispatchEvent(new WheelEvent('wheel'))
  await framesLater()
  expect(scrollTo).not.toHaveBeenCalled()
  scrollTo.mockRestore()

  const stopped = new Promise<number>((resolve) => {
    const takeOver = () => {
      viewport().dispatchEvent(new WheelEvent('wheel'))
      resolve(viewport().scrollTop)
    }
    // Set up before the click, so the first scroll event can't be missed; the wheel turns at once,
    // while the way is still going on.
    viewport().addEventListener('scroll', takeOver, { once: true })
  })
  await item('.d').click()
  const offset = await stopped
  await framesLater()
  expect(viewport().scrollTop).toBe(offset)
})
