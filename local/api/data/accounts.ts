/*
 * Holds the accounts in memory by profile id and makes sample accounts on demand. byId and byEmail
 * search the accounts in use first and turn to the samples only when nothing matches; #made then
 * registers the new account, so later lookups by id return the same object with its changes.
 */
import type { Account } from './account'

export interface SampleAccount {
  readonly id: string
  readonly email: string
  readonly phone: string
  readonly make: () => Account
}

/** All accounts. A sample account comes into being when it is first looked at; until then it takes no room. */
export class Accounts {
  readonly #samples: readonly SampleAccount[]
  readonly #inUse = new Map<string, Account>()

  constructor(samples: readonly SampleAccount[], saved: readonly Account[] = []) {
    this.#samples = samples
    for (const account of saved) this.#inUse.set(account.profile.id, account)
  }

  /** Those that have to be saved. */
  get inUse(): Iterable<Account> {
    return this.#inUse.values()
  }

  add(account: Account): void {
    this.#inUse.set(account.profile.id, account)
  }

  byId(id: string): Account | undefined {
    return this.#inUse.get(id) ?? this.#made(this.#samples.find((sample) => sample.id === id))
  }

  byEmail(email: string): Account | undefined {
    for (const account of this.#inUse.values()) if (account.profile.email === email) return account
    return this.#made(this.#samples.find((sample) => sample.email === email))
  }

  phoneIsTaken(phone: string): boolean {
    // Samples are checked by their own phone field, so a number is taken even before its account
    // is made.
    if (this.#samples.some((sample) => sample.phone === phone)) return true
    for (const account of this.#inUse.values()) if (account.profile.phone === phone) return true
    return false
  }

  #made(sample: SampleAccount | undefined): Account | undefined {
    if (!sample) return undefined
    const account = sample.make()
    // Stored under the profile's id, which has to equal the sample's id for byId to find it again.
    this.#inUse.set(account.profile.id, account)
    return account
  }
}
