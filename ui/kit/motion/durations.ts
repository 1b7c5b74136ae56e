import { tokenDurationMs } from '@/shared/contracts/tokens/accessors'
import type { DesignTokenName } from '@/shared/contracts/tokens/table'

export type MotionDurationToken =
  'fast' | 'base' | 'emphasis' | 'count-up' | 'toast-undo' | 'query-block-dwell' | 'press'

const known = new Map<DesignTokenName, number>()

/** What the page's style sheet says counts before the table. The first answer holds as long as the page lives. */
function readDurationMs(token: DesignTokenName): number {
  const earlier = known.get(token)
  if (earlier !== undefined) return earlier
  const duration = parseDurationMs(declaredValue(token)) ?? tokenDurationMs(token)
  known.set(token, duration)
  return duration
}

function declaredValue(token: DesignTokenName): string {
  if (typeof document === 'undefined') return ''
  return getComputedStyle(document.documentElement).getPropertyValue(token)
}

function parseDurationMs(text: string): number | undefined {
  const [, number, unit] = /^(.*?)(ms|s)$/.exec(text.trim()) ?? []
  if (number === undefined) return undefined
  const duration = Number.parseFloat(number) * (unit === 's' ? 1000 : 1)
  return Number.isFinite(duration) ? duration : undefined
}

export const motionDurationMs = (name: MotionDurationToken) => readDurationMs(`--motion-duration-${name}`)
export const motionDurationSeconds = (name: MotionDurationToken) => motionDurationMs(name) / 1000
export const motionBaseDurationMs = () => motionDurationMs('base')

/** The seconds between two cards that enter one after the other. */
export const bookStageCardStepDelay = () => readDurationMs('--motion-delay-book-stage-card-step') / 1000
