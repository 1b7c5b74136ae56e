/*
 * Reads sample words on the real page and checks what reaches the practice server. `practise` puts
 * the server behind the `desktop` global and draws the page inside a router, a query client and a
 * popover controller that opens nothing. The tests then go on by keyboard, wait for the announced
 * word and compare `server.steps`. Between them they cover the study side, the review side with a
 * record already begun, and an opening that is refused at first.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import { StrictMode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { refusal } from '@/ui/core/api/host.fixture'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleId, samplePracticeWord, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { practiceServer, sampleBookId } from '@/ui/session/practice-run/practice.fixture'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { PracticeBrowsePage } from './PracticeBrowsePage'
import type { PracticeBrowseOptions } from './use-practice-browse'

signInForEachTest()
// The pointer is moved off first, so hovering left over from another test can't affect the page.
beforeEach(async () => {
  await page.viewport(1280, 832)
  await moveMouseAway()
})

const words = [1, 2, 3].map((number) => samplePracticeWord(number))
const popover = createPopoverHandle()
/**
 * The page needs a controller in its context; answering false says that no popover was opened.
 */
const closedPopovers = { getHandle: () => popover, openFromTrigger: () => false }

function practise(
  server: ReturnType<typeof practiceServer>,
  options: Pick<PracticeBrowseOptions, 'mode' | 'side' | 'startWordId'>,
) {
  vi.stubGlobal('desktop', server.host)
  // Going back to the preview is noted among the server's steps, so it can be checked in order
  // with the requests.
  const component = () => (
    <div style={{ height: 832 }}>
      <PracticeBrowsePage
        {...options}
        bookId={sampleBookId}
        onReturnToPreview={() => server.steps.push('return to preview')}
      />
    </div>
  )
  const router = createRouter({ routeTree: createRootRoute({ component }), history: createMemoryHistory() })
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  drawOnPage(
    <StrictMode>
      <QueryClientProvider client={client}>
        <MarkupPopoverControllerContext value={closedPopovers}>
          <RouterProvider router={router} />
        </MarkupPopoverControllerContext>
      </QueryClientProvider>
    </StrictMode>,
  )
}

const status = () => document.querySelector('[aria-live=polite][aria-atomic]')?.textContent
/**
 * Compares the whole text, so the poll goes on until exactly this word is announced.
 */
const isOn = (spelling: string) => expect.poll(status).toBe(`当前单词：${spelling}`)

/**
 * Returns the poll itself; a step is sent after the screen has moved on, so it has to be waited
 * for.
 */
const heard = ({ steps }: ReturnType<typeof practiceServer>) => expect.poll(() => steps)

test('the study side writes down what was read, to the end', async () => {
  const server = practiceServer(words)
  practise(server, { mode: 'speed', side: 'study' })
  await isOn('word1')
  await userEvent.keyboard('{Enter}')
  await isOn('word2')
  await heard(server).toContain('advance to 1')
  await userEvent.keyboard('{Enter}')
  await isOn('word3')
  await heard(server).toContain('advance to 2')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('heading', { name: '这一场练习完成' })).toBeVisible()
  await heard(server).toContain('end record by complete at 3')
  // One entry for each word, in order: reading counts as `fuzzy`, and a word is written down when
  // it is passed, not when it appears.
  expect(server.steps.filter((step) => step.startsWith('judge'))).toEqual(
    [1, 2, 3].map((number) => `judge word${number} fuzzy on study`),
  )

  // The settlement restarts the session with a fresh record, hence `open restart` and word1 again.
  await page.getByRole('button', { name: '再来一场' }).click()
  await isOn('word1')
  await heard(server).toContain('open restart')
})

test('the review side only keeps the place, from where the record was left', async () => {
  // Position 1 means one word is done, so reading resumes at index 1, which is word2.
  const record = sampleSessionRecord(
    words.map(({ word_id }) => word_id),
    { id: sampleId(801), position: 1 },
  )
  const server = practiceServer(words, { record })
  practise(server, { mode: 'rage', side: 'review' })
  await isOn('word2')
  await userEvent.keyboard('{Enter}')
  await isOn('word3')
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('heading', { name: '这一场练习完成' })).toBeVisible()
  // Word1 was done before and word2 is passed here, which makes 2; word3 was on screen but not
  // passed, so it doesn't count.
  await heard(server).toContain('end record by exit at 2')
  expect(server.steps.filter((step) => step.startsWith('judge'))).toEqual([])
})

test('a session that cannot open says so, and opens when the learner asks again', async () => {
  const server = practiceServer(words)
  // The start word makes the record open without waiting for the list of words, so the refusal
  // meets the opening itself.
  server.refusals.set('open', () => refusal(429))
  practise(server, { mode: 'speed', side: 'study', startWordId: sampleId(1) })
  await expect.element(page.getByText(/^开场失败/)).toBeVisible()
  await expect.element(page.getByRole('button', { name: '重试' })).toHaveFocus()
  // A ping that never answers keeps the connection lost until the test sends `online`.
  server.refusals.set('ping', () => new Promise(() => {}))
  window.dispatchEvent(new Event('offline'))
  await expect.element(page.getByRole('alertdialog', { name: '网络已断开' })).toBeVisible()
  server.refusals.clear()
  window.dispatchEvent(new Event('online'))
  await page.getByRole('button', { name: '重试' }).click()
  await isOn('word1')
  // The refused attempt left no step behind. The retry keeps the default intent `continue`, as it
  // is still the same session.
  expect(server.steps.filter((step) => step.startsWith('open'))).toEqual(['open continue'])
})
