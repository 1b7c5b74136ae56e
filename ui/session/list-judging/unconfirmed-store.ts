/*
 * Creates the store of unconfirmed judgments, ties it to the signed-in account and starts its
 * first read.
 */
import { registerAccountScopedStore } from '@/ui/core/storage/account-scope'
import { createUnconfirmedStore } from './create-unconfirmed-store'
import { dismissUnconfirmedNotice } from './unconfirmed-notices'

/** The unconfirmed judgments of whoever is signed in. */
export const unconfirmedStore = createUnconfirmedStore()

registerAccountScopedStore(
  {
    // Takes no state: it forgets the judgments and removes their notice, as both belong to one
    // account.
    setState() {
      unconfirmedStore.forget()
      dismissUnconfirmedNotice()
    },
    persist: { rehydrate: unconfirmedStore.read },
  },
  {},
)
void unconfirmedStore.read()
