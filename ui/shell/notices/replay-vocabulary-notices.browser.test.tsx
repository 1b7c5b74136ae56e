/*
 * Publishes replay receipts by hand and checks which of them make a cached word stale and which
 * also raise a toast, for learner 42 on a page with only the hook and the toaster. The last toast
 * has an action, which must send the removed entry's id to the host.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { toast } from 'sonner'
import { afterEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { testAnswer, testId, testItem } from '@/ui/core/outbox/outbox.fixture'
import { publishReplayReceipt } from '@/ui/core/outbox/replay-receipts'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { useReplayVocabularyNotices } from './use-replay-vocabulary-notices'

/**
 * Gives the hook a component to run in; what it reports is drawn by `Toaster`.
 */
function Notices() {
  useReplayVocabularyNotices()
  return null
}

// The toasts, the storage account and the stubbed host live outside React and would otherwise
// reach into a later test.
afterEach(() => {
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

const wordKey = queryKeys.wordDetail(testId(1), 'b')
const descriptions = () =>
  [...document.querySelectorAll('[data-description]')].map((element) => element.textContent)

it('tells of corrections that changed the notebook, only to the learner who made them', async () => {
  const host = fakeHost(() => success({ success_count: 1, failure_count: 0, restored_ids: [testId(7)] }))
  vi.stubGlobal('desktop', host)
  switchStorageAccount('42')
  const client = new QueryClient()
  // The word needs a cache entry first, as `getQueryState` gives undefined for an unknown key.
  client.setQueryData(wordKey, {})
  const isWordStale = () => client.getQueryState(wordKey)?.isInvalidated
  drawOnPage(
    <QueryClientProvider client={client}>
      <Notices />
      <Toaster />
    </QueryClientProvider>,
  )
  const added = { ...testAnswer(), auto_added_to_vocabulary: true }
  const removed = { ...testAnswer(), auto_removed_vocabulary_id: testId(7) }
  const accept = (fields: Parameters<typeof testItem>[1], response: typeof added | typeof removed) =>
    publishReplayReceipt({ kind: 'accepted', item: testItem(1, fields), response })

  // A receipt of learner 43 is dropped while 42 is active, so the word stays fresh.
  accept({ userId: '43', is_correction: true }, added)
  expect(isWordStale()).toBe(false)
  // An answer that is no correction makes the word stale but raises no toast: the list below holds
  // a single description.
  accept({}, added)
  expect(isWordStale()).toBe(true)
  accept({ is_correction: true }, added)
  await expect.poll(descriptions).toEqual(['这个词 已加入生词本'])
  accept({ is_correction: true, word_label: 'abandon' }, removed)
  await expect.poll(descriptions).toContain('abandon 已从生词本移除')
  // At once: the toast waits only so long.
  document.querySelector<HTMLElement>('[data-action]')?.click()
  await expect.element(page.getByText('已恢复到生词本')).toBeVisible()
  // Comparing the whole list proves that the restore is the only request sent.
  expect(host.sent.map(({ body }) => JSON.parse(body ?? ''))).toEqual([{ vocabulary_ids: [testId(7)] }])
})
