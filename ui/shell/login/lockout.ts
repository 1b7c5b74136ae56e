import { errorDetailObject } from '@/ui/core/failures/error-detail'

export function formatLockoutTime(seconds: number): string {
  return `${Math.floor(seconds / 60)} 分 ${seconds % 60} 秒`
}

/** For how long the account stays locked; null when the failure names no end. */
export function readLockSeconds(detail: unknown, now: number = Date.now()): number | null {
  const { lock_expires_in: seconds, lock_expires_at: end } = errorDetailObject(detail) ?? {}
  if (typeof seconds === 'number') return Math.max(0, Math.round(seconds))
  const endsAt = typeof end === 'string' ? Date.parse(end) : Number.NaN
  return Number.isNaN(endsAt) ? null : Math.max(0, Math.round((endsAt - now) / 1000))
}
