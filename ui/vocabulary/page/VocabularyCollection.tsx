import './vocabulary-word-tile.css'
import { type ReactNode, type Ref, useState } from 'react'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { useVocabularyMutations } from '@/ui/vocabulary/notebook/use-vocabulary-mutations'
import type { VocabularySort } from '@/ui/vocabulary/notebook/vocabulary-sort'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { MarkMasteredDialog } from './MarkMasteredDialog'
import { VocabularyGrid } from './VocabularyGrid'
import { VocabularyTable } from './VocabularyTable'

export interface VocabularyCollectionProps {
  readonly entries: readonly VocabularyItem[]
  readonly displayMode: WordView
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

/** The entries of the notebook, as rows or as tiles. */
export function VocabularyCollection({ displayMode, ...rest }: VocabularyCollectionProps) {
  const { removeOne } = useVocabularyMutations()
  const [markedEntry, setMarkedEntry] = useState<VocabularyItem | null>(null)
  const Entries = displayMode === 'list' ? VocabularyTable : VocabularyGrid
  return (
    <>
      <Entries {...rest} onMarkKnown={setMarkedEntry} onRemove={removeOne.mutate} />
      <MarkMasteredDialog entry={markedEntry} onClose={() => setMarkedEntry(null)} />
    </>
  )
}
