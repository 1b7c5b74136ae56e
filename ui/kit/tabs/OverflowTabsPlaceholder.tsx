import type { ReactNode } from 'react'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { PillTwin } from './PillTwin'

interface OverflowTabsPlaceholderProps {
  /** Texts as long as the labels to come. */
  readonly samples: readonly string[]
  readonly trailing?: ReactNode
  readonly className?: string
}

/** Keeps the place of tabs whose names are still loading. */
export function OverflowTabsPlaceholder({ samples, trailing, className }: OverflowTabsPlaceholderProps) {
  return (
    <SkeletonShell className={mergeClassNames('flex w-full items-center gap-1', className)}>
      {samples.map((sample, index) => (
        <PillTwin key={sample} selected={index === 0}>
          <span className="invisible">{sample}</span>
        </PillTwin>
      ))}
      {trailing && <div className="ms-auto flex-none">{trailing}</div>}
    </SkeletonShell>
  )
}
