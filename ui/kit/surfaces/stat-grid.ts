import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { listContainerSurfaceClass } from './list-surfaces'

/** Figures in a frame: the gaps let the border colour through as hairlines. Callers add the number of columns. */
export const statGridClass = mergeClassNames(
  listContainerSurfaceClass,
  'grid gap-px bg-border bg-clip-padding',
)

export const statGridCellClass = 'bg-card px-3 py-4'
