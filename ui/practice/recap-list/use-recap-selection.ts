/*
 * Keeps the ticked words of a recap on top of useSelectionMode, which gets the list with the
 * exempt words already taken out. The owner is told when selecting starts and stops, can end it by
 * changing resetSignal, and receives the ticked words through judge.
 */
import { useCallback, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { useSelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { isExempt } from './use-exempt-labels'

const idOf = ({ word_id }: RecapWord) => word_id

interface RecapSelectionInput {
  readonly words: readonly RecapWord[]
  readonly isAvailable: boolean
  readonly resetSignal: number
  readonly onJudge: ((words: readonly RecapWord[]) => void) | undefined
  readonly onModeChange: ((selecting: boolean) => void) | undefined
}

export type RecapSelection = ReturnType<typeof useRecapSelection>

/** The words of a recap that are ticked to be judged; those that other books cover can't be. */
export function useRecapSelection({
  words,
  isAvailable,
  resetSignal,
  onJudge,
  onModeChange,
}: RecapSelectionInput) {
  const tickable = useMemo(() => words.filter((word) => !isExempt(word)), [words])
  const selection = useSelectionMode(tickable, idOf)
  const { selectedItems, enterSelection, exitSelection, toggleItem } = selection
  // Without isAvailable this is false even if the inner mode is still on.
  const isSelecting = isAvailable && selection.isSelecting

  const [lastSignal, setLastSignal] = useState(resetSignal)
  // Compared during the render, so that React renders again before the old selection is painted.
  // The new signal must be stored, or the render would repeat without end. The first value resets
  // nothing.
  if (lastSignal !== resetSignal) {
    setLastSignal(resetSignal)
    exitSelection()
  }

  // Sees the newest onModeChange without depending on it, so a new callback doesn't send false and
  // true again.
  const tellMode = useEffectEvent((selecting: boolean) => onModeChange?.(selecting))
  useLayoutEffect(() => {
    // The cleanup also runs on unmount, so a true is followed by a false.
    if (!isSelecting) return
    tellMode(true)
    return () => tellMode(false)
  }, [isSelecting])

  return {
    ...selection,
    isAvailable,
    isSelecting,
    tick: useCallback(
      (word: RecapWord, on: boolean) => {
        // A tick also enters selection mode, with no separate step before it.
        enterSelection()
        toggleItem(word.word_id, on)
      },
      [enterSelection, toggleItem],
    ),
    judge: () => onJudge?.(selectedItems),
  }
}
