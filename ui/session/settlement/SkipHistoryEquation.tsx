/*
 * Shows the terms that make up the number of skipped words side by side, each with its label,
 * signed count and time. It does no arithmetic: the terms arrive ready and keep their order.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import { statGridCellClass, statGridClass } from '@/ui/kit/surfaces/stat-grid'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { SkipEquationTerm } from '@/ui/session/skipped/skip-equation'

/**
 * The sign follows from the kind of term, not from its value, so a restored 3 reads "−3".
 */
const terms: Readonly<Record<SkipEquationTerm['term'], { readonly text: string; readonly sign: string }>> = {
  opening: { text: '开始时跳过', sign: '' },
  resumed: { text: '接着学时又跳过', sign: '+' },
  restored: { text: '接着学时加回', sign: '−' },
}

/** How the number of skipped words came about over the visits. */
export function SkipHistoryEquation({ cells }: { readonly cells: readonly SkipEquationTerm[] }) {
  // Rows are keyed by `term`, so each kind may occur only once in `cells`.
  return (
    <dl
      aria-label="跳过的经过"
      style={{ gridTemplateColumns: `repeat(${cells.length}, minmax(0, 1fr))` }}
      className={mergeClassNames(statGridClass, 'shrink-0')}
    >
      {cells.map(({ term, value, when }) => (
        <div key={term} className={mergeClassNames(statGridCellClass, 'flex flex-col gap-0.5 py-3')}>
          <dt className="text-caption text-muted-foreground">{terms[term].text}</dt>
          <dd className="text-l2 tabular-nums">
            {terms[term].sign}
            {formatCount(value)}
          </dd>
          <dd className="text-caption text-muted-foreground">{when}</dd>
        </div>
      ))}
    </dl>
  )
}
