/*
 * Takes the selection bar through a bulk removal that fails in part, is undone from a toast and
 * then confirmed again, by keyboard throughout. The fake host decides by the number of the request
 * which one fails and which one waits. A small notebook holds the selection and an empty section
 * that stands in for the list, so that the focus has somewhere to return to.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { toast } from 'sonner'
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { SelectionActionBarScope } from '@/ui/kit/selection/SelectionActionBarScope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { VocabularySelectionBar } from './VocabularySelectionBar'

// Toasts, the stubbed host and the silenced console are all global and would reach into a later
// test.
afterEach(() => {
  toast.dismiss()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const client = new QueryClient()
/**
 * One more than the 100 ids that the request to restore carries further down.
 */
const everything = new Set(Array.from({ length: 101 }, (_, nth) => `e${nth}`))

function Notebook() {
  const listRef = useRef<HTMLDivElement>(null)
  const [selectedIds, setSelectedIds] = useState<ReadonlySet<string>>(everything)
  return (
    <SelectionActionBarScope
      onReturnFocus={() => listRef.current?.focus()}
      bar={
        <VocabularySelectionBar
          selectedIds={selectedIds}
          selectedWordIds={[]}
          itemTypes="affix"
          capacity={101}
          onStartStudy={() => {}}
          studyDisabledReason={undefined}
          onClearSelection={() => setSelectedIds(new Set())}
        />
      }
    >
      <section ref={listRef} aria-label="生词列表" tabIndex={-1} style={{ height: 300 }} />
    </SelectionActionBarScope>
  )
}

test('a removal that fails half way stays open for the rest, which the keyboard then removes', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const lastAnswer = later<ReturnType<typeof success>>()
  // The same answer serves removing and restoring, since it names the ids it was sent under both
  // keys.
  const host = fakeHost(({ body }, nth) => {
    const { vocabulary_ids } = JSON.parse(body ?? '')
    if (nth === 1) return refusal(503, 'SERVICE_UNAVAILABLE')
    const answer = success({
      success_count: vocabulary_ids.length,
      failure_count: 0,
      removed_ids: vocabulary_ids,
      restored_ids: vocabulary_ids,
    })
    // Holding this answer back keeps the removal running, so that Escape can be tried in the
    // meantime.
    return nth === 3 ? lastAnswer.promise.then(() => answer) : answer
  })
  vi.stubGlobal('desktop', host)
  await moveMouseAway()
  drawOnPage(
    <QueryClientProvider client={client}>
      <Notebook />
      <Toaster />
    </QueryClientProvider>,
  )
  await expect
    .element(page.getByRole('button', { name: '复习所选' }))
    .toHaveAccessibleDescription('词根词缀不参与判断复习；当前范围里没有单词。')

  // Focused by script, then pressed by key, so that no pointer takes part.
  page.getByRole('button', { name: '移除选中的 101 条生词' }).element().focus()
  await userEvent.keyboard('{Enter}')
  const dialog = page.getByRole('alertdialog')
  await expect.element(dialog).toHaveAccessibleDescription(/^将移除 101 个词根词缀；/)
  const confirm = dialog.getByRole('button', { name: '确认移除' })
  // The dialog starts on the button that does no harm; an Enter too many removes nothing.
  await expect.element(dialog.getByRole('button', { name: '取消' })).toHaveFocus()
  await userEvent.tab()
  await expect.element(confirm).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('批量移除失败')).toBeVisible()

  // What is gone can be restored while the dialog waits.
  await userEvent.keyboard('{Alt>}t{/Alt}')
  await userEvent.tab()
  await userEvent.tab()
  await expect.element(page.getByRole('button', { name: '撤销' })).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('已恢复到生词本')).toBeVisible()
  // Of the 101 entries only the 100 that were really removed are sent back.
  expect(JSON.parse(host.sent.at(-1)?.body ?? '').vocabulary_ids).toHaveLength(100)

  // After the undo the focus is back on the confirm button without another key.
  await expect.element(confirm).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await vi.waitFor(() => expect(host.sent.filter(({ method }) => method === 'POST')).toHaveLength(5))
  // An answer is still due, so Escape must leave the dialog open.
  await userEvent.keyboard('{Escape}')
  await expect.element(dialog).toBeVisible()
  // The value is ignored: the host's `then` puts its own answer in place of it.
  lastAnswer.resolve(success({}))
  await expect.element(dialog).not.toBeInTheDocument()
  await expect.element(page.getByRole('region', { name: '生词列表' })).toHaveFocus()
})
