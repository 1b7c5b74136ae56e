/*
 * Runs the feedback components in a real browser, for what depends on time, frames and focus. The
 * tests follow which phase a load shows at a given moment, where the focus goes when a failure or
 * a narrowing ends, and how the copy button treats writes that overlap. To change props they call
 * `drawOnPage` again, and rely on it updating the tree already on the page.
 */
import type { ReactNode } from 'react'
import { afterEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { CopyButton } from './CopyButton'
import { Empty } from './Empty'
import { InlineFeedback } from './InlineFeedback'
import { narrowedEmptyState } from './narrowed-empty-state'
import { QueryBlock } from './QueryBlock'

// Fake timers, the clipboard spy and the stubbed `matchMedia` would otherwise reach into the next
// test.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The inner request runs one frame after the outer, which leaves the page a whole frame to render.
 * `requestAnimationFrame` is not among the faked functions, so this also works while the timers
 * are fake.
 */
const twoFrames = () =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => resolve(null))))
/**
 * A leaving layer may still be in the document while it fades, but it is inert, so the selector
 * passes over it.
 */
const shownPhase = () => document.querySelector<HTMLElement>('[data-phase]:not([inert])')?.dataset.phase

// The keys of `shown` are milliseconds since the load began. An answer at 150 comes before the
// skeleton is due at 200, so none appears. An answer at 250 finds the skeleton just up, which then
// stays until 580, that is for 380 ms; at 700 that time is long over and the data show at once.
// Reduced motion drops the minimum stay, and a placeholder of the same shape drops the wait as
// well.
it.each([
  { answer: 150, end: 'data', shown: { 0: 'waiting', 149: 'waiting', 150: 'data' } },
  { answer: 150, end: 'error', shown: { 149: 'waiting', 150: 'error' } },
  { answer: 250, end: 'data', shown: { 199: 'waiting', 200: 'loading', 579: 'loading', 580: 'data' } },
  { answer: 700, end: 'data', shown: { 699: 'loading', 700: 'data' } },
  { answer: 250, end: 'data', lessMotion: true, shown: { 199: 'waiting', 200: 'loading', 250: 'data' } },
  { answer: 50, end: 'data', samePlaceholderShape: true, shown: { 0: 'loading', 50: 'data' } },
])('shows a load that ends in $end after $answer ms as $shown', async ({ answer, end, ...looks }) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  if (looks.lessMotion) {
    vi.stubGlobal('matchMedia', () => ({ matches: true, addEventListener() {}, removeEventListener() {} }))
  }
  // In the error row `isError` is true from the start; `targetOf` asks for `isLoading` first, so
  // the failure shows only after the answer.
  const draw = (isLoading: boolean) =>
    drawOnPage(
      <QueryBlock
        state={{ isLoading, isError: end === 'error', errorMessage: '加载失败' }}
        samePlaceholderShape={looks.samePlaceholderShape}
      >
        单词
      </QueryBlock>,
    )
  draw(true)
  let now = 0
  const goTo = async (time: number) => {
    vi.advanceTimersByTime(time - now)
    now = time
    await twoFrames()
  }
  const seen: Record<string, string | undefined> = {}
  // Integer keys are listed in ascending order whatever their order in the source, so the clock
  // only moves forward.
  for (const time of Object.keys(looks.shown).map(Number)) {
    // Stops at the answer on the way to a later check: with an answer at 250 and a check at 579,
    // the clock goes to 250, the block is redrawn, and the remaining 329 ms follow.
    if (now < answer && time >= answer) {
      await goTo(answer)
      draw(false)
    }
    await goTo(time)
    seen[time] = shownPhase()
  }
  expect(seen).toEqual(looks.shown)
})

it('leaves the focus in the text whose failure is over', async () => {
  const draw = (isError: boolean) =>
    drawOnPage(
      <ScrollView role="region" aria-label="正文">
        <QueryBlock state={{ isLoading: false, isError, errorMessage: '加载失败', retry() {} }}>
          单词
        </QueryBlock>
      </ScrollView>,
    )
  draw(true)
  page.getByRole('button', { name: '重试' }).element().focus()
  // The layer with the focused button now leaves, and `PhaseLayer` hands its focus to the scroll
  // region around it.
  draw(false)
  await expect.element(page.getByRole('region', { name: '正文' })).toHaveFocus()
})

it('lets the keyboard go on to what comes in place of a failure', async () => {
  const draw = (content: ReactNode) =>
    drawOnPage(
      <>
        <button type="button">前</button>
        <section>{content}</section>
      </>,
    )
  draw(<InlineFeedback message="加载失败" onAction={() => draw('加载中')} />)
  page.getByRole('button', { name: '重试' }).element().focus()
  await userEvent.keyboard('{Enter}')
  // The section is the element whose whole text is 加载中, so it must have taken the focus of the
  // removed button.
  await expect.poll(() => document.activeElement?.textContent).toBe('加载中')
  draw(<button type="button">单词</button>)
  await userEvent.keyboard('{Tab}')
  await expect.element(page.getByRole('button', { name: '单词' })).toHaveFocus()
})

it('hands the focus to the toolbar of its own list before the narrowing is cleared', async () => {
  const focused: unknown[] = []
  // Notes the focus at the moment a clear callback runs, which shows that it moved before the
  // clearing.
  const noteFocus = () => focused.push(document.activeElement?.id)
  const list = (name: string, query: string) => (
    <section key={name}>
      <button type="button" id={`${name}-filter`} data-slot="list-filter-trigger" />
      <div data-slot="search-field">
        <input id={`${name}-search`} />
      </div>
      <Empty
        variant="compact"
        title=""
        {...narrowedEmptyState({
          hasActiveFilters: query === '',
          clearFilters: noteFocus,
          search: { query, clear: noteFocus },
        })}
      />
    </section>
  )
  // The list named other stands first, so looking through the whole document for a search field
  // would find the wrong one.
  drawOnPage([list('other', ''), list('own', ' qwerty ')])
  await expect.element(page.getByText('没有匹配「qwerty」的词')).toBeVisible()
  await userEvent.click(page.getByText('清除搜索'))
  await userEvent.click(page.getByText('清除筛选'))
  expect(focused).toEqual(['own-search', 'other-filter'])
})

it('tells how the latest copying ended, and what to copy by hand', async () => {
  // Each write waits here until the test settles it, so writes can end in any order.
  const writes: ((isTaken: boolean) => void)[] = []
  vi.spyOn(navigator.clipboard, 'writeText').mockImplementation(
    () => new Promise((resolve, reject) => writes.push((isTaken) => (isTaken ? resolve() : reject()))),
  )
  const draw = (text: string) =>
    drawOnPage(
      <CopyButton
        text={text}
        idleLabel="复制"
        copiedLabel="已复制"
        fallback={{ label: '反馈编号', value: '7K2M' }}
      />,
    )
  draw('报告')
  const button = page.getByRole('button')
  await userEvent.dblClick(button)
  writes[1]?.(false)
  await expect.element(page.getByText('7K2M', { exact: true })).toBeVisible()
  // The first write succeeds after the second was refused, so its result is out of date.
  writes[0]?.(true)
  await twoFrames()
  await expect.element(button).toHaveTextContent('复制')

  await userEvent.click(button)
  writes[2]?.(true)
  await expect.element(button).toHaveTextContent('已复制')
  // A success belongs to the text that was copied: with a new text the label goes back. The
  // anchors matter, since 已复制 contains 复制 too.
  draw('另一份报告')
  await expect.element(button).toHaveTextContent(/^复制$/)
})
