/*
 * Runs the deep view and its opening button in a real browser against a fake host that answers
 * from a sample root family. The tests follow focus and keys, the closing animation, scroll
 * positions across layouts, failures with retry, and the button in a narrow column. Most of them
 * go through draw, which sets up the host and a query client and returns a function to draw again
 * with the same client.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useRef } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { cdp, type Locator, page, userEvent } from 'vitest/browser'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { MarkupPopoverProvider } from '@/ui/roots/explorer/MarkupPopoverProvider'
import { sampleDeferral } from '@/ui/word/content/words.fixture'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { SessionWordReadProvider } from '@/ui/word/links/reading-contexts'
import { ExpandableScreen, ExpandableScreenContent, ExpandableScreenTrigger } from './expandable-screen'
import { RootDeepContent } from './RootDeepContent'
import { RootDeepLearningView } from './RootDeepLearningView'
import { type SampleFamily, spectRoot } from './roots.fixture'

/**
 * An empty value lifts the emulation, so the browser's own setting counts again.
 */
const askForMovement = (value: 'reduce' | '') =>
  cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'prefers-reduced-motion', value }] })

beforeEach(moveMouseAway)
// Undone here and not at the end of a test, so that one that fails halfway doesn't leave fake
// timers, the fake host or reduced motion to the next.
afterEach(async () => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  await askForMovement('')
})

/** Draws under a server that knows the root; `refused` says which of its answers fail at first. */
function draw(content: ReactNode, { outline, pages }: SampleFamily, refused = /^$/) {
  // Each entry pairs a part of a path with its answer. The first part found in the path wins, and
  // a path that matches none gets a 404.
  const answers: readonly (readonly [string, unknown])[] = [['outline', outline], ...Object.entries(pages)]
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }, nth) => {
      // Section names such as 元词汇 are percent-encoded in the address and would match neither the
      // answers nor the `refused` pattern without this.
      const path = decodeURIComponent(endpoint)
      // The default pattern matches only an empty path, so nothing is refused unless a test asks
      // for it.
      if (nth === 0 && refused.test(path)) return refusal(500)
      const answer = answers.find(([part]) => path.includes(`/${part}`))
      return answer ? success(answer[1]) : refusal(404)
    }),
  )
  // Without retries a refusal reaches the screen at once, and the second request is the one that
  // the test makes by pressing the button.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  const redraw = (changed: ReactNode) =>
    drawOnPage(<QueryClientProvider client={client}>{changed}</QueryClientProvider>)
  redraw(content)
  return redraw
}

const dialog = () => document.querySelector('[role=dialog]')
const button = () => page.getByRole('button', { name: '深入学习' })

/** A word whose card takes the focus back. */
function Word({ children }: { readonly children: ReactNode }) {
  const cardRef = useRef<HTMLDivElement>(null)
  useWordCapabilities(cardRef, { home: () => cardRef.current })
  return (
    <div ref={cardRef} tabIndex={-1} data-testid="card">
      {children}
    </div>
  )
}

it('opens by key, reads the word of the session meanwhile, and gives the focus back to the word', async () => {
  const read = vi.fn()
  const deep = <RootDeepContent root={spectRoot.root} placement="inline" />
  draw(<SessionWordReadProvider value={read}>{deep}</SessionWordReadProvider>, spectRoot)
  // The key works without focus on the button, through the deepLearn capability that
  // RootDeepContent registers and that clicks it.
  await userEvent.keyboard('d')
  await expect.element(page.getByRole('dialog', { name: '-spect- 深入学习' })).toBeVisible()
  await expect.element(page.getByRole('heading', { name: '-spect-' })).toBeVisible()
  // The space bar reaches the reader given by the provider, which RootDeepScreen hands on from
  // inside the dialog.
  await userEvent.keyboard(' ')
  expect(read).toHaveBeenCalledOnce()

  // A link to another root opens beside the text, one to this root nothing: Escape closes the dialog itself.
  await page.getByRole('button', { name: '-spic-' }).click()
  await expect.element(page.getByRole('dialog', { name: '-spic-' })).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('dialog', { name: '-spic-' })).not.toBeInTheDocument()
  await page.getByRole('button', { name: '-spect-', exact: true }).click()
  await userEvent.keyboard('{Escape}')
  await expect.poll(dialog).toBeNull()
  await expect.element(button()).toHaveFocus()

  // The same button, now inside a card that offers a home. On closing, the focus must go to the
  // card, where before it went back to the button.
  draw(<Word>{deep}</Word>, spectRoot)
  await button().click()
  await page.getByRole('button', { name: '关闭' }).click()
  await expect.poll(dialog).toBeNull()
  await expect.element(page.getByTestId('card')).toHaveFocus()
})

it('stays in sight until it has faded out, but not for ever, and goes at once where nothing should move', async () => {
  drawOnPage(
    <ExpandableScreen animationDuration={60}>
      <ExpandableScreenTrigger>展开</ExpandableScreenTrigger>
      <ExpandableScreenContent>内容</ExpandableScreenContent>
    </ExpandableScreen>,
  )
  const trigger = page.getByText('展开')
  const fades = () => dialog()?.getAnimations() ?? []
  await trigger.click()
  // Two animations run on opening. They are finished by hand so that those counted after Escape
  // belong to the closing.
  await expect.poll(() => fades().length).toBe(2)
  for (const fade of fades()) fade.finish()

  // Only the timeouts are faked, so the dialog can't be removed by one until the clock is moved
  // on. This leaves time to look at the state during the fade.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => fades().length).toBe(2)
  // The trigger stays transparent as long as the dialog is still there, and returns once it has
  // gone.
  expect(getComputedStyle(trigger.element()).opacity).toBe('0')
  // Well past the duration of 60, so a closing that waits on a timeout must end here even if no
  // animation reports that it is done.
  vi.advanceTimersByTime(1000)
  vi.useRealTimers()
  await expect.poll(dialog).toBeNull()
  expect(getComputedStyle(trigger.element()).opacity).toBe('1')

  await askForMovement('reduce')
  await trigger.click()
  await expect.element(page.getByRole('dialog', { name: '展开内容' })).toBeVisible()
  // The clock is faked again but never moved, so the dialog can only vanish if closing with
  // reduced motion doesn't wait for a timeout.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await userEvent.keyboard('{Escape}')
  await expect.poll(dialog).toBeNull()
})

/**
 * The low height of 300 makes the columns overflow, which the scroll checks need.
 */
const view = ({ root }: SampleFamily, width: number) => (
  <MarkupPopoverProvider>
    <div style={{ width, height: 300 }}>
      <RootDeepLearningView root={root} bookId={null} />
    </div>
  </MarkupPopoverProvider>
)
const layout = () => document.querySelector<HTMLElement>('[data-deep-layout]')?.dataset.deepLayout
const tab = (name: string) => page.getByRole('tab', { name, exact: true })

/**
 * Finds the scroller by the content in it, since a view can have several. It waits for the content
 * first, because the element can't be looked up before it is drawn.
 */
async function viewportAround(content: Locator): Promise<Element> {
  await expect.element(content).toBeVisible()
  const viewport = content.element().closest('[data-scroll-view-viewport]')
  if (!viewport) throw new Error('Nothing scrolls here')
  return viewport
}

it('keeps every place in the text when the window changes, another pane shows or another word is chosen', async () => {
  // 1040 is the smallest width that gets three columns; the redraw at 1000 below falls under it
  // and makes the panes share one.
  const redraw = draw(view(spectRoot, 1040), spectRoot)
  await expect.poll(layout).toBe('three-column')
  const core = await viewportAround(page.getByRole('heading', { name: '-spect-' }))
  const words = await viewportAround(page.getByText(/检查；视察/))
  core.scrollTop = 40
  words.scrollTop = 60

  redraw(view(spectRoot, 1000))
  await expect.poll(layout).toBe('core-switch')
  await tab('词汇举例').click()
  await expect.element(page.getByRole('tabpanel', { name: '词汇举例' })).toBeVisible()
  // The pane that is away is invisible and inert, so its tabs can't be found by role although they
  // are still mounted.
  await expect.element(tab('inspect')).not.toBeInTheDocument()
  await tab('元词汇').click()
  // These are the elements found before the change of layout. Their positions hold only if the
  // columns were kept and not built anew.
  expect([core.scrollTop, words.scrollTop]).toEqual([40, 60])

  // A word seen for the first time starts at the top, while one that was read before returns to
  // its own place: 60 for inspect, 30 for spectator.
  await tab('spectator').click()
  expect(words.scrollTop).toBe(0)
  words.scrollTop = 30
  await tab('inspect').click()
  expect(words.scrollTop).toBe(60)
  await tab('spectator').click()
  expect(words.scrollTop).toBe(30)
})

it('brings a word into sight that is chosen in the middle of the text', async () => {
  // Without a memory text the root is short enough for the meta words to stand in the first
  // column, where they share its scroller with the rest.
  const short = { ...spectRoot, root: { ...spectRoot.root, memory_method: null } }
  draw(view(short, 1200), short)
  await expect.poll(layout).toBe('core-meta-reference')
  const core = await viewportAround(tab('inspect'))
  const top = () => tab('inspect').element().getBoundingClientRect().top - core.getBoundingClientRect().top
  core.scrollTop = 20
  await tab('spectator').click()
  // The tabs must end up within 10 pixels of the scroller's upper edge, so the new word is read
  // from its start.
  expect(Math.abs(top())).toBeLessThan(10)
  await tab('inspect').click()
  expect(core.scrollTop).toBe(20)
})

it('says what could not be loaded beside what could, and tries again', async () => {
  // Both answers fail once, but the words are asked for only after the outline has arrived. So the
  // two failures appear one after the other, and each needs its own retry.
  draw(view(spectRoot, 1200), spectRoot, /outline|元词汇/)
  await expect.element(page.getByText('构词元素加载失败')).toBeVisible()
  await expect.element(page.getByRole('heading', { name: '-spect-' })).toBeVisible()
  await page.getByRole('button', { name: '重试', exact: true }).click()
  await expect.element(page.getByText('元词汇加载失败')).toBeVisible()
  // No word has been loaded yet; the error alone keeps the column for them.
  expect(layout()).toBe('three-column')
  await page.getByRole('button', { name: '重试', exact: true }).click()
  await expect.element(tab('inspect')).toBeVisible()
})

it('says why the server withholds the words by which a root is learned', async () => {
  const quota_deferrals = [sampleDeferral({ category: 'root_affix_section' })]
  // The server counts 3 words but sends none, only the deferral. That has to show as a reason and
  // not as an empty section, which would lose its column.
  const 元词汇 = { content: { items: [], cursor: null, total: 3 }, quota_deferrals }
  draw(view(spectRoot, 1200), { ...spectRoot, pages: { ...spectRoot.pages, 元词汇 } })
  await expect.element(page.getByText('新增内容暂限')).toBeVisible()
  expect(layout()).toBe('three-column')
})

it('keeps to its icon in the corner of a column without room for its name', async () => {
  const column = (width: number) => (
    <div data-testid="column" style={{ width, height: 120 }}>
      <ScrollView height="panel">
        <RootDeepContent root={spectRoot.root} />
      </ScrollView>
    </div>
  )
  const redraw = draw(column(200), spectRoot)
  await expect.element(button()).toHaveTextContent('深入学习')
  const left = (element: Element) => element.getBoundingClientRect().left
  // A button too wide for its corner would stick out at the left, so its left edge is compared
  // with that of the column.
  const isWhole = () => left(button().element()) >= left(page.getByTestId('column').element())
  await expect.poll(isWhole).toBe(true)
  // 75 is below the 100 pixels under which the label is hidden, so just the icon has to fit.
  redraw(column(75))
  await expect.poll(isWhole).toBe(true)
})
