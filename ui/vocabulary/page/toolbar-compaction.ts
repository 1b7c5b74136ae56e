/** What decides whether all controls of the toolbar fit. */
export interface ToolbarRoom {
  readonly availablePx: number
  /** With each control at its widest. */
  readonly neededPx: number
  /** Changes with what the toolbar has to show. */
  readonly contentKey: string
}

/** A compact toolbar remembers the room for which it was folded, and how much it has needed since. */
export type ToolbarCompaction =
  | { readonly layout: 'expanded' }
  | {
      readonly layout: 'compact'
      readonly folded: Pick<ToolbarRoom, 'availablePx' | 'contentKey'>
      readonly neededPx?: number
    }

export const expandedToolbar: ToolbarCompaction = { layout: 'expanded' }

/** Widths differ by less than this through rounding alone. */
const TOLERANCE_PX = 0.5

/** Folds at once where there is too little room, and unfolds when that may have changed: then it is measured anew. */
export function fitToolbar(
  before: ToolbarCompaction,
  room: ToolbarRoom,
  { isResizing }: { readonly isResizing: boolean },
): ToolbarCompaction {
  const { availablePx, neededPx, contentKey } = room
  if (before.layout === 'expanded') {
    return neededPx > availablePx + TOLERANCE_PX
      ? { layout: 'compact', folded: { availablePx, contentKey } }
      : before
  }
  const { folded, neededPx: neededBefore = neededPx } = before
  const mayFit =
    contentKey !== folded.contentKey ||
    availablePx > folded.availablePx + TOLERANCE_PX ||
    neededPx < neededBefore - TOLERANCE_PX
  if (mayFit && !isResizing) return expandedToolbar
  return before.neededPx === undefined ? { ...before, neededPx } : before
}
