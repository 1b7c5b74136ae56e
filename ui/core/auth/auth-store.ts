import { create } from 'zustand'
import { createJSONStorage, persist } from 'zustand/middleware'
import { isRecord } from '@/shared/contracts/values/record'
import { endSessionBoundary } from '@/ui/core/api/session-generation'
import { checkClockOffset } from '@/ui/core/events/client-events'
import { getSafeStorage } from '@/ui/core/storage/safe-storage'
import { clearSessionRevoked } from './session-revocation'

/** What is kept of the learner across a restart. */
export interface AuthUser {
  readonly id: string
  readonly role: 'admin' | 'user'
}

/** The learner as the last sign-in or refresh named them; after a restart the texts come with the refresh. */
export interface SignedInUser extends AuthUser {
  readonly nickname?: string | undefined
  readonly email?: string | undefined
  readonly phone?: string | undefined
}

export interface AuthState {
  readonly user: SignedInUser | null
  readonly isAuthenticated: boolean
  /**
   * The server has named this learner since the page started. Local storage can date from another moment than
   * the host's tokens, and so name another learner.
   */
  readonly isConfirmed: boolean
  /** When the access token ends, as the server said it. */
  readonly sessionExpiresAt: string | null
  /** The stored state has been read. */
  readonly _hasHydrated: boolean
}

export const AUTH_STORAGE_KEY = 'auth-storage'

type StoredAuth = Pick<AuthState, 'isAuthenticated'> & { readonly user: AuthUser | null }

const SIGNED_OUT: StoredAuth = { user: null, isAuthenticated: false }

/** Takes from a stored state, of whatever version, only what is beyond doubt. */
function sanitizePersistedAuth(stored: unknown): StoredAuth {
  if (!isRecord(stored) || stored.isAuthenticated !== true || !isRecord(stored.user)) return SIGNED_OUT
  const { id, role } = stored.user
  if (typeof id !== 'string' || (role !== 'admin' && role !== 'user')) return SIGNED_OUT
  return { user: { id, role }, isAuthenticated: true }
}

const initialState: AuthState = {
  ...SIGNED_OUT,
  isConfirmed: false,
  sessionExpiresAt: null,
  _hasHydrated: false,
}

/** Who is signed in. Read from local storage at once, so that the first screen can already depend on it. */
export const useAuthStore = create<AuthState>()(
  persist(() => initialState, {
    name: AUTH_STORAGE_KEY,
    version: 2,
    storage: createJSONStorage<StoredAuth>(() => getSafeStorage('local')),
    partialize: ({ user, isAuthenticated }) => ({
      user: user && { id: user.id, role: user.role },
      isAuthenticated,
    }),
    migrate: sanitizePersistedAuth,
    merge: (stored, current) => ({ ...current, ...sanitizePersistedAuth(stored) }),
  }),
)
useAuthStore.setState({ _hasHydrated: true })

/** Signs the learner in, or renews who they are; from here on the session is stable. */
export function setAuth(user: SignedInUser, sessionExpiresAt: string | null = null): void {
  useAuthStore.setState({ user, isAuthenticated: true, isConfirmed: true, sessionExpiresAt })
  clearSessionRevoked()
  endSessionBoundary()
  void checkClockOffset()
}

export function setSessionExpiry(sessionExpiresAt: string | null): void {
  useAuthStore.setState({ sessionExpiresAt })
}

export function setUserNickname(nickname: string): void {
  useAuthStore.setState(({ user }) => ({ user: user && { ...user, nickname } }))
}

export function clearAuth(): void {
  useAuthStore.setState({ ...SIGNED_OUT, isConfirmed: false, sessionExpiresAt: null })
}

export function isLearnerConfirmed(): boolean {
  return useAuthStore.getState().isConfirmed
}

export function isAuthenticatedNow(): boolean {
  return useAuthStore.getState().isAuthenticated
}
