import type { CandidatePage } from '@/shared/contracts/learning/practice'
import type { QueryParams } from '@/ui/session/endpoints/query-string'

/** Reads candidates page by page, up to `count` or to the end, as one page. */
export function fetchAllCandidates(
  _params: QueryParams,
  _options: { readonly count?: number | undefined; readonly signal?: AbortSignal | undefined } = {},
): Promise<CandidatePage> {
  throw new Error('NOT BUILT')
}
