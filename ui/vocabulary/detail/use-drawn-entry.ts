import { type RefObject, useDeferredValue, useState } from 'react'
import { flushSync } from 'react-dom'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { pressWordKey } from '@/ui/word/keys/word-capabilities'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/**
 * The entry whose detail is drawn. The list never waits for it, and entries that the learner only passes by are not
 * drawn; but a word key pressed meanwhile means the entry that has just been reached.
 */
export function useDrawnEntry(
  containerRef: RefObject<Element | null>,
  entry: VocabularyItem,
): VocabularyItem {
  const [neededEntry, setNeededEntry] = useState<VocabularyItem>()
  const deferredEntry = useDeferredValue(entry)
  const drawnEntry = neededEntry === entry ? entry : deferredEntry

  const drawAndPress = (capability: 'read' | 'favorite') => () => {
    flushSync(() => setNeededEntry(entry))
    pressWordKey(capability)
  }
  const isLate = drawnEntry.id !== entry.id
  useWordCapabilities(
    containerRef,
    isLate ? { read: drawAndPress('read'), favorite: drawAndPress('favorite') } : {},
  )
  return drawnEntry
}
