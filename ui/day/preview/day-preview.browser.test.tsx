/*
 * Drives the Day preview in a real browser, with a router in memory and a fake host that answers
 * its requests. `drawDay` sets up both for a single test and returns the router, so that a test
 * can check where a start leads. The tests follow the keyboard way into a session, the question
 * about changed words, the requests an address can carry, and a Day whose words are all skipped.
 */
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { samplePlanDay, sampleScope } from '@/ui/core/books/books.fixture'
import { useListViewStateStore } from '@/ui/core/preferences/list-view-store'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { resumeDriftAnswerKey, takeResumeDriftAnswer } from '@/ui/session/drift/answer-memo'
import {
  sampleAttempt,
  sampleChangedWord,
  sampleDayEntry,
  sampleDayPreview,
  sampleDayWord,
  sampleId,
} from '@/ui/session/endpoints/study.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { parsePreviewSearch } from '@/ui/session/records/session-searches'
import { DayPreviewRoute } from './DayPreviewRoute'

const bookId = sampleId(900)

// The store outlives a single test within the module, so clearing the local storage alone wouldn't
// reset the list's view. The mouse is moved away so that no row or button starts out hovered.
beforeEach(async () => {
  localStorage.clear()
  useListViewStateStore.setState({ scopes: {} })
  await page.viewport(1200, 800)
  await moveMouseAway()
})
afterEach(() => vi.unstubAllGlobals())

/**
 * Word 1 is completed, 2 and 3 are not. The scope below agrees: 2 words to pass out of a queue of
 * 3, and all 3 after a restart.
 */
const words = [1, 2, 3].map((number) => sampleDayWord(number, { is_completed: number === 1 }))
const ready = { will_pass: 2, skipped: 0, queue_total: 3, restart_will_pass: 3 }

function drawDay(day: Partial<DayPreview>, search = '') {
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      // The endpoints are matched by parts of their text, in this order; whatever matches none
      // gets a 404, so an unexpected request fails at once and doesn't hang.
      if (endpoint.includes('/learning/preview')) return success(sampleDayPreview(words, day))
      if (endpoint.endsWith('/scope')) return success(sampleScope())
      if (endpoint.includes('/plan')) return success({ days: [samplePlanDay(1)], plan_align_prompt: null })
      return refusal(404)
    }),
  )
  const root = createRootRoute()
  // A route with an id and no path: it adds `/_app` to the ids of the routes below it but nothing
  // to the address.
  const app = createRoute({ getParentRoute: () => root, id: '_app' })
  const preview = createRoute({
    getParentRoute: () => app,
    path: '/learn/preview/$bookId/$mode/$dayNumber',
    validateSearch: parsePreviewSearch,
    component: DayPreviewRoute,
  })
  // These routes have no component. They exist so that leaving the preview finds a match and the
  // address can be checked.
  const sessions = ['/learn/$mode/$bookId/$dayNumber', '/learn/browse/$bookId/$mode/$dayNumber'].map((path) =>
    createRoute({ getParentRoute: () => app, path }),
  )
  const history = createMemoryHistory({ initialEntries: [`/learn/preview/${bookId}/study/1${search}`] })
  const routeTree = root.addChildren([app.addChildren([preview, ...sessions])])
  const router = createRouter({ routeTree, history })
  drawWordLists(<RouterProvider router={router} />)
  return router
}

const startButton = () => page.getByTestId('day-preview-cta').getByRole('button')

test('Enter opens the start dialog, and Enter starts the Day', async () => {
  const router = drawDay({ session_entry: sampleDayEntry({ scope: ready }) })
  // Enter goes to whatever has the focus, so the test waits for the button before pressing it, and
  // does the same for the button in the dialog.
  await expect.element(startButton()).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('dialog', { name: '规划学习' })).toBeVisible()
  await expect.element(page.getByRole('dialog').getByRole('button', { name: '开始学习' })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => router.state.location.href).toBe(`/learn/study/${bookId}/1?pass_method=judgment`)
})

test('going on asks about words that changed, and hands the answer to the session', async () => {
  // An attempt with one word passed, and word 2 as the only one that changed; hence the answer
  // below offers to skip exactly 1.
  const entry = sampleDayEntry({
    status: 'continue',
    action_label: '继续学习',
    attempt: sampleAttempt({ position: 1, pass_method: 'judgment' }),
    scope: ready,
    resume_drift: { target_id: sampleId(700), skip: [sampleChangedWord(2)], restore: [] },
  })
  const router = drawDay({ session_entry: entry })
  const goOn = () => page.getByRole('button', { name: /^接着上次/ }).click()
  const question = page.getByRole('alertdialog')
  await startButton().click()
  await goOn()
  await expect.element(question).toBeVisible()
  // Escape cancels without keeping an answer, so going on a second time has to bring the question
  // back.
  await userEvent.keyboard('{Escape}')
  await goOn()
  await question.getByRole('button', { name: '跳过 1 个，接着学' }).click()
  await expect.poll(() => router.state.location.pathname).toBe(`/learn/study/${bookId}/1`)
  const day = { bookId, mode: 'study', dayNumber: 1 } as const
  // The test takes the session's part and fetches the answer under the same key. Finding word 2 in
  // it proves that the decision was stored on the way.
  expect(takeResumeDriftAnswer(resumeDriftAnswerKey({ kind: 'planned', ...day }))).toMatchObject({
    decision: { skip_word_ids: [sampleId(2)] },
  })
})

test('an address can ask for the words that are still to learn, and for the start dialog', async () => {
  // The intent travels as JSON, whose quotes and braces have to be encoded to fit into a query
  // string.
  const intent = encodeURIComponent(JSON.stringify({ id: 'record', intent: 'continue' }))
  const router = drawDay(
    { session_entry: sampleDayEntry({ scope: ready }) },
    `?filter=unlearned&record_intent=${intent}`,
  )
  await expect.element(page.getByRole('dialog', { name: '规划学习' })).toBeVisible()
  await userEvent.keyboard('{Escape}')
  const rows = () => page.getByRole('table', { name: '预览单词' }).getByRole('row').elements()
  // Below the header.
  await expect.poll(() => rows().length).toBe(1 + 2)

  // A step back from the Day would ask for the dialog once more.
  await startButton().click()
  await page.getByRole('dialog').getByRole('button', { name: '开始学习' }).click()
  await expect.poll(() => router.state.location.pathname).toBe(`/learn/study/${bookId}/1`)
  // A length of 1 shows that the session replaced the preview in the history and wasn't added on
  // top of it.
  expect(router.history.length).toBe(1)
})

test('where every word is skipped, the way to change that stands in their place', async () => {
  // An empty `words` together with 3 skipped tells this case from a Day that has no words, where
  // no button to adjust would appear.
  drawDay({ words: [], skipped_total: 3, session_entry: sampleDayEntry({ can_start: false }) })
  await expect.element(page.getByText('这一天的 3 个词都被本次方案跳过了')).toBeVisible()
  await page.getByRole('button', { name: '调整本次设置' }).click()
  await expect.element(page.getByRole('dialog', { name: '规划学习' })).toBeVisible()
})
