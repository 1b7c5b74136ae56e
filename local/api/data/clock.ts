export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/**
 * Two clocks: tokens, codes, locks and the addresses of sounds follow the machine's; everything about studying
 * follows one that can be moved, as a rule by whole days.
 */
export interface Clock {
  readonly machineNow: () => number
  readonly studyNow: () => number
}

export function shiftedClock(machineNow: () => number, shiftDays: () => number): Clock {
  return { machineNow, studyNow: () => machineNow() + Math.round(shiftDays() * DAY) }
}

/**
 * When something happened that a client reports. It knows nothing of a moved study clock: its "now" is the machine's
 * and is moved along. One whose own clock runs ahead cannot put anything into the future.
 */
export function studyTimeOf(clock: Clock, sent: string): number {
  const at = Date.parse(sent)
  const machineNow = clock.machineNow()
  const studyNow = clock.studyNow()
  const nearerToMachine = Math.abs(at - machineNow) < Math.abs(at - studyNow)
  return Math.min(nearerToMachine ? at + studyNow - machineNow : at, studyNow)
}

export function isoTime(at: number): string {
  return new Date(at).toISOString()
}
