import type { SessionRole } from './api-address'
import type { SessionClaim } from './session-claim'

export type ResponseType = 'json' | 'blob'

/** One request on its way out, whichever way it takes. */
export interface Transmission {
  /** As the caller wrote it; the host resolves it by itself. */
  readonly endpoint: string
  readonly address: URL
  /** In upper case. */
  readonly method: string
  readonly headers: Headers
  readonly body: BodyInit | null
  readonly responseType: ResponseType
  readonly signal: AbortSignal | undefined
  readonly role: SessionRole
  readonly claim: SessionClaim
}

/** Stops waiting once the caller gives up; what was sent goes on by itself. */
export async function untilAborted<Outcome>(
  signal: AbortSignal | undefined,
  start: () => Promise<Outcome>,
): Promise<Outcome> {
  if (!signal) return start()
  signal.throwIfAborted()
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(signal.reason)
    signal.addEventListener('abort', giveUp, { once: true })
    start()
      .then(resolve, reject)
      .finally(() => signal.removeEventListener('abort', giveUp))
  })
}

export function sleep(ms: number, signal?: AbortSignal): Promise<void> {
  return untilAborted(signal, () => new Promise((resolve) => setTimeout(resolve, ms)))
}
