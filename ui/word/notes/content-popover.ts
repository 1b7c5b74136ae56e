import { overlayPopoverSurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

const heights = {
  word: 'h-112 max-h-(--available-height)',
  root: 'max-h-[min(26rem,var(--available-height))]',
  note: 'max-h-(--available-height)',
} as const

/** The popovers that show a word, a root or a note. */
export const contentPopoverSurfaceClass = (kind: keyof typeof heights) =>
  mergeClassNames(
    overlayPopoverSurfaceClass,
    'flex w-96 min-w-64 max-w-(--available-width) flex-col gap-0 overflow-hidden rounded-lg p-0',
    heights[kind],
  )
