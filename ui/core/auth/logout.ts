import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useCallback } from 'react'
import { SETTLEMENT_TIMEOUT_MS } from '@/shared/contracts/bridge/settlement'
import { LOGOUT_ENDPOINT } from '@/ui/core/api/api-address'
import { apiRequest } from '@/ui/core/api/request'
import {
  beginRefreshSuspension,
  captureSession,
  endSessionBoundary,
  isSuspensionCurrent,
  type SessionBoundary,
} from '@/ui/core/api/session-generation'
import { settleBeforeSignOut } from '@/ui/core/desktop/settlement'
import { answerInTime } from '@/ui/core/storage/answer-in-time'
import { useAuthStore } from './auth-store'
import { logoutLocally } from './local-logout'
import { scheduleSessionRefresh } from './token-manager'

/** How long the learner who signs out is kept waiting for the server, which may hear of it later. */
const SERVER_PATIENCE_MS = 5000

interface LogoutDependencies {
  readonly queryClient: QueryClient
  readonly navigateToLogin: () => unknown
}

interface RunningLogout {
  readonly boundary: SessionBoundary
  readonly promise: Promise<void>
}

let runningLogout: RunningLogout | null = null
let settling: Promise<unknown> | null = null

/**
 * From the boundary on nothing more of the learner's reaches the server. What they say of a word is still kept then,
 * for their next sign-in.
 */
function settleOpenWork(): Promise<unknown> {
  settling ??= answerInTime(SETTLEMENT_TIMEOUT_MS, settleBeforeSignOut()).finally(() => {
    settling = null
  })
  return settling
}

/**
 * Signs out at the server and then here, after what the learner was doing is settled. Given the boundary of an ended
 * session, the sign-out runs under it.
 * Fails when this computer still holds the session, so that the learner can try again.
 */
export async function logout(dependencies: LogoutDependencies, suspension?: SessionBoundary): Promise<void> {
  if (suspension || captureSession() !== null) await settleOpenWork()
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
    const signOut = apiRequest(LOGOUT_ENDPOINT, { method: 'POST', sessionRefreshSuspension: boundary })
    const answer = await answerInTime(SERVER_PATIENCE_MS, signOut)
    if (!answer) console.warn('服务端没有及时回应登出，继续完成本地登出')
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
