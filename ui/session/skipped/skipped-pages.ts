import type { OpeningSkippedWord } from '@/shared/contracts/learning/settlement'
import type { LoadSkippedPage, SkippedGroup, SkippedList, SkippedListWord } from './skipped-list'

export function listedWord({
  word_id,
  spelling,
  definition_cn,
}: Omit<OpeningSkippedWord, 'reason'>): SkippedListWord {
  return { word_id, spelling, ...(definition_cn !== undefined && { definition_cn }) }
}

/**
 * Words that the server lists page by page. Of those that an opening left out, the session may have taken some in
 * again: they are not shown, but count as read.
 */
export function skippedListFromPages(
  groups: readonly SkippedGroup[],
  loadPage: LoadSkippedPage,
  sessionWordIds: readonly string[] = [],
): SkippedList {
  const isInSession = new Set(sessionWordIds)
  return {
    groups,
    async loadWords(reason, offset, segment) {
      const page = await loadPage(reason, offset, segment)
      const skipped = page.skipped.filter((word) => word.reason === reason)
      const next = offset + skipped.length
      const isOneVisit = segment !== undefined
      const end = page.skipped_counts?.[reason] ?? (isOneVisit ? Number.POSITIVE_INFINITY : next)
      const shown = isOneVisit ? skipped : skipped.filter(({ word_id }) => !isInSession.has(word_id))
      return {
        words: shown.map(listedWord),
        nextOffset: skipped.length > 0 && next < end ? next : null,
      }
    },
  }
}
