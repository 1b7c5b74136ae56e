import { type AnyRouter, useRouter } from '@tanstack/react-router'
import type { PagePath } from '@/ui/session/records/route-target'

/**
 * Tells whether the application has a page for a path: what would lead nowhere is not offered. Goes with the last of
 * the pages that `RouteTarget` still calls coming.
 */
export function useHasPage(): (page: PagePath) => boolean {
  const { routesByPath } = useRouter<AnyRouter>()
  return (page) => page in routesByPath
}
