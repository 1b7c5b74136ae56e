import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useCallback } from 'react'
import { LOGOUT_ENDPOINT } from '@/ui/core/api/api-address'
import { apiRequest } from '@/ui/core/api/request'
import {
  beginRefreshSuspension,
  endSessionBoundary,
  isSuspensionCurrent,
  type SessionBoundary,
} from '@/ui/core/api/session-generation'
import { useAuthStore } from './auth-store'
import { logoutLocally } from './local-logout'
import { scheduleSessionRefresh } from './token-manager'

interface LogoutDependencies {
  readonly queryClient: QueryClient
  readonly navigateToLogin: () => unknown
}

interface RunningLogout {
  readonly boundary: SessionBoundary
  readonly promise: Promise<void>
}

let runningLogout: RunningLogout | null = null

/**
 * Signs out at the server and then here. Given the boundary of an ended session, the sign-out runs under it.
 * Fails when this computer still holds the session, so that the learner can try again.
 */
export async function logout(dependencies: LogoutDependencies, suspension?: SessionBoundary): Promise<void> {
  if (runningLogout && isSuspensionCurrent(runningLogout.boundary)) return runningLogout.promise
  const boundary = suspension ?? beginRefreshSuspension()
  if (!boundary) return
  const run = { boundary, promise: runLogout(dependencies, boundary, suspension === undefined) }
  runningLogout = run
  try {
    await run.promise
  } finally {
    if (runningLogout === run) runningLogout = null
  }
}

async function runLogout(
  dependencies: LogoutDependencies,
  boundary: SessionBoundary,
  isOwnBoundary: boolean,
): Promise<void> {
  try {
    await apiRequest(LOGOUT_ENDPOINT, { method: 'POST', sessionRefreshSuspension: boundary })
  } catch (error) {
    console.warn('服务端登出失败，继续完成本地登出:', error)
  }
  const isDone = await logoutLocally({ ...dependencies, suspension: boundary })
  if (isDone) {
    endSessionBoundary(boundary)
    return
  }
  // A newer sign-in has taken over: there is nothing left to sign out of.
  if (!isSuspensionCurrent(boundary)) return
  if (isOwnBoundary) {
    endSessionBoundary(boundary)
    scheduleSessionRefresh(useAuthStore.getState().sessionExpiresAt)
  }
  throw new Error('The session could not be cleared on this computer')
}

export function useLogout() {
  const queryClient = useQueryClient()
  const navigate = useNavigate()
  return {
    logout: useCallback(
      (suspension?: SessionBoundary) =>
        logout(
          { queryClient, navigateToLogin: () => navigate({ to: '/auth/login', replace: true }) },
          suspension,
        ),
      [queryClient, navigate],
    ),
  }
}
