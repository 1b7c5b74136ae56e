/*
 * Runs the reading session and the judgment page in a real browser against the practice server
 * fixture, which is stubbed in as the global `desktop` before anything is drawn. For reading, one
 * helper mounts the session and returns the server. The server's `steps` log what was asked of it,
 * and exits are pushed onto the same list, so a test can compare what is on screen with what was
 * sent and in which order.
 */
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { type ReactNode, useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleId, samplePracticeWord, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { practiceServer } from '@/ui/session/practice-run/practice.fixture'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { sampleVocabularyWord } from './notebook.fixture'
import { useVocabularyJudgmentSession } from './use-vocabulary-judgment-session'
import { VocabularyBrowseSession, type VocabularyBrowseSessionProps } from './VocabularyBrowseSession'
import { VocabularyJudgmentSessionView } from './VocabularyJudgmentSessionView'

signInForEachTest()
// Viewport and pointer belong to the page and outlast a single test, so both are set again each
// time.
beforeEach(async () => {
  await page.viewport(1280, 832)
  await moveMouseAway()
})

const pool = [1, 2, 3].map((number) => samplePracticeWord(number))
const entries = [1, 2, 3].map((number) => sampleVocabularyWord(number))
/**
 * The record's order, 3, 1, 2, differs on purpose from the 1, 2, 3 of the entries; a session that
 * ignored its record would start on another word.
 */
const wordIds = [3, 1, 2].map((number) => sampleId(number))

function draw(component: () => ReactNode): void {
  // The fixed height equals that of the viewport, and the memory history leaves the address of the
  // test page alone.
  const routeTree = createRootRoute({ component: () => <div style={{ height: 832 }}>{component()}</div> })
  drawWordLists(<RouterProvider router={createRouter({ routeTree, history: createMemoryHistory() })} />)
}

/**
 * Lets a test take an entry out of the notebook in the middle of a session. The listed items are
 * just the initial state; from then on the button decides what the session gets.
 */
function Reading({ items: listed, ...props }: VocabularyBrowseSessionProps) {
  const [items, setItems] = useState(listed)
  return (
    <>
      <button type="button" onClick={() => setItems(items.slice(1))}>
        移除第一个
      </button>
      <VocabularyBrowseSession {...props} items={items} />
    </>
  )
}

function read(position: number | null, props: Partial<VocabularyBrowseSessionProps> = {}) {
  // A null position means that the server holds no record; the spread below then adds no `record`
  // key.
  const record = position === null ? undefined : sampleSessionRecord(wordIds, { position })
  const server = practiceServer(pool, { ...(record && { record }) })
  vi.stubGlobal('desktop', server.host)
  draw(() => (
    <Reading
      items={entries}
      isLoading={false}
      error={null}
      entry="vocabulary"
      record={{ source: { mode: 'vocabulary' }, side: 'review' }}
      onExit={() => server.steps.push('exit')}
      {...props}
    />
  ))
  return server
}

const isOn = (spelling: string) =>
  expect.element(page.getByText(`当前单词：${spelling}`, { exact: true })).toBeInTheDocument()

test('reading goes on where its record was left, and keeps the word that leaves the notebook', async () => {
  // Position 1 in the order 3, 1, 2 is word1, which is also the first entry and therefore the one
  // that the button removes.
  const { steps } = read(1)
  await isOn('word1')
  await page.getByRole('button', { name: '移除第一个' }).click()
  await isOn('word1')
  await userEvent.click(page.getByRole('button', { name: '下一个' }))
  await isOn('word2')
  await userEvent.click(page.getByRole('button', { name: '完成' }))
  await expect.element(page.getByRole('heading', { name: '生词本纯背完成' })).toBeVisible()
  // Polled, because the request may reach the log after the heading is already visible.
  await expect.poll(() => steps).toContain('end record by complete at 3')
  // Word3 lies before the position where the record was left, so two words count as read and not
  // three. The pattern would also catch judgments, so their absence shows that reading sends none.
  expect(steps.filter((step) => /judge|advance|end after/.test(step))).toEqual([
    'advance to 2',
    'end after 2 words',
  ])
})

// The record has three words. Position 3 is its end; at position 2 just word2 is ahead, and
// `toSpliced(1, 1)` takes exactly that entry away.
test.each([
  ['read to its end', 3, entries],
  ['whose other words have left the notebook', 2, entries.toSpliced(1, 1)],
])('a record %s is complete on arrival, and not offered again', async (_, position, items) => {
  const { steps } = read(position, { entry: 'recap', items })
  await expect.element(page.getByRole('heading', { name: '复盘纯背完成' })).toBeVisible()
  // The second record was left at 2 but also ends at 3, as the rest is passed first. Comparing the
  // whole filtered list also catches a record that is ended twice.
  expect(steps.filter((step) => step.startsWith('end record'))).toEqual(['end record by complete at 3'])
})

test('roots alone leave nothing to read', async () => {
  const { steps } = read(null, { items: [sampleVocabularyWord(1, { target_type_id: 2 })] })
  await expect.element(page.getByText('生词本里没有可背的词')).toBeVisible()
  await page.getByRole('button', { name: '返回生词本' }).click()
  // The log holds nothing but the exit, so no record was opened or ended for an empty reading.
  expect(steps).toEqual(['exit'])
})

/**
 * Kept outside the component so that the hook gets the same array on each render; a literal inside
 * would be a new one every time.
 */
const noWords: readonly VocabularyItem[] = []

function RecapWithoutWords({ onExit }: { readonly onExit: () => void }) {
  const result = useVocabularyJudgmentSession({ words: noWords, record: null, onExit })
  return <VocabularyJudgmentSessionView result={result} entry="recap" onExit={onExit} />
}

test('a recap without words leads back to the recap by keyboard', async () => {
  const onExit = vi.fn()
  const server = practiceServer(pool)
  vi.stubGlobal('desktop', server.host)
  draw(() => <RecapWithoutWords onExit={onExit} />)
  await expect.element(page.getByText('回到复盘重新选一批词。')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '退出复盘临时判断' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: '返回复盘' })).toHaveFocus()
  // Enter presses the focused button and Escape is answered by the top bar, hence two calls. The
  // mock leaves the page mounted, so the second key still finds it.
  await userEvent.keyboard('{Enter}{Escape}')
  expect(onExit).toHaveBeenCalledTimes(2)
})

function NotebookReview() {
  return <VocabularyJudgmentSessionView result={useVocabularyJudgmentSession({ record: null })} />
}

test('a session that waits for its words says when the network is lost', async () => {
  const server = practiceServer(pool)
  // These promises never settle: the list stays on its way, which holds the page in its loading
  // state, and the ping brings no answer either.
  for (const step of ['notebook', 'ping'] as const) server.refusals.set(step, () => new Promise(() => {}))
  vi.stubGlobal('desktop', server.host)
  draw(() => <NotebookReview />)
  await expect.element(page.getByText('会话加载中')).toBeInTheDocument()
  // Sent by hand, since the browser's own connection stays up.
  window.dispatchEvent(new Event('offline'))
  await expect.element(page.getByRole('alertdialog', { name: '网络已断开' })).toBeVisible()
})
