import { untilAborted } from '@/ui/core/api/transmission'

const LIMIT_MS = 15_000

/**
 * How long a learner waits for the answer to what they said of a word. Without one it counts as lost: the call fails as
 * if it had timed out, and is not sent again by itself, though what has left may still arrive.
 */
export async function withinAnswerLimit<Answer>(
  send: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const tooLate = new AbortController()
  const timer = setTimeout(() => tooLate.abort(), LIMIT_MS)
  try {
    return await untilAborted(tooLate.signal, () => send(tooLate.signal))
  } finally {
    clearTimeout(timer)
  }
}
