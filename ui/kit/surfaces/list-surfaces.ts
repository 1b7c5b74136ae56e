/** A row that shows hover, focus, selection and being the active one; the style sheet knows it by this name. */
export const listRowSurfaceClass = 'list-row-surface'

export const listContainerSurfaceClass =
  'overflow-hidden rounded-lg border border-edge-surface bg-card [--sf-surface:var(--card)]'
