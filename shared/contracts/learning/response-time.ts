const LONGEST_KEPT_MS = 900_000
const LONGEST_COUNTED_MS = 300_000

/** The response time to send: capped at 5 minutes, and none after 15, when the learner was clearly away. */
export function clampResponseTime(milliseconds: number): number | null {
  if (milliseconds > LONGEST_KEPT_MS) return null
  return Math.min(Math.max(milliseconds, 0), LONGEST_COUNTED_MS)
}
