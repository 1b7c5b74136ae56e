/** Marks an element that the hover plate of the group around may lie under. */
export const hoverPlateItemProps = { 'data-hover-plate-item': '' } as const

export const HOVER_PLATE_ITEM = '[data-hover-plate-item]'
