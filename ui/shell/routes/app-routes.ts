import { createRoute, lazyRouteComponent } from '@tanstack/react-router'
import { validateDataCenterSearch } from '@/ui/books/data-center/data-center-search'
import { validateBookPlanSearch } from '@/ui/books/plan/book-plan-search'
import { validateRootsSearch } from '@/ui/roots/workspace/roots-search'
import { validateLocateSearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { warmUpDashboard } from './dashboard-warm-up'
import { warmUpDataCenter } from './data-center-warm-up'
import { AppRoute } from './frame-routes'
import { warmUpRoots } from './roots-warm-up'
import { studyRoutes } from './study-routes'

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

const AppBookPlanRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'book-plan',
  validateSearch: validateBookPlanSearch,
  component: lazyRouteComponent(() => import('@/ui/books/plan/BookPlanPage'), 'BookPlanPage'),
})

const AppDataCenterRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'data-center',
  validateSearch: validateDataCenterSearch,
  loader({ preload }) {
    void warmUpDataCenter({ isPreload: preload })
  },
  component: lazyRouteComponent(() => import('@/ui/books/data-center/DataCenterPage'), 'DataCenterPage'),
})

const AppRootQuorvaneRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'root-quorvane',
  validateSearch: validateRootsSearch,
  // Not by `loaderDeps`: each root would be a page of its own, and on a slow computer a loading sign between them.
  loader({ location, cause }) {
    // The open page reads by itself what it goes on to, and a learner may only be passing by.
    if (cause !== 'stay') void warmUpRoots(validateRootsSearch(location.search).root_id, cause)
  },
  component: lazyRouteComponent(() => import('@/ui/roots/workspace/RootsPage'), 'RootsPage'),
})

const AppVocabularyIndexRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'vocabulary',
  validateSearch: validateLocateSearch,
  component: lazyRouteComponent(() => import('@/ui/vocabulary/page/VocabularyPage'), 'VocabularyPage'),
  errorComponent: lazyRouteComponent(() => import('./VocabularyRouteError'), 'VocabularyRouteError'),
})

export const appRoutes = {
  AppDashboardRoute,
  AppBookPlanRoute,
  AppDataCenterRoute,
  AppRootQuorvaneRoute,
  AppVocabularyIndexRoute,
  ...studyRoutes,
}
