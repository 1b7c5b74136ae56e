/*
 * Declares the study pages as children of the signed-in frame, each with the rules of its search
 * and a component loaded on demand. The addresses below `learn` are told apart by their number of
 * segments and their fixed words, so a new one must not fit an existing pattern by chance.
 */
import { createRoute, lazyRouteComponent } from '@tanstack/react-router'
import { validateRecapSearch } from '@/ui/practice/recap/recap-search'
import { parseDaySessionSearch, parsePreviewSearch } from '@/ui/session/records/session-searches'
import { validateVocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { AppRoute } from './frame-routes'
import {
  validateFsrsPracticeSearch,
  validatePlannedBrowseSearch,
  validatePlannedDaySearch,
} from './study-searches'

/**
 * `isImmersiveSessionRoute` and `pageOf` both look for `/learn/preview/` in the address, so a
 * change of this path has to reach them too.
 */
const AppLearnPreviewBookIdModeDayNumberRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/preview/$bookId/$mode/$dayNumber',
  validateSearch: parsePreviewSearch,
  component: lazyRouteComponent(() => import('@/ui/day/preview/DayPreviewRoute'), 'DayPreviewRoute'),
})

/**
 * Has four segments, as in `/learn/study/b/3`, while preview and browse have five and the
 * practices three; `$mode` therefore does not catch their addresses.
 */
const AppLearnModeBookIdDayNumberRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/$mode/$bookId/$dayNumber',
  validateSearch: validatePlannedDaySearch,
  component: lazyRouteComponent(() => import('@/ui/day/session/PlannedDayRoute'), 'PlannedDayRoute'),
})

/**
 * Its search has no `pass_method`, since the Day is only read here.
 */
const AppLearnBrowseBookIdModeDayNumberRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/browse/$bookId/$mode/$dayNumber',
  validateSearch: validatePlannedBrowseSearch,
  component: lazyRouteComponent(() => import('./PlannedDayBrowseRoute'), 'PlannedDayBrowseRoute'),
})

/**
 * A sibling of the `vocabulary` page and not its child, so it is drawn in the frame directly.
 * `isImmersiveSessionRoute` compares this path in full.
 */
const AppVocabularyBatchStudyRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'vocabulary/batch-study',
  validateSearch: validateVocabularySearch,
  component: lazyRouteComponent(
    () => import('@/ui/vocabulary/batch-study/VocabularyBatchStudyPage'),
    'VocabularyBatchStudyPage',
  ),
})

/**
 * `FsrsPracticeRoute` names this route by its id, so path and id have to change together.
 */
const AppLearnFsrsBookIdRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/fsrs/$bookId',
  validateSearch: validateFsrsPracticeSearch,
  component: lazyRouteComponent(() => import('./FsrsPracticeRoute'), 'FsrsPracticeRoute'),
})

/**
 * The word `speed` must equal the mode, from which `PagedPracticeRoute` builds the id it reads.
 */
const AppLearnSpeedBookIdRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/speed/$bookId',
  validateSearch: parseDaySessionSearch,
  component: lazyRouteComponent(() => import('./SpeedPracticeRoute'), 'SpeedPracticeRoute'),
})

const AppLearnRageBookIdRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/rage/$bookId',
  validateSearch: parseDaySessionSearch,
  component: lazyRouteComponent(() => import('./RagePracticeRoute'), 'RagePracticeRoute'),
})

/**
 * Has no rules for a search, as its component reads only the book.
 */
const AppLearnUnjudgedBookIdRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'learn/unjudged/$bookId',
  component: lazyRouteComponent(() => import('./UnjudgedListRoute'), 'UnjudgedListRoute'),
})

/**
 * Lies outside `/learn/`, so `isImmersiveSessionRoute` answers false for it.
 */
const AppRecapAssaultDayIdRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'recap/assault/$dayId',
  validateSearch: validateRecapSearch,
  component: lazyRouteComponent(() => import('@/ui/practice/recap/RecapAssaultPage'), 'RecapAssaultPage'),
})

/**
 * Follows the same search rules as the assault recap, but its path carries no Day.
 */
const AppRecapSweepRoute = createRoute({
  getParentRoute: () => AppRoute,
  path: 'recap/sweep',
  validateSearch: validateRecapSearch,
  component: lazyRouteComponent(() => import('@/ui/practice/recap/SweepRecapPage'), 'SweepRecapPage'),
})

/** The pages on which a learner studies. */
export const studyRoutes = {
  AppLearnPreviewBookIdModeDayNumberRoute,
  AppLearnModeBookIdDayNumberRoute,
  AppLearnBrowseBookIdModeDayNumberRoute,
  AppVocabularyBatchStudyRoute,
  AppLearnFsrsBookIdRoute,
  AppLearnSpeedBookIdRoute,
  AppLearnRageBookIdRoute,
  AppLearnUnjudgedBookIdRoute,
  AppRecapAssaultDayIdRoute,
  AppRecapSweepRoute,
}
