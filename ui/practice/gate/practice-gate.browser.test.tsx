/*
 * Runs the gate in a browser page against a practice server made for tests, with both previews
 * replaced by one plain button. `open` puts the server behind the `desktop` global, sets the props
 * in the `address` store and draws the page. From there a test acts as the learner does, by keys
 * and buttons, and may change the props through `address` while the page stays mounted. What
 * reached the server is read from `server.steps`, and entries in `server.refusals` change how a
 * step is answered until they are cleared.
 */
import { QueryClient } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { StrictMode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createStore, useStore } from 'zustand'
import { DAY_MS } from '@/shared/contracts/calendar/business-date'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import { type FakeAnswer, hostFailure, later, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import type { PracticePreviewProps } from '@/ui/practice/candidates/PracticePreview'
import type { SmartReviewPageProps } from '@/ui/practice/smart-review/SmartReviewPage'
import { samplePracticeWord, sampleReviewQueue } from '@/ui/session/endpoints/study.fixture'
import { SampleWordPage } from '@/ui/session/facts/SampleWordPage.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { SESSION_PLANS_BY_MODE } from '@/ui/session/plans/plan-table'
import { useSessionPlansStore } from '@/ui/session/plans/session-plans-store'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { KeptScreen } from '@/ui/session/wrapup/KeptScreen'
import { PracticeModeSessionGate, type PracticeModeSessionGateProps } from './PracticeModeSessionGate'

/**
 * The props from both previews that the sample button reads, so that one component can take the
 * place of either.
 */
type Preview = Pick<PracticePreviewProps & SmartReviewPageProps, 'recordIntent' | 'onStart' | 'beyondTarget'>

/**
 * Hoisted because `vi.mock` runs before the imports and needs the component by then. `words` is
 * declared further down, which works since it is read only on a click. The label tells which props
 * arrived: a record `a` gives `接着 a`, no record but `beyondTarget` gives `开始 超出目标`, and missing
 * parts are filtered out.
 */
const samplePreview = vi.hoisted(() => ({ recordIntent, onStart, beyondTarget }: Preview) => (
  <button type="button" onClick={() => onStart(recordIntent?.intent ?? 'restart', words[0]?.word_id)}>
    {[recordIntent ? `接着 ${recordIntent.id}` : '开始', beyondTarget && '超出目标']
      .filter(Boolean)
      .join(' ')}
  </button>
))
// One component for both modules lets the tests start a session in the same way whatever the mode.
vi.mock('@/ui/practice/candidates/PracticePreview', () => ({ PracticePreview: samplePreview }))
vi.mock('@/ui/practice/smart-review/SmartReviewPreview', () => ({ SmartReviewPreview: samplePreview }))

signInForEachTest()
beforeEach(() => page.viewport(1280, 832))

interface Shown extends Pick<PracticeModeSessionGateProps, 'mode' | 'recordIntent'> {
  readonly isShown?: boolean
}

/**
 * The count of 3 is what the tests look for as `已背 ×3`.
 */
const words = [1, 2].map((number) => samplePracticeWord(number, { memorized_count: 3 }))

/**
 * The store lives outside React, so a test can change the gate's props without drawing the page
 * anew.
 */
const address = createStore<Shown>(() => ({ mode: 'fsrs' }))

function Page() {
  const { isShown = true, ...props } = useStore(address)
  return (
    <div style={{ height: 832 }}>
      <KeptScreen isShown={isShown}>
        <PracticeModeSessionGate {...props} bookId={sampleBookId} />
      </KeptScreen>
    </div>
  )
}

/**
 * Plans have to be set with `passBy` before this, and refusals too if they are to meet the first
 * requests.
 */
function open(server: ReturnType<typeof practiceServer>, shown: Shown, search = ''): void {
  vi.stubGlobal('desktop', server.host)
  // Replaces the whole state: a merge would carry `recordIntent` or `isShown` over from an earlier
  // test. The later calls in the tests do merge, and so keep the mode.
  address.setState(shown, true)
  const history = createMemoryHistory({ initialEntries: [`/${search}`] })
  const router = createRouter({ routeTree: createRootRoute({ component: Page }), history })
  // Without retries a refused query fails at once, and `always` lets queries run even while the
  // browser counts as offline.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  drawOnPage(
    <StrictMode>
      <SampleWordPage client={client} onOpen={() => {}}>
        <RouterProvider router={router} />
      </SampleWordPage>
    </StrictMode>,
  )
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Read from the live region that is announced to screen readers, not from the card.
 */
const currentWord = () => document.querySelector('[aria-live=polite][aria-atomic]')?.textContent
const isOn = (spelling: string) => expect.poll(currentWord).toContain(`当前单词：${spelling}`)

/**
 * Selects the first plan of the mode and overrides only its pass method. `byMode` is replaced as a
 * whole, so plans set for other modes are gone.
 */
function passBy(mode: PracticeMode, passMethod: PassMethod): void {
  const [{ id }] = SESSION_PLANS_BY_MODE[mode]
  useSessionPlansStore.setState({ byMode: { [mode]: { selected: id, overrides: { [id]: { passMethod } } } } })
}

/**
 * Filters the steps as they stand at the call; to wait for a step, poll `server.steps` instead.
 */
const heard = ({ steps }: ReturnType<typeof practiceServer>, begins: string) =>
  steps.filter((step) => step.startsWith(begins))

test('a record is opened once, and the next one is offered again', async () => {
  const server = practiceServer(words)
  open(server, { mode: 'rage', recordIntent: { id: 'a', intent: 'restart' } }, '?side=review')
  await button('接着 a').click()
  await isOn('word1')
  await userEvent.keyboard('1')
  await expect.poll(() => server.steps).toContain('judge word1 recognized on review')
  await button('停止并结算').click()
  await button('返回预览').click()
  await expect.element(button('开始')).toBeVisible()
  // Only the intent is given, so the mode stays `rage`. The new id is what makes the gate offer a
  // record again after `a` was used up.
  address.setState({ recordIntent: { id: 'b', intent: 'continue' } })
  await expect.element(button('接着 b')).toBeVisible()
  // Record `b` is merely offered, so the one opening is that of `a`, even though strict mode
  // mounts the page twice.
  expect(heard(server, 'open')).toEqual(['open restart'])
})

test('smart review is judged even where its plan only reads, and goes on past its target', async () => {
  // A single word, so one judgment brings the session to the end of its list.
  const server = practiceServer(words.slice(0, 1))
  passBy('fsrs', 'browse')
  open(server, { mode: 'fsrs' })
  await button('开始').click()
  await isOn('word1')
  // Set only after the first word is on screen: the session starts with a word, and the next
  // request for words finds an empty queue with 60 reviews done and the limit reached.
  server.refusals.set('words', () =>
    success(sampleReviewQueue([], { due_limited: true, reviews_done_today: 60 })),
  )
  await userEvent.keyboard('1')
  await expect.poll(() => server.steps).toContain('judge word1 recognized on review')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('heading', { name: '今日复习量已完成' })).toBeVisible()
  await expect.element(button('再来一场')).not.toBeInTheDocument()
  await expect.element(button('继续复习')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(button('开始 超出目标')).toBeVisible()

  // Moves the date a day on; the focus event then gives the page a reason to look at it again. The
  // target belongs to the day, so the new day's preview is no longer beyond it.
  vi.setSystemTime(Date.now() + DAY_MS)
  window.dispatchEvent(new Event('focus'))
  // Names are matched exactly, so `开始 超出目标` would not pass here.
  await expect.element(button('开始')).toBeVisible()
})

test('a session that was hidden goes on where it was', async () => {
  const server = practiceServer(words)
  open(server, { mode: 'fsrs' })
  await button('开始').click()
  await isOn('word1')
  await userEvent.keyboard('1')
  await expect.poll(() => server.steps).toContain('judge word1 recognized on review')
  address.setState({ isShown: false })
  await expect.element(button('停止并结算')).not.toBeInTheDocument()
  // Pressed while the session is hidden. If the keys still reached it, it would come back on
  // word2, not word1.
  await userEvent.keyboard('{Enter}')
  address.setState({ isShown: true })
  await expect.element(button('停止并结算')).toBeVisible()
  await isOn('word1')
  await userEvent.keyboard('{Enter}')
  await isOn('word2')
  await userEvent.keyboard('1')
  await expect.poll(() => server.steps).toContain('judge word2 recognized on review')
  // Hiding must neither end the record nor open a second one on return.
  expect(heard(server, 'open')).toEqual(['open restart'])
  expect(heard(server, 'end')).toEqual([])
})

test('a word opens as soon as it is judged, and closes if that fails; how often it was studied stands in the menu then', async () => {
  const server = practiceServer(words)
  open(server, { mode: 'speed' })
  await button('开始').click()
  await isOn('word1')
  await expect.element(page.getByText('已背 ×3')).toBeVisible()
  // Counts requests for word details by their address, which shows when the word was opened
  // without depending on what is drawn.
  const detailsAsked = () =>
    server.host.sent.filter(({ endpoint }) => /\/content\/word\/[^/]+\?/.test(endpoint))
  expect(detailsAsked()).toEqual([])
  // Held back on purpose, so the word can be seen open while its judgment is still under way.
  const answer = later<FakeAnswer>()
  server.refusals.set('judge', () => answer.promise)
  await userEvent.keyboard('1')
  await expect.poll(detailsAsked).not.toEqual([])
  await expect.element(page.getByText('已背 ×3')).not.toBeInTheDocument()
  // The refused judgment closes the word again, and the count returns to the card.
  answer.resolve(refusal(400))
  await expect.element(page.getByText('已背 ×3')).toBeVisible()
  server.refusals.clear()
  // The grades rest as long as they confirm the first press.
  await button('认识').click()
  // Gone from the card once the word is open; the menu has to be opened to find it.
  await expect.element(page.getByText('已背 ×3')).not.toBeInTheDocument()
  await button('会话选项').click()
  await expect.element(page.getByText('已背 ×3')).toBeVisible()
  await expect.element(page.getByRole('menuitemcheckbox', { name: '隐藏已做' })).toBeVisible()
  await userEvent.keyboard('{Escape}')

  // In the next session nobody misses yet what could not be loaded in this one.
  const failure = page.getByText('单词详情加载失败')
  await expect.element(failure).toBeVisible()
  await button('停止并结算').click()
  await button('返回预览').click()
  await button('开始').click()
  await isOn('word1')
  await expect.element(button('认识')).toBeEnabled()
  await expect.element(failure).not.toBeInTheDocument()
})

test('a session without its words says why, and tries again', async () => {
  const server = practiceServer(words)
  server.refusals.set('words', () => refusal(400, 'BROKEN', { message: '词表坏了' }))
  open(server, { mode: 'speed' })
  await button('开始').click()
  await expect.element(page.getByText('练习单词加载失败')).toBeVisible()
  // Cleared before the retry, which would otherwise meet the same refusal.
  server.refusals.clear()
  await expect.element(button('重试')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await isOn('word1')
})

test.each(['judgment', 'spelling', 'browse'] as const)(
  'a session by %s whose words the network keeps back says so, and goes on',
  async (passMethod) => {
    const server = practiceServer(words)
    // The ping fails along with the opening, so the connection is seen as lost and the failure
    // isn't taken for a refusal.
    for (const step of ['ping', 'open'] as const) {
      server.refusals.set(step, () => {
        throw hostFailure('SERVER_UNREACHABLE')
      })
    }
    passBy('speed', passMethod)
    open(server, { mode: 'speed' })
    await button('开始').click()
    const lost = page.getByRole('alertdialog', { name: '网络已断开' })
    await expect.element(lost).toHaveTextContent('练习需要联网加载')
    // The element is fetched while the dialog is surely there; the click below then needs no
    // further waiting.
    const reconnect = button('重新连接').element()
    server.refusals.clear()
    // At once: within a second the connection returns by itself, and takes the dialog away.
    reconnect.dispatchEvent(new MouseEvent('click', { bubbles: true }))
    await expect.element(lost).not.toBeInTheDocument()
    await expect.element(button('停止并结算')).toBeVisible()
  },
)
