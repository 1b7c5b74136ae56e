import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Skeleton } from './Skeleton'
import { SkeletonShell } from './SkeletonShell'

interface SkeletonCoverProps {
  readonly children: ReactNode
  /** For the covering block, for example its rounding. */
  readonly className?: string
  readonly block?: boolean
}

/** A skeleton laid over real content that keeps its place but can't be seen. */
export function SkeletonCover({ children, className, block = false }: SkeletonCoverProps) {
  return (
    <span
      data-slot="skeleton-cover"
      className={mergeClassNames('relative', block ? 'flex' : 'inline-flex align-top')}
    >
      <SkeletonShell
        inline
        className={mergeClassNames('invisible', block ? 'flex min-w-0 flex-1 flex-col' : 'inline-flex')}
      >
        {children}
      </SkeletonShell>
      <Skeleton as="span" className={mergeClassNames('absolute inset-0', className)} />
    </span>
  )
}
