const SECOND_MS = 1000

interface Countdown {
  readonly seconds: number
  readonly onSecond: (remaining: number) => void
  readonly onTimedOut: () => void
}

/** Counts down by the clock, so that a timer that was held up doesn't stretch it. Returns a function that stops it. */
export function startCountdown({ seconds, onSecond, onTimedOut }: Countdown): () => void {
  const deadline = Date.now() + seconds * SECOND_MS
  let timer = setTimeout(tick, SECOND_MS)

  function tick(): void {
    const left = deadline - Date.now()
    if (left <= 0) {
      onTimedOut()
      return
    }
    onSecond(Math.ceil(left / SECOND_MS))
    timer = setTimeout(tick, left % SECOND_MS || SECOND_MS)
  }
  return () => clearTimeout(timer)
}
