/*
 * Holds the ticked entries of the notebook and narrows them down to words and to a kind. The
 * shared selection hook keeps the ticks; the word ids and the kind are derived from its selected
 * items, so there is no second state to keep in step.
 */
import { useMemo } from 'react'
import { useSelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { isWordTargetType, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

const idOf = ({ id }: VocabularyItem) => id

/** What the ticked entries are; "mixed" also when there are none. */
export type SelectedItemTypes = 'mixed' | 'word' | 'affix'

/** The entries that are ticked in the notebook. */
export function useVocabularySelection(entries: readonly VocabularyItem[]) {
  const { selectedIds, selectedItems, toggleItem, replaceSelection, clearSelection } = useSelectionMode(
    entries,
    idOf,
  )
  const selectedWordIds = useMemo(
    () => selectedItems.filter((item) => isWordTargetType(item.target_type_id)).map(idOf),
    [selectedItems],
  )
  return {
    selectedIds,
    selectedWordIds,
    itemTypes: itemTypesOf(selectedItems.length, selectedWordIds.length),
    toggleItem,
    replaceSelection,
    clearSelection,
  }
}

function itemTypesOf(selected: number, words: number): SelectedItemTypes {
  // Has to come before the test for words, or no ticks at all would count as "affix". With 3
  // ticked and 2 words among them, 2 is neither 0 nor 3, so the result is "mixed".
  if (selected === 0) return 'mixed'
  if (words === 0) return 'affix'
  return words === selected ? 'word' : 'mixed'
}
