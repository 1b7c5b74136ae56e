import type { ReactNode, Ref } from 'react'
import type { VocabularySort } from '@/ui/vocabulary/notebook/vocabulary-sort'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import type { VocabularyRowActionsProps } from './VocabularyRowActions'

/** What the notebook's list and grid are given alike. */
export interface VocabularyEntriesProps extends Omit<VocabularyRowActionsProps, 'entry'> {
  readonly entries: readonly VocabularyItem[]
  readonly conceal: boolean
  readonly selectedIds: ReadonlySet<string>
  readonly onSelectedIdsChange: (ids: ReadonlySet<string>) => void
  readonly onToggleItem: (id: string, on: boolean) => void
  readonly onShowDetail: (entry: VocabularyItem) => void
  readonly activeId: string | null
  readonly visibleColumns: readonly ListColumnId[]
  readonly sort: VocabularySort
  readonly onSortChange: (sort: VocabularySort) => void
  readonly scrollToItemIndex: number | null
  readonly onScrollToItemSettled: () => void
  readonly followItemIndex: number | null
  /** Another one for each request, also to the same entry. */
  readonly followRequestKey: number
  readonly onFollowItemSettled: () => void
  /** The entry that lights up for a moment. */
  readonly flashItemId: string | null
  readonly footer: ReactNode
  /** Of the list or of the grid, whichever is shown. */
  readonly viewportRef: Ref<HTMLDivElement>
}
