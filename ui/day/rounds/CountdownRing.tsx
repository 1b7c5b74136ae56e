/*
 * Shows a countdown as a number inside an emptying ring and reports once the time is out. The
 * count in state drives the number, the icon and the spoken status, while the smooth sweep of the
 * arc is an animation of its own over the same duration. Both start when the inner component
 * mounts, which keeps them together.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { TimerIcon } from '@/ui/kit/icons/icons'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { startCountdown } from './countdown'

interface CountdownRingProps {
  readonly seconds: number
  /** Another one starts the count anew. */
  readonly resetKey: string
  readonly onTimedOut?: (() => void) | undefined
}

/** The time in which a word should come to mind. Judging stays possible after it. */
export function CountdownRing({ resetKey, ...rest }: CountdownRingProps) {
  // A new key remounts Ring, so the count, the timer and the animation all begin again. A change
  // of seconds does the same, and the state never holds a rest from another duration.
  return <Ring key={`${resetKey}:${rest.seconds}`} {...rest} />
}

/**
 * Set as the pathLength of the arc, so dash offsets are hundredths of the circle whatever its
 * radius.
 */
const FULL = 100

function Ring({ seconds, onTimedOut }: Omit<CountdownRingProps, 'resetKey'>) {
  const [remaining, setRemaining] = useState(seconds)
  const isTimedOut = remaining === 0
  // Calls the newest onTimedOut without making it a dependency; otherwise a parent passing a new
  // function on each render would restart the countdown.
  const tellTimedOut = useEffectEvent(() => onTimedOut?.())
  useEffect(
    () =>
      startCountdown({
        seconds,
        onSecond: setRemaining,
        onTimedOut() {
          // Time is out when remaining is exactly 0, so that value is set here and does not depend
          // on a last onSecond.
          setRemaining(0)
          tellTimedOut()
        },
      }),
    [seconds],
  )

  const hasMotion = !usePrefersReducedMotion()
  const arcRef = useRef<SVGCircleElement>(null)
  useEffect(() => {
    // With reduced motion the arc moves by the strokeDashoffset attribute alone, one step a
    // second: with 4 of 5 seconds left it is 100 * (1 - 4 / 5) = 20.
    if (!hasMotion) return
    const emptying = arcRef.current?.animate([{ strokeDashoffset: 0 }, { strokeDashoffset: FULL }], {
      duration: seconds * 1000,
      fill: 'forwards',
    })
    // Without this, an animation filled forwards would go on covering the attribute after motion
    // is turned off.
    return () => emptying?.cancel()
  }, [hasMotion, seconds])

  return (
    <div role="timer" aria-label="本题倒计时" className="flex flex-col items-center gap-1">
      <div className="relative size-10">
        <svg viewBox="0 0 40 40" aria-hidden="true" className="size-full -rotate-90 fill-none stroke-3">
          <circle cx="20" cy="20" r="18.5" className="stroke-border" />
          <circle
            ref={arcRef}
            cx="20"
            cy="20"
            r="18.5"
            pathLength={FULL}
            strokeDasharray={FULL}
            strokeDashoffset={FULL * (1 - remaining / seconds)}
            strokeLinecap="round"
            className={isTimedOut ? 'stroke-transparent' : 'stroke-primary'}
          />
        </svg>
        <FadePresence
          contentKey={isTimedOut ? 'out' : 'counting'}
          tier="fast"
          className="absolute inset-0 flex items-center justify-center text-l3 tabular-nums"
        >
          {isTimedOut ? <TimerIcon className="size-icon-md text-muted-foreground" /> : remaining}
        </FadePresence>
      </div>
      <span role="status" className="h-lh text-caption text-muted-foreground">
        {isTimedOut && '时间到，请判断'}
      </span>
    </div>
  )
}
