import { memo, type Ref, useRef } from 'react'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { ChainContextBookProvider } from '@/ui/word/links/reading-contexts'
import { isWordTargetType, sourceBookOfEntry, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { AffixEntryDetailPanel } from './AffixEntryDetailPanel'
import { useDrawnEntry } from './use-drawn-entry'
import { WordEntryDetailPanel } from './WordEntryDetailPanel'

export interface VocabularyDetailPanelProps {
  readonly entry: VocabularyItem
  readonly onClose: () => void
  /** Lets the page play the word's pronunciation. */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

/** All there is to know of one entry, in the column at the right. */
export function VocabularyDetailPanel({ entry, ...rest }: VocabularyDetailPanelProps) {
  const panelRef = useRef<HTMLDivElement>(null)
  const drawnEntry = useDrawnEntry(panelRef, entry)
  return (
    <div ref={panelRef} data-shortcut-scope="native" className="h-full">
      {/* Nobody means the last entry any more who presses a button now. */}
      <div className="h-full" inert={drawnEntry.id !== entry.id}>
        <EntryDetail {...rest} entry={drawnEntry} />
      </div>
    </div>
  )
}

const EntryDetail = memo(function EntryDetail(props: VocabularyDetailPanelProps) {
  const { entry } = props
  const Panel = isWordTargetType(entry.target_type_id) ? WordEntryDetailPanel : AffixEntryDetailPanel
  return (
    <ChainContextBookProvider bookId={sourceBookOfEntry(entry)}>
      {/* Nothing of one entry may stay for the next. */}
      <Panel key={entry.id} {...props} />
    </ChainContextBookProvider>
  )
})
