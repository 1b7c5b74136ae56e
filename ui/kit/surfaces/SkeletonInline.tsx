/*
 * Lays a skeleton over an invisible sample, so that the placeholder takes up the sample's space
 * within a line.
 */
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Skeleton } from './Skeleton'

interface SkeletonInlineProps {
  /** What the placeholder is as large as. */
  readonly sample: ReactNode
  readonly className?: string
}

export function SkeletonInline({ sample, className }: SkeletonInlineProps) {
  // The sample stays in the flow and gives the size; the absolute layer fills it, and its padding
  // keeps the bar lower than the sample.
  return (
    <span data-slot="skeleton-inline" className={mergeClassNames('relative inline-block', className)}>
      <span className="invisible">{sample}</span>
      <span className="absolute inset-0 py-1">
        <Skeleton as="span" className="block h-full rounded-sm" />
      </span>
    </span>
  )
}
