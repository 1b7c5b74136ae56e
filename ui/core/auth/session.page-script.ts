import { QueryClient } from '@tanstack/react-query'
import { AuthResult } from '@/shared/contracts/account/sign-in'
import { z } from '@/shared/contracts/content/schema'
import { apiData } from '@/ui/core/api/api-data'
import { registerSessionAdapter } from '@/ui/core/api/session-adapter'
import { beginSessionReplacement, completeSessionReplacement } from '@/ui/core/api/session-generation'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { setAuth, useAuthStore } from './auth-store'
import { logout } from './logout'
import { pageSessionAdapter } from './token-manager'

// The session as the page keeps it, without any screen. Journeys load this into the real window; no build ships it.

registerSessionAdapter(pageSessionAdapter)
const followAccount = () => switchStorageAccount(useAuthStore.getState().user?.id ?? null)
useAuthStore.subscribe(followAccount)
followAccount()

const queryClient = new QueryClient()
const read = (endpoint: string) => apiData(z.unknown(), '读取', endpoint)

const sessionJourney = {
  async signIn(email: string, password: string): Promise<string> {
    const owner = beginSessionReplacement()
    const { user, session } = await apiData(AuthResult, '登录', '/api/v1/user/auth/login', {
      method: 'POST',
      body: JSON.stringify({ email, password }),
      sessionReplacementOwner: owner,
    })
    setAuth(user, session?.access_token_expires_at)
    completeSessionReplacement(owner)
    return user.id
  },

  signOut: () => logout({ queryClient, navigateToLogin: () => {} }),

  /** Sends the same call many times at once; how many were answered. */
  async readAtOnce(endpoint: string, times: number): Promise<number> {
    const calls = await Promise.allSettled(Array.from({ length: times }, () => read(endpoint)))
    return calls.filter(({ status }) => status === 'fulfilled').length
  },

  /** What a screen does: puts the answer into the cache, and keeps something of it on this computer. */
  async openBooks(sidebarWidth: number): Promise<string> {
    try {
      queryClient.setQueryData(queryKeys.books(), await read('/api/v1/user/books'))
      useLocalPreferencesStore.getState().setSidebarWidth(sidebarWidth)
      return 'opened'
    } catch (error) {
      return String(error)
    }
  },

  cached: () => queryClient.getQueryCache().getAll().length,
  sidebarWidth: () => useLocalPreferencesStore.getState().sidebarWidth,
}

export type SessionJourney = typeof sessionJourney
Object.assign(globalThis, { sessionJourney })
