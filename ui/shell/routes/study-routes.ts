import { createRoute, lazyRouteComponent } from '@tanstack/react-router'
import { parsePreviewSearch } from '@/ui/session/records/session-searches'
import { validateVocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { AppRoute } from './frame-routes'
import { validatePlannedBrowseSearch, validatePlannedDaySearch } from './study-searches'

const AppLearnPreviewBookIdModeDayNumberRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/preview/$bookId/$mode/$dayNumber',
  validateSearch: parsePreviewSearch,
  component: lazyRouteComponent(() => import('@/ui/day/preview/DayPreviewRoute'), 'DayPreviewRoute'),
})

const AppLearnModeBookIdDayNumberRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/$mode/$bookId/$dayNumber',
  validateSearch: validatePlannedDaySearch,
  component: lazyRouteComponent(() => import('@/ui/day/session/PlannedDayRoute'), 'PlannedDayRoute'),
})

const AppLearnBrowseBookIdModeDayNumberRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/browse/$bookId/$mode/$dayNumber',
  validateSearch: validatePlannedBrowseSearch,
  component: lazyRouteComponent(() => import('./PlannedDayBrowseRoute'), 'PlannedDayBrowseRoute'),
})

const AppVocabularyBatchStudyRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'vocabulary/batch-study',
  validateSearch: validateVocabularySearch,
  component: lazyRouteComponent(
    () => import('@/ui/vocabulary/batch-study/VocabularyBatchStudyPage'),
    'VocabularyBatchStudyPage',
  ),
})

/** The pages on which a learner studies. */
export const studyRoutes = {
  AppLearnPreviewBookIdModeDayNumberRoute,
  AppLearnModeBookIdDayNumberRoute,
  AppLearnBrowseBookIdModeDayNumberRoute,
  AppVocabularyBatchStudyRoute,
}
