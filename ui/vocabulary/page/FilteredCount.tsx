import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { outdatedClass } from './outdated-class'

interface FilteredCountProps {
  /** Undefined where nothing is filtered. */
  readonly count: number | undefined
  /** The count is still that of the filters before. */
  readonly isOutdated: boolean
  /** Zeros as wide as the count will ever be. */
  readonly widestCount: string
}

/** How many entries the filters leave. It keeps its room, so that nothing beside it moves. */
export function FilteredCount({ count, isOutdated, widestCount }: FilteredCountProps) {
  return (
    <span
      aria-hidden={count === undefined}
      className="grid shrink-0 justify-items-end pe-1 text-caption whitespace-nowrap text-muted-foreground tabular-nums *:[grid-area:1/1]"
    >
      <span aria-hidden="true" className="invisible">
        筛选出 {widestCount} 条
      </span>
      {count !== undefined && (
        <span className={outdatedClass(isOutdated)}>
          筛选出 <AnimatedNumber value={count} animateOnMount={false} /> 条
        </span>
      )}
    </span>
  )
}
