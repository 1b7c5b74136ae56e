/** Marks the element over whose end the selection bar floats. */
export const selectionBarAnchorProps = { 'data-selection-bar-anchor': '' }

/** Room at the end as high as the selection bar needs. */
export const selectionBarPaddingClass = 'selection-bar-padding'
export const selectionBarScrollPaddingClass = 'selection-bar-scroll-padding'

/** On a row or tile: hovering or focusing it shows its checkbox. */
export const selectionRevealHostClass = 'selection-reveal-host'
/** Shown in place of the checkbox while that one is hidden. */
export const selectionRevealRestClass = 'selection-reveal-rest'
export const selectionLeadingScopeClass = 'selection-leading-scope'
export const selectionLeadingSlotClass = 'selection-leading-slot'
export const wordTileSelectionSlotClass = 'word-tile-selection-slot'

/** Keeps every checkbox inside in sight while something is selected. */
export const selectionActiveProps = (active: boolean) => (active ? { 'data-selection-active': '' } : {})
