import type { VocabularyViewParams } from '@/ui/word/notebook/list-parameters'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { LocateSearch } from './vocabulary-search'

export interface VocabularyLocateInput {
  readonly entries: readonly VocabularyItem[]
  /** The first read of the list is over, or it has entries. */
  readonly isReady: boolean
  readonly search: LocateSearch
  readonly listParams: VocabularyViewParams
  readonly canLoadMore: boolean
  readonly isLoadingMore: boolean
  readonly loadMore: () => void
  readonly isRefetching: boolean
  /** Leaves no filter and no search text. */
  readonly resetScope: () => void
  /** Takes the search out of the address, without a step in the history. */
  readonly consumeSearch: () => void
}

export interface VocabularyLocate {
  readonly locateScrollIndex: number | null
  readonly locateFlashItemId: string | null
  readonly locatedItemId: string | null
  /** The list has scrolled there. */
  readonly clearLocateScroll: () => void
}

// NOT BUILT
/** Finds the entry that another screen has asked for, however far down the list it is. */
export function useVocabularyLocate(_input: VocabularyLocateInput): VocabularyLocate {
  return { locateScrollIndex: null, locateFlashItemId: null, locatedItemId: null, clearLocateScroll() {} }
}
