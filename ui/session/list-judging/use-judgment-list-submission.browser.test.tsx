/*
 * Runs the submission hook in a browser against a fake host, through a refused request, two
 * changes of scope and a successful retry. The first request fails and the next waits on a promise
 * that the test resolves, so the states in between can be observed. The order matters: the later
 * steps rely on the judgment that the first request left unconfirmed.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { toast } from 'sonner'
import { afterEach, expect, test, vi } from 'vitest'
import { ListJudgeRequest } from '@/shared/contracts/learning/judgment-lists'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import type { JudgmentListScope } from './judgment-list-scope'
import type { ListResultsListener } from './list-activity'
import { unconfirmedJudgmentsFact } from './unconfirmed-fact'
import { useJudgmentListSubmission } from './use-judgment-list-submission'

afterEach(() => {
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

test('a list shows what waits for the server, sends it again, and knows nothing of another list', async () => {
  // A new account id for each run keeps stored judgments of other runs out of the counts.
  switchStorageAccount(crypto.randomUUID())
  const retried = later<void>()
  const { sent, ...host } = fakeHost(async ({ body }, nth) => {
    if (nth === 0) return refusal(500, 'INTERNAL_ERROR')
    await retried.promise
    const { items } = ListJudgeRequest.parse(JSON.parse(body ?? ''))
    return success({ results: items.map(({ event_id }) => ({ event_id, status: 'applied' })) })
  })
  vi.stubGlobal('desktop', host)
  const client = new QueryClient()
  const { draw, last } = holdHook(
    ([scope, onResults]: Parameters<typeof useJudgmentListSubmission>) =>
      useJudgmentListSubmission(scope, onResults),
    (content) => (
      <StrictMode>
        <QueryClientProvider client={client}>{content}</QueryClientProvider>
      </StrictMode>
    ),
  )
  const show = (scope: JudgmentListScope | null, onResults: ListResultsListener = () => {}) =>
    draw([scope, onResults])
  const fact = () => unconfirmedJudgmentsFact(last(), () => '能力')
  const home: JudgmentListScope = { source: 'home_list', bookId: sampleId(900) }

  show(home)
  last().submit([{ wordId: sampleId(1), spelling: 'ability', judgment: 'recognized' }])
  await expect.poll(() => fact()?.label).toBe('1 个判断待确认')
  expect(fact()?.detail).toMatchObject({
    total: 1,
    groups: [{ label: '原因：服务器出错', words: [{ spelling: 'ability', meaning: '能力', tag: '认识' }] }],
    actions: [{ label: '重试', disabled: false }],
  })
  expect(last().isUnconfirmed(sampleId(1))).toBe(true)

  // The book is the same and only the source differs, which must be enough to hide the unconfirmed
  // judgment.
  show({ ...home, source: 'smart_review_list' })
  expect([last().activityKey, fact()]).toEqual([`smart_review_list:${home.bookId}`, null])
  show(null)
  expect(last().activityKey).toBeNull()

  const onResults = vi.fn<ListResultsListener>()
  show(home)
  last().retryUnconfirmed()
  // An equal scope in a new object must not disturb the retry under way, and its answer must reach
  // the listener that was passed last.
  show({ ...home }, onResults)
  // The retry has to be seen in flight before the promise is resolved; otherwise it could finish
  // between two polls.
  await expect.poll(() => last().isSubmitting).toBe(true)
  retried.resolve()
  await expect.poll(fact).toBeNull()
  expect(onResults).toHaveBeenCalledOnce()
  const [first, second] = sent.map(({ body }) => ListJudgeRequest.parse(JSON.parse(body ?? '')))
  expect(second?.items).toEqual(first?.items)
  // The retry repeats the same items, event ids included, under another session id.
  expect(second?.session_id).not.toBe(first?.session_id)
})
