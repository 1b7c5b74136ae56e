/*
 * Draws one day as a table cell, placed by its week and weekday and coloured by its level.
 */
import { type CSSProperties, memo } from 'react'
import type { HeatmapCell } from './heatmap-days'
import { type HeatmapLevel, heatmapLevelClasses } from './heatmap-levels'

interface HeatmapBlockProps {
  readonly cell: HeatmapCell
  readonly index: number
  readonly level: HeatmapLevel
  readonly label: string
  readonly wave: number
  readonly isTabStop: boolean
  readonly isMarked: boolean
}

/** One of hundreds: going from day to day draws only those anew that change. */
export const HeatmapBlock = memo(function HeatmapBlock({
  cell: { weekIndex, weekday, leave },
  index,
  level,
  label,
  wave,
  isTabStop,
  isMarked,
}: HeatmapBlockProps) {
  // Grid lines count from 1, the indexes from 0: week 0 with weekday 6 lands in column 1, row 7.
  const style: CSSProperties & Record<'--wave', number> = {
    gridColumn: weekIndex + 1,
    gridRow: weekday + 1,
    '--wave': wave,
  }
  // An unmarked block passes undefined, since React would write false out as an attribute. Leave
  // shows only at level 0; a higher level keeps its own colour.
  return (
    <td
      aria-label={label}
      aria-colindex={weekIndex + 1}
      tabIndex={isTabStop ? 0 : -1}
      data-day={index}
      data-marked={isMarked || undefined}
      style={style}
      className={`heatmap-block ${level === 0 && leave ? 'heatmap-leave' : heatmapLevelClasses[level]}`}
    />
  )
})
