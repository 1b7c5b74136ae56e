/*
 * Frames the detail column and fills it with the entry's panel, or with a placeholder while there
 * is no entry. The frame is the same in both cases, so it stays mounted, and its ref with it, when
 * the entry arrives.
 */
import type { Ref } from 'react'
import { AuxColumnMotion } from '@/ui/kit/columns/AuxColumnMotion'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { VocabularyDetailPanel } from './VocabularyDetailPanel'
import { VocabularyDetailPlaceholder } from './VocabularyDetailPlaceholder'

interface VocabularyDetailColumnProps {
  readonly ref: Ref<HTMLDivElement>
  /** Without one, the first entry is on its way. */
  readonly entry: VocabularyItem | undefined
  readonly onClose: () => void
  /**
   * Goes to the panel alone, as onClose does; the placeholder gets neither.
   */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

export function VocabularyDetailColumn({
  ref,
  entry,
  onClose,
  audioControllerRef,
}: VocabularyDetailColumnProps) {
  return (
    <AuxColumnMotion ref={ref} className="workspace-panel h-full min-w-48">
      {entry ? (
        <VocabularyDetailPanel entry={entry} onClose={onClose} audioControllerRef={audioControllerRef} />
      ) : (
        <VocabularyDetailPlaceholder />
      )}
    </AuxColumnMotion>
  )
}
