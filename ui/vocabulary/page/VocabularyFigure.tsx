import type { ReactNode } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** A count of the notebook, or why there is none. */
export type Figure = number | 'loading' | 'failed'

interface VocabularyFigureProps {
  readonly label: string
  readonly figure: Figure
  /** The one that the others are parts of. */
  readonly isMain?: boolean
  /** Beside the label. */
  readonly action?: ReactNode
}

export function VocabularyFigure({ label, figure, isMain = false, action }: VocabularyFigureProps) {
  return (
    <div className="flex flex-col gap-0.5">
      <div className="flex h-control-xs items-center gap-1 text-caption text-muted-foreground">
        {label}
        {action}
      </div>
      <div
        className={mergeClassNames(
          'tabular-nums',
          // Both have the same base line.
          isMain ? 'text-l0' : 'text-l1 leading-[calc(var(--text-l0)*var(--text-l0--line-height))]',
          figure === 0 && !isMain && 'text-muted-foreground',
        )}
      >
        <FigureText label={label} figure={figure} />
      </div>
    </div>
  )
}

function FigureText({ label, figure }: Pick<VocabularyFigureProps, 'label' | 'figure'>) {
  if (figure === 'failed') return '—'
  if (figure !== 'loading') return formatCount(figure)
  return (
    <span role="status" aria-label={`${label}加载中`}>
      <SkeletonInline sample="000" />
    </span>
  )
}
