import { createRoute } from '@tanstack/react-router'
import { AppRoute } from './frame-routes'

/*
 * The pages of the signed-in frame. A page is loaded when it is first opened:
 *
 *   const AppDataCenterRoute = createRoute({
 *     getParentRoute: () => AppRoute,
 *     path: 'data-center',
 *     validateSearch: validateDataCenterSearch,
 *     component: lazyRouteComponent(() => import('@/ui/books/data-center/DataCenterPage'), 'DataCenterPage'),
 *   })
 *
 * What the route itself needs, such as the rules of its search, stands in files that load no page.
 */

const AppDashboardRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'dashboard',
})

export const appRoutes = { AppDashboardRoute }
