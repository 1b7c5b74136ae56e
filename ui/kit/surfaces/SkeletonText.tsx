import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Skeleton } from './Skeleton'

interface SkeletonTextProps {
  readonly lines?: number
  /** Makes the last line shorter, as the last line of a text is. */
  readonly lastLineClassName?: string
  readonly className?: string
}

/** Lines as high as those of the text around them. */
export function SkeletonText({ lines = 1, lastLineClassName = 'w-full', className }: SkeletonTextProps) {
  return (
    <div data-slot="skeleton-text" className={className}>
      {Array.from({ length: lines }, (_, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have nothing but their place.
        <div key={line} className="h-lh py-1">
          <Skeleton
            className={mergeClassNames(
              'h-full rounded-sm',
              line === lines - 1 ? lastLineClassName : 'w-full',
            )}
          />
        </div>
      ))}
    </div>
  )
}
