export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/**
 * Two clocks: tokens, codes, locks and the addresses of sounds follow the machine's; everything about studying
 * follows one that can be moved by whole days.
 */
export interface Clock {
  readonly machineNow: () => number
  readonly studyNow: () => number
}

export function shiftedClock(machineNow: () => number, shiftDays: () => number): Clock {
  return { machineNow, studyNow: () => machineNow() + shiftDays() * DAY }
}

/** A client knows nothing of a moved study clock: its "now" is the machine's and is moved along. */
export function studyTimeOf(clock: Clock, sent: string): number {
  const at = Date.parse(sent)
  const machineNow = clock.machineNow()
  const shift = clock.studyNow() - machineNow
  const nearerToMachine = Math.abs(at - machineNow) < Math.abs(at - clock.studyNow())
  return nearerToMachine ? at + shift : at
}

export function isoTime(at: number): string {
  return new Date(at).toISOString()
}
