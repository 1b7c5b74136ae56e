/*
 * Size settings for a search field, by size name: classes for its parts, the size name of its
 * button, and its closed width in pixels, taken from the same spacing token that names its icon
 * width.
 */
import { tokenFixedPx } from '@/shared/contracts/tokens/accessors'

export type SearchFieldSize = 'default' | 'compact'

export const EXPANDED_WIDTH_PX = 192

/**
 * `as const` keeps `button` a literal, not a plain string.
 */
export const searchFieldSizes = {
  default: {
    field: 'h-control-md text-control',
    icon: 'w-control-md',
    button: 'icon',
    collapsedPx: tokenFixedPx('--spacing-control-md'),
  },
  compact: {
    field: 'h-control-sm text-control-sm',
    icon: 'w-control-sm',
    button: 'icon-sm',
    collapsedPx: tokenFixedPx('--spacing-control-sm'),
  },
} as const

/** The frame shows where the focus is, whichever part of the field has it. */
export const searchFrameClass =
  'border focus-within:outline-1 focus-within:outline-ring focus-within:border-ring'

export const searchInputClass =
  'min-w-0 flex-1 bg-transparent p-0 text-foreground outline-none placeholder:text-muted-foreground'
