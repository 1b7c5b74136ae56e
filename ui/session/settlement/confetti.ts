import confetti from 'canvas-confetti'
import { tokenDurationMs } from '@/shared/contracts/tokens/accessors'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { confettiLaunchSpeed } from './confetti-speed'

type ConfettiOptions =
  | { readonly tier: 'major'; readonly anchor: Element; readonly sideBursts: boolean }
  /** Two small bursts beside the column, from the height of the baseline. */
  | { readonly tier: 'minor'; readonly column: Element; readonly baseline: Element }

interface Burst {
  readonly particleCount: number
  readonly spread: number
  /** In degrees; straight up by default. */
  readonly angle?: number
  /** In fractions of the canvas, from its upper left corner. */
  readonly origin: { readonly x: number; readonly y: number }
  readonly ticks?: number
  readonly scalar?: number
}

const UP = 90
const MINOR_BURST = { particleCount: 18, spread: 40, ticks: 220, scalar: 0.9 }
const MINOR_DISTANCE_PX = 32
const SIDE_BURST = { particleCount: 50, spread: 55 }
const SIDE_BURSTS: readonly Burst[] = [
  { ...SIDE_BURST, angle: 60, origin: { x: 0, y: 0.7 } },
  { ...SIDE_BURST, angle: 120, origin: { x: 1, y: 0.7 } },
]

const colorTokens = ['--confetti-color-1', '--confetti-color-2', '--confetti-color-3']

/** The theme's colours in the only form that the particles take. */
function themeColors(): string[] {
  const style = getComputedStyle(document.documentElement)
  const context = document.createElement('canvas').getContext('2d')
  if (!context) return []
  return colorTokens.flatMap((token) => {
    const color = style.getPropertyValue(token).trim()
    if (!CSS.supports('color', color)) return []
    context.fillStyle = color
    return context.fillStyle.startsWith('#') ? [context.fillStyle] : []
  })
}

function firstBursts(canvas: DOMRect, options: ConfettiOptions): readonly Burst[] {
  const originAt = (x: number, y: number) => ({
    x: (x - canvas.left) / canvas.width,
    y: (y - canvas.top) / canvas.height,
  })
  if (options.tier === 'major') {
    const { left, top, width, height } = options.anchor.getBoundingClientRect()
    return [{ particleCount: 100, spread: 70, origin: originAt(left + width / 2, top + height / 2) }]
  }
  const { left, right } = options.column.getBoundingClientRect()
  const { bottom } = options.baseline.getBoundingClientRect()
  return [
    { ...MINOR_BURST, angle: 75, origin: originAt(left - MINOR_DISTANCE_PX, bottom) },
    { ...MINOR_BURST, angle: 105, origin: originAt(right + MINOR_DISTANCE_PX, bottom) },
  ]
}

/** Throws confetti over the canvas, unless the learner wants less movement. Returns a function that clears it away. */
export function launchConfetti(canvas: HTMLCanvasElement, options: ConfettiOptions): () => void {
  const area = canvas.getBoundingClientRect()
  if (prefersReducedMotion() || area.width === 0 || area.height === 0) return () => {}
  // A worker would be made of code that the page's policy forbids.
  const effect = confetti.create(canvas, { resize: true, useWorker: false, disableForReducedMotion: true })
  const colors = themeColors()

  function fire({ angle = UP, ...burst }: Burst): void {
    const startVelocity = confettiLaunchSpeed(burst.origin.y * area.height, angle, burst.spread)
    void effect({ ...burst, angle, startVelocity, ...(colors.length > 0 && { colors }) })
  }

  for (const burst of firstBursts(area, options)) fire(burst)
  const followUp =
    options.tier === 'major' && options.sideBursts
      ? setTimeout(() => SIDE_BURSTS.forEach(fire), tokenDurationMs('--motion-delay-confetti-secondary'))
      : undefined
  return () => {
    clearTimeout(followUp)
    effect.reset()
  }
}
