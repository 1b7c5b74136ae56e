/*
 * Turns a choice made on the plan into a navigation, or into a message where it can't be followed.
 * Day actions are resolved against the book and its whole plan, and the answer holds either a
 * target or the words for a toast. Practices build their own route and need nothing but a book.
 */
import { useNavigate } from '@tanstack/react-router'
import { toast } from 'sonner'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { showBookNeeded } from '@/ui/books/day-actions/choose-book'
import {
  catchUpTarget,
  type DayAction,
  resolveDayActionTarget,
  subjectOfPlanDay,
} from '@/ui/books/day-actions/day-actions'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import type { Practice } from './practices'

interface ShownPlan {
  readonly bookId: string | null
  readonly side: Side
  readonly days: readonly PlanDay[] | undefined
}

/** What a learner starts from the plan, or hears why it can't be. */
export function usePlanStarts({ bookId, side, days }: ShownPlan) {
  const navigate = useNavigate()

  function runDayAction(day: PlanDay, action: DayAction['kind']): void {
    // The plan goes in as an empty list while its Days haven't come, so the resolver has to decide
    // without them.
    const resolved = resolveDayActionTarget({
      bookId,
      day: subjectOfPlanDay(day),
      action,
      planDays: days?.map(subjectOfPlanDay) ?? [],
    })
    if (resolved.ok) {
      void navigate(resolved.target)
      return
    }
    // A recap that can't be opened is told as an error, every other action as a plain toast.
    const showToast = action === 'recap' ? showErrorToast : toast
    showToast(resolved.title, { description: resolved.description })
  }

  function catchUp(dayNumbers: readonly number[]): void {
    // Without a book, or without a target for these Days, nothing happens and nothing is said,
    // unlike in `practise`.
    const target = bookId && catchUpTarget(bookId, dayNumbers)
    if (target) void navigate(target)
  }

  function practise({ label, targetOf }: Practice): void {
    if (bookId) void navigate(targetOf(bookId, side))
    else showBookNeeded(bookSelectionCopy.selectBefore(label))
  }

  return {
    openDay: (day: PlanDay) => runDayAction(day, 'study'),
    runDayAction,
    catchUp,
    practise,
  }
}
