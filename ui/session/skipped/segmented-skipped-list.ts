import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { SkipSummary } from './skip-equation'
import type { SkippedList } from './skipped-list'

type LoadSegmentPage = (
  segmentId: string,
  reason: ExclusionReason,
  offset: number,
) => ReturnType<SkippedList['loadWords']>

/** The words of all visits as one list, each page from one visit. */
export function segmentedSkippedList(
  { groups, segments }: Pick<SkipSummary, 'groups' | 'segments'>,
  loadPage: LoadSegmentPage,
): SkippedList {
  return {
    groups,
    async loadWords(reason, offset) {
      const total = groups.find((group) => group.reason === reason)?.count ?? 0
      let start = 0
      for (const { id, note, stillByReason } of segments) {
        const end = start + (stillByReason[reason] ?? 0)
        if (offset < end) {
          const page = await loadPage(id, reason, offset - start)
          const next = page.nextOffset === null ? end : start + page.nextOffset
          return {
            words:
              note === undefined ? page.words : page.words.map((word) => ({ ...word, change_note: note })),
            nextOffset: next < total ? next : null,
          }
        }
        start = end
      }
      return { words: [], nextOffset: null }
    },
  }
}
