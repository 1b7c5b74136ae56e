/*
 * Tests WordExamplesTable in a browser against a fake server. `serve` stubs the `desktop` global
 * with a host and returns it, so that a test can read what was sent; it has to run before `draw`.
 * `draw` puts the table into a dialog of fixed size, because the word keys follow the focused row
 * only inside a dialog. Each test gets a QueryClient of its own, and preferences, toasts, globals
 * and local storage are put back afterwards.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { sampleWordDetail } from '@/ui/word/content/words.fixture'
import { createNotebookChanges } from '@/ui/word/notebook/notebook-changes'
import { rememberEntries } from '@/ui/word/notebook/remembered-entries'
import type { RootSectionPage } from './root-family'
import { WordExamplesTable, type WordExamplesTableProps } from './WordExamplesTable'

beforeEach(moveMouseAway)

/**
 * Taken once as the module loads, before a test can change a setting, and merged back after each
 * test.
 */
const preferences = useLocalPreferencesStore.getState()
afterEach(() => {
  useLocalPreferencesStore.setState(preferences)
  toast.dismiss()
  vi.unstubAllGlobals()
  localStorage.clear()
})

interface MarksBody {
  readonly word_ids?: readonly string[]
  readonly items?: readonly { readonly word_id: string }[]
}

const seenAt = '2026-01-01T00:00:00Z'

/** A server that keeps the analysis marks of the root "spect". */
function serve(seen: readonly string[] = []) {
  // Belongs to one call of `serve`, so a mark that a PUT adds is found by the later reads of the
  // same test.
  const marked = new Set(seen)
  const host = fakeHost(({ method, endpoint, body }) => {
    const { word_ids: asked = [], items: changed = [] }: MarksBody = JSON.parse(body ?? '{}')
    // Answers whatever the method is. The id 'entry' comes back in the notebook test, which
    // forgets and restores it.
    if (endpoint === '/api/v1/user/vocabulary') return success({ id: 'entry' })
    if (method === 'PUT') {
      for (const { word_id } of changed) marked.add(word_id)
      return success({ items: changed.map(({ word_id }) => ({ word_id, root_id: 'spect', seen: true })) })
    }
    if (endpoint.includes('word-analysis-seen')) {
      // A word without a mark is left out rather than sent as false: with w1 marked, asking for w0
      // to w3 gives w1 alone.
      const items = asked.filter((id) => marked.has(id))
      return success({ items: items.map((word_id) => ({ word_id, root_id: 'spect', seen_at: seenAt })) })
    }
    // One body for the remaining requests: it suits those that read a list as well as the one for
    // the audio.
    return success({ items: [], audio_url: null })
  })
  vi.stubGlobal('desktop', host)
  return host
}

/**
 * For nth = 2 this is the word "word2" with the id w2, and the second line of its markup holds the
 * analysis "看法2". The tests look for these names and ids.
 */
const example = (nth: number): MarkupTextBlock => ({
  id: `item${nth}`,
  display_text: null,
  pronunciation: '/wɜːd/',
  raw_markup: `[[word${nth}]] n. 词\n词根词缀分析：看法${nth}`,
  order_index: nth,
  markup_links: [{ target_identifier: `word${nth}`, target_type: 'word', target_id: `w${nth}` }],
})
const pageOf = (first: number, count: number): RootSectionPage => ({
  items: Array.from({ length: count }, (_, index) => example(first + index)),
})

let client: QueryClient
beforeEach(() => {
  // Retries are off so that a failing query ends at once instead of holding up the test.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
})

function draw(props: Partial<WordExamplesTableProps>) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <div role="dialog" aria-label="词根" style={{ width: 900, height: 500 }}>
        <WordExamplesTable
          pages={[pageOf(0, 4)]}
          rootId="spect"
          currentBookId={null}
          onWordClick={() => {}}
          {...props}
        />
      </div>
    </QueryClientProvider>,
  )
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const row = (word: string) => page.getByRole('row', { name: word, exact: true })

it('marks of the selected words only those that need it', async () => {
  const { sent } = serve(['w1'])
  draw({})
  await button('进入选择模式').click()
  for (const word of ['word0', 'word1', 'word2']) {
    await page.getByRole('checkbox', { name: `选择 ${word}` }).click()
  }
  // Of the three chosen words w1 is marked already, so one mark can be taken away and two can be
  // added. The request has to carry w0 and w2 alone.
  await expect.element(button('取消选中的 1 条分析标记')).toBeVisible()
  await button('为选中的 2 条添加分析标记').click()
  await expect.element(button('取消选中的 3 条分析标记')).toBeVisible()
  await expect.element(button('为选中的 0 条添加分析标记')).toBeDisabled()
  const put: MarksBody = JSON.parse(sent.find(({ method }) => method === 'PUT')?.body ?? '')
  expect(put.items?.map((item) => item.word_id)).toEqual(['w0', 'w2'])

  await button('完成选择').click()
  await expect.element(button('取消word2的分析标记')).toHaveAttribute('aria-pressed', 'true')
})

it('keeps the marks of its first words while it grows', async () => {
  serve(['w1'])
  const pages = [pageOf(0, 4)]
  draw({ pages })
  // The label of a row's image begins with the state of its mark, up to the first full-width
  // comma.
  const marks = () =>
    page
      .getByRole('img')
      .elements()
      .map(({ ariaLabel }) => ariaLabel?.split('，')[0])
  const known = ['未打分析标记', '已打分析标记', '未打分析标记', '未打分析标记']
  await expect.poll(marks).toEqual(known)
  draw({ pages: [...pages, pageOf(4, 1)] })
  // Read at once and not polled: the first four marks mustn't turn unknown even for a moment while
  // those of the longer list are fetched.
  expect(marks().slice(0, 4)).toEqual(known)
})

it('gives the word keys to the row with the focus, and remembers what they did once it has scrolled away', async () => {
  const { sent } = serve()
  draw({ height: 'full', pages: [pageOf(0, 60)] })
  const asked = () => sent.map(({ method, endpoint }) => `${method} ${endpoint.split('?')[0]}`)
  await row('word1').click({ position: { x: 600, y: 10 } })
  // The keys act on the row around the focused element, so the focus has to be in this row before
  // they are pressed.
  row('word1').element().focus()
  await userEvent.keyboard(' ')
  await expect.poll(asked).toContain('GET /api/v1/user/content/word/w1/phonetic-audio')
  await userEvent.keyboard('s')
  await expect.element(button('将word1从生词本移除')).toBeInTheDocument()

  const viewport = document.querySelector('[data-scroll-view-viewport]')
  viewport?.scrollTo({ top: 9999, behavior: 'instant' })
  // The row has to leave the page first. When it comes back it is mounted anew, so its bookmark
  // shows that the change was remembered outside of the row.
  await expect.element(row('word1')).not.toBeInTheDocument()
  viewport?.scrollTo({ top: 0, behavior: 'instant' })
  await expect.element(button('将word1从生词本移除')).toBeInTheDocument()
})

it('says of a word whether it is in the notebook, whoever put it there or took it out', async () => {
  serve()
  draw({})
  const bookmarked = button('将word1从生词本移除')
  const free = button('将word1加入生词本')
  await expect.element(free).toBeInTheDocument()
  // A word detail that arrives in the cache with a notebook id has to turn the button over,
  // without a press on it.
  client.setQueryData(queryKeys.wordDetail('w1'), sampleWordDetail('w1', { vocabulary_id: 'known' }))
  await expect.element(bookmarked).toBeInTheDocument()

  const word = { targetType: 'word', contentId: 'w1', vocabularyId: 'known' } as const
  await createNotebookChanges(client).remove(word, {})
  await expect.element(free).toBeInTheDocument()
  await createNotebookChanges(client).add(word, {})
  await expect.element(bookmarked).toBeInTheDocument()
  // The word was just added again and got the id 'entry' from the server, so forgetting or
  // restoring that id has to reach its row.
  rememberEntries(client, ['entry'], false)
  await expect.element(free).toBeInTheDocument()
  rememberEntries(client, ['entry'], true)
  await expect.element(bookmarked).toBeInTheDocument()
})

it('is one row for the Tab key, and the arrow keys lead to the others', async () => {
  serve()
  draw({ height: 'full', pages: [pageOf(0, 60)] })
  await expect.element(button('将word0加入生词本')).toBeInTheDocument()
  row('word0').element().focus()
  // A press that comes before the list has drawn its next row does nothing.
  for (let nth = 1; nth <= 20; nth += 1) {
    await userEvent.keyboard('{ArrowDown}')
    await expect.element(row(`word${nth}`)).toHaveFocus()
  }
  // The focus is on word20 by now. Tab mustn't leave that row for another, or ArrowUp wouldn't
  // lead to word19.
  await userEvent.keyboard('{Tab}{ArrowUp}')
  await expect.element(row('word19')).toHaveFocus()
  const isInTable = () => document.activeElement?.closest('[role=table]') != null
  // Six presses have to be enough to leave the table. If each row were a Tab stop, the focus would
  // still be among the rows.
  for (let presses = 0; presses < 6 && isInTable(); presses++) await userEvent.keyboard('{Tab}')
  expect(isInTable()).toBe(false)
})

it('opens the analyses that the learner wants open', async () => {
  serve()
  const { learning } = preferences
  useLocalPreferencesStore.setState({ learning: { ...learning, expand_word_example_analysis: false } })
  draw({})
  const open = () => document.querySelectorAll('[data-slot="word-example-analysis"]').length
  expect(open()).toBe(0)
  await row('word2').click({ position: { x: 600, y: 10 } })
  await expect.poll(open).toBe(1)
  await expect.element(page.getByText('看法2')).toBeVisible()
  // Another root forgets what was opened by hand, so nothing stays open here although the pages
  // are the same.
  draw({ rootId: 'other' })
  expect(open()).toBe(0)
  useLocalPreferencesStore.setState({ learning })
  // With the setting from the start of the tests back in place, all four rows open, as each has an
  // analysis.
  await expect.poll(open).toBe(4)
})
