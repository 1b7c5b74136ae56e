import { ServerClock } from './server-clock'

/** The host's one server clock; what it learns lasts for the run. */
export const serverClock = new ServerClock()

/** How far the server's clock is ahead of this computer's; null until a request has shown it. */
export function clockOffsetMs(): number | null {
  return serverClock.offsetMs
}

export function correctedNowMs(): number {
  return serverClock.correctedNowMs()
}
