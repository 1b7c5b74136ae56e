/*
 * Builds the timing objects that animations take. Curves and springs are read once as the module
 * loads; the enter and exit durations are asked for at the call, so the style sheet has its say.
 */
import { tokenBezier, tokenDurationSeconds, tokenNumber } from '@/shared/contracts/tokens/accessors'
import { type MotionDurationToken, motionDurationSeconds } from './durations'

export const motionEaseOut = tokenBezier('--motion-ease-out')
export const motionEaseExit = tokenBezier('--motion-ease-exit')

export const motionEnterTransition = (name: MotionDurationToken = 'fast') => ({
  duration: motionDurationSeconds(name),
  ease: motionEaseOut,
})

export const motionExitTransition = () => ({
  duration: motionDurationSeconds('fast'),
  ease: motionEaseExit,
})

/**
 * `as const` keeps `type` the literal 'spring' rather than a plain string.
 */
const spring = (name: 'snap' | 'smooth' | 'settle' | 'pop' | 'fill') =>
  ({
    type: 'spring',
    visualDuration: tokenDurationSeconds(`--motion-spring-${name}-duration`),
    bounce: tokenNumber(`--motion-spring-${name}-bounce`),
  }) as const

export const springSnap = spring('snap')
export const springSmooth = spring('smooth')
export const springSettle = spring('settle')
export const springPop = spring('pop')
export const springFill = spring('fill')
