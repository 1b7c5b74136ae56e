/*
 * Draws the detail panel in a real browser against a fake host, and checks what the learner sees
 * and which requests are sent. Each test starts with a fresh query client, host and failure map; a
 * test makes a content fail by putting its id in the map, and lets it recover by clearing the map.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { sampleSentenceZone, sampleWordDetail } from '@/ui/word/content/words.fixture'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { VocabularyDetailPanel } from './VocabularyDetailPanel'

/**
 * Gives the entry a source book unless the fields, which are spread last, say otherwise.
 */
const entryOf = (spelling: string, fields: Partial<VocabularyItem> = {}) =>
  sampleEntry(spelling, { source_book_id: 'book', ...fields })

/**
 * An affix with all that the entry itself can tell, so these texts can be told apart from the
 * memory text, which only rootRecord holds.
 */
const prefix = entryOf('dis-', {
  target_type_id: 2,
  definition_cn: '分开',
  affix_type: 'prefix',
  origin: '来自拉丁语',
  related_words: [{ id: 'w1', spelling: 'distract' }],
})

const rootRecord = {
  id: 'dis-',
  spelling: 'dis-',
  root_type: 'prefix',
  meaning: '分开',
  memory_method: '一分为二',
  markup_links: [],
  vocabulary_id: 'entry-dis-',
  word_count: 1,
  quota_deferrals: [],
}

/** What the server says to reads of a content that are not answered as usual. */
let failures: Map<string, FakeAnswer>
let host: ReturnType<typeof fakeHost>
let client: QueryClient

beforeEach(async () => {
  await moveMouseAway()
  // Without retries a refused read shows its failure at once, and the network mode keeps queries
  // from pausing when the browser reports itself offline.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  failures = new Map()
  // The order of the checks counts: the content pattern has no end anchor, so it would also take
  // longer paths below a word. A path that fits nothing gets a 404. Failures are looked up at each
  // request, which is why clearing the map is enough for a retry to succeed.
  host = fakeHost(({ method, endpoint }) => {
    const path = endpoint.replace('/api/v1/user/', '')
    if (method === 'DELETE') return success({})
    if (path === 'vocabulary') return success({ id: 'entry-again' })
    if (path.startsWith('vocabulary/mnemonic-marks')) return success({ items: [] })
    if (path.includes('sentence-zone')) return success(sampleSentenceZone())
    if (/frequencies|collocations/.test(path)) return success([])
    const [, kind, id = ''] = /^content\/(word|root\/prefix)\/([\w-]+)/.exec(path) ?? []
    if (!kind) return refusal(404, 'NOT_FOUND')
    return failures.get(id) ?? success(kind === 'word' ? sampleWordDetail(id) : rootRecord)
  })
  vi.stubGlobal('desktop', host)
})
// Toasts live outside the drawn tree and would otherwise reach into the next test.
afterEach(() => {
  toast.dismiss()
  vi.unstubAllGlobals()
})

/**
 * The toaster is needed because the undo button stands in a toast. The client is shared by all
 * draws of a test, so content loaded by an earlier draw is still cached.
 */
const draw = (entry: VocabularyItem) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <Toaster />
      <div style={{ width: 360, height: 560 }}>
        <VocabularyDetailPanel entry={entry} onClose={() => {}} audioControllerRef={null} />
      </div>
    </QueryClientProvider>,
  )

/**
 * Compares only the end of the endpoint: 'user/vocabulary' finds additions, and not a path that
 * goes on with an entry id.
 */
const sentTo = (method: string, path: string) =>
  host.sent.filter((request) => request.method === method && request.endpoint.endsWith(path))

it('keeps nothing of one entry for the next, and gets a word that failed on request', async () => {
  failures.set('apple', refusal(500, 'INTERNAL_ERROR'))
  draw(entryOf('apple'))
  await expect.element(page.getByText('单词详情加载失败')).toBeVisible()
  // Nobody knows yet whether it has a sound.
  expect(toast.getHistory()).toEqual([])
  draw(entryOf('pear'))
  await expect.element(page.getByText('pear 的释义')).toBeVisible()
  // Neither the last word nor its failure may remain beside the new one.
  expect(page.getByText(/apple|加载失败/).elements()).toHaveLength(0)
  draw(entryOf('apple'))
  await expect.element(page.getByText('单词详情加载失败')).toBeVisible()
  // The server has to recover before the button is pressed, as the press sends the new request.
  failures.clear()
  await page.getByRole('button', { name: '重试', exact: true }).click()
  await expect.element(page.getByText('apple 的释义')).toBeVisible()
})

it.each([
  ['a word', entryOf('apple', { source_day_number: 3, source_side: 'review' }), 1],
  ['an affix', prefix, 2],
])('takes %s out of the notebook by key, and puts it back as it was', async (_what, entry, typeId) => {
  draw(entry)
  await expect.element(page.getByRole('button', { name: '从生词本移除' })).toBeEnabled()
  await userEvent.keyboard('s')
  await expect.element(page.getByRole('button', { name: '加入生词本' })).toBeEnabled()
  expect(sentTo('DELETE', `vocabulary/${entry.id}`)).toHaveLength(1)
  await page.getByRole('button', { name: '撤销' }).click()
  await expect.element(page.getByRole('button', { name: '从生词本移除' })).toBeEnabled()
  // The undo has to send the source as it was. For an entry without a day the spread adds nothing,
  // so neither day nor side may be in the body.
  expect(JSON.parse(sentTo('POST', 'user/vocabulary')[0]?.body ?? '')).toEqual({
    target_type_id: typeId,
    content_id: entry.content_id,
    source_book_id: 'book',
    ...(entry.source_day_number && { source_day_number: 3, source_side: 'review' }),
  })
})

it('takes a key for the entry that a quick learner has just reached', async () => {
  // Loads both words beforehand and ends on apple, so that the following step back to pear waits
  // for no request.
  for (const known of ['pear', 'apple']) {
    draw(entryOf(known))
    await expect.element(page.getByText(`${known} 的释义`)).toBeVisible()
  }
  draw(entryOf('pear'))
  // Sent in the same turn as the draw, with nothing awaited between, so the key can arrive while
  // apple's detail is still drawn.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 's', bubbles: true }))
  await expect.element(page.getByRole('button', { name: '加入生词本' })).toBeEnabled()
  // Exactly one removal, and for pear: a key taken by the outdated detail would name entry-apple.
  const removals = host.sent.filter(({ method }) => method === 'DELETE')
  expect(removals.map(({ endpoint }) => endpoint)).toEqual(['/api/v1/user/vocabulary/entry-pear'])
})

it('tells what an entry knows of an affix while its memory text fails, and gets that on request', async () => {
  failures.set('dis-', refusal(500, 'INTERNAL_ERROR'))
  draw(prefix)
  await expect.element(page.getByText('记忆内容加载失败')).toBeVisible()
  // These come from the entry, so a failed root lookup must not hide them.
  for (const known of ['分开', '来自拉丁语', 'distract'])
    await expect.element(page.getByText(known)).toBeVisible()
  failures.clear()
  await page.getByRole('button', { name: '重试', exact: true }).click()
  await expect.element(page.getByText('一分为二')).toBeVisible()
  // The way to the deeper content appears only once the root is loaded, from the same query that
  // the memory text uses.
  await expect.element(page.getByRole('button', { name: '深入学习' })).toBeVisible()
})
