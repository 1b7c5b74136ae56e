import type { AnyRouter } from '@tanstack/react-router'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { firstAddress } from '@/ui/shell/routes/first-address'

/**
 * Fetches the code of the screen that the window opens with. It is on this computer already; a page drawn
 * without it would begin with a loading sign that stays for a while.
 */
export async function loadFirstScreen(router: AnyRouter): Promise<void> {
  const { pathname } = router.latestLocation
  const address = pathname === '/' ? firstAddress(useAuthStore.getState()) : pathname
  if (!address) return
  const [matchedRoutes] = router.getMatchedRoutes(address)
  await Promise.all(matchedRoutes.map((route) => router.loadRouteChunk(route)))
}
