import { type Ref, useState } from 'react'
import { AuxColumnMotion } from '@/ui/kit/columns/AuxColumnMotion'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { VocabularyDetailPanel } from './VocabularyDetailPanel'
import { VocabularyDetailPlaceholder } from './VocabularyDetailPlaceholder'

interface VocabularyDetailColumnProps {
  /** Without one, the column is about to close, or waits for the first entry. */
  readonly entry: VocabularyItem | undefined
  readonly isFirstAwaited: boolean
  readonly onClose: () => void
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

/** The detail of an entry, which stays until its column has closed. */
export function VocabularyDetailColumn({
  entry,
  isFirstAwaited,
  onClose,
  audioControllerRef,
}: VocabularyDetailColumnProps) {
  const [lastEntry, setLastEntry] = useState(entry)
  if (entry && entry !== lastEntry) setLastEntry(entry)
  const drawnEntry = entry ?? (isFirstAwaited ? undefined : lastEntry)
  return (
    <AuxColumnMotion className="workspace-panel h-full min-w-48">
      {drawnEntry ? (
        <VocabularyDetailPanel entry={drawnEntry} onClose={onClose} audioControllerRef={audioControllerRef} />
      ) : (
        <VocabularyDetailPlaceholder />
      )}
    </AuxColumnMotion>
  )
}
