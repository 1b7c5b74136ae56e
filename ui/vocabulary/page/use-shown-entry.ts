/*
 * Decides which notebook entry stands open beside the list and whether its detail can be seen. The
 * stored state comes from the transitions in shown-entry; on each render followList fits it to the
 * current list, and everything returned is derived from that fitted state. The actions only queue
 * updates on the previous state, so they stay the same functions for the life of the component.
 */
import { type RefObject, useMemo, useState } from 'react'
import { useWorkspaceNarrow } from '@/ui/kit/columns/use-workspace-narrow'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import {
  closeEntry,
  endFollowing,
  followList,
  forgetRequest,
  keyboardPlace,
  type ListSituation,
  moveToEntry,
  noShownEntry,
  requestEntry,
} from './shown-entry'

interface ShownEntryInput extends ListSituation {
  readonly entries: readonly VocabularyItem[]
}

/** The entry that the notebook has open beside its list; in a narrow window, only once it was asked for. */
export function useShownEntry(workspaceRef: RefObject<HTMLElement | null>, list: ShownEntryInput) {
  const [stored, setShown] = useState(noShownEntry)
  const [isNarrow, setIsNarrow] = useState(false)
  useWorkspaceNarrow(workspaceRef, (isNarrow, wasNarrow) => {
    setIsNarrow(isNarrow)
    // A null wasNarrow means there was no earlier width to change from, so the request survives
    // the first report.
    if (wasNarrow !== null) setShown(forgetRequest)
  })
  const shown = followList(stored, list)
  // Setting state while rendering makes React start over at once. This settles only because
  // followList can return the very object it was given; a fresh one every time would loop.
  if (shown !== stored) setShown(shown)

  const { entries } = list
  const { activeId } = shown
  const activeIndex = useMemo(() => entries.findIndex(({ id }) => id === activeId), [entries, activeId])
  const actions = useMemo(
    () => ({
      showEntry: ({ id }: VocabularyItem) => setShown((before) => requestEntry(before, id)),
      moveToEntry: ({ id }: VocabularyItem) => setShown((before) => moveToEntry(before, id)),
      endFollowing: () => setShown(endFollowing),
      closeDetail: () => setShown(closeEntry),
    }),
    [],
  )
  // findIndex gives -1 when the active entry isn't among the entries; activeEntry is then
  // undefined and no detail shows.
  const isDetailVisible = activeIndex >= 0 && (!isNarrow || shown.isRequested)
  return {
    ...actions,
    activeEntry: entries[activeIndex],
    isDetailVisible,
    keyboardPlace: useMemo(
      () => keyboardPlace(shown, entries, isDetailVisible),
      [shown, entries, isDetailVisible],
    ),
    /** There will be a detail as soon as there is an entry. */
    isFirstAwaited: !list.isReady && shown.mayOpenFirst && !isNarrow,
    followedIndex: shown.isFollowed ? activeIndex : null,
    moveCount: shown.moveCount,
  }
}
