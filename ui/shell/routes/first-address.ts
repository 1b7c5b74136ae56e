import type { AuthState } from '@/ui/core/auth/auth-store'
import { defaultLandingPath } from '@/ui/shell/sign-in/post-login-redirect'

/** Where the window goes on to when it opens; null until it is known who is signed in. */
export function firstAddress({ user, isAuthenticated, _hasHydrated: hasHydrated }: AuthState): string | null {
  if (!hasHydrated) return null
  return isAuthenticated ? defaultLandingPath(user?.role ?? 'user') : '/auth/login'
}
