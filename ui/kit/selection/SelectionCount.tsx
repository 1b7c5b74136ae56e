import { formatCount, widestCount } from '@/ui/core/phrases/numbers'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'

interface SelectionCountProps {
  readonly count: number
  /** The most that can be selected. */
  readonly capacity: number
}

/** How many are selected, as wide as it will ever be. */
export function SelectionCount({ count, capacity }: SelectionCountProps) {
  const text = `已选 ${formatCount(count)} 个`
  return (
    <span
      role="status"
      aria-live="polite"
      aria-atomic="true"
      aria-label={text}
      className="grid min-h-control-sm shrink-0 content-center justify-items-center px-2 group-data-wrapped/bar:w-full group-data-wrapped/bar:justify-items-start group-data-wrapped/bar:px-0 text-caption whitespace-nowrap tabular-nums *:[grid-area:1/1]"
    >
      {/* What is read aloud changes at once, not digit by digit. */}
      <span className="sr-only">{text}</span>
      <span aria-hidden="true">
        已选 <AnimatedNumber value={count} animateOnMount={false} /> 个
      </span>
      <span aria-hidden="true" className="invisible">
        已选 {widestCount(Math.max(capacity, count))} 个
      </span>
    </span>
  )
}
