import { useNavigate } from '@tanstack/react-router'
import { useEffect } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { LaunchTransition } from '@/ui/shell/route-frame/LaunchTransition'
import { defaultLandingPath } from '@/ui/shell/sign-in/post-login-redirect'

/** The address of the window when it opens: goes on to the first page, or to the sign-in. */
export function IndexRedirect() {
  const navigate = useNavigate()
  const { user, isAuthenticated, _hasHydrated: hasHydrated } = useAuthStore()

  useEffect(() => {
    if (!hasHydrated) return
    const href = isAuthenticated ? defaultLandingPath(user?.role ?? 'user') : '/auth/login'
    void navigate({ href, replace: true })
  }, [user, isAuthenticated, hasHydrated, navigate])

  return <LaunchTransition dark />
}
