/*
 * Draws a floating card with the title and description of one item, level with that item's row.
 * Two presences are nested: the outer one fades the whole card as an item comes or goes, while the
 * inner one swaps only the text when the item's id changes, so the card stays mounted and can
 * slide. With reduced motion the same states are reached without any time in between.
 */
import { AnimatePresence, motion } from 'motion/react'
import { motionDurationSeconds } from '@/ui/kit/motion/durations'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEaseExit, motionEnterTransition, springSmooth } from '@/ui/kit/motion/transitions'
import { overlayEdgeClass } from '@/ui/kit/popups/overlay-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { TocItem } from './toc-item'

interface PreviewRailCardProps {
  readonly item: TocItem | undefined
  readonly index: number
  readonly rowCount: number
}

const RISE_PX = 4

/** Stands beside the row of its item and glides from one to the next. */
export function PreviewRailCard({ item, index, rowCount }: PreviewRailCardProps) {
  const reducedMotion = usePrefersReducedMotion()
  // Every transition here passes through this, so reduced motion needs no second set of states:
  // the timing is replaced by a duration of zero.
  const timed = <Timing extends object>(timing: Timing) => (reducedMotion ? { duration: 0 } : timing)
  const leaving = {
    opacity: 0,
    transition: timed({ duration: motionDurationSeconds('press'), ease: motionEaseExit }),
  }
  // A percentage in a translation counts from the card's own height, which is one row. With 5 rows
  // the card is 20% of its container high, so index 3 gives 300%, which is 60% of the container
  // and the top of the fourth row.
  const row = `${index * 100}%`
  return (
    <AnimatePresence>
      {item && (
        <motion.div
          key="card"
          // As high as one row, so that its own height is the way to the next.
          style={{ height: `${100 / rowCount}%` }}
          className="pointer-events-none absolute start-8 top-0 flex items-center"
          initial={{ opacity: 0, y: row }}
          animate={{ opacity: 1, y: row }}
          exit={leaving}
          transition={timed({ y: springSmooth, opacity: motionEnterTransition() })}
        >
          <div
            data-slot="preview-rail-card"
            className={mergeClassNames(
              overlayEdgeClass,
              'relative w-max max-w-[min(--spacing(64),calc(100cqi-var(--spacing)*12))] rounded-md bg-toc-surface px-3 py-2',
            )}
          >
            <AnimatePresence mode="popLayout" initial={false}>
              <motion.div
                key={item.id}
                initial={{ opacity: 0, y: reducedMotion ? 0 : RISE_PX }}
                animate={{ opacity: 1, y: 0 }}
                exit={leaving}
                transition={timed(motionEnterTransition())}
              >
                <div className="text-control font-medium wrap-anywhere">{item.title}</div>
                {item.description?.trim() && (
                  <div className="text-caption text-muted-foreground wrap-anywhere">{item.description}</div>
                )}
              </motion.div>
            </AnimatePresence>
          </div>
        </motion.div>
      )}
    </AnimatePresence>
  )
}
