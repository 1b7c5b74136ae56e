import { AuthResult } from '@/shared/contracts/account/sign-in'
import { apiData } from '@/ui/core/api/api-data'
import { registerSessionAdapter } from '@/ui/core/api/session-adapter'
import { beginSessionReplacement, completeSessionReplacement } from '@/ui/core/api/session-generation'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { setAuth, useAuthStore } from './auth-store'
import { pageSessionAdapter } from './token-manager'

// The session as the page keeps it, without any screen: what the scripts share that journeys load into the window.

export function keepSession(): void {
  registerSessionAdapter(pageSessionAdapter)
  const followAccount = () => switchStorageAccount(useAuthStore.getState().user?.id ?? null)
  useAuthStore.subscribe(followAccount)
  followAccount()
}

/** Gives the learner's id. */
export async function signIn(email: string, password: string): Promise<string> {
  const owner = beginSessionReplacement()
  const { user, session } = await apiData(AuthResult, '登录', '/api/v1/user/auth/login', {
    method: 'POST',
    body: JSON.stringify({ email, password }),
    sessionReplacementOwner: owner,
  })
  setAuth(user, session?.access_token_expires_at)
  completeSessionReplacement(owner)
  return user.id
}
