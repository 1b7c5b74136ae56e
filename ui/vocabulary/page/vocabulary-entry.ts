import { formatCount } from '@/ui/core/phrases/numbers'
import { notebookStatusCell } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { isMasteredWord, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { WordTableRowRecord } from '@/ui/word/table/word-table'

export const spellingOf = ({ spelling }: VocabularyItem): string => spelling || '未返回拼写'

/** What an entry means; for a root of which nothing is known, how many words it stands in. Null for no meaning. */
export function vocabularyTileDefinition(entry: VocabularyItem): string | null {
  const { definition_cn: definition, affix_type, related_words } = entry
  if (definition === null) return null
  const text = affix_type ? meaningText(definition) : definition
  if (text) return text
  return related_words?.length ? `关联 ${formatCount(related_words.length)} 个词` : ''
}

export const vocabularyListFacts = (entry: VocabularyItem): ListWordFacts => ({
  status: notebookStatusCell({ mastered: isMasteredWord(entry), reviewed: entry.reviewed_in_vocabulary }),
  missCount: entry.unknown_count,
})

/** An entry as the table lists it. */
export interface VocabularyTableRow extends WordTableRowRecord {
  readonly entry: VocabularyItem
  readonly facts: ListWordFacts
}

const knownRows = new WeakMap<VocabularyItem, VocabularyTableRow>()

/** The same row for the same entry, so that it isn't drawn anew when more of them come. */
export function toVocabularyTableRow(entry: VocabularyItem): VocabularyTableRow {
  const known = knownRows.get(entry)
  if (known) return known
  const row = {
    id: entry.id,
    word: spellingOf(entry),
    phonetic: entry.pronunciation ?? null,
    definition: vocabularyTileDefinition(entry),
    entry,
    facts: vocabularyListFacts(entry),
  }
  knownRows.set(entry, row)
  return row
}

/** How often the learner didn't know the word; empty for never. */
export function unknownCountHint(count: number): string {
  if (count <= 0) return ''
  return `不认识 ${formatCount(count)} 次${count >= 2 ? ' · 顽固词' : ''}`
}
