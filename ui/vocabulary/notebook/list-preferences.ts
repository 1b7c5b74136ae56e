/*
 * Binds the order, the display mode and the concealing of definitions to the list view state, so
 * that they share one scope with the columns and the remembered filters. Each value is kept under
 * its own key, with a default and a parser for what was stored.
 */
import { booleanParser, oneOfParser, useListViewStateValue } from '@/ui/core/preferences/list-view-state'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { ListColumnPage } from '@/ui/word/columns/list-columns'
import { DEFAULT_VOCABULARY_SORT, parseVocabularySort, type VocabularySort } from './vocabulary-sort'

/** Under which the notebook's list keeps what the learner chose. */
export const VOCABULARY_LIST_SCOPE = 'vocabulary-list'

/**
 * Revealing a column refers to these names: two filters reveal 'status', while the unknown count,
 * as a filter or as the order, reveals 'missCount'.
 */
export const vocabularyColumnPage: ListColumnPage = {
  scope: VOCABULARY_LIST_SCOPE,
  available: ['phonetic', 'definition', 'missCount', 'status'],
  defaults: ['phonetic', 'definition', 'missCount', 'status'],
}

const parseDisplayMode = oneOfParser<WordView>(['list', 'grid'])

/** How the learner wants to see the notebook. */
export function useVocabularyListPreferences() {
  const [sort, setSort] = useListViewStateValue<VocabularySort>(
    VOCABULARY_LIST_SCOPE,
    'sort',
    DEFAULT_VOCABULARY_SORT,
    parseVocabularySort,
  )
  const [displayMode, setDisplayMode] = useListViewStateValue<WordView>(
    VOCABULARY_LIST_SCOPE,
    'display_mode',
    'list',
    parseDisplayMode,
  )
  const [concealDefinitions, setConcealDefinitions] = useListViewStateValue(
    VOCABULARY_LIST_SCOPE,
    'conceal',
    false,
    booleanParser,
  )
  return { sort, setSort, displayMode, setDisplayMode, concealDefinitions, setConcealDefinitions }
}
