/*
 * Browser tests that draw the learning settings before a fake host and check what the rows show,
 * what is sent and where the keyboard focus ends up. `drawPane` sets up the host, with a
 * `server.answer` that a test swaps in mid-run to refuse or hold back requests, and a `sent` log
 * of what was saved. Beside it, one observer on the document notes the rows whose saved badge
 * appears, and tests poll that list instead of looking for the badge itself.
 */
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { settingsSnapshot, useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { sampleArrangement } from '@/ui/session/endpoints/study.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { useSettingsPage } from '@/ui/settings/rows/use-settings-page'
import { LearningSettings } from './LearningSettings'

signInForEachTest()
beforeEach(() => page.viewport(800, 1000))

const bookId = '0a4f9c2e-6f0b-4c57-9d3a-1f2b3c4d5e6f'
const book = { id: bookId, name: '', target_exam: null, total_words: 1, lifecycle_status: 'ready' }

function Pane({ readQueue }: { readonly readQueue: () => Promise<unknown> }) {
  const { preferences, saveField } = useSettingsPage()
  useQuery({ queryKey: [...queryKeys.fsrsReviewQueueRoot(), bookId], queryFn: readQueue })
  return <LearningSettings preferences={preferences} onSaveField={(patch) => saveField('learning', patch)} />
}

/** Draws the pane before a server that keeps the settings of smart review. `answer` speaks first. */
function drawPane({ hasBook = true, readQueue = async (): Promise<unknown> => null } = {}) {
  const strength = { memory_strength: 'standard', chosen: false }
  const limits = sampleArrangement(bookId)
  const sent: string[] = []
  // Null lets a request through to the ordinary answers below. It is looked up at each request, so
  // replacing it affects the requests that come later.
  const server = { answer: (): FakeAnswer | Promise<FakeAnswer | null> | null => null }
  const host = fakeHost(async ({ endpoint, method, body }) => {
    const { book_id, ...change } = JSON.parse(body ?? '{}')
    // Logged before `answer` is asked, so saves that are held back or refused count too. With
    // `book_id` taken off, a limit of 70 is logged as '70'.
    if (method === 'PUT') sent.push(Object.values(change).join())
    const refused = await server.answer()
    if (refused) return refused
    if (endpoint.endsWith('/books')) return success({ books: [{ ...book, is_active: hasBook }] })
    // The change is written into `strength` or `limits` itself, so a later read gives what was
    // saved. A read has no body, hence no change to write.
    return success({ ...Object.assign(endpoint.includes('strength') ? strength : limits, change) })
  })
  vi.stubGlobal('desktop', host)
  // Drawing is a step of its own, so that a test can set `server.answer` before the first reads go
  // out.
  const draw = () =>
    drawOnPage(
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
        <Pane readQueue={readQueue} />
        <Toaster />
      </QueryClientProvider>,
    )
  return { server, sent, draw }
}

const radio = (group: string, name: string) =>
  page.getByRole('radiogroup', { name: group }).getByRole('radio', { name })
const dailyLimit = () => page.getByRole('spinbutton', { name: '每日复习量' })

/** The rows whose badge has shown. It shows only for a moment, which a busy computer may miss. */
const savedRows: (string | undefined)[] = []
// Started once for the whole run and never disconnected, as it watches the document and not the
// pane of one test.
new MutationObserver((changes) => {
  for (const { target } of changes) {
    // The change is reported on the badge, so the name of the row is found by walking up from
    // there.
    const row = target instanceof Element && target.closest<HTMLElement>('[data-settings-row-label]')
    if (row && target.ariaHidden === 'false') savedRows.push(row.dataset.settingsRowLabel)
  }
}).observe(document, { subtree: true, attributeFilter: ['aria-hidden'] })
// Emptied in place, because the observer keeps pushing to this same array.
beforeEach(() => void savedRows.splice(0))

it('saves the accent of words for their sound and their phonetics, and leaves that of sentences', async () => {
  drawPane().draw()
  await radio('单词发音', '英音').click()
  // Once the badge has shown, the save is done and the snapshot below can be read.
  await expect.poll(() => savedRows).toEqual(['单词发音'])
  expect(settingsSnapshot().learning).toMatchObject({
    word_accent: 'uk',
    pronunciation: 'uk',
    sentence_accent: 'us',
  })
  await radio('生词本取词顺序', '随机').click()
  await expect.element(radio('生词本取词顺序', '随机')).toBeChecked()
  // The whole group is compared, so a stray extra field would fail here.
  expect(settingsSnapshot().learning.vocabulary).toEqual({ word_order: 'random' })
})

it('offers the side columns only while they may be hidden, and then brings both back', async () => {
  drawPane().draw()
  const column = page.getByRole('switch', { name: '词根栏' })
  const hiding = page.getByRole('switch', { name: '允许隐藏学习页左右栏' })
  await expect.element(column).not.toBeInTheDocument()
  await hiding.click()
  await column.click()
  await expect.element(column).not.toBeChecked()
  await expect.element(page.getByRole('switch', { name: '长难句栏' })).toBeChecked()
  // Taking back the permission must also undo the hiding of the column, or it would stay hidden
  // with no switch to bring it back.
  await hiding.click()
  await expect.element(column).not.toBeInTheDocument()
  expect(useLocalPreferencesStore.getState().canvasColumns.rootHidden).toBe(false)
})

it('adds up quick steps of a daily limit, and says why the old one is back', async () => {
  const { server, sent, draw } = drawPane()
  draw()
  await expect.element(dailyLimit()).toBeEnabled()
  // This sends nothing by itself: the exact list checked below holds '70' alone.
  await dailyLimit().fill('60')
  await userEvent.keyboard('{Enter}')

  // Holds the save of 70 open, so that the next steps are taken while it is on its way.
  const first = later<null>()
  server.answer = () => first.promise
  await userEvent.keyboard('{ArrowUp}')
  await expect.poll(() => sent).toEqual(['70'])
  // The steps go on from the 70 shown, by ten at a time: 80, 90, 80, 70, 60.
  await userEvent.keyboard('{ArrowUp}{ArrowUp}{ArrowDown}{ArrowDown}{ArrowDown}')
  await expect.element(dailyLimit()).toHaveValue('60')
  expect(savedRows).toEqual([])
  // Set before the held save is let go, since the save that follows it asks `answer` again.
  server.answer = () => null
  first.resolve(null)
  await expect.poll(() => savedRows).toEqual(['每日复习量'])
  // The values in between were overtaken by newer ones before their turn came, so 60 is the one
  // save after 70.
  expect(sent).toEqual(['70', '60'])

  server.answer = () => refusal(500)
  // The step to 70 is refused, so the row falls back to the saved 60 and keeps the focus for
  // another try.
  await userEvent.keyboard('{ArrowUp}')
  await expect.element(page.getByText('保存失败')).toBeVisible()
  await expect.element(dailyLimit()).toHaveValue('60')
  await expect.element(dailyLimit()).toHaveFocus()
})

it('has no daily limits without a book', async () => {
  drawPane({ hasBook: false }).draw()
  await expect.element(radio('记忆强度', '标准')).toBeEnabled()
  await expect.element(dailyLimit()).toBeDisabled()
})

it('reads again what could not be read', async () => {
  const { server, draw } = drawPane()
  // Set before drawing, so that the first reads fail.
  server.answer = () => refusal(500)
  draw()
  // More than one row can offer a retry while the server refuses everything, hence the first.
  const retry = page.getByRole('button', { name: '读取失败，重试' }).first()
  await expect.element(retry).toBeVisible()
  await expect.element(radio('记忆强度', '牢固')).toBeDisabled()
  server.answer = () => null
  await retry.click()
  await expect.element(radio('记忆强度', '牢固')).toBeEnabled()
  // The arrow both moves to the next radio and chooses it, which is why a save follows.
  await userEvent.keyboard('{Tab}{Tab}{ArrowRight}')
  await expect.poll(() => savedRows).toEqual(['记忆强度'])
})

it('asks what to do with words of other modes, and keeps the keyboard there while it saves', async () => {
  const queues = [later<unknown>(), later<unknown>()]
  // The call under way is already counted, so the first read gets queue 0 and the second queue 1.
  // Further reads get null at once.
  const reads = vi.fn(() => queues[reads.mock.calls.length - 1]?.promise ?? Promise.resolve(null))
  drawPane({ readQueue: reads }).draw()
  queues[0]?.resolve(null)
  const skip = radio('今天在别的模式判过的词', '这一组里跳过')
  const again = radio('今天在别的模式判过的词', '照常再判一次')
  await expect.element(skip).not.toBeChecked()
  await expect.element(again).not.toBeChecked()
  await again.click()
  await expect.element(again).toBeChecked()
  // The save is not over until the second read of the queue is answered. Meanwhile the other
  // choice is disabled, while the chosen one keeps the focus.
  await expect.element(skip).toBeDisabled()
  await expect.element(again).toHaveFocus()
  queues[1]?.resolve(null)
  await expect.poll(() => savedRows).toEqual(['今天在别的模式判过的词'])
  // Works without a click because the focus never left the group.
  await userEvent.keyboard('{ArrowUp}')
  await expect.element(skip).toBeChecked()
})
