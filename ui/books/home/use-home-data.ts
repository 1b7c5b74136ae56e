/*
 * Gathers the state and the actions of the home screen into one object. The progress of the active
 * book is reduced to today's facts, from which the recap target, the secondary buttons and the
 * prefetching of review access follow. Each secondary kind has an entry in a table of route
 * targets, and that table decides both whether a button is offered and where it goes. Until the
 * progress and its book part are there, today is null and no secondary button is offered.
 */
import { useNavigate } from '@tanstack/react-router'
import { catchUpTarget } from '@/ui/books/day-actions/day-actions'
import { useStartTodayLearningContext } from '@/ui/books/day-actions/start-today-learning'
import { useBookScopeNotices } from '@/ui/books/scope/use-book-scope-notices'
import { usePlanAlignPromotionGate } from '@/ui/core/books/plan-align-promotion-gate'
import { useReviewAccessPrefetch } from '@/ui/core/books/review-access'
import type { RouteTarget } from '@/ui/session/records/route-target'
import { homeSecondaryActions, type SecondaryActionKind } from './secondary-actions'
import { homeToday } from './today'
import { useDayRecap } from './use-day-recap'
import { useHomeProgress } from './use-home-progress'

/** Everything that the home screen shows and does. */
export function useHomeData() {
  const startToday = useStartTodayLearningContext()
  // A missing provider stops the screen at once, since without it there is no start action to
  // return.
  if (!startToday) throw new Error('首页必须挂在用户区壳层下：缺少「开始今天的学习」动作')
  const navigate = useNavigate()

  const { bookId, data: progress, isLoading, error, refetch } = useHomeProgress()
  const bookProgress = progress?.book_progress
  const today = progress && bookProgress ? homeToday(progress) : null
  // Smart review counts as the study side here, as does a day that is not known yet.
  const side = today?.period === 'review' ? 'review' : 'study'

  const planAlignPrompt = progress?.plan_align_prompt ?? null
  const notices = useBookScopeNotices(bookId ?? '')
  // Until the progress has come, nobody knows whether a question about the plan goes first.
  const gate = usePlanAlignPromotionGate(planAlignPrompt, progress ? notices.promotionNotice : null)

  const dayRecap = useDayRecap(bookId, today)
  const unfinishedDays = bookProgress?.unfinished_study_days ?? []
  // Null as a whole without a book. A single entry may be null too, such as the recap before the
  // Day is finished and its record found.
  const targets: Readonly<Record<SecondaryActionKind, RouteTarget | null>> | null = bookId
    ? {
        smartReview: { to: '/learn/fsrs/$bookId', params: { bookId } },
        assault: dayRecap,
        sweep: { to: '/recap/sweep', search: { book_id: bookId, mode: side } },
        catchUp: catchUpTarget(bookId, unfinishedDays),
        unjudged: { to: '/learn/unjudged/$bookId', params: { bookId } },
      }
    : null
  const open = (target: RouteTarget | null | undefined) => {
    // A missing target makes the call do nothing.
    if (target) void navigate(target)
  }

  // The facts alone may ask for a button that has nowhere to go, so the filter drops kinds without
  // a target. Words count as judged once today's Day is begun or an earlier study Day is
  // completed. Unjudged words are reported only in the study period; elsewhere the count is forced
  // to 0, which hides their button.
  const secondaryActions = today
    ? homeSecondaryActions({
        phase: today.phase,
        isReview: today.period === 'review',
        canAssault: dayRecap !== null,
        hasJudgedWords: today.isStarted || (bookProgress?.study_mode_completed_days ?? 0) > 0,
        catchUpCount: unfinishedDays.length,
        unjudgedCount: today.period === 'study' ? (progress?.latest_judgment_stats?.unjudged ?? 0) : 0,
      }).filter(({ kind }) => targets?.[kind])
    : []

  return {
    bookId,
    progress,
    today,
    isLoading,
    error,
    retry: refetch,
    start: startToday.start,
    isStarting: startToday.isPending,
    secondaryActions,
    openSecondaryAction: (kind: SecondaryActionKind) => open(targets?.[kind]),
    openBookPlan: () => open({ to: '/book-plan' }),
    prefetchReviewAccess: useReviewAccessPrefetch(
      bookId,
      today?.period === 'review' || today?.period === 'maintenance',
    ),
    planAlignPrompt,
    onPlanAlignClosed: gate.onPlanAlignClosed,
    promotionNotice: gate.promotionNotice,
    acknowledgeNotice: notices.acknowledge,
  }
}

/**
 * Derived from the hook, so a field added to its result reaches the users of this type without a
 * second declaration.
 */
export type HomeData = ReturnType<typeof useHomeData>
