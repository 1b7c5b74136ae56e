import type { z } from '@/shared/contracts/content/schema'
import { PAGE_MAX_100 } from '@/shared/contracts/learning/limits'
import { AnyBatchRemoval, BatchRestoration } from '@/shared/contracts/notebook/changes'
import { apiData } from '@/ui/core/api/api-data'
import { apiRequest } from '@/ui/core/api/request'
import { slicesOf } from '@/ui/core/api/slices'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { entryPath, VOCABULARY } from './entry-requests'
import { fetchAllVocabulary } from './list-requests'

/** What became of many entries; the server may fail some of them and change the others. */
interface BatchResult {
  readonly success: number
  readonly failed: number
  /** Why the entries after these were not changed. */
  readonly error?: unknown
}

export interface VocabularyBatchRemoval extends BatchResult {
  /** Missing when the server did not name them all. */
  readonly removed_ids?: readonly string[]
}

export interface VocabularyBatchRestoration extends BatchResult {
  readonly restored_ids: readonly string[]
}

/** Sends the entries so many at a time. The first request that fails ends it; what was done before stands. */
async function sendBatch<Form extends z.ZodType>(
  form: Form,
  operation: string,
  path: string,
  entryIds: readonly string[],
): Promise<{ readonly answers: readonly z.output<Form>[]; readonly error?: unknown }> {
  const answers: z.output<Form>[] = []
  for (const slice of slicesOf(entryIds, PAGE_MAX_100)) {
    const body = JSON.stringify({ vocabulary_ids: slice })
    try {
      answers.push(await apiData(form, operation, `${VOCABULARY}/batch/${path}`, { method: 'POST', body }))
    } catch (error) {
      return { answers, error }
    }
  }
  return { answers }
}

const sumOf = (counts: readonly number[]) => counts.reduce((sum, count) => sum + count, 0)

/** Those that the notebook no longer lists; none when it can't be read. */
async function missingAmong(entryIds: readonly string[]): Promise<readonly string[]> {
  try {
    const { items } = await fetchAllVocabulary({})
    const listed = new Set(items?.map(({ id }) => id))
    return entryIds.filter((id) => !listed.has(id))
  } catch {
    return []
  }
}

/**
 * Removes the entries; never rejects, for those before a failure stay removed. Like every change of the notebook it
 * calls for `invalidateMembership`, which is the caller's.
 */
export async function removeVocabularyBatch(entryIds: readonly string[]): Promise<VocabularyBatchRemoval> {
  const { answers, error } = await sendBatch(AnyBatchRemoval, '批量移除生词', 'remove', entryIds)
  const unanswered = entryIds.slice(answers.length * PAGE_MAX_100)
  // Only a refusal says for certain that nothing was done.
  const isRefused = (httpStatusOf(error) ?? 500) < 500
  const gone = error === undefined || isRefused ? [] : await missingAmong(unanswered)
  const named = answers.flatMap(({ removed_ids }) => (removed_ids ? [removed_ids] : []))
  return {
    success: sumOf(answers.map((answer) => answer.success_count ?? answer.success ?? 0)) + gone.length,
    failed: sumOf(answers.map((answer) => answer.failure_count ?? answer.failed ?? 0)),
    ...(named.length === answers.length && { removed_ids: [...named.flat(), ...gone] }),
    ...(gone.length < unanswered.length && { error }),
  }
}

/** Brings removed entries back as they were, in the same way. */
export async function restoreVocabularyBatch(
  entryIds: readonly string[],
): Promise<VocabularyBatchRestoration> {
  const { answers, ...ending } = await sendBatch(BatchRestoration, '批量恢复生词', 'restore', entryIds)
  return {
    success: sumOf(answers.map(({ success_count }) => success_count)),
    failed: sumOf(answers.map(({ failure_count }) => failure_count)),
    restored_ids: answers.flatMap(({ restored_ids }) => restored_ids),
    ...ending,
  }
}

/** The learner knows the word of this entry. */
export async function markVocabularyMastered(entryId: string): Promise<void> {
  await apiRequest(`${entryPath(entryId)}/master`, { method: 'PATCH' })
}
