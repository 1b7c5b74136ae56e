/** Pales a control that can't be used only when that lasts: most saves are over before the eye could notice. */
export const lateDimClass = 'transition aria-disabled:opacity-50 aria-disabled:delay-(--motion-duration-base)'

/** For the cards in a group that pales as a whole. */
export const undimmedCardClass = 'data-disabled:opacity-100'
