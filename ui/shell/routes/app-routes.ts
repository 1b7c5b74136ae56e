import { createRoute, lazyRouteComponent } from '@tanstack/react-router'
import { warmUpDashboard } from './dashboard-warm-up'
import { AppRoute } from './frame-routes'

/*
 * The pages of the signed-in frame. A page is loaded when it is first opened, so what its route needs before, such as
 * the rules of its search, stands in files that load no page. Those rules name every key of the page: one without a
 * usable value is `undefined`, since a key left out keeps what the address says.
 */

const AppDashboardRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'dashboard',
  component: lazyRouteComponent(() => import('@/ui/books/home/HomePage'), 'HomePage'),
  loader({ preload }) {
    if (!preload) void warmUpDashboard()
  },
})

const AppDayPreviewRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/preview/$bookId/$mode/$dayNumber',
  component: lazyRouteComponent(() => import('@/ui/day/preview/DayWordsPage'), 'DayWordsPage'),
})

export const appRoutes = { AppDashboardRoute, AppDayPreviewRoute }
