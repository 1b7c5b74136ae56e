import { memo, useRef } from 'react'
import { ChainContextBookProvider } from '@/ui/word/links/reading-contexts'
import { isWordTargetType, sourceBookOfEntry } from '@/ui/word/notebook/vocabulary-item'
import { AffixEntryDetailPanel } from './AffixEntryDetailPanel'
import { useDrawnEntry } from './use-drawn-entry'
import { type EntryDetailPanelProps, WordEntryDetailPanel } from './WordEntryDetailPanel'

/** All there is to know of one entry, in the column at the right. */
export function VocabularyDetailPanel({ entry, ...rest }: EntryDetailPanelProps) {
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

const EntryDetail = memo(function EntryDetail(props: EntryDetailPanelProps) {
  const { entry } = props
  const Panel = isWordTargetType(entry.target_type_id) ? WordEntryDetailPanel : AffixEntryDetailPanel
  return (
    <ChainContextBookProvider bookId={sourceBookOfEntry(entry)}>
      {/* Nothing of one entry may stay for the next. */}
      <Panel key={entry.id} {...props} />
    </ChainContextBookProvider>
  )
})
