/*
 * Draws the label of a sortable column as a button, with an arrow for the direction. The direction
 * comes from outside and a click is merely reported, so the arrow turns once the owner passes a
 * new value.
 */
import { motion } from 'motion/react'
import { ArrowUpIcon } from '@/ui/kit/icons/icons'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSnap } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { ColumnAlign } from '@/ui/word/columns/list-columns'
import type { WordTableSort } from './word-table'

export interface WordTableHeaderButtonProps {
  readonly label: string
  readonly align?: ColumnAlign
  /** Undefined while the rows are not sorted by this column. */
  readonly direction: WordTableSort['direction'] | undefined
  readonly onClick: () => void
}

/**
 * Stands in for the spring when reduced motion is preferred, so the arrow changes without moving.
 */
const atOnce = { duration: 0 }

export function WordTableHeaderButton({
  label,
  align = 'start',
  direction,
  onClick,
}: WordTableHeaderButtonProps) {
  // The arrow stays mounted when there is no sort and is merely transparent and scaled to 0.72;
  // transforms take no part in layout, so the label does not shift when it appears. Ascending
  // leaves it at 0 degrees, descending turns it to 180. With initial set to false, a column that
  // is sorted from the start shows its arrow without an animation. Aligned to the end, the row is
  // reversed and the arrow stands before the label.
  const reducedMotion = usePrefersReducedMotion()
  return (
    <button
      type="button"
      onClick={onClick}
      className={mergeClassNames(
        'motion-fade -mx-1 flex h-full min-w-0 grow items-center gap-1 rounded-sm px-1 text-start -outline-offset-2 transition-colors hover:text-foreground',
        align === 'end' && 'flex-row-reverse text-end',
        align === 'center' && 'justify-center',
        direction ? 'text-foreground' : 'text-muted-foreground',
      )}
    >
      <span className="truncate">{label}</span>
      <motion.span
        aria-hidden="true"
        className="shrink-0"
        initial={false}
        animate={{
          rotate: direction === 'desc' ? 180 : 0,
          opacity: direction ? 1 : 0,
          scale: direction ? 1 : 0.72,
        }}
        transition={reducedMotion ? atOnce : springSnap}
      >
        <ArrowUpIcon className="size-3" />
      </motion.span>
    </button>
  )
}
