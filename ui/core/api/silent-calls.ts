import { createAnnouncer } from '@/ui/core/listeners/announcer'

/** A server that takes longer may be out of reach. */
const SILENCE_MS = 3000

const silences = createAnnouncer<void>()

/** Hears of every call that waits for its answer, again and again: the connection may break only while it does. */
export const onSilence = silences.subscribe

export async function noticeSilence<Answer>(answer: Promise<Answer>): Promise<Answer> {
  if (!silences.isHeard) return answer
  const timer = setInterval(silences.announce, SILENCE_MS)
  try {
    return await answer
  } finally {
    clearInterval(timer)
  }
}
