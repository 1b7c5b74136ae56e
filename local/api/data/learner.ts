import type { Account } from './account'
import type { Clock } from './clock'
import type { Settings } from './state'

/** Whom a rule is about, with the clock and the settings it goes by. */
export interface Learner {
  readonly account: Account
  readonly clock: Clock
  readonly settings: Settings
}
