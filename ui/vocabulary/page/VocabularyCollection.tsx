/*
 * Shows the entries in the chosen view and supplies the two actions that both views need. Removing
 * goes straight to the mutation, while marking as known only stores the entry, which opens the
 * dialog that asks first.
 */
import './vocabulary-word-tile.css'
import { useState } from 'react'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { useVocabularyMutations } from '@/ui/vocabulary/notebook/use-vocabulary-mutations'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { MarkMasteredDialog } from './MarkMasteredDialog'
import { VocabularyGrid } from './VocabularyGrid'
import { VocabularyTable } from './VocabularyTable'
import type { VocabularyEntriesProps } from './vocabulary-entries'

export interface VocabularyCollectionProps extends Omit<VocabularyEntriesProps, 'onMarkKnown' | 'onRemove'> {
  readonly displayMode: WordView
}

/** The entries of the notebook, as rows or as tiles. */
export function VocabularyCollection({ displayMode, ...rest }: VocabularyCollectionProps) {
  const { removeOne } = useVocabularyMutations()
  // Kept above the views, so that a question survives a switch between rows and tiles, which
  // mounts another component. Null means that nothing is asked.
  const [markedEntry, setMarkedEntry] = useState<VocabularyItem | null>(null)
  const Entries = displayMode === 'list' ? VocabularyTable : VocabularyGrid
  return (
    <>
      <Entries {...rest} onMarkKnown={setMarkedEntry} onRemove={removeOne.mutate} />
      <MarkMasteredDialog entry={markedEntry} onClose={() => setMarkedEntry(null)} />
    </>
  )
}
