export type ResizeAxis = 'x' | 'y'
/** Where a drag may still go along its axis. */
export type ResizeDirection = 'positive' | 'negative' | 'both'

const CURSORS = {
  x: { negative: 'w', positive: 'e', both: 'ew' },
  y: { negative: 'n', positive: 's', both: 'ns' },
} as const

/** One entry for each handle that is being dragged; the newest decides. */
const held = new Map<symbol, string>()

function showNewest() {
  const newest = [...held.values()].at(-1)
  if (newest) document.documentElement.dataset.controlledResizeCursor = newest
  else delete document.documentElement.dataset.controlledResizeCursor
}

/** Gives the whole page the cursor of a drag, wherever the pointer is. Returns a function that lets go of it. */
export function holdResizeCursor(axis: ResizeAxis, direction: ResizeDirection): () => void {
  const entry = Symbol(axis)
  held.set(entry, CURSORS[axis][direction])
  showNewest()
  return () => {
    held.delete(entry)
    showNewest()
  }
}
