/*
 * Runs the batch removals against a fake host and compares four things: the promise the caller
 * gets, the toasts, the cached list and the invalidation of other cached content. The host answers
 * by the number of the call, so a test can let one part of a batch succeed and the next fail. Undo
 * is tested by pressing the action of the toast that a removal has left.
 */
import { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isRecord } from '@/shared/contracts/values/record'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import { removeEntries, removeMasteredWords } from './batch-removal'

/**
 * Enough for two calls, of 100 and 50 entries, so that one can succeed and the other fail.
 */
const entryIds = Array.from({ length: 150 }, (_, nth) => `e${nth}`)
const list = queryKeys.vocabularyList({})
/**
 * Stands for content outside the lists that has to be invalidated as well.
 */
const wordOnScreen = queryKeys.wordDetail('w1')
const broken = refusal(503, 'SERVICE_UNAVAILABLE')

let client: QueryClient
beforeEach(() => {
  client = new QueryClient()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  client.setQueryData(list, { items: entryIds.map((id) => ({ id })), total: 150 })
  client.setQueryData(wordOnScreen, {})
})
afterEach(() => {
  toast.dismiss()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

/** Changes all entries but the first `fails` of each call; another answer takes the place of the call with its number. */
function serve(fails: number, answers: Readonly<Record<number, FakeAnswer | undefined>> = {}) {
  const host = fakeHost(({ body, endpoint }, nth) => {
    const ids: readonly string[] = JSON.parse(body ?? '').vocabulary_ids
    // With fails at 40, the call of 100 changes 60 and the call of 50 changes 10: 70 in all, with
    // 80 left.
    const changed = ids.slice(fails)
    const name = endpoint.endsWith('restore') ? 'restored_ids' : 'removed_ids'
    const counts = { success_count: changed.length, failure_count: ids.length - changed.length }
    return answers[nth] ?? success({ ...counts, [name]: changed })
  })
  vi.stubGlobal('desktop', host)
  return host
}

/**
 * Reduces each toast to title, description and action label. The extra array is needed because
 * flatMap flattens one level; toasts without a title drop out.
 */
const told = () =>
  toast.getToasts().flatMap((shown) => {
    if (!('title' in shown)) return []
    // The title of an undo stands inside its countdown.
    const title =
      isRecord(shown.title) && isRecord(shown.title.props) ? shown.title.props.children : shown.title
    return [
      [
        title,
        shown.description,
        'action' in shown && isRecord(shown.action) ? shown.action.label : undefined,
      ],
    ]
  })

function pressUndo() {
  const shown = toast.getToasts().find((entry) => 'action' in entry && entry.action)
  const action = shown && 'action' in shown ? shown.action : null
  // Throws rather than doing nothing, so a missing undo can't pass for one that was pressed.
  if (!isRecord(action) || typeof action.onClick !== 'function') throw new Error('Nothing can be undone')
  action.onClick()
}

// A number as outcome is what the promise resolves with, a string the message it rejects with. A
// removal that breaks off halfway does both: it rejects, and still offers to undo the 100 entries
// that are gone.
test.each([
  {
    name: 'all are gone',
    fails: 0,
    outcome: 0,
    says: ['已移除生词', '已移除 150 条生词', '撤销'],
    left: 0,
  },
  {
    name: 'some are refused',
    fails: 40,
    outcome: 80,
    says: ['已移除生词', '已移除 70 条生词，有 80 条未能移除', '撤销'],
    left: 80,
  },
  {
    name: 'all are refused',
    fails: 100,
    outcome: '有 150 条未能移除，稍后重试。',
    says: ['批量移除失败', '有 150 条未能移除，稍后重试。', undefined],
    left: 150,
  },
  {
    name: 'the second call fails',
    fails: 0,
    answers: { 1: broken },
    outcome: '服务器暂时无法响应，一般很快恢复',
    says: ['批量移除失败', '已移除 100 条生词，有 50 条未能移除，服务器暂时无法响应，一般很快恢复', '撤销'],
    left: 50,
  },
  {
    name: 'no call gets through',
    fails: 0,
    answers: { 0: broken },
    outcome: '服务器暂时无法响应，一般很快恢复',
    says: ['批量移除失败', '服务器暂时无法响应，一般很快恢复', undefined],
    left: 150,
  },
])(
  'when $name, learner, caller and lists hear of just that',
  async ({ fails, answers, outcome, says, left }) => {
    serve(fails, answers)
    // Turns a rejection into its message, so that one comparison serves both kinds of outcome.
    const removal = removeEntries(client, entryIds).catch((error: Error) => error.message)
    expect(await removal).toBe(outcome)
    expect(told()).toEqual([says])
    // Only entries that were really removed may leave the cached list: 150 less 70 gives 80.
    expect(client.getQueryData(list)).toMatchObject({ total: left })
    expect(client.getQueryState(list)?.isInvalidated).toBe(true)
    // Holds for the rows where nothing was removed, too.
    expect(client.getQueryState(wordOnScreen)?.isInvalidated).toBe(true)
  },
)

// When the second call fails, 100 are back and the toast counts the other 50. When the first
// fails, nothing is back and the general text is shown.
test.each([
  ['all come back', {}, ['已恢复到生词本', undefined, undefined]],
  ['the second call fails', { 1: broken }, ['撤销失败', '有 50 条未能恢复，稍后重试。', '重试']],
  ['none comes back', { 0: broken }, ['撤销失败', '未能恢复这些生词，稍后重试。', '重试']],
])('an undo restores what was removed, and tells when %s', async (_name, answers, says) => {
  serve(0)
  await removeEntries(client, entryIds)
  // Setting the data clears the invalidated mark, so the check at the end can only be met by the
  // undo.
  client.setQueryData(wordOnScreen, {})
  // A new host takes over before the undo, so its record of requests holds nothing of the removal.
  const { sent } = serve(0, answers)
  pressUndo()
  // Pressing the action doesn't wait for the restore, so the toast has to be waited for.
  await vi.waitFor(() => expect(told()).toContainEqual(says))
  expect(entryIds).toEqual(expect.arrayContaining(JSON.parse(sent[0]?.body ?? '').vocabulary_ids))
  expect(client.getQueryState(wordOnScreen)?.isInvalidated).toBe(true)
})

test('a learner who signs out meanwhile leaves nothing to the next one', async () => {
  // The first 100 are removed before the session turns out to be revoked. The removal then rejects
  // before any toast is made, so not even an undo is offered.
  serve(0, { 1: refusal(403, 'SESSION_REVOKED') })
  await expect(removeEntries(client, entryIds)).rejects.toThrow()
  expect(told()).toEqual([])
})

test('only words that are known are tidied away, wherever they stand', async () => {
  // Only the first may go: the second is marked as known but is no word, and the third is a word
  // not marked as known.
  const entries = [
    sampleEntry('known', { is_mastered: true }),
    sampleEntry('known-', { target_type_id: 4, is_mastered: true }),
    sampleEntry('new'),
  ]
  // Answers a GET with the whole list on one page, and anything else as the removal of the known
  // word.
  const serveList = (items: readonly object[]) => {
    const host = fakeHost(({ method }) =>
      success(
        method === 'GET'
          ? { items, total: items.length, cursor: null, hasMore: false }
          : { success_count: 1, failure_count: 0, removed_ids: ['entry-known'] },
      ),
    )
    vi.stubGlobal('desktop', host)
    return host
  }
  const { sent } = serveList(entries)
  await removeMasteredWords(client)
  // One read without a body, then one removal that names the known word alone.
  expect(sent.map(({ body }) => body)).toEqual([null, '{"vocabulary_ids":["entry-known"]}'])
  expect(told()).toEqual([['已移除已认识的生词', '已移除 1 条已判认识的生词', '撤销']])

  toast.dismiss()
  // Without the first entry nothing is left to remove.
  const later = serveList(entries.slice(1))
  await removeMasteredWords(client)
  // The list is read again although it is cached, and an empty selection sends no removal.
  expect(later.sent).toHaveLength(1)
  expect(told()).toEqual([['没有可移除的生词', undefined, undefined]])
})
