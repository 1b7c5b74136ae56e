/*
 * Runs the notebook's changes against a fake host and a real query client. The tests follow an
 * addition, a removal and its undoing through what they touch: the request bodies, the set of
 * added words, the cached contents and the toast. Each test gets a new client and new changes,
 * while toasts are shared by the module, so only the newest one is looked at.
 */
import { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { beforeEach, expect, test, vi } from 'vitest'
import { isRecord } from '@/shared/contracts/values/record'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { createNotebookChanges } from './notebook-changes'

const word = { targetType: 'word', contentId: 'w1', label: 'abandon' } as const
/**
 * Stands for the view's own source; its values differ from those of the requests, so a body shows
 * which side a field came from.
 */
const elsewhere = { sourceBookId: 'b9', sourceDayNumber: 9, sourceSide: 'review' } as const
const entryRequest = { ...word, vocabularyId: 'e1', sourceBookId: 'b1' }

let client: QueryClient
let changes: ReturnType<typeof createNotebookChanges>

beforeEach(() => {
  client = new QueryClient()
  changes = createNotebookChanges(client)
})

/**
 * Replaces the global host, so a test can call it again to change the answers midway.
 */
function serve(respond: Parameters<typeof fakeHost>[0]) {
  const host = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  return host
}

/**
 * Removals use DELETE and don't show up here, so the list holds just what was added.
 */
const bodies = ({ sent }: ReturnType<typeof serve>) =>
  sent.filter(({ method }) => method === 'POST').map(({ body }) => JSON.parse(body ?? ''))

const newestToast = () => toast.getToasts().at(-1)

function pressAction() {
  const shown = newestToast()
  const action = shown && 'action' in shown ? shown.action : null
  // A toast's action may also be a rendered element, so its shape is checked before the press.
  if (!isRecord(action) || typeof action.onClick !== 'function') throw new Error('The toast has no action')
  action.onClick()
}

/**
 * One cached query for each kind of content that must turn stale when membership changes.
 */
const membership = {
  word: queryKeys.wordDetail('w1', 'b1'),
  root: queryKeys.rootFamilyOutline('r1', 'b1'),
  notebook: queryKeys.vocabularyStats(),
}

const isMembershipStale = () =>
  Object.values(membership).every((key) => client.getQueryState(key)?.isInvalidated)

// Runs after the hook above, whose new client it fills. Without data these queries would have no
// state that could be marked stale.
beforeEach(() => {
  for (const key of Object.values(membership)) client.setQueryData(key, {})
})

test('a word pressed twice is added once, from where the view stands', async () => {
  // Holding back the answer keeps the first addition pending while the second press comes.
  const answer = later<ReturnType<typeof success>>()
  const host = serve(() => answer.promise)
  const adding = changes.add({ ...word, sourceDayNumber: 2 }, { defaultSource: elsewhere })
  // The second press returns at once. `alreadyAdded` is still false, because the first has no
  // answer yet; after the answer the same press gives true.
  expect(await changes.add(word, {})).toEqual({ success: false, alreadyAdded: false })
  answer.resolve(success({ id: 'e1' }))
  expect(await adding).toEqual({ success: true, data: { id: 'e1' } })
  expect(await changes.add(word, {})).toEqual({ success: false, alreadyAdded: true })
  // A single body shows that one request was sent. Day 2 of the request wins over day 9 of the
  // view, while book and side, which the request lacks, come from the view.
  expect(bodies(host)).toEqual([
    {
      target_type_id: 1,
      content_id: 'w1',
      source_book_id: 'b9',
      source_day_number: 2,
      source_side: 'review',
    },
  ])
  expect(isMembershipStale()).toBe(true)
  expect(newestToast()).toMatchObject({ title: '已加入生词本', description: 'abandon 已加入生词本' })
})

test('an undone removal adds the word as it was, not as the view would', async () => {
  // Undoing gets the id 'e2' rather than 'e1', as it adds the word again instead of restoring the
  // old entry.
  const host = serve(({ method }) => success(method === 'DELETE' ? {} : { id: 'e2' }))
  const contentSource = {
    source_type: 'word',
    source_id: 'w0',
    source_field: 'relations',
    source_context_book_id: 'b1',
  } as const
  const onUndoSuccess = vi.fn()
  // Puts the word in the added set first, so the size of 0 after the removal means something.
  changes.markAdded(word)
  await changes.remove({ ...entryRequest, onUndoSuccess }, { defaultSource: { ...elsewhere, contentSource } })
  expect(changes.states.getState().added.size).toBe(0)
  expect(isMembershipStale()).toBe(true)
  pressAction()
  await vi.waitFor(() => expect(onUndoSuccess).toHaveBeenCalledWith({ id: 'e2' }))
  // Book 'b1' comes from the request and the content source from the view's default, but its day 9
  // and side 'review' must not appear.
  expect(bodies(host)).toEqual([
    { target_type_id: 1, content_id: 'w1', source_book_id: 'b1', ...contentSource },
  ])
  expect(changes.states.getState().added.size).toBe(1)
})

test('a recap says of its words what has become of them, without being read anew', async () => {
  const day = queryKeys.assaultModeWords('d1', 'study')
  const book = queryKeys.sweepModeWords('b1', 'study')
  // Builds both cached shapes: the day's recap holds its words directly, the book's holds them
  // under `words_by_day`. The second word must keep its null throughout, which shows that only the
  // changed word is touched.
  const recapsWith = (vocabulary_id: string | null) => {
    const words = [
      { word_id: 'w1', vocabulary_id },
      { word_id: 'w2', vocabulary_id: null },
    ]
    return [{ words }, { words_by_day: [{ words }] }]
  }
  const recaps = () => [day, book].map((key) => client.getQueryData(key))
  const [ofDay, ofBook] = recapsWith(null)
  client.setQueryData(day, ofDay)
  client.setQueryData(book, ofBook)

  serve(({ method }) => success(method === 'DELETE' ? {} : { id: 'e2' }))
  await changes.add(word, {})
  expect(recaps()).toEqual(recapsWith('e2'))
  await changes.remove(entryRequest, {})
  expect(recaps()).toEqual(recapsWith(null))
  // Pressing undo must write the new id back into both recaps. That happens after the press
  // returns, hence the wait.
  pressAction()
  await vi.waitFor(() => expect(recaps()).toEqual(recapsWith('e2')))
})

test.each([
  ['addition', () => changes.add(word, {}), '添加失败'],
  ['removal', () => changes.remove(entryRequest, {}), '移除失败'],
])('after a refused %s the word can be pressed again', async (_name, change, title) => {
  // The refusal's own message must reach both the caller and the toast, in place of a default
  // description.
  serve(() => refusal(429, 'RATE_LIMITED', { message: '太快了' }))
  await expect(change()).rejects.toThrow('太快了')
  expect(newestToast()).toMatchObject({ title, description: '太快了' })
  serve(() => success({ id: 'e1' }))
  // Succeeds only if the failed attempt left nothing behind that holds up the next one.
  expect(await change()).toMatchObject({ success: true })
})
