/*
 * Builds the entering, resting and leaving states of a panel that fades and slides, with the
 * offset scaled by the root font size.
 */
import { tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition, motionExitTransition } from '@/ui/kit/motion/transitions'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'

/** How the content of a side panel comes and goes. */
export function usePanelMotion() {
  const reducedMotion = usePrefersReducedMotion()
  const rootFontSize = useRootFontSize()
  // Entering and leaving share this state, so the panel leaves towards the side it came from.
  const away = {
    opacity: 0,
    x: reducedMotion ? 0 : tokenLengthPx('--motion-panel-enter-offset', rootFontSize),
  }
  // A zero duration replaces the whole timing, so the fade is instant too.
  const timed = <Timing extends object>(timing: Timing) => (reducedMotion ? { duration: 0 } : timing)
  return {
    initial: away,
    animate: { opacity: 1, x: 0 },
    exit: { ...away, transition: timed(motionExitTransition()) },
    transition: timed(motionEnterTransition('base')),
  }
}
