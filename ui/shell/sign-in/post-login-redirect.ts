import type { AuthUser } from '@/ui/core/auth/auth-store'
import { isDesktopRuntime } from '@/ui/core/desktop/desktop-runtime'

type Role = AuthUser['role']

const PLACEHOLDER_ORIGIN = 'https://page.invalid'

/** Where a sign-in leads when no page asked for it. */
export function defaultLandingPath(role: Role): string {
  return role === 'admin' && !isDesktopRuntime() ? '/admin/dashboard' : '/dashboard'
}

/** Whether the address stays within the application, however a browser reads it. */
function isSafeRedirectTarget(target: string): boolean {
  if (!target.startsWith('/') || target.startsWith('//')) return false
  if (!URL.canParse(target, PLACEHOLDER_ORIGIN)) return false
  const { origin, pathname } = new URL(target, PLACEHOLDER_ORIGIN)
  if (origin !== PLACEHOLDER_ORIGIN) return false
  return !(isDesktopRuntime() && /^\/admin(\/|$)/.test(pathname))
}

/** Where the learner goes after signing in: to the page that asked for it, or to the first one. */
export function resolvePostLoginRedirect(target: string | null | undefined, role: Role = 'user'): string {
  return target && isSafeRedirectTarget(target) ? target : defaultLandingPath(role)
}
