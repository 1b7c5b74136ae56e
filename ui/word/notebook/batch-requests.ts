import { PAGE_MAX_100 } from '@/shared/contracts/learning/limits'
import { AnyBatchRemoval, BatchRestoration } from '@/shared/contracts/notebook/changes'
import { apiData } from '@/ui/core/api/api-data'
import { unreadableAnswer } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { slicesOf } from '@/ui/core/api/slices'
import { entryPath, VOCABULARY } from './entry-requests'

/** What became of many entries; the server may fail some of them and change the others. */
interface BatchResult {
  readonly success: number
  readonly failed: number
}

export interface VocabularyBatchRemoval extends BatchResult {
  /** Missing when the server did not name them all. */
  readonly removed_ids?: readonly string[]
}

export interface VocabularyBatchRestoration extends BatchResult {
  readonly restored_ids: readonly string[]
}

const batchOf = (entryIds: readonly string[]) => ({
  method: 'POST',
  body: JSON.stringify({ vocabulary_ids: entryIds }),
})

/**
 * Removes the entries, so many at a time; those before a failure stay removed. Like every change of the notebook it
 * calls for `invalidateMembership`, which is the caller's.
 */
export async function removeVocabularyBatch(entryIds: readonly string[]): Promise<VocabularyBatchRemoval> {
  let success = 0
  let failed = 0
  let removed_ids: readonly string[] | undefined = []
  for (const slice of slicesOf(entryIds, PAGE_MAX_100)) {
    const answer = await apiData(
      AnyBatchRemoval,
      '批量移除生词',
      `${VOCABULARY}/batch/remove`,
      batchOf(slice),
    )
    success += answer.success_count ?? answer.success ?? 0
    failed += answer.failure_count ?? answer.failed ?? 0
    removed_ids = removed_ids && answer.removed_ids && [...removed_ids, ...answer.removed_ids]
  }
  return { success, failed, ...(removed_ids && { removed_ids }) }
}

/** Brings removed entries back as they were, in the same way. */
export async function restoreVocabularyBatch(
  entryIds: readonly string[],
): Promise<VocabularyBatchRestoration> {
  let success = 0
  let failed = 0
  const restored_ids: string[] = []
  for (const slice of slicesOf(entryIds, PAGE_MAX_100)) {
    const answer = await apiData(
      BatchRestoration,
      '批量恢复生词',
      `${VOCABULARY}/batch/restore`,
      batchOf(slice),
    )
    success += answer.success_count
    failed += answer.failure_count
    restored_ids.push(...answer.restored_ids)
  }
  return { success, failed, restored_ids }
}

/** The learner knows the word of this entry. */
export async function markVocabularyMastered(entryId: string): Promise<void> {
  const answer = await apiRequest(`${entryPath(entryId)}/master`, { method: 'PATCH' })
  // Something answered that isn't the API.
  if (answer.code !== 0) throw unreadableAnswer(answer, '标记为认识失败')
}
