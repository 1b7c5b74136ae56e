/*
 * Draws the card of a picked word in a browser, with a faked desktop host to answer it, and checks
 * what it tells the learner. One test leaves out first the word and then the book; the other lets
 * the details fail and then asks for them again. Every draw makes its own query client, so no
 * cached answer is carried over.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleSentenceZone, sampleWordDetail } from '@/ui/word/content/words.fixture'
import type { InspectorWord } from './inspector-word'
import { RelatedWords } from './RelatedWords'

const respect: InspectorWord = {
  id: 'respect',
  spelling: 'respect',
  definition_cn: '尊重（摘要）',
  markup_links: [],
  contentSource: null,
}

function draw(picked: InspectorWord | null, bookId: string | null) {
  // Without retries a refused request shows its failure at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ width: 320, height: 500 }}>
        <RelatedWords
          externalSelectedWord={picked}
          currentBookId={bookId}
          onClose={() => {}}
          audioControllerRef={null}
        />
      </div>
    </QueryClientProvider>,
  )
}

/**
 * The answer is a function called at each request, so a test can change what the next one gets
 * without a new stub.
 */
function serveWord(answer: () => FakeAnswer) {
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      if (endpoint.includes('sentence-zone')) return success(sampleSentenceZone())
      if (/frequencies|collocations/.test(endpoint)) return success([])
      return endpoint.includes('/word/respect') ? answer() : refusal(404, 'NOT_FOUND')
    }),
  )
}

afterEach(() => vi.unstubAllGlobals())

it('asks for a word, and for a book to read it in', async () => {
  draw(null, 'book')
  await expect.element(page.getByText('从中栏选择一个关联词')).toBeVisible()
  draw(respect, null)
  await expect.element(page.getByText('需要先选择一本词书')).toBeVisible()
  await page.getByRole('button', { name: '选择词书' }).click()
  expect(useBookSelectionStore.getState().stageOpen).toBe(true)
  // The store outlives the test, so the stage is closed by hand.
  useBookSelectionStore.getState().setStageOpen(false)
})

it('shows what the family told of a word whose details fail, and gets them on request', async () => {
  let answer = refusal(500, 'INTERNAL_ERROR')
  serveWord(() => answer)
  draw(respect, 'book')
  await expect.element(page.getByText('单词详情加载失败，已显示当前摘要。')).toBeVisible()
  await expect.element(page.getByText('尊重（摘要）')).toBeVisible()
  // The stub reads this variable anew, so the retry gets the full definition where the first
  // request got a 500.
  answer = success(sampleWordDetail('respect', { definition_cn: 'n. 尊重；v. 尊重' }))
  await page.getByRole('button', { name: '重试', exact: true }).click()
  await expect.element(page.getByText('n. 尊重；v. 尊重')).toBeVisible()
  // Text is matched in part, so this covers the longer message above too.
  expect(page.getByText('加载失败').elements()).toHaveLength(0)
})
