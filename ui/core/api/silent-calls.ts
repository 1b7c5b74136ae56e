import { createAnnouncer } from '@/ui/core/listeners/announcer'
import type { Transmission } from './transmission'

/** A server that takes longer may be out of reach. */
const SILENCE_MS = 3000

const silences = createAnnouncer<void>()
const returns = createAnnouncer<void>()

/** Hears of every call that waits for its answer, again and again: the connection may break only while it does. */
export const onSilence = silences.subscribe

/** For who knows the connection: it has just proved itself again. */
export const announceReturn = returns.announce

export async function noticeSilence<Answer>(answer: Promise<Answer>): Promise<Answer> {
  if (!silences.isHeard) return answer
  const timer = setInterval(silences.announce, SILENCE_MS)
  try {
    return await answer
  } finally {
    clearInterval(timer)
  }
}

/**
 * A read that has waited since before the connection came back is asked for once more: its own way to the server may be
 * dead, which nobody notices for a minute. The first answer counts.
 */
export async function readUntilAnswered<Answer>(
  { signal, claim }: Pick<Transmission, 'signal' | 'claim'>,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  let stopHearing = () => {}
  try {
    return await new Promise<Answer>((resolve, reject) => {
      let latest: Promise<Answer>
      let askedAt: number
      function send(): void {
        const asked = ask()
        latest = asked
        askedAt = performance.now()
        asked.then(resolve, (failure: unknown) => latest === asked && reject(failure))
      }
      send()
      stopHearing = returns.subscribe(() => {
        const isWanted = !signal?.aborted && claim.isHeld()
        if (!isWanted || performance.now() - askedAt < SILENCE_MS) return
        stopHearing()
        send()
      })
    })
  } finally {
    stopHearing()
  }
}
