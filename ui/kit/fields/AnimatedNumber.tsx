/*
 * Wraps NumberFlow with a fixed locale and shared motion timings. For a count on mount, the first
 * render holds `animateFrom` and a layout effect then switches to `value`, so that NumberFlow sees
 * a change to animate. Later values pass straight through.
 */
import NumberFlow, { type NumberFlowProps } from '@number-flow/react'
import { useLayoutEffect, useState } from 'react'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { motionEaseOut } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface AnimatedNumberProps extends Omit<NumberFlowProps, 'value' | 'locales'> {
  readonly value: number
  /** Counts up when it is first shown. */
  readonly animateOnMount?: boolean
  /**
   * Matters only while `animateOnMount` is true: with 0 here and a value of 42, the first render
   * gets 0 and the next 42.
   */
  readonly animateFrom?: number
}

const easing = `cubic-bezier(${motionEaseOut.join(', ')})`

/** A number that counts to its new value. */
export function AnimatedNumber({
  value,
  animateOnMount = true,
  animateFrom = 0,
  className,
  ...rest
}: AnimatedNumberProps) {
  const [isLaidOut, setIsLaidOut] = useState(!animateOnMount)
  useLayoutEffect(() => setIsLaidOut(true), [])
  const counting = { duration: motionDurationMs('count-up'), easing }
  return (
    <NumberFlow
      data-slot="animated-number"
      transformTiming={counting}
      spinTiming={counting}
      opacityTiming={{ duration: motionDurationMs('base'), easing }}
      {...rest}
      locales="zh-CN"
      value={isLaidOut ? value : animateFrom}
      className={mergeClassNames('tabular-nums', className)}
    />
  )
}
