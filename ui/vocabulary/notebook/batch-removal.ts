import type { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { joinSceneReason } from '@/ui/core/failures/scene-reason'
import { formatCount } from '@/ui/core/phrases/numbers'
import { removeVocabularyBatch, restoreVocabularyBatch } from '@/ui/word/notebook/batch-requests'
import { patchVocabularyListCaches } from '@/ui/word/notebook/list-caches'
import { vocabularyFullListQuery } from '@/ui/word/notebook/list-queries'
import { invalidateMembership, invalidateMembershipBesideLists } from '@/ui/word/notebook/membership'
import { removalUndoTexts } from '@/ui/word/notebook/notebook-texts'
import { rememberEntries } from '@/ui/word/notebook/remembered-entries'
import { showUndoToast, UndoFailedError } from '@/ui/word/notebook/undo-toast'
import { isMasteredWord } from '@/ui/word/notebook/vocabulary-item'
import { failureWords, tellFailure } from './failure-words'

interface RemovalTexts {
  readonly title: string
  /** What is removed. */
  readonly noun: string
  readonly failureTitle: string
}

const chosenEntries: RemovalTexts = { title: '已移除生词', noun: '生词', failureTitle: '批量移除失败' }
const masteredWords: RemovalTexts = {
  title: '已移除已认识的生词',
  noun: '已判认识的生词',
  failureTitle: '移除已认识的生词失败',
}

async function restoreEntries(client: QueryClient, entryIds: readonly string[]): Promise<void> {
  const { success, restored_ids, error } = await restoreVocabularyBatch(entryIds)
  rememberEntries(client, restored_ids, true)
  void invalidateMembership(client)
  if (success === 0 && error !== undefined) throw error
  const left = entryIds.length - success
  if (left > 0) throw new UndoFailedError(`有 ${formatCount(left)} 条未能恢复，稍后重试。`)
}

/** The lists show it at once, and then fill the gaps: nothing else may be left on screen. */
function showRemoved(client: QueryClient, entryIds: readonly string[]): void {
  patchVocabularyListCaches(client, entryIds, { kind: 'remove' })
  rememberEntries(client, entryIds, false)
  const lists = { queryKey: queryKeys.vocabularyListPrefix(), type: 'active' } as const
  void client.refetchQueries(lists, { cancelRefetch: false })
  void invalidateMembershipBesideLists(client)
}

async function remove(
  client: QueryClient,
  entryIds: readonly string[],
  { title, noun, failureTitle }: RemovalTexts,
): Promise<number> {
  const { success, failed, removed_ids, error } = await removeVocabularyBatch(entryIds)
  let failure = error === undefined ? undefined : failureWords(error)
  if (failure === null) throw error

  // A server that doesn't name them has still taken them in their order.
  const removedIds = removed_ids ?? entryIds.slice(0, success + failed)
  showRemoved(client, removedIds)
  const left = entryIds.length - success
  const leftText = `有 ${formatCount(left)} 条未能移除`
  if (success > 0) {
    const removedText = `已移除 ${formatCount(success)} 条${noun}`
    showUndoToast({
      title: failure === undefined ? title : failureTitle,
      description: joinSceneReason(left > 0 ? `${removedText}，${leftText}` : removedText, failure),
      undoneTitle: removalUndoTexts.undoneTitle,
      undoFailedDescription: '未能恢复这些生词，稍后重试。',
      onUndo: () => restoreEntries(client, removedIds),
    })
  } else if (left > 0) {
    failure ??= `${leftText}，稍后重试。`
    toast.error(failureTitle, { description: failure })
  }
  if (failure !== undefined) throw new Error(failure, { cause: error })
  return left
}

/**
 * Gives how many the server has left in the notebook. Rejects, with a message for the learner, when it has left all or
 * when not all could be asked for; what is gone by then can be brought back all the same.
 */
export const removeEntries = (client: QueryClient, entryIds: readonly string[]): Promise<number> =>
  remove(client, entryIds, chosenEntries)

/** The same with every word that the learner has marked as known, in whatever list. */
export async function removeMasteredWords(client: QueryClient): Promise<number> {
  const everything = { ...vocabularyFullListQuery({}), staleTime: 0, meta: { errorHandledLocally: true } }
  const { items } = await client.fetchQuery(everything).catch((error: unknown) => {
    tellFailure(masteredWords.failureTitle, error)
    throw error
  })
  const entryIds = items.filter(isMasteredWord).map(({ id }) => id)
  // The figure that the learner went by was out of date, and is read anew all the same.
  if (entryIds.length === 0) toast('没有可移除的生词', { duration: 3000 })
  return remove(client, entryIds, masteredWords)
}
