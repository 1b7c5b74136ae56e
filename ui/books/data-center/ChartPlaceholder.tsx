/*
 * Fills the place of a chart with a skeleton, and gives screen readers the label as a status in
 * its stead.
 */
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'

interface ChartPlaceholderProps {
  readonly label: string
  /** Gives it the height of the chart. */
  readonly className: string
}

export function ChartPlaceholder({ label, className }: ChartPlaceholderProps) {
  return (
    <div role="status" className={className}>
      <span className="sr-only">{label}</span>
      <Skeleton className="size-full" />
    </div>
  )
}
