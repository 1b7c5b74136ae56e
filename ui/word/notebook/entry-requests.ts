/*
 * Sends the requests that change a single entry of the notebook, and holds the paths they are
 * built on. Adding and removing go to the notebook's own path and to that of the entry, while
 * restoring uses the batch route with a list of one.
 */
import { vocabularyTargetTypes } from '@/shared/contracts/content/morphemes'
import { AddedEntry, BatchRestoration, EntryChanged } from '@/shared/contracts/notebook/changes'
import { apiData } from '@/ui/core/api/api-data'
import { contentSourceFields } from '@/ui/word/content/content-source'
import type { NotebookSource, NotebookTarget, StoredEntry } from './notebook-target'

export const VOCABULARY = '/api/v1/user/vocabulary'

/**
 * The id is encoded so that it stays one segment of the path: `a/b` becomes `a%2Fb`.
 */
export const entryPath = (entryId: string) => `${VOCABULARY}/${encodeURIComponent(entryId)}`

export function addEntry(
  { targetType, contentId }: NotebookTarget,
  { contentSource, sourceBookId, sourceDayNumber, sourceSide }: NotebookSource,
): Promise<StoredEntry> {
  // `?? undefined` keeps a null source field out of the body, while a day number of 0 is still
  // sent.
  return apiData(AddedEntry, '添加生词', VOCABULARY, {
    method: 'POST',
    // What is undefined is left out of the text.
    body: JSON.stringify({
      target_type_id: vocabularyTargetTypes[targetType],
      content_id: contentId,
      ...contentSourceFields(contentSource),
      source_book_id: sourceBookId ?? undefined,
      source_day_number: sourceDayNumber ?? undefined,
      source_side: sourceSide ?? undefined,
    }),
  })
}

export async function removeEntry(entryId: string): Promise<void> {
  await apiData(EntryChanged, '移除生词', entryPath(entryId), { method: 'DELETE' })
}

/** Brings back a removed entry as it was. */
export async function restoreVocabularyEntry(entryId: string): Promise<void> {
  const { failure_count } = await apiData(BatchRestoration, '恢复生词', `${VOCABULARY}/batch/restore`, {
    method: 'POST',
    body: JSON.stringify({ vocabulary_ids: [entryId] }),
  })
  // The batch route can answer normally and still count the entry as failed, so that count has to
  // be turned into a rejection here.
  if (failure_count > 0) throw new Error('恢复生词失败')
}
