import { useLocation, useRouter } from '@tanstack/react-router'
import { useLayoutEffect, useRef, useState } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { isAuthPath } from '@/ui/shell/route-frame/auth-paths'

/** Sends a learner who is signed out to the sign-in, from where they come back to this page. */
export function useAuthGuard(): { readonly authChecked: boolean } {
  const router = useRouter()
  const address = useLocation({ select: ({ href }) => href })
  const hasHydrated = useAuthStore((state) => state._hasHydrated)
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated)
  const [authChecked, setAuthChecked] = useState(false)
  const redirected = useRef(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: every new address is looked at anew
  useLayoutEffect(() => {
    if (!hasHydrated) return
    if (isAuthenticated) {
      redirected.current = false
      setAuthChecked(true)
      return
    }
    // A sign-out is on its way to the sign-in by itself, before this page has heard of the new address.
    const { pathname, href } = router.latestLocation
    if (redirected.current || isAuthPath(pathname)) return
    redirected.current = true
    void router.navigate({ to: '/auth/login', search: { redirect: href }, replace: true })
  }, [hasHydrated, isAuthenticated, address, router])

  return { authChecked }
}
