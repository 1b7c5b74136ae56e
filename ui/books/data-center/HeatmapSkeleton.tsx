/*
 * Draws a placeholder with the grid classes of the heatmap and an empty line where its months
 * would stand.
 */
import './heatmap.css'
import type { CSSProperties } from 'react'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'

/**
 * A fixed count, as no days are at hand to count weeks from.
 */
const year: CSSProperties & Record<'--weeks', number> = { '--weeks': 53 }

/** As high as a year with its months. */
export function HeatmapSkeleton() {
  return (
    <div className="heatmap" style={year}>
      <div className="heatmap-grid heatmap-days">
        <Skeleton className="col-span-full row-span-full" />
      </div>
      <div className="mt-2 h-lh text-caption" />
    </div>
  )
}
