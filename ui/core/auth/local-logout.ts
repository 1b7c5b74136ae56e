import type { QueryClient } from '@tanstack/react-query'
import { clearDesktopSession } from '@/ui/core/api/desktop-session'
import {
  endSessionBoundary,
  forceSessionBoundary,
  isSuspensionCurrent,
  type SessionBoundary,
} from '@/ui/core/api/session-generation'
import { getQueryClient } from '@/ui/core/cache/query-client'
import { resetClientEvents } from '@/ui/core/events/client-events'
import { removeStoredItem } from '@/ui/core/storage/safe-storage'
import { AUTH_STORAGE_KEY, clearAuth } from './auth-store'
import { cancelScheduledRefresh } from './refresh-timer'
import { clearSessionRevoked } from './session-revocation'

type SignOutCleanup = (client: QueryClient) => void

const cleanups = new Set<SignOutCleanup>()

/** Lets a module forget what it holds for the learner who signs out. */
export function registerSignOutCleanup(cleanup: SignOutCleanup): () => void {
  cleanups.add(cleanup)
  return () => {
    cleanups.delete(cleanup)
  }
}

export interface LocalLogoutOptions {
  /** The boundary that the caller opened; without one this sign-out has its own. */
  readonly suspension?: SessionBoundary
  readonly queryClient?: QueryClient | null
  readonly navigateToLogin?: () => unknown
}

/**
 * Clears everything that page and host hold for the account. Each step first looks whether the session is still
 * the one to be ended, so that a newer sign-in wins. False when it was cut short.
 */
export async function logoutLocally({
  suspension,
  queryClient = getQueryClient(),
  navigateToLogin,
}: LocalLogoutOptions = {}): Promise<boolean> {
  const boundary = suspension ?? forceSessionBoundary()
  const isCurrent = () => isSuspensionCurrent(boundary)
  if (!isCurrent()) return false
  cancelScheduledRefresh()
  resetClientEvents()

  try {
    await clearDesktopSession()
  } catch (error) {
    console.warn('桌面 token 清理失败，本地认证状态保持不变:', error)
    // Nobody else will end a boundary of our own, and the page could do nothing more under it.
    if (!suspension) endSessionBoundary(boundary)
    return false
  }
  if (!isCurrent()) return false

  if (queryClient) {
    for (const cleanup of cleanups) cleanup(queryClient)
    queryClient.removeQueries({ predicate: ({ meta }) => !meta?.outlivesSignOut })
    queryClient.getMutationCache().clear()
  }
  clearAuth()
  clearSessionRevoked()
  removeStoredItem('local', AUTH_STORAGE_KEY)

  if (!isCurrent()) return false
  await navigateToLogin?.()
  return isCurrent()
}

/** Signs out where no screen can: the page starts anew at the sign-in. */
export function logoutToFreshPage(): Promise<boolean> {
  return logoutLocally({ navigateToLogin: () => window.location.replace('/auth/login') })
}
