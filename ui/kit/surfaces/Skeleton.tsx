import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { alignShimmersToWindow } from './shimmer-sweep'

alignShimmersToWindow()

interface SkeletonProps extends ComponentPropsWithRef<'div'> {
  /** `span` where text is expected. */
  readonly as?: 'div' | 'span'
}

/** A placeholder while something loads; the caller's classes give its size. */
export function Skeleton({ as: Element = 'div', className, ...rest }: SkeletonProps) {
  return (
    <Element
      data-slot="skeleton"
      {...rest}
      className={mergeClassNames('loading-skeleton rounded-md bg-fill-soft', className)}
    />
  )
}
