/*
 * Renders the rounds it is given as an ordered list, in the order of the items. It holds no state
 * and does not work out the present round itself: the caller sets current on each item, and that
 * flag drives the border, the badge and aria-current together.
 */
import type { ReactNode } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import { Badge } from '@/ui/kit/buttons/Badge'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface ReviewRoundListProps {
  /**
   * Each round may occur once, since it serves as the React key of its row.
   */
  readonly items: readonly {
    readonly round: ReviewRound
    readonly title: string
    readonly detail?: string
    readonly current: boolean
    /**
     * Shown at the end of the title line in figures of equal width, so changing numbers do not
     * shift the row.
     */
    readonly trailing?: ReactNode
  }[]
}

/** The five rounds one under the other, the present one marked. */
export function ReviewRoundList({ items }: ReviewRoundListProps) {
  return (
    <ol className="flex flex-col gap-1.5">
      {items.map(({ round, title, detail, current, trailing }) => (
        <li
          key={round}
          aria-current={current ? 'step' : undefined}
          className={mergeClassNames(
            'flex flex-col gap-0.5 rounded-md border px-3 py-2',
            current && 'border-primary/40 bg-primary/5',
          )}
        >
          <div className="flex min-h-control-xs items-center gap-2">
            <span className="min-w-0 flex-1 font-medium">{title}</span>
            {trailing && <span className="text-muted-foreground tabular-nums">{trailing}</span>}
            {current && (
              <Badge variant="soft" size="sm">
                当前
              </Badge>
            )}
          </div>
          {detail && <p className="text-pretty text-caption text-muted-foreground">{detail}</p>}
        </li>
      ))}
    </ol>
  )
}
