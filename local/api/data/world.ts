import type { Accounts } from './accounts'
import type { Clock } from './clock'
import type { ServerState } from './state'

/** What the rules work on: the clocks, the state of the server and the accounts. A reset replaces the last two. */
export interface World {
  readonly clock: Clock
  server: ServerState
  accounts: Accounts
}
