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
export function readUntilAnswered<Answer>(
  { signal, claim }: Pick<Transmission, 'signal' | 'claim'>,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const askedAt = performance.now()
  let isAskedAgain = false
  return new Promise((resolve, reject) => {
    const stopHearing = returns.subscribe(() => {
      if (signal?.aborted || !claim.isHeld() || performance.now() - askedAt < SILENCE_MS) return
      stopHearing()
      isAskedAgain = true
      ask().then(resolve, reject)
    })
    const fail = (failure: unknown) => isAskedAgain || reject(failure)
    ask().then(resolve, fail).finally(stopHearing)
  })
}
