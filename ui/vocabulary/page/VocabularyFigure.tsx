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
  /** Beside the label of a figure that ends its line. */
  readonly action?: ReactNode
}

export function VocabularyFigure({ label, figure, isMain = false, action }: VocabularyFigureProps) {
  return (
    <div className={mergeClassNames('flex flex-col gap-0.5', action !== undefined && 'items-end')}>
      <div className="flex h-control-xs items-center gap-1 text-caption text-muted-foreground">
        {action}
        <span>{label}</span>
      </div>
      {/* However large, all figures stand on one line. */}
      <div className="text-l0 tabular-nums">
        <span
          className={mergeClassNames(
            !isMain && 'text-l1',
            figure === 0 && !isMain && 'text-muted-foreground',
          )}
        >
          <FigureText label={label} figure={figure} />
        </span>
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
