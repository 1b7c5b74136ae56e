export const SCOPE_SELECTOR = '[data-slot="selection-action-bar-scope"]'

/** Tells on a scope that the room which its bar needs has changed. */
export const CLEARANCE_CHANGE_EVENT = 'selectionbarclearancechange'
