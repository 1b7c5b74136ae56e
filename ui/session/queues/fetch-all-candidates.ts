/*
 * Follows the cursors of the candidate endpoint and joins the pages into one that claims no
 * successor. Skipped words are taken from the first page, the total and the echoed params from the
 * last.
 */
import { nextCursor } from '@/shared/contracts/content/paging'
import { PAGE_SIZE_200_OF_500 } from '@/shared/contracts/learning/limits'
import type { CandidatePage, PracticeWord } from '@/shared/contracts/learning/practice'
import { fetchCandidates } from '@/ui/session/endpoints/practice'
import type { QueryParams } from '@/ui/session/endpoints/query-string'

interface CandidateReadOptions {
  readonly count?: number | undefined
  readonly signal?: AbortSignal | undefined
}

/** Reads candidates page by page, up to `count` or to the end, as one page. */
export async function fetchAllCandidates(
  params: QueryParams,
  { count = Number.POSITIVE_INFINITY, signal }: CandidateReadOptions = {},
): Promise<CandidatePage> {
  const words: PracticeWord[] = []
  // Holds every cursor used, undefined for the first page, so that nextCursor can end a read that
  // would go round in circles.
  const asked: (string | undefined)[] = []
  let cursor: string | undefined
  let first: CandidatePage | undefined
  let last: CandidatePage | undefined
  // A `count` of 0 never enters the loop, which leaves `first` and `last` undefined.
  while (words.length < count) {
    signal?.throwIfAborted()
    asked.push(cursor)
    const limit = Math.min(count - words.length, PAGE_SIZE_200_OF_500.max)
    // `limit` and `cursor` stand after the params and replace any given there.
    last = await fetchCandidates({ ...params, limit, cursor }, signal && { signal })
    first ??= last
    words.push(...last.words)
    cursor = nextCursor(last, asked) ?? undefined
    if (cursor === undefined) break
  }
  // A page may hold more than its limit, so the surplus is cut off here.
  const wanted = words.slice(0, count)
  return {
    // The skipped words of all pages come with the first.
    ...(first ?? emptyPage(params)),
    ...(last && { book_id: last.book_id, side: last.side, hide_done: last.hide_done }),
    total_candidates: last?.total_candidates ?? 0,
    returned_candidates: wanted.length,
    words: wanted,
    cursor: null,
    hasMore: false,
  }
}

/** What there is to say when no word was asked for. */
function emptyPage({ book_id, side, hide_done }: QueryParams): CandidatePage {
  // Any side but 'review' becomes 'study', and only a real `true` hides what is done.
  return {
    book_id: String(book_id),
    side: side === 'review' ? 'review' : 'study',
    hide_done: hide_done === true,
    total_candidates: 0,
    returned_candidates: 0,
    words: [],
    cursor: null,
    hasMore: false,
    skipped: [],
    skipped_total: 0,
    skipped_counts: {},
  }
}
