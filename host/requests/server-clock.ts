import { isRecord } from '@/shared/contracts/values/record'

/** Beyond a day the local date itself is wrong, and a learner has to set it right. */
export const MAX_CLOCK_OFFSET_MS = 86_400_000

/** How far the server's clock is ahead, taking its answer to be written halfway between sending and receiving. */
export function computeClockOffset(sentMs: number, receivedMs: number, date: string | null): number | null {
  const serverMs = date?.trim() ? Date.parse(date) : Number.NaN
  const travelMs = receivedMs - sentMs
  if (!Number.isFinite(travelMs) || travelMs < 0 || Number.isNaN(serverMs)) return null
  return serverMs - (sentMs + travelMs / 2)
}

/** The local clock, corrected by the server's once a request has shown that the two differ. */
export class ServerClock {
  offsetMs: number | null = null
  readonly localNowMs: () => number

  constructor(localNowMs: () => number = Date.now) {
    this.localNowMs = localNowMs
  }

  correctedNowMs(): number {
    const offset = this.offsetMs ?? 0
    return this.localNowMs() + (Math.abs(offset) <= MAX_CLOCK_OFFSET_MS ? offset : 0)
  }
}

function reasonCode(value: unknown): string | null {
  if (!isRecord(value)) return null
  return typeof value.reason_code === 'string' ? value.reason_code : reasonCode(value.detail)
}

/** Whether the server refused a request only because its time stamp was off. */
export function isTimestampExpired401(status: number, text: string): boolean {
  if (status !== 401) return false
  try {
    return reasonCode(JSON.parse(text)) === 'timestamp_expired'
  } catch {
    return false
  }
}
