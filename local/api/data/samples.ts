/*
 * Turns each seed name into a sample account that shows its id, email and phone at once but builds
 * the account itself only when make is called. The accounts come in the order of
 * SEED_ACCOUNT_NAMES and share the one password digest passed in.
 */
import type { PasswordDigest } from './account'
import { freshAccount } from './account'
import type { SampleAccount } from './accounts'
import { SEED_ACCOUNT_NAMES, seedProfile } from './seed-profiles'

/** The accounts that every fresh state begins with. */
export function sampleAccounts(password: PasswordDigest): readonly SampleAccount[] {
  return SEED_ACCOUNT_NAMES.map((name) => {
    const profile = seedProfile(name, password)
    const { id, email, phone } = profile
    // The three identifiers can be read without building anything; each call of make runs
    // freshAccount again on the same profile, which was made once for this name.
    return { id, email, phone, make: () => freshAccount(profile) }
  })
}
