/*
 * Checks in a real browser when the toolbar folds and unfolds, and where the focus goes meanwhile.
 * The toolbar reports the width it needs, and the tests set its parent to that width or a few
 * pixels off it, then look at the very next frame. That way a toolbar that is cut off for even one
 * frame is noticed. The last test uses the compaction hook on a small toolbar of its own.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { motionBaseDurationMs } from '@/ui/kit/motion/durations'
import { atNextPaint, drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { useVocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { useToolbarCompaction } from './use-toolbar-compaction'
import { VocabularyToolbar } from './VocabularyToolbar'

/**
 * Only the vocabulary list is answered, with a total but no items; any other endpoint is refused
 * with 404.
 */
const host = fakeHost(async ({ endpoint }) =>
  /vocabulary\?/.test(endpoint)
    ? success({ items: [], total: 260, cursor: null, hasMore: false })
    : refusal(404),
)
/** All that the toolbar has reported. */
const comfortWidths: number[] = []

function NotebookToolbar() {
  return (
    <VocabularyToolbar
      notebook={useVocabularyNotebook()}
      onDisplayModeChange={() => {}}
      onComfortWidthChange={(width) => comfortWidths.push(width)}
    />
  )
}

beforeEach(async () => {
  // The array is shared by all tests in the file, so widths from an earlier toolbar must go before
  // the next one is drawn.
  comfortWidths.length = 0
  vi.stubGlobal('desktop', host)
  useListViewStateStore.setState({ scopes: {} })
  await page.viewport(1000, 600)
  await moveMouseAway()
  // Without retries a refused query fails at once instead of being sent again during a test.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <RouterProvider router={createRouter({ routeTree: createRootRoute({ component: NotebookToolbar }) })} />
    </QueryClientProvider>,
  )
  await expect.element(toolbar()).toHaveTextContent('筛选出 000 条')
})

// One test fakes the timers; real ones are restored here even if it fails halfway.
afterEach(() => {
  vi.useRealTimers()
})

const toolbar = () => page.getByRole('toolbar', { name: '生词工具栏' })
const whole = { isCompact: false, isCut: false }
const folded = { isCompact: true, isCut: false }

/** What the frame shows in which the toolbar's room has become so wide. */
async function drawnAt(width: number) {
  const element = toolbar().element()
  // Waiting for a frame first puts the change of width just before that frame's layout, so the
  // resize observer has to react within the same frame.
  await new Promise(requestAnimationFrame)
  element.parentElement?.style.setProperty('width', `${width}px`)
  return atNextPaint(() => ({
    isCompact: element.classList.contains('vocabulary-toolbar-compact'),
    isCut: element.scrollWidth > element.clientWidth,
  }))
}

it('has room for the open search, which gives way once all else is folded', async () => {
  // The last reported width is the one that holds for the toolbar as it now stands.
  const width = comfortWidths.at(-1) ?? 0
  expect(await drawnAt(width)).toEqual(whole)
  for (const keys of ['/', '{Escape}/']) {
    await userEvent.keyboard(keys)
    await expect.element(page.getByRole('searchbox')).toHaveFocus()
  }
  // While a transition runs, widths are still on their way to their final value, so measuring
  // waits for all of them.
  await Promise.all(
    toolbar()
      .element()
      .getAnimations({ subtree: true })
      .map(({ finished }) => finished),
  )
  expect(await drawnAt(width)).toEqual(whole)
  expect(await drawnAt(width - 200)).toEqual(folded)
})

it('folds in time, unfolds once the window rests, and leaves open what is open', async () => {
  const width = comfortWidths.at(-1) ?? 0
  await page.getByRole('button', { name: '调整' }).click()
  const popover = page.getByRole('dialog', { name: '调整' })
  await expect.poll(() => popover.element().contains(document.activeElement)).toBe(true)
  const focused = document.activeElement
  // Two pixels less than needed are enough to fold it.
  expect(await drawnAt(width - 2)).toEqual(folded)

  // Only these two are faked, because drawnAt still needs real animation frames.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Each widening restarts the pause, and the clock stops 1 ms short of its end. Three times
  // nearly the full duration go by, yet the toolbar stays folded.
  for (const wider of [10, 20, 30]) {
    expect(await drawnAt(width + wider)).toEqual(folded)
    vi.advanceTimersByTime(motionBaseDurationMs() - 1)
  }
  expect(toolbar().element().className).toContain('vocabulary-toolbar-compact')
  // The missing millisecond ends the last pause. The hook flushes its state synchronously in the
  // timer, so the class can be read on the next line.
  vi.advanceTimersByTime(1)
  expect(toolbar().element().className).toContain('vocabulary-toolbar-expanded')
  // The focus is inside the popover, which outlives the change of layout, so it mustn't be pulled
  // back to the toolbar.
  expect(document.activeElement).toBe(focused)
})

/**
 * The layout is the second button's key, so a change of layout makes React replace that button,
 * and the focus it had falls back to the body. Its w-96 is 384px with a root font of 16px, more
 * than the 300px the test leaves.
 */
function ReplacedControls() {
  const { toolbarRef, layout } = useToolbarCompaction({
    overlayOwner: 'replaced',
    contentKey: '',
    onComfortWidthChange: () => {},
  })
  return (
    <div ref={toolbarRef} role="toolbar" aria-label="生词工具栏" className={`vocabulary-toolbar-${layout}`}>
      <div className="flex">
        <button type="button">第一个</button>
        <button type="button" key={layout} className={layout === 'expanded' ? 'w-96 shrink-0' : ''}>
          {layout}
        </button>
      </div>
    </div>
  )
}

it('gives the focus to the first control when it takes away the one that had it', async () => {
  drawOnPage(<ReplacedControls />)
  page.getByRole('button', { name: 'expanded' }).element().focus()
  expect(await drawnAt(300)).toEqual(folded)
  await expect.element(page.getByRole('button', { name: '第一个' })).toHaveFocus()
})
