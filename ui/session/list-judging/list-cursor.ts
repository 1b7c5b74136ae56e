/** A row of a table, or a tile. */
const LIST_ROW = '[data-row-id]'

export const scrollViewportOf = (root: Element | null) =>
  root?.querySelector<HTMLElement>('[data-scroll-view-viewport]') ?? null

/** Where the keyboard goes on in a list: at the cursor, or where it is scrolled. */
export function listFocusTarget(root: HTMLElement | null): HTMLElement | null {
  if (!root) return null
  return rowAtCursor(root) ?? scrollViewportOf(root) ?? root
}

/** What takes the focus at the cursor: the row, or the checkbox of the tile. On either, Enter ticks the word. */
export function rowAtCursor(root: Element | null): HTMLElement | null {
  const current = `${LIST_ROW}[aria-current=true], ${LIST_ROW} > [aria-current=true]`
  const marked = root?.querySelector<HTMLElement>(current) ?? null
  if (!marked || marked.matches(LIST_ROW)) return marked
  return marked.parentElement?.querySelector<HTMLElement>('[role=checkbox]') ?? marked
}

/** The word of the row that the element lies in, if that is a row of the list. */
export function rowWordIdOf(root: Element | null, element: EventTarget | null): string | null {
  const row = element instanceof Element ? element.closest<HTMLElement>(LIST_ROW) : null
  return row && root?.contains(row) ? (row.dataset.rowId ?? null) : null
}

/** Whether Enter ticks the word where the focus is. A button in its row, as the word itself, is pressed by it. */
export const ticksByEnter = (root: Element | null, focused: Element) =>
  rowWordIdOf(root, focused) !== null && !focused.matches('button:not([role=checkbox])')

const rowsIn = (viewport: Element) => [...viewport.querySelectorAll<HTMLElement>(LIST_ROW)]

/** The rows from the first that can be seen, at least in part. */
export function rowsFromSight(root: Element | null): readonly HTMLElement[] {
  const viewport = scrollViewportOf(root)
  if (!viewport) return []
  const { top } = viewport.getBoundingClientRect()
  return rowsIn(viewport)
    .filter((row) => row.getBoundingClientRect().bottom > top)
    .toSorted((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
}

function firstWordInSight(root: Element | null, wordIds: readonly string[]): string | undefined {
  const known = new Set(wordIds)
  return rowsFromSight(root).find(({ dataset }) => known.has(dataset.rowId ?? ''))?.dataset.rowId
}

/** Where a step leads from the cursor; without one, into what is in sight. */
export function stepTarget(
  root: Element | null,
  wordIds: readonly string[],
  cursor: string | null,
  step: 1 | -1,
): string | undefined {
  if (cursor === null) return firstWordInSight(root, wordIds) ?? wordIds[0]
  const target = wordIds.indexOf(cursor) + step
  return wordIds[Math.min(Math.max(target, 0), wordIds.length - 1)]
}

/**
 * Where the cursor goes on when its word has left the list: to the word that stands there now. Whoever has turned
 * elsewhere or scrolled on meanwhile is not taken back.
 */
export function nextInPlace(
  root: Element | null,
  cursor: string,
  before: readonly string[],
  wordIds: readonly string[],
): string | undefined {
  const viewport = scrollViewportOf(root)
  if (!viewport?.contains(document.activeElement) || !before.includes(cursor)) return undefined
  const left = new Set(wordIds)
  const next = before.slice(before.indexOf(cursor)).find((id) => left.has(id)) ?? wordIds.at(-1)
  return rowsIn(viewport).some((row) => row.dataset.rowId === next) ? next : undefined
}
