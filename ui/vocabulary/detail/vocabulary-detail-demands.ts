import { isWordTargetType, sourceBookOfEntry, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { ContentDemand } from '@/ui/word/supply/content-demand'
import { buildNeighbourDemands } from '@/ui/word/supply/neighbour-demands'

/** The content of the entry that is read, and of those that the arrow keys lead to. */
export function vocabularyDetailDemands(
  entries: readonly VocabularyItem[],
  activeEntry: VocabularyItem | undefined,
): readonly ContentDemand[] {
  if (!activeEntry) return []
  return buildNeighbourDemands({
    items: entries,
    selectedIndex: entries.indexOf(activeEntry),
    resolve(entry) {
      const bookId = sourceBookOfEntry(entry)
      return isWordTargetType(entry.target_type_id) && bookId ? { wordId: entry.content_id, bookId } : null
    },
  })
}
