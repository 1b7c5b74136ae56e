import type { VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { isWordTargetType, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

interface VocabularyBatch {
  readonly words: readonly VocabularyItem[]
  /** Roots and affixes, which nobody judges. */
  readonly nonWords: readonly VocabularyItem[]
}

/** What of the chosen entries can be studied. Without a choice, all count as chosen. */
export function splitVocabularyBatch(
  items: readonly VocabularyItem[],
  selectedIds: ReadonlySet<string>,
  targetType: VocabularySearch['filter_target_type'] = 'word',
): VocabularyBatch {
  const chosen = selectedIds.size === 0 ? items : items.filter(({ id }) => selectedIds.has(id))
  if (targetType !== 'word') return { words: [], nonWords: chosen }
  const isWord = (item: VocabularyItem) => isWordTargetType(item.target_type_id)
  return { words: chosen.filter(isWord), nonWords: chosen.filter((item) => !isWord(item)) }
}

/** A copy in random order, every order as likely as any other. */
export function shuffleWords<Word>(words: readonly Word[], random: () => number = Math.random): Word[] {
  const left = [...words]
  return words.flatMap(() => left.splice(Math.floor(random() * left.length), 1))
}

/** The ids in an address, none when it names none. */
export const entryIdsOf = ({ vocabulary_ids }: Pick<VocabularySearch, 'vocabulary_ids'>): readonly string[] =>
  vocabulary_ids?.split(',') ?? []
