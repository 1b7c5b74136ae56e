/*
 * Draws the top line of a fact panel, the title on the left and the count on the right.
 */
import { PopoverTitle } from '@/ui/kit/popups/popover'

interface FactPanelHeaderProps {
  readonly title: string
  /** What is counted, at the end of the line. */
  readonly count?: string | undefined
}

/**
 * An absent or empty count leaves the title alone on the line.
 */
export function FactPanelHeader({ title, count }: FactPanelHeaderProps) {
  return (
    <div className="flex items-baseline justify-between gap-3">
      <PopoverTitle className="min-w-0 text-body font-semibold">{title}</PopoverTitle>
      {count && <span className="shrink-0 text-body text-muted-foreground tabular-nums">{count}</span>}
    </div>
  )
}
