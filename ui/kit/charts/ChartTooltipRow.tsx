/*
 * Draws one row of a chart's tooltip: an optional mark at the left, then the name, then the value
 * at the right. An icon takes the place of the coloured mark, and with neither icon nor indicator
 * the row starts at the text. A nested label goes above the name and moves the value down to the
 * name's level.
 */
import type { ComponentType, ReactNode } from 'react'
import { formatZhNumber } from '@/ui/core/phrases/numbers'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export type SeriesIndicator = 'dot' | 'line' | 'dashed'

interface ChartTooltipRowProps {
  readonly icon: ComponentType | undefined
  readonly indicator: SeriesIndicator | undefined
  readonly color: string | undefined
  /** Stands above the name, where the tooltip has a single row. */
  readonly nestedLabel: ReactNode
  readonly name: ReactNode
  /**
   * Null and undefined leave the value out, while 0 still shows. A number goes through
   * `formatZhNumber`, anything else through `String`.
   */
  readonly value: unknown
}

/**
 * The dashed mark has no width, so its border alone is seen; that is why it gets no background
 * colour.
 */
const indicatorClasses: Record<SeriesIndicator, string> = {
  dot: 'size-2.5 self-center',
  line: 'w-1 self-stretch',
  dashed: 'w-0 self-stretch border-[1.5px] border-dashed',
}

export function ChartTooltipRow({
  icon: Icon,
  indicator,
  color,
  nestedLabel,
  name,
  value,
}: ChartTooltipRowProps) {
  return (
    <div className="flex w-full items-stretch gap-2 [&>svg]:size-2.5 [&>svg]:self-center [&>svg]:text-muted-foreground">
      {Icon && <Icon />}
      {!Icon && indicator && (
        <div
          className={mergeClassNames(
            'shrink-0 rounded-[2px]',
            indicatorClasses[indicator],
            indicator === 'dashed' && nestedLabel && 'my-0.5',
          )}
          style={{ borderColor: color, backgroundColor: indicator === 'dashed' ? undefined : color }}
        />
      )}
      <div
        className={mergeClassNames(
          'flex flex-1 justify-between gap-4',
          nestedLabel ? 'items-end' : 'items-center',
        )}
      >
        <div className="grid gap-1.5">
          {nestedLabel}
          <span className="text-muted-foreground">{name}</span>
        </div>
        {value !== undefined && value !== null && (
          <span className="font-medium text-foreground tabular-nums">
            {typeof value === 'number' ? formatZhNumber(value) : String(value)}
          </span>
        )}
      </div>
    </div>
  )
}
