import { QueryClient } from '@tanstack/react-query'
import { z } from '@/shared/contracts/content/schema'
import { apiData } from '@/ui/core/api/api-data'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { logout } from './logout'
import { keepSession, signIn } from './sign-in.fixture'

// The session as the page keeps it, without any screen. Journeys load this into the real window; no build ships it.

keepSession()

const queryClient = new QueryClient()
const read = (endpoint: string) => apiData(z.unknown(), '读取', endpoint)

const sessionJourney = {
  signIn,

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

Object.assign(globalThis, { sessionJourney })
