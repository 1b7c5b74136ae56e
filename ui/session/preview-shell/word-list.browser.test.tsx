/*
 * Draws the word list in a browser and checks how it reads missing details, locates words, and
 * handles ticking and the keyboard. Most words come from `known`, complete enough that nothing has
 * to be read for them. The first two tests draw through `drawList`, whose props can change from
 * call to call; the last two need state for the selection and so wrap the list in a component that
 * holds it.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import { PreviewListJudgmentFrame } from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { sampleWordDetail } from '@/ui/word/content/words.fixture'
import type { PreviewWord } from './preview-word'
import { SessionPreviewWordList, type SessionPreviewWordListProps } from './SessionPreviewWordList'

// Choices such as view and concealment are kept per host, and the tests share one host, so each
// begins with empty storage.
beforeEach(async () => {
  localStorage.clear()
  await page.viewport(1000, 700)
  await moveMouseAway()
})
afterEach(() => vi.unstubAllGlobals())

const display = { visible: ['phonetic', 'definition'], factsOf: () => undefined } as const

/**
 * Queries don't retry by themselves, so a refusal shows up as an error at once. The given props
 * come last and can replace the view or the display.
 */
function drawList(props: Pick<SessionPreviewWordListProps, 'words'> & Partial<SessionPreviewWordListProps>) {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ height: 600 }}>
        <SessionPreviewWordList host="fsrs-preview" view="list" display={display} {...props} />
      </div>
    </QueryClientProvider>,
  )
}

/**
 * The null meaning counts as known: lacksBody looks for undefined only, so such a word is
 * complete.
 */
const known = (number: number): PreviewWord => ({
  id: sampleId(number),
  spelling: `word${number}`,
  pronunciation: '/w/',
  definition_cn: null,
})

test('what the page does not know of a word is read once its row is in sight', async () => {
  let isDown = true
  const host = fakeHost(({ endpoint }) => {
    // Takes the word's id from the endpoint, as the first part that begins like a sample id.
    const id = endpoint.split(/[/?]/).find((part) => part.startsWith('00000000')) ?? ''
    if (isDown) return refusal(503)
    return success(sampleWordDetail(id, { pronunciation: '/fetched/', definition_cn: '读来的' }))
  })
  vi.stubGlobal('desktop', host)
  const words = Array.from({ length: 300 }, (_, index) => known(index))
  // Leaving the meaning out makes it undefined, so word1 is the only one of 300 that lacks
  // something.
  const { definition_cn: _, ...half } = known(1)
  drawList({ words: words.with(1, half), bodyFetch: { bookId: sampleId(900) } })
  await expect.element(page.getByText('释义加载失败')).toBeVisible()
  // Counts different endpoints, so that asking again for the same word adds nothing.
  const read = () => new Set(host.sent.map(({ endpoint }) => endpoint)).size
  expect(read()).toBe(1)
  isDown = false
  await page.getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByText('读来的')).toBeVisible()
  // The page already knew '/w/' for this word, and readyBody prefers that to what was read.
  await expect.element(page.getByText('/fetched/')).not.toBeInTheDocument()
  expect(read()).toBe(1)
})

test('a word is located once for each request, in either view', async () => {
  const words = Array.from({ length: 300 }, (_, index) => known(index))
  const locateRequest = { wordId: sampleId(250), nonce: 1 }
  drawList({ words })
  // This word isn't in the list, so the request is passed over and the list stays at its top.
  drawList({ words, locateRequest: { wordId: 'filtered out', nonce: 0 } })
  await expect.element(page.getByText('word0', { exact: true })).toBeVisible()
  drawList({ words, locateRequest })
  await expect.element(page.getByText('word250', { exact: true })).toBeVisible()
  // The highlight goes away by itself after a while, hence the polling.
  await expect.poll(() => document.querySelector('[data-highlighted]')).toBeNull()

  // The request is the same as before, nonce 1, so the grid begins at its top instead of going to
  // word250 again.
  drawList({ words, locateRequest, view: 'grid' })
  await expect.element(page.getByRole('button', { name: '查看 word0 详情' })).toBeVisible()
  // Same word, but nonce 2 makes it a new request, and now the grid scrolls.
  drawList({ words, locateRequest: { ...locateRequest, nonce: 2 }, view: 'grid' })
  await expect.element(page.getByRole('button', { name: '查看 word250 详情' })).toBeVisible()
})

/**
 * Holds the ticked ids in state, as a page would, so that a tick is drawn and changes what the
 * next press does. The word with number 2 can't be ticked.
 */
function TickedTiles() {
  const [selectedIds, onSelectedIdsChange] = useState<ReadonlySet<string>>(new Set())
  return (
    <SessionPreviewWordList
      host="fsrs-preview"
      view="grid"
      display={display}
      words={[0, 1, 2].map(known)}
      canSelect={(id) => id !== sampleId(2)}
      listInteraction={{
        activeWordId: null,
        selection: { selectedIds, onSelectedIdsChange },
        onPhoneticClick() {},
        selectAllLabel: '全选',
        selectAllShortcut: 'list.selectAll',
        followRequest: null,
        onFollowSettled() {},
      }}
    />
  )
}

test('once a tile is ticked, pressing another one ticks it as well', async () => {
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <div style={{ height: 600 }}>
        <TickedTiles />
      </div>
    </QueryClientProvider>,
  )
  await userEvent.click(page.getByRole('checkbox', { name: '选择 word0' }))
  // The button bears this name because a word is ticked already; word2, which can't be ticked,
  // still offers its details below.
  await userEvent.click(page.getByRole('button', { name: '选择「word1」整张卡' }))
  await expect.element(page.getByRole('button', { name: '取消选择「word1」整张卡' })).toBeVisible()
  // Another book covers the last word.
  await expect.element(page.getByRole('button', { name: '查看 word2 详情' })).toBeVisible()
  // Three tiles but two checkboxes, as `canSelect` refuses word2.
  expect(page.getByRole('checkbox').elements()).toHaveLength(2)
})

test('the focus follows the cursor from tile to tile, where Enter ticks the word', async () => {
  const words = [0, 1, 2].map(known)
  // Judging does nothing here; the frame is drawn for its cursor and its selection.
  const judgment = { isSubmitting: false, unconfirmedCount: 0, latestByWordId: new Map(), judge() {} }
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <div style={{ height: 600 }}>
        <PreviewListJudgmentFrame bookId={sampleId(900)} rows={words} judgment={judgment}>
          {(interaction) => (
            <SessionPreviewWordList
              host="fsrs-preview"
              view="grid"
              display={display}
              words={words}
              listInteraction={interaction}
            />
          )}
        </PreviewListJudgmentFrame>
      </div>
    </QueryClientProvider>,
  )
  // The keys are pressed only once the tiles are there.
  await expect.element(page.getByRole('button', { name: '查看 word0 详情' })).toBeVisible()
  // Two presses are to end on word1, the second tile.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}')
  const tick = page.getByRole('checkbox', { name: '选择 word1' })
  // Nothing was clicked, so the focus can only have come here with the cursor.
  await expect.element(tick).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(tick).toBeChecked()
})
