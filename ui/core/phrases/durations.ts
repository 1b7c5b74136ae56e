import { formatCount } from './numbers'

/** Seconds of study; what is missing or negative reads as none. */
type Seconds = number | null | undefined

export interface DurationPart {
  readonly value: number
  readonly unit: '小时' | '分' | '秒'
}

/** Whole minutes, the same on every screen. Whoever has studied at all never reads that it was none. */
export function studyMinutes(seconds: Seconds): number {
  const studied = Math.max(0, seconds ?? 0)
  return studied > 0 ? Math.max(1, Math.round(studied / 60)) : 0
}

/** A duration rounded to minutes, for figures that need no more. */
export function formatMinutesDuration(
  seconds: Seconds,
  { omitZeroMinutes = false }: { readonly omitZeroMinutes?: boolean } = {},
): string {
  const minutes = studyMinutes(seconds)
  const hours = Math.floor(minutes / 60)
  const rest = minutes % 60
  if (hours === 0) return `${rest} 分钟`
  const hoursText = `${formatCount(hours)} 小时`
  return rest === 0 && omitZeroMinutes ? hoursText : `${hoursText} ${rest} 分`
}

/** The same, never in hours. */
export function formatRoundedMinutes(seconds: Seconds): string {
  return `${formatCount(studyMinutes(seconds))} 分钟`
}

/** A duration to the second, in the units that a learner reads; the largest one comes first. */
export function durationParts(
  seconds: Seconds,
  { dropSecondsPastHour = false }: { readonly dropSecondsPastHour?: boolean } = {},
): DurationPart[] {
  const whole = Math.max(0, Math.floor(seconds ?? 0))
  const hours: DurationPart = { value: Math.floor(whole / 3600), unit: '小时' }
  const minutes: DurationPart = { value: Math.floor((whole % 3600) / 60), unit: '分' }
  const rest: DurationPart = { value: whole % 60, unit: '秒' }
  if (hours.value > 0) return dropSecondsPastHour ? [hours, minutes] : [hours, minutes, rest]
  return minutes.value > 0 ? [minutes, rest] : [rest]
}

export function formatDurationParts(seconds: Seconds): string {
  return durationParts(seconds)
    .map(({ value, unit }) => `${formatCount(value)} ${unit}`)
    .join(' ')
}

/** How long the learner still has to wait, never less than it takes. */
export function formatWait(seconds: number): string {
  return seconds >= 60 ? `${Math.ceil(seconds / 60)} 分钟` : `${seconds} 秒`
}

export function formatSessionAndTodayDuration(session: Seconds, today: Seconds): string {
  return `本次 ${formatDurationParts(session)} · 今天 ${formatDurationParts(today)}`
}
