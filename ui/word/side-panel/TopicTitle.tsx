/*
 * Draws the topic as a heading whose button leads back to the top, with the font fitted to the
 * room that is left in its row. The room is the row less the corner controls, the trailing content
 * and the note mark, and it is measured again when one of its causes changes. Being stuck does
 * three things: it closes the empty column before the title, halves what is held back for the
 * corner, and turns on the tooltip. A change of text swaps the title with a short upward movement.
 */
import { AnimatePresence, motion } from 'motion/react'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, springSnap } from '@/ui/kit/motion/transitions'
import type { FitPlace } from '@/ui/kit/page/text-fitting'
import { useFitText } from '@/ui/kit/page/use-fit-text'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { wordTitleClass } from '@/ui/word/card/word-title'
import { NoteTitleMark } from '@/ui/word/notes/NoteTitleMark'
import { useNoteHostContext } from '@/ui/word/notes/note-host-context'
import { measureNoteTitleMarkReserve } from '@/ui/word/notes/title-mark-reserve'

export interface TopicTitleProps {
  readonly title: ReactNode
  readonly titleTrailing?: ReactNode
  readonly ariaLabel?: string | undefined
  readonly isStuck: boolean
  /**
   * The button calls it at rest too, not only when stuck.
   */
  readonly onBackToTop: () => void
  readonly className?: string | undefined
}

/**
 * Serves as the tooltip, unless the title is cut off and the tooltip has to show it in full. When
 * stuck it also leads the button's label: a topic labelled "apple" is then read as "返回顶部：apple",
 * and at rest as "apple".
 */
const backToTop = '返回顶部'

/** The topic as large as its row allows: in the middle, or at the start of the bar that it becomes. */
export function TopicTitle({
  title,
  titleTrailing,
  ariaLabel,
  isStuck,
  onBackToTop,
  className,
}: TopicTitleProps) {
  const rowRef = useRef<HTMLHeadingElement>(null)
  const cornerRef = useRef<HTMLSpanElement>(null)
  const trailingRef = useRef<HTMLSpanElement>(null)
  const isText = typeof title === 'string'
  // A title made of elements can't be read as text, so its label stands in for fitting, for the
  // tooltip and as the key of the swap. Two such titles with the same label therefore replace each
  // other without movement.
  const text = isText ? title : (ariaLabel ?? '')
  // With neither title nor label the heading is made inert, so that an empty button can't be
  // focused or clicked.
  const isEmpty = !title && !ariaLabel

  const reserve = ({ container, target }: FitPlace) => {
    const { right } = container.getBoundingClientRect()
    // How far the corner strip reaches into the row. With the row ending at 400 and the strip
    // starting at 340, that is 60: held back once when stuck, and twice, 120, when centred. A
    // trailing part 24 wide makes it 84 or 144, before the note mark. A row that ends at 300,
    // before the strip, would give -40, which must not count as extra room, hence the floor of 0.
    const corner = Math.max(0, right - (cornerRef.current?.getBoundingClientRect().left ?? right))
    return (
      // In the middle, a title has as much room on the left as the corner leaves it on the right.
      corner * (isStuck ? 1 : 2) +
      (trailingRef.current?.offsetWidth ?? 0) +
      (target.parentElement ? measureNoteTitleMarkReserve(target.parentElement, 'trailing') : 0)
    )
  }
  // The title stays transparent until this is ready, so an unfitted size is not seen.
  const { ref, overflowAtMin, remeasure, ready } = useFitText({
    text,
    containerRef: rowRef,
    reserve,
    stateKey: isStuck,
  })
  // The strip takes its width from a CSS variable, which can change while text and state stay the
  // same. Without this the title would keep its old size and could run under the corner.
  useElementResize(cornerRef, remeasure)
  // Read only to run the effect below again. That is a layout effect, so the new size is there
  // before the browser paints.
  const isNoteMarked = useNoteHostContext()?.available.showMark
  // biome-ignore lint/correctness/useExhaustiveDependencies: the mark takes its room from the title
  useLayoutEffect(remeasure, [isNoteMarked])

  const reducedMotion = usePrefersReducedMotion()
  const rootFontSize = useRootFontSize()
  // The new title starts this far below and the old one leaves as far above, so both move upwards:
  // with 8, one goes from 8 to 0 and the other from 0 to -8.
  const offset = reducedMotion ? 0 : tokenLengthPx('--motion-panel-enter-offset', rootFontSize)
  return (
    <h1
      ref={rowRef}
      inert={isEmpty}
      // Not what its button does.
      aria-label={ariaLabel}
      className={mergeClassNames(
        // The empty column before the title closes when the title moves to the start.
        'grid h-full grid-cols-[1fr_auto_1fr] items-center group-data-[state=stuck]/topic:grid-cols-[0fr_auto_1fr]',
        'transition-[grid-template-columns] duration-(--motion-duration-base) ease-(--motion-ease-out)',
        className,
      )}
    >
      <span
        ref={cornerRef}
        aria-hidden="true"
        className="invisible absolute end-0 top-0 h-px w-(--sticky-topic-chrome-inset)"
      />
      <Tooltip disabled={!isStuck && !overflowAtMin}>
        <TooltipTrigger
          type="button"
          data-sticky-topic-title=""
          data-testid="sticky-topic-title"
          aria-label={isStuck && ariaLabel ? `${backToTop}：${ariaLabel}` : ariaLabel}
          className="relative col-start-2 flex min-w-0 items-center rounded-sm outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
          onClick={onBackToTop}
        >
          <AnimatePresence mode="popLayout" initial={false}>
            <motion.span
              key={text || 'untitled'}
              className="flex min-w-0"
              initial={{ opacity: 0, y: offset }}
              animate={{ opacity: 1, y: 0 }}
              exit={{ opacity: 0, y: -offset }}
              transition={
                reducedMotion ? { duration: 0 } : { y: springSnap, opacity: motionEnterTransition() }
              }
            >
              <NoteTitleMark>
                <span
                  ref={ref}
                  lang={isText ? 'en' : undefined}
                  data-state={isStuck ? 'stuck' : 'resting'}
                  className={mergeClassNames(
                    wordTitleClass('topic'),
                    'max-w-(--fit-text-available) overflow-hidden text-ellipsis',
                    'transition-[font-size] duration-(--motion-duration-base) ease-(--motion-ease-out) data-fit-measuring:transition-none',
                    !ready && 'opacity-0',
                  )}
                >
                  {title}
                </span>
              </NoteTitleMark>
            </motion.span>
          </AnimatePresence>
          {titleTrailing && (
            <span ref={trailingRef} className="shrink-0 ps-2">
              {titleTrailing}
            </span>
          )}
        </TooltipTrigger>
        <TooltipContent side="bottom">{overflowAtMin ? text : backToTop}</TooltipContent>
      </Tooltip>
    </h1>
  )
}
