const MINUTE = 60_000

/** The next moment after the given one at which a clock on this computer shows the time, written "HH:MM". */
function nextOccurrence(time: string, after: number): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  const next = new Date(after)
  next.setHours(hours, minutes, 0, 0)
  if (next.getTime() <= after) next.setDate(next.getDate() + 1)
  return next.getTime()
}

interface Reminding {
  readonly now?: () => number
  /** Asked each time; a reminder that nobody can decide about rings. */
  readonly shouldRing: () => Promise<boolean>
  readonly ring: () => void
}

/** Reminds the learner at these times every day, until stopped. */
export function startStudyReminders(
  times: readonly string[],
  { now = Date.now, shouldRing, ring }: Reminding,
): () => void {
  const timers = new Map<string, ReturnType<typeof setTimeout>>()
  let isStopped = false

  /** Looks at the clock every minute: a timer alone stands still while the computer sleeps. */
  function waitFor(time: string, dueAt: number): void {
    const wait = dueAt - now()
    if (wait <= 0) void remind(time, dueAt)
    else
      timers.set(
        time,
        setTimeout(() => waitFor(time, dueAt), Math.min(wait, MINUTE)),
      )
  }

  async function remind(time: string, dueAt: number): Promise<void> {
    // Planned from when it was due, so that a clock set back a little does not ring twice.
    waitFor(time, nextOccurrence(time, Math.max(dueAt, now())))
    const rings = await shouldRing().catch(() => true)
    if (rings && !isStopped) ring()
  }

  for (const time of new Set(times)) waitFor(time, nextOccurrence(time, now()))
  return () => {
    isStopped = true
    for (const timer of timers.values()) clearTimeout(timer)
  }
}
