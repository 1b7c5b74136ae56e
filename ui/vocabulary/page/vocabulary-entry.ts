import { formatCount } from '@/ui/core/phrases/numbers'
import { notebookStatusCell } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { isMasteredWord, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { WordTableRowRecord } from '@/ui/word/table/word-table'

/** An entry as the table lists it. */
export interface VocabularyTableRow extends WordTableRowRecord {
  readonly entry: VocabularyItem
}

export const spellingOf = ({ spelling }: VocabularyItem): string => spelling || '未返回拼写'

/** What an entry means; for a root of which nothing is known, how many words it stands in. Null for no meaning. */
export function vocabularyTileDefinition(entry: VocabularyItem): string | null {
  const { definition_cn: definition, affix_type, related_words } = entry
  if (definition === null) return null
  const text = affix_type ? meaningText(definition) : definition
  if (text) return text
  return related_words?.length ? `关联 ${formatCount(related_words.length)} 个词` : ''
}

export const toVocabularyTableRow = (entry: VocabularyItem): VocabularyTableRow => ({
  id: entry.id,
  word: spellingOf(entry),
  phonetic: entry.pronunciation ?? null,
  definition: vocabularyTileDefinition(entry),
  entry,
})

export const vocabularyListFacts = (entry: VocabularyItem): ListWordFacts => ({
  status: notebookStatusCell({ mastered: isMasteredWord(entry), reviewed: entry.reviewed_in_vocabulary }),
  missCount: entry.unknown_count,
})

/** How often the learner didn't know the word; empty for never. */
export function unknownCountHint(count: number): string {
  if (count <= 0) return ''
  return `不认识 ${formatCount(count)} 次${count >= 2 ? ' · 顽固词' : ''}`
}
