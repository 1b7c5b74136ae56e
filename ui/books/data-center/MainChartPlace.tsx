import './heatmap.css'
import type { CSSProperties, ReactNode } from 'react'

const year: CSSProperties & Record<'--weeks', number> = { '--weeks': 53 }

/** As high as a year with its months: nothing below moves, whichever chart stands here and however much it shows. */
export function MainChartPlace({ children }: { readonly children: ReactNode }) {
  return (
    <div className="heatmap relative" style={year}>
      <div className="heatmap-grid heatmap-days" />
      <div className="mt-2 h-lh text-caption" />
      <div className="absolute inset-0">{children}</div>
    </div>
  )
}
