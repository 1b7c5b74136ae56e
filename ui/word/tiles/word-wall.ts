import './word-wall.css'

/** Tiles as the cells of a ruled wall. */
export const wordWallClass = 'word-wall'
/** In as many columns as fit. */
export const wordWallRowClass = 'word-wall-row'
export const wordWallCellClass = 'word-wall-cell'
