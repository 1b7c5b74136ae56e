import { type RefObject, useCallback, useMemo, useState } from 'react'
import { useWorkspaceNarrow } from '@/ui/kit/columns/use-workspace-narrow'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import {
  closeEntry,
  followList,
  forgetRequest,
  type ListedEntriesFacts,
  noShownEntry,
  requestEntry,
} from './shown-entry'

interface ShownEntryInput extends ListedEntriesFacts {
  readonly entries: readonly VocabularyItem[]
  readonly workspaceRef: RefObject<HTMLElement | null>
}

/** The entry that the page has open, beside its list or, in a narrow window, only once asked for. */
export function useShownEntry({ workspaceRef, ...facts }: ShownEntryInput) {
  const [stored, setShown] = useState(noShownEntry)
  const [isNarrow, setIsNarrow] = useState(false)
  useWorkspaceNarrow(workspaceRef, (isNarrow, wasNarrow) => {
    setIsNarrow(isNarrow)
    if (wasNarrow !== null) setShown(forgetRequest)
  })

  const shown = followList(stored, facts)
  if (shown !== stored) setShown(shown)

  const { entries } = facts
  const { activeId } = shown
  const activeIndex = useMemo(() => entries.findIndex(({ id }) => id === activeId), [entries, activeId])
  return {
    isNarrow,
    activeEntry: entries[activeIndex],
    activeIndex,
    isDetailVisible: activeIndex >= 0 && (!isNarrow || shown.isRequested),
    mayOpenFirst: shown.mayOpenFirst,
    showEntry: useCallback((id: string) => setShown((before) => requestEntry(before, id)), []),
    closeDetail: useCallback(() => setShown(closeEntry), []),
  }
}
