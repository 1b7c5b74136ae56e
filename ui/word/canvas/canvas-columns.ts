/*
 * Decides which columns of the word canvas are shown and lets the learner change that, with the
 * preferences store as the only state. Hiding is stored per content, not per side, so a hidden
 * root stays hidden when the learner moves it to the other wing. Reads turn the stored flags into
 * sides through canvasColumnsView, and writes by side go the other way, looking up the content
 * first; both end up in the store through patchCanvasColumns.
 */
import { useMemo } from 'react'
import { bindingFromCatalog, type KeyBinding } from '@/ui/core/keys/key-binding'
import type { CanvasColumns } from '@/ui/core/preferences/local-preferences'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { Sides, TriptychMemory, WingSide } from '@/ui/kit/columns/triptych-layout'

/** What a wing of the word card holds: the word's formation above its exam sentence, or its long sentence. */
export type CanvasContent = 'root' | 'sentence'

export interface CanvasColumnsView {
  /** The learner allows columns to be hidden. */
  readonly hidingAllowed: boolean
  readonly rootSide: WingSide
  readonly contentAt: Sides<CanvasContent>
  readonly shown: Sides<boolean>
  readonly widths: TriptychMemory
}

/**
 * Keyed by the side the root stands on; the sentence takes the other one.
 */
const contentsBy: Readonly<Record<WingSide, Sides<CanvasContent>>> = {
  left: { left: 'root', right: 'sentence' },
  right: { left: 'sentence', right: 'root' },
}

const hiddenFlags = { root: 'rootHidden', sentence: 'sentenceHidden' } as const

export function canvasColumnsView(columns: CanvasColumns, rootSide: WingSide): CanvasColumnsView {
  const { hidingAllowed, wingPercents, singlePercent } = columns
  const contentAt = contentsBy[rootSide]
  // With rootSide 'right', the left side holds 'sentence', so shown.left is the opposite of
  // sentenceHidden.
  const isShown = (side: WingSide) => !columns[hiddenFlags[contentAt[side]]]
  return {
    hidingAllowed,
    rootSide,
    contentAt,
    shown: { left: isShown('left'), right: isShown('right') },
    widths: { wingPercents, singlePercent },
  }
}

export function useCanvasColumns(): CanvasColumnsView {
  const columns = useLocalPreferencesStore((state) => state.canvasColumns)
  const rootSide = useLocalPreferencesStore((state) => state.learning.learn_detail_root_side)
  // The view keeps its identity until the columns or the root side change, so it can serve as a
  // dependency.
  return useMemo(() => canvasColumnsView(columns, rootSide), [columns, rootSide])
}

export function patchCanvasColumns(patch: Partial<CanvasColumns>): void {
  useLocalPreferencesStore.getState().setCanvasColumns(patch)
}

export function setCanvasColumnHidingAllowed(hidingAllowed: boolean): void {
  patchCanvasColumns({ hidingAllowed })
}

export function setCanvasColumnShown(content: CanvasContent, shown: boolean): void {
  patchCanvasColumns({ [hiddenFlags[content]]: !shown })
}

export function toggleCanvasColumnAt(side: WingSide): void {
  const { canvasColumns, learning } = useLocalPreferencesStore.getState()
  const content = contentsBy[learning.learn_detail_root_side][side]
  // The current hidden flag is passed as the new shown value, which flips it: a hidden column
  // (true) gets shown = true.
  setCanvasColumnShown(content, canvasColumns[hiddenFlags[content]])
}

/** Leaves the centre alone, or brings both columns back. */
export function toggleCanvasFocusMode(): void {
  const { rootHidden, sentenceHidden } = useLocalPreferencesStore.getState().canvasColumns
  // One shown column is enough to hide both; only when both are hidden does this become false and
  // bring both back.
  const isAnyShown = !(rootHidden && sentenceHidden)
  patchCanvasColumns({ rootHidden: isAnyShown, sentenceHidden: isAnyShown })
}

/**
 * A single shared array, so the result stays the same reference while hiding is not allowed.
 */
const noBindings: readonly KeyBinding[] = []

/** The keys of the columns, for the screen that shows them. */
export function useCanvasColumnKeyBindings(): readonly KeyBinding[] {
  // Only the permission is subscribed to. The handlers read the store when a key is pressed, so a
  // changed side or flag needs no new bindings.
  const isAllowed = useLocalPreferencesStore((state) => state.canvasColumns.hidingAllowed)
  return useMemo(
    () =>
      isAllowed
        ? [
            bindingFromCatalog('session.toggleLeftColumn', () => toggleCanvasColumnAt('left')),
            bindingFromCatalog('session.toggleRightColumn', () => toggleCanvasColumnAt('right')),
            bindingFromCatalog('session.toggleFocusMode', toggleCanvasFocusMode),
          ]
        : noBindings,
    [isAllowed],
  )
}
