import { tokenFixedPx } from '@/shared/contracts/tokens/accessors'

export const defaultSidebarWidth = tokenFixedPx('--sidebar-width-default')
export const minSidebarWidth = tokenFixedPx('--sidebar-width-min')
export const maxSidebarWidth = tokenFixedPx('--sidebar-width-max')
export const sidebarWidthStep = tokenFixedPx('--sidebar-width-step')

export const clampSidebarWidth = (width: number) =>
  Math.min(maxSidebarWidth, Math.max(minSidebarWidth, width))

/** The width that a stored one gives; null when the learner has never changed it. */
export const resolveSidebarWidth = (stored: number | null) => clampSidebarWidth(stored ?? defaultSidebarWidth)
