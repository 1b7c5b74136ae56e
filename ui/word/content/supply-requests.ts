/*
 * Asks the content endpoints for several words of a book at once, and for the version of the
 * content. Both calls hand a schema to `apiData`.
 */
import { ContentVersion, type SuppliedWord, SuppliedWords } from '@/shared/contracts/content/supply'
import type { Accent } from '@/shared/contracts/content/voices'
import { apiData } from '@/ui/core/api/api-data'
import { contentPath } from './content-path'

export interface SupplyBatch {
  readonly bookId: string
  readonly wordIds: readonly string[]
  readonly accent: Accent
}

/** Everything about several words of a book in one call. */
export function fetchContentSupplyBatch(
  { bookId, wordIds, accent }: SupplyBatch,
  signal?: AbortSignal,
): Promise<readonly SuppliedWord[]> {
  // The book and the word ids travel in a POST body. `signal` is spread in only when the caller
  // gave one, so otherwise the options have no such key at all.
  return apiData(SuppliedWords, '预取单词内容', contentPath(['supply']), {
    method: 'POST',
    body: JSON.stringify({ book_id: bookId, word_ids: wordIds, accent }),
    ...(signal && { signal }),
  })
}

/** Changes whenever word content may have changed. */
export async function fetchContentVersion(): Promise<string> {
  // Callers get the bare version text, unwrapped from the answer object.
  return (await apiData(ContentVersion, '获取内容版本', contentPath(['version']))).version
}
