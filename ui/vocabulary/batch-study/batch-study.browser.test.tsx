/*
 * Plays the batch study in a browser against a practice server, from the address through preview
 * and start dialog to the pass. `openBatch` puts the server in place as the stubbed desktop before
 * anything is drawn, and returns it with the router, so that a test can steer the answers, read
 * the requests sent and look at the address. Each test begins signed in, with the same viewport
 * and the mouse out of the way.
 */
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { success } from '@/ui/core/api/host.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleId, samplePracticeWord, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { practiceServer } from '@/ui/session/practice-run/practice.fixture'
import { validateVocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { sampleVocabularyWord } from '@/ui/vocabulary/sessions/notebook.fixture'
import { VocabularyBatchStudyPage } from './VocabularyBatchStudyPage'

signInForEachTest()
beforeEach(async () => {
  await page.viewport(1280, 832)
  await moveMouseAway()
})

const notebook = [1, 2, 3].map((number) => sampleVocabularyWord(number))

function openBatch(search: object) {
  const server = practiceServer([1, 2, 3].map((number) => samplePracticeWord(number)))
  server.notebook = notebook
  vi.stubGlobal('desktop', server.host)
  const root = createRootRoute()
  const batchStudy = createRoute({
    getParentRoute: () => root,
    path: '/vocabulary/batch-study',
    validateSearch: validateVocabularySearch,
    component: VocabularyBatchStudyPage,
  })
  const router = createRouter({
    routeTree: root.addChildren([batchStudy]),
    history: createMemoryHistory({ initialEntries: ['/'] }),
  })
  // Not awaited: the router is drawn while it still navigates, and the tests wait for what
  // appears.
  void router.navigate({ to: '/vocabulary/batch-study', search })
  drawWordLists(
    <div style={{ height: 832 }}>
      <RouterProvider router={router} />
    </div>,
  )
  return { server, router }
}

/**
 * A locator is resolved at each use, so it can stand here before any dialog is open.
 */
const dialog = page.getByRole('dialog', { name: '生词本复习' })

test('a record that is asked for brings its entries, their order and its plan along', async () => {
  const [, second] = notebook
  const record = sampleSessionRecord([sampleId(2)], {
    source: { mode: 'vocabulary', vocabulary_ids: [second?.id ?? ''] },
    settings: {
      ...sampleSessionRecord([]).settings,
      scheme: 'direct',
      pass_method: 'browse',
      order: 'random',
      seed: 'of-then',
      filter: {
        query: 'word',
        book_id: null,
        unknown_count: null,
        mastered: null,
        reviewed: false,
        sort_by: 'spelling',
        sort_order: 'ASC',
      },
    },
  })
  const record_intent = { id: record.id, intent: 'restart' }
  // The mastered filter is there to be overruled: the record has null for it, so it must be
  // missing from the address in the end.
  const { server, router } = openBatch({ record_intent, filter_is_mastered: true })
  // Set before the first `await`, so that the answer is in place by the time the request goes out.
  // Despite the name of the map, the answer here is a success.
  server.refusals.set('end record', () => success(record))
  const lengthBefore = router.history.length
  // Polled, since the address is rewritten only after the record has arrived. The filters that are
  // null in the record leave no key behind.
  await expect
    .poll(() => JSON.parse(JSON.stringify(router.state.location.search)))
    .toEqual({
      q: 'word',
      filter_reviewed: false,
      sort_by: 'spelling',
      sort_order: 'ASC',
      vocabulary_ids: second?.id,
      record_intent,
    })
  // The address is replaced rather than added to, so going back doesn't lead to the one from
  // before the record's filters.
  expect(router.history.length).toBe(lengthBefore)
  await expect.element(dialog.getByRole('combobox', { name: '过词方式' })).toHaveTextContent('纯背')
  // The last peek counts, as an earlier one may have gone out before the record's settings were
  // taken over.
  const peeked = server.host.sent.findLast(({ endpoint }) => endpoint.endsWith('/peek'))
  expect(JSON.parse(peeked?.body ?? '').settings).toMatchObject({ order: 'random', seed: 'of-then' })
})

test('the list is read for the preview, and again only when a judgment takes a word out of the notebook', async () => {
  const { server } = openBatch({ filter_reviewed: false })
  /** Of each read, whether it leaves out what the session has judged. */
  const reads = () =>
    server.host.sent
      .filter(({ endpoint }) => endpoint.includes('/vocabulary?'))
      .map(({ endpoint }) => endpoint.includes('filter_reviewed'))
  await page.getByRole('button', { name: '开始复习' }).click()
  await dialog.getByRole('button', { name: '开始复习' }).click()
  for (const spelling of ['word1', 'word2']) {
    await expect.element(page.getByText(`当前单词：${spelling}`)).toBeInTheDocument()
    // The key judges the word, and Enter moves on. Waiting for the button in between keeps Enter
    // from coming too early.
    await userEvent.keyboard('1')
    await expect.element(page.getByRole('button', { name: '下一个' })).toBeEnabled()
    await userEvent.keyboard('{Enter}')
  }
  await expect.element(page.getByText('当前单词：word3')).toBeInTheDocument()
  // Two words are judged by now, yet the preview's read is still the only one.
  expect(reads()).toEqual([true])
  // Makes the next judgment take word3 out of the notebook, which is what sets off the second
  // read. That read goes without `filter_reviewed`, which would otherwise drop the words that this
  // very pass has judged.
  server.takenOut = notebook[2]
  await userEvent.keyboard('1')
  await expect.element(page.getByRole('heading', { name: '生词本复习完成' })).toBeVisible()
  expect(reads()).toEqual([true, false])
})

test('a batch without a word that fits goes on with the whole notebook, in the same pass', async () => {
  // The server lists them for the preview all the same.
  const { router } = openBatch({ filter_reviewed: true })
  await page.getByRole('button', { name: '开始复习' }).click()
  await dialog.getByRole('button', { name: '开始复习' }).click()
  await expect.element(page.getByText('清除筛选，或返回生词本换一批。')).toBeVisible()
  await page.getByRole('button', { name: '清除筛选' }).click()
  // The first word comes up without another preview: clearing changes the search alone, while the
  // intent stays in the page's state.
  await expect.element(page.getByText('当前单词：word1')).toBeInTheDocument()
  expect(router.state.location.searchStr).toBe('')
})
