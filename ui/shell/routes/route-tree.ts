/*
 * Joins the signed-out screens, the signed-in pages and the few routes outside both frames into
 * one tree. The index route draws no page of its own but sends the window on.
 */
import { createRoute, lazyRouteComponent, redirect } from '@tanstack/react-router'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { appRoutes } from './app-routes'
import { authRoutes } from './auth-routes'
import { firstAddress } from './first-address'
import { AppRoute, AuthRoute, RootRoute } from './frame-routes'

/**
 * Shared by the two routes below. The router prefers a more exact path to `$`, so the order of the
 * children does not matter.
 */
const notFound = lazyRouteComponent(() => import('@/ui/shell/route-frame/NotFoundView'), 'NotFoundView')

const IndexRoute = createRoute({
  getParentRoute: () => RootRoute,
  path: '/',
  beforeLoad() {
    // While the store does not yet know who is signed in this is null; `IndexRedirect` is then
    // drawn and navigates as soon as the address is known.
    const href = firstAddress(useAuthStore.getState())
    if (href) throw redirect({ href, replace: true })
  },
  component: lazyRouteComponent(() => import('./IndexRedirect'), 'IndexRedirect'),
})

const SpellingLabRoute = createRoute({
  getParentRoute: () => RootRoute,
  path: 'spelling-lab',
  component: notFound,
})

/** Any address that no other route knows. */
const SplatRoute = createRoute({
  getParentRoute: () => RootRoute,
  path: '$',
  component: notFound,
})

/** Every address of the page. */
export const routeTree = RootRoute.addChildren({
  IndexRoute,
  SplatRoute,
  SpellingLabRoute,
  AuthRoute: AuthRoute.addChildren(authRoutes),
  AppRoute: AppRoute.addChildren(appRoutes),
})
