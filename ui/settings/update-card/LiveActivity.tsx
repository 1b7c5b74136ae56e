import { AnimatePresence, motion, useIsPresent } from 'motion/react'
import {
  type MouseEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
} from 'react'
import { tokenFixedPx, tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { isButtonLikeElement, isImeComposing } from '@/ui/core/keys/key-guards'
import { isDialogOpen, topmostDialog } from '@/ui/core/keys/overlays'
import { Button } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { FOCUS_HEIR_ATTRIBUTE } from '@/ui/kit/dialogs/focus-origin'
import { useTabFromDialogs } from '@/ui/kit/dialogs/use-tab-from-dialogs'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, motionExitTransition, springSmooth } from '@/ui/kit/motion/transitions'
import { overlaySurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { useMakingWay } from './use-making-way'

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

/**
 * A card in the corner of the window for something that goes on beside the page; it collapses to a pill. It lies above
 * everything, and is a pill for as long as a dialog needs the room.
 */
export function LiveActivity({ open, news, onExpandedChange, ...card }: LiveActivityProps) {
  const { isAway, wasAway, comeForward } = useMakingWay(news)
  useEscape(open && card.expanded && !isAway, () => onExpandedChange(false))

  function changeExpanded(isExpanded: boolean) {
    if (isExpanded) comeForward()
    onExpandedChange(isExpanded)
  }

  return (
    <AnimatePresence>
      {open && (
        <CornerCard key="card" isAway={isAway} isTold={wasAway} onExpandedChange={changeExpanded} {...card} />
      )}
    </AnimatePresence>
  )
}

/** Round at both ends of the pill, and the same on the card that it grows into. */
const cornerStyle = { borderRadius: tokenFixedPx('--spacing-control-md') / 2 }

interface CornerCardProps extends Omit<LiveActivityProps, 'open' | 'news'> {
  /** Small for now, whether it is expanded or not. */
  readonly isAway: boolean
  /** The learner has heard what it says. */
  readonly isTold: boolean
}

function CornerCard({
  isAway,
  isTold,
  expanded,
  onExpandedChange,
  label,
  compact,
  children,
  className,
  collapseLabel = '收起',
  onDismiss,
  dismissLabel = '关闭',
}: CornerCardProps) {
  const regionId = useId()
  const isPresent = useIsPresent()
  const reducedMotion = usePrefersReducedMotion()
  const offset = tokenLengthPx('--motion-panel-enter-offset', useRootFontSize())
  const away = { opacity: 0, y: reducedMotion ? 0 : offset }
  const timed = <Timing extends object>(timing: Timing) => (reducedMotion ? { duration: 0 } : timing)
  const isCompact = isAway || !expanded
  const { regionRef, toggleRef, focusProps } = useFocusKept(isAway, isPresent)
  useTabFromDialogs(regionRef)
  const appearing = (isShown: boolean) => ({
    layout: reducedMotion ? false : ('position' as const),
    initial: { opacity: 0 },
    animate: { opacity: isShown ? 1 : 0 },
    transition: timed({ ...springSmooth, opacity: motionEnterTransition('base') }),
  })

  return (
    <motion.section
      ref={regionRef}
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
      className="pointer-events-auto fixed right-4 bottom-4 z-1000 [anchor-name:--live-activity]"
      {...focusProps}
    >
      <motion.div
        layout={!reducedMotion}
        transition={timed(springSmooth)}
        style={cornerStyle}
        data-corner-shape={isCompact ? 'round' : undefined}
        className={mergeClassNames(
          overlaySurfaceClass,
          'relative overflow-hidden',
          isCompact ? 'h-control-md max-w-72' : 'w-72',
          className,
        )}
      >
        {expanded && (
          // It stays while it makes way, for the focus may come back to one of its buttons.
          <motion.div
            key="expanded"
            hidden={isCompact}
            // Read out once more after each dialog, it would only disturb.
            aria-live={isTold ? 'off' : undefined}
            data-slot="live-activity-expanded"
            className={mergeClassNames('p-4 pt-3', onDismiss ? 'pe-16' : 'pe-10')}
            {...appearing(!isCompact)}
          >
            {children}
            <div className="absolute end-3 top-3 flex">
              <Button
                ref={isCompact ? undefined : toggleRef}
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
          </motion.div>
        )}
        {isCompact && (
          <motion.div
            key="compact"
            aria-live={isAway && expanded ? 'off' : undefined}
            className="h-full"
            {...appearing(true)}
          >
            <Button
              ref={toggleRef}
              type="button"
              variant="ghost"
              size="content"
              data-slot="live-activity-compact"
              data-corner-shape="round"
              aria-expanded={false}
              className="h-full w-full rounded-full px-control-inset-lg focus-visible:ring-inset"
              onClick={() => onExpandedChange(true)}
            >
              <span className="truncate">{compact}</span>
            </Button>
          </motion.div>
        )}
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
 * keyboard goes on from the button that collapses or expands the card; what only made way for a dialog gets it back.
 */
function useFocusKept(isAway: boolean, isPresent: boolean) {
  const regionRef = useRef<HTMLElement>(null)
  const toggleRef = useRef<HTMLButtonElement>(null)
  /** What has the focus in the card, or gets it back. */
  const held = useRef<HTMLElement | null>(null)
  const hold = (element: HTMLElement | null) => {
    // The pill stands in for what made way, but doesn't take its place.
    if (!held.current?.closest('[hidden]')) held.current = element
  }

  useLayoutEffect(() => {
    const element = held.current
    if (isAway || !element) return
    if (document.activeElement === document.body) {
      const heir = element.isConnected ? element : toggleRef.current
      heir?.focus({ preventScroll: true })
    } else if (document.activeElement !== element) held.current = null
  })
  // Nothing behind an open dialog may get the focus when the card leaves with it.
  useLayoutEffect(() => {
    const hasFocus = regionRef.current?.contains(document.activeElement)
    if (!isPresent && hasFocus) topmostDialog()?.focus({ preventScroll: true })
  }, [isPresent])

  return {
    regionRef,
    toggleRef,
    focusProps: {
      onMouseDown: (press: MouseEvent<HTMLElement>) => {
        const isOnButton = press.target instanceof Element && isButtonLikeElement(press.target)
        // Without the focus, an open dialog would not hear its keys.
        if (isOnButton || isDialogOpen()) press.preventDefault()
      },
      onFocus: ({ target }: { readonly target: HTMLElement }) => hold(target),
      onBlur: () => hold(null),
    },
  }
}
