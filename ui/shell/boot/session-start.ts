import { registerSessionAdapter } from '@/ui/core/api/session-adapter'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { pageSessionAdapter, refreshToken } from '@/ui/core/auth/token-manager'
import { shareInstallationId } from '@/ui/core/events/installation-id'
import { setReportingUser } from '@/ui/core/failures/error-reporter'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'

/** From here on API calls can renew the session. One that outlived the last run is renewed at once. */
export function installSessionAdapter(): void {
  registerSessionAdapter(pageSessionAdapter)
  void shareInstallationId()
  const { _hasHydrated: hasHydrated, isAuthenticated } = useAuthStore.getState()
  if (hasHydrated && isAuthenticated) void refreshToken('manual')
}

let isFollowing = false

/**
 * Keeps local storage and the error reports with whoever is signed in. It must hear of a sign-in before any screen
 * does, or the screen would read what the learner before has left.
 */
export function followSignedInAccount(): void {
  if (isFollowing) return
  isFollowing = true
  const follow = () => {
    const accountId = useAuthStore.getState().user?.id ?? null
    switchStorageAccount(accountId)
    setReportingUser(accountId)
  }
  follow()
  useAuthStore.subscribe(follow)
}
