/*
 * Draws RecapWorkbench in a browser against a stubbed desktop host and checks two things: that
 * focus survives the change to a word that is still loading, and that one retry brings back a word
 * that failed in several places. Special answers go into the map before the word is drawn, because
 * the host looks there when the word is requested.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleSentenceZone, sampleWordDetail } from '@/ui/word/content/words.fixture'
import { RecapWorkbench } from './RecapWorkbench'

/** What the server says of a word in place of its usual answer. */
let answers: Map<string, FakeAnswer | Promise<FakeAnswer>>
/**
 * New for each test, so that no word read by an earlier test is found in its cache.
 */
let client: QueryClient

beforeEach(async () => {
  await page.viewport(1280, 800)
  answers = new Map()
  // Without retries a refusal shows as a failure at once, and networkMode 'always' runs the
  // queries even when the browser reports that it is offline.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  vi.stubGlobal(
    'desktop',
    fakeHost(({ endpoint }) => {
      if (endpoint.includes('sentence-zone')) return success(sampleSentenceZone())
      if (/frequencies|collocations/.test(endpoint)) return success([])
      // '/content/word/lost' gives the id 'lost'. An endpoint without a word ends as a 404.
      const [, id = ''] = /\/content\/word\/(\w+)/.exec(endpoint) ?? []
      return id ? (answers.get(id) ?? success(sampleWordDetail(id))) : refusal(404, 'NOT_FOUND')
    }),
  )
})
afterEach(() => vi.unstubAllGlobals())

const draw = (wordId: string) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <div className="h-dvh">
        <RecapWorkbench
          audioControllerRef={{ current: null }}
          sidebar={null}
          wordId={wordId}
          wordSpelling={wordId}
          sourceBookId="book"
          sourceDayNumber={1}
        />
      </div>
    </QueryClientProvider>,
  )

it('keeps the keyboard where it is while the next word is on its way', async () => {
  // Held open by the test, so the loading state lasts until the answer is resolved below.
  const answer = later<FakeAnswer>()
  answers.set('second', answer.promise)
  draw('first')
  await expect.element(page.getByText('first 的释义')).toBeVisible()
  const toggle = page.getByRole('button', { name: '隐藏辅助栏' })
  toggle.element().focus()
  draw('second')
  await expect.element(page.getByRole('status').getByText('单词详情加载中')).toBeInTheDocument()
  answer.resolve(success(sampleWordDetail('second')))
  await expect.element(page.getByText('second 的释义')).toBeVisible()
  await expect.element(toggle).toHaveFocus()
})

it('gets a word that failed from any of its places', async () => {
  answers.set('lost', refusal(500, 'INTERNAL_ERROR'))
  draw('lost')
  await expect.element(page.getByText('单词详情加载失败')).toBeVisible()
  const sentences = page.getByRole('region', { name: '句子区面板' })
  await expect.element(sentences.getByText('句子区加载失败')).toBeVisible()
  // From here the host gives its usual answer for 'lost', so the retry can succeed.
  answers.clear()
  await sentences.getByRole('button', { name: '重试' }).click()
  await expect.element(page.getByText('lost 的释义')).toBeVisible()
  await expect.element(sentences.getByText('这个词还没有句子')).toBeVisible()
})
