import { AnimatePresence, motion, useIsPresent } from 'motion/react'
import {
  type MouseEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { tokenFixedPx, tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { isButtonLikeElement, isImeComposing } from '@/ui/core/keys/key-guards'
import { isDialogOpen, subscribeOverlayState } from '@/ui/core/keys/overlays'
import { Button } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { FOCUS_HEIR_ATTRIBUTE } from '@/ui/kit/dialogs/focus-origin'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, motionExitTransition, springSmooth } from '@/ui/kit/motion/transitions'
import { overlaySurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'

interface LiveActivityProps {
  readonly open: boolean
  readonly expanded: boolean
  readonly onExpandedChange: (expanded: boolean) => void
  /** Names the region. */
  readonly label: string
  /** Tells what it shows now from what it showed before. */
  readonly news: string | undefined
  /** What is left of it when it is collapsed. */
  readonly compact: ReactNode
  readonly children: ReactNode
  readonly className?: string
  readonly collapseLabel?: string
  readonly onDismiss?: (() => void) | undefined
  readonly dismissLabel?: string
}

/** A card in the corner of the window for something that goes on beside the page; it collapses to a pill. */
export function LiveActivity({ open, news, ...card }: LiveActivityProps) {
  const { expanded, onExpandedChange } = card
  const isUnderDialog = useIsUnderDialog(news)
  useEscape(open && expanded && !isUnderDialog, () => onExpandedChange(false))
  return (
    <AnimatePresence>
      {open && <CornerCard key="card" isUnderDialog={isUnderDialog} {...card} />}
    </AnimatePresence>
  )
}

/** A dialog covers the card as it covers the page, for its buttons may end in the same corner. Later news lie above it. */
function useIsUnderDialog(news: string | undefined): boolean {
  const hasDialog = useSyncExternalStore(subscribeOverlayState, isDialogOpen)
  const [dialog, setDialog] = useState<{ readonly covers: string | undefined } | null>(null)
  if (hasDialog !== (dialog !== null)) setDialog(hasDialog ? { covers: news } : null)
  return hasDialog && dialog?.covers === news
}

/** Round at both ends of the pill, and the same on the card that it grows into. */
const cornerStyle = { borderRadius: tokenFixedPx('--spacing-control-md') / 2 }

function CornerCard({
  isUnderDialog,
  expanded,
  onExpandedChange,
  label,
  compact,
  children,
  className,
  collapseLabel = '收起',
  onDismiss,
  dismissLabel = '关闭',
}: Omit<LiveActivityProps, 'open' | 'news'> & { readonly isUnderDialog: boolean }) {
  const regionId = useId()
  const isPresent = useIsPresent()
  const reducedMotion = usePrefersReducedMotion()
  const offset = tokenLengthPx('--motion-panel-enter-offset', useRootFontSize())
  const away = { opacity: 0, y: reducedMotion ? 0 : offset }
  const timed = <Timing extends object>(timing: Timing) => (reducedMotion ? { duration: 0 } : timing)
  const { toggleRef, focusProps } = useFocusKept()

  return (
    <motion.section
      id={regionId}
      data-slot="live-activity"
      aria-label={label}
      aria-live="polite"
      inert={!isPresent}
      {...{ [FOCUS_HEIR_ATTRIBUTE]: '' }}
      initial={away}
      animate={{ opacity: 1, y: 0 }}
      exit={{ ...away, transition: timed(motionExitTransition()) }}
      transition={timed({ ...springSmooth, opacity: motionEnterTransition('base') })}
      className={mergeClassNames(
        'pointer-events-auto fixed right-4 bottom-4',
        isUnderDialog ? 'z-40' : 'z-1000 [anchor-name:--live-activity]',
      )}
      {...focusProps}
    >
      <motion.div
        layout={!reducedMotion}
        transition={timed(springSmooth)}
        style={cornerStyle}
        data-corner-shape={expanded ? undefined : 'round'}
        className={mergeClassNames(
          overlaySurfaceClass,
          'relative overflow-hidden',
          expanded ? 'w-72' : 'h-control-md max-w-72',
          className,
        )}
      >
        <motion.div
          key={expanded ? 'expanded' : 'compact'}
          layout={reducedMotion ? false : 'position'}
          initial={{ opacity: 0 }}
          animate={{ opacity: 1 }}
          transition={timed({ ...springSmooth, opacity: motionEnterTransition('base') })}
          className="h-full"
        >
          {expanded ? (
            <div
              data-slot="live-activity-expanded"
              className={mergeClassNames('p-4 pt-3', onDismiss ? 'pe-16' : 'pe-10')}
            >
              {children}
              <div className="absolute end-3 top-3 flex">
                <Button
                  ref={toggleRef}
                  type="button"
                  variant="ghost-muted"
                  size="icon-sm"
                  data-slot="live-activity-collapse"
                  aria-label={collapseLabel}
                  aria-expanded
                  aria-controls={regionId}
                  className="aria-expanded:not-hover:bg-transparent"
                  onClick={() => onExpandedChange(false)}
                >
                  <ChevronDownIcon />
                </Button>
                {onDismiss && <CloseButton label={dismissLabel} onClick={onDismiss} />}
              </div>
            </div>
          ) : (
            <Button
              ref={toggleRef}
              type="button"
              variant="ghost"
              size="content"
              data-slot="live-activity-compact"
              data-corner-shape="round"
              aria-expanded={false}
              className="h-full w-full rounded-full px-control-inset-lg"
              onClick={() => onExpandedChange(true)}
            >
              <span className="truncate">{compact}</span>
            </Button>
          )}
        </motion.div>
      </motion.div>
    </motion.section>
  )
}

/** Takes the key before the page does, whatever is open there. */
function useEscape(isWanted: boolean, collapse: () => void): void {
  const collapseAtEscape = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape' || isImeComposing(event) || !isWanted) return
    event.preventDefault()
    event.stopImmediatePropagation()
    collapse()
  })
  // It listens from the start on: of all that listen this way, the first to come is the first to hear.
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => collapseAtEscape(event)
    window.addEventListener('keydown', onKeyDown, { capture: true })
    return () => window.removeEventListener('keydown', onKeyDown, { capture: true })
  }, [])
}

/**
 * The learner is at work elsewhere, so a click leaves the focus there. When what held it in the card has gone, the
 * keyboard goes on from the button that collapses or expands the card.
 */
function useFocusKept() {
  const toggleRef = useRef<HTMLButtonElement>(null)
  const focused = useRef<Element | null>(null)
  useLayoutEffect(() => {
    if (focused.current?.isConnected === false) toggleRef.current?.focus({ preventScroll: true })
  })
  return {
    toggleRef,
    focusProps: {
      onMouseDown: (press: MouseEvent<HTMLElement>) => {
        if (press.target instanceof Element && isButtonLikeElement(press.target)) press.preventDefault()
      },
      onFocus: ({ target }: { readonly target: Element }) => {
        focused.current = target
      },
      onBlur: () => {
        focused.current = null
      },
    },
  }
}
