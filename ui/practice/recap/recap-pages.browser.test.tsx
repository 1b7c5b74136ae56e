/*
 * Runs both recap pages in a browser with a router, a memory history and the in-memory server. The
 * open helper builds the route tree and returns the router with a reader of recap requests, by
 * which tests tell a new read from a kept one. The cases are a sweep without a book, a failure
 * that is tried again, a recap that doesn't exist, and a record that opens its words from the
 * address. Failures are steered by setting the server's refusal before the step that reads.
 */
import { QueryClient } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { refusal } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { sampleRecapWord } from '@/ui/practice/recap-list/recap.fixture'
import { sampleId, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { SampleWordPage } from '@/ui/session/facts/SampleWordPage.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { RecapAssaultPage } from './RecapAssaultPage'
import { validateRecapSearch } from './recap-search'
import { recapServer } from './recap-server.fixture'
import { SweepRecapPage } from './SweepRecapPage'

signInForEachTest()
beforeEach(() => page.viewport(1280, 832))

const words = [1, 2, 3].map((number) => sampleRecapWord(number))

function open(address: string, server: ReturnType<typeof recapServer>) {
  vi.stubGlobal('desktop', server.host)
  const root = createRootRoute()
  // The id has to be _app, because SweepRecapPage reads its search from /_app/recap/sweep.
  const app = createRoute({ getParentRoute: () => root, id: '_app' })
  const assault = createRoute({
    getParentRoute: () => app,
    path: 'recap/assault/$dayId',
    validateSearch: validateRecapSearch,
    component: RecapAssaultPage,
  })
  const sweep = createRoute({
    getParentRoute: () => app,
    path: 'recap/sweep',
    validateSearch: validateRecapSearch,
    component: SweepRecapPage,
  })
  const plan = createRoute({ getParentRoute: () => app, path: 'book-plan', component: () => '计划' })
  const router = createRouter({
    routeTree: root.addChildren([app.addChildren([assault, sweep, plan])]),
    history: createMemoryHistory({ initialEntries: [address] }),
  })
  // Retries are off so that a single refusal shows as a failure at once, and a new client for each
  // call leaves no words cached from an earlier test.
  drawOnPage(
    <SampleWordPage client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
      <div style={{ height: 832 }}>
        <RouterProvider router={router} />
      </div>
      <Toaster />
    </SampleWordPage>,
  )
  // The sent requests are filtered anew at each call, so the function can be handed to a poll
  // while the page is still at work.
  const recapReads = () => server.host.sent.filter(({ endpoint }) => endpoint.includes('/recap/'))
  return { router, recapReads }
}

/**
 * An exact name keeps a short label such as 扫荡复盘 from matching a longer one that merely contains
 * it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a sweep without a book asks for none, and nothing of the server', async () => {
  const { recapReads } = open('/recap/sweep?book_id=', recapServer(words))
  await expect.element(page.getByText('还没有选择词书')).toBeVisible()
  expect(recapReads()).toEqual([])
  await button('返回词书计划').click()
  await expect.element(page.getByText('计划', { exact: true })).toBeVisible()
})

/**
 * This is the same id that the recap server gives as day_id in its answer for a Day.
 */
const day = `/recap/assault/${sampleId(800)}`
const sweep = `/recap/sweep?book_id=${sampleBookId}`
test.each([
  [day, '突击复盘加载失败', '这一天还没有已学的词'],
  [sweep, '扫荡复盘加载失败', '这本词书还没有已学的词'],
])('%s tries again what failed, and says that there are no words', async (address, failed, none) => {
  const server = recapServer([])
  // The refusal is set before the page opens and lifted before the retry, so the second read gets
  // an empty list instead of an error.
  server.refusal = refusal(403)
  open(address, server)
  await expect.element(page.getByText(failed)).toBeVisible()
  server.refusal = undefined
  await button('重试').click()
  await expect.element(page.getByText(none)).toBeVisible()
})

test.each([
  [day, '这一天的复盘不存在'],
  [sweep, '这本词书的复盘不存在'],
])('%s offers no second try for what does not exist', async (address, gone) => {
  const server = recapServer([])
  // The status alone makes the difference from the test above: recapLoadOf turns a 404 into
  // not-found, a state that carries no retry.
  server.refusal = refusal(404)
  open(address, server)
  await expect.element(page.getByText(gone)).toBeVisible()
  await expect.element(button('返回词书计划')).toBeVisible()
  await expect.element(button('重试')).not.toBeInTheDocument()
})

test('a record opens its words each time it is chosen; closed, the recap is read anew, or stays as it was', async () => {
  // Word 9 is not among the listed words 1 to 3, so recordedBatch turns 3, 9, 1 into 3 and 1. That
  // is why the preview below speaks of 2 words, both from Day 1.
  const record = sampleSessionRecord([3, 1].map(sampleId), {
    source: {
      mode: 'recap',
      book_id: sampleBookId,
      word_ids: [3, 9, 1].map(sampleId),
      entry: { kind: 'sweep', stage: 'review' },
    },
  })
  const intent = encodeURIComponent(JSON.stringify({ id: record.id, intent: 'continue' }))
  const address = `${sweep}&mode=review&record_intent=${intent}`
  const server = recapServer(words, record)
  const { router, recapReads } = open(address, server)
  const dialog = page.getByRole('dialog', { name: '扫荡复盘临时判断' })
  await expect.element(dialog).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByText('这次会过 2 个词 · 来自 Day 1')).toBeVisible()
  expect(recapReads()).toHaveLength(1)
  await button('扫荡复盘').click()
  await expect.element(page.getByText('判断所选的词')).not.toBeInTheDocument()
  // Up to the closing there was one read; going back to the recap leads to a second, which is
  // polled for because it is sent after the click.
  await expect.poll(recapReads).toHaveLength(2)

  // The address is the one the test began with, so this checks that the same record can be chosen
  // again. Back and forward then do it once more through the history.
  await router.navigate({ to: address })
  await expect.element(dialog).toBeVisible()
  router.history.back()
  await expect.element(button('进入选择模式')).toBeVisible()
  router.history.forward()
  await expect.element(dialog).toBeVisible()
  await userEvent.keyboard('{Escape}')
  // Set only now, so that the read after closing fails while words from an earlier read are still
  // held. RecapContent then keeps the list and leaves the failure to a notice, which is where the
  // retry below is clicked.
  server.refusal = refusal(403)
  await button('扫荡复盘').click()
  await expect.element(page.getByText('扫荡复盘加载失败')).toBeVisible()
  await expect.element(button('进入选择模式')).toBeVisible()
  server.refusal = undefined
  await page.getByRole('region', { name: '通知' }).getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByText('扫荡复盘加载失败')).not.toBeInTheDocument()
})
