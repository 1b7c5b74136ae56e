/** A row that shows hover, focus, selection and being the active one; the style sheet knows it by this name. */
export const listRowSurfaceClass = 'list-row-surface'
/** On an element around such a row, whose states the row then shows. */
export const listRowSurfaceHostClass = 'list-row-surface-host'

export const listContainerSurfaceClass =
  'overflow-hidden rounded-lg border border-edge-surface bg-card [--sf-surface:var(--card)]'
