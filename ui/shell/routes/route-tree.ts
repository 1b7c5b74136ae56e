import { createRoute, lazyRouteComponent } from '@tanstack/react-router'
import { appRoutes } from './app-routes'
import { authRoutes } from './auth-routes'
import { AppRoute, AuthRoute, RootRoute } from './frame-routes'

const notFound = lazyRouteComponent(() => import('@/ui/shell/route-frame/NotFoundView'), 'NotFoundView')

const IndexRoute = createRoute({
  getParentRoute: () => RootRoute,
  path: '/',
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
