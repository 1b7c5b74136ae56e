import { Outlet, useLocation, useRouter } from '@tanstack/react-router'
import { useEffect } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { AppRouteTransition } from '@/ui/shell/route-frame/AppRouteTransition'
import { isAuthPath } from '@/ui/shell/route-frame/auth-paths'
import { LaunchTransition } from '@/ui/shell/route-frame/LaunchTransition'
import { resolvePostLoginRedirect } from './post-login-redirect'

/** Holds the sign-in screens; whoever is signed in already goes on to where they wanted. */
export function AuthRouteLayout() {
  const router = useRouter()
  const { pathname, searchStr } = useLocation()
  const hasHydrated = useAuthStore((state) => state._hasHydrated)
  const role = useAuthStore((state) => (state.isAuthenticated ? (state.user?.role ?? 'user') : null))

  useEffect(() => {
    if (!hasHydrated || role === null || !isAuthPath(pathname)) return
    // The screen that has signed the learner in may be on its way already.
    if (!isAuthPath(router.latestLocation.pathname)) return
    const wanted = new URLSearchParams(searchStr).get('redirect')
    void router.navigate({ href: resolvePostLoginRedirect(wanted, role), replace: true })
  }, [hasHydrated, role, pathname, searchStr, router])

  if (!hasHydrated || role !== null) return <LaunchTransition dark />
  return (
    <AppRouteTransition clip={false} documentTitle="岚帆" className="min-h-svh">
      <Outlet />
    </AppRouteTransition>
  )
}
