/*
 * Decides which note, if any, stands before judging in the list of a Day. The kind of the Day
 * comes from the plan, so an unknown kind is answered from the state of the plan query, and a
 * known one from whether the Day repeats words.
 */
import type { UseQueryResult } from '@tanstack/react-query'
import type { BookPlan } from '@/shared/contracts/books/book-plan'
import type { DayPreview } from '@/shared/contracts/learning/days'
import type { JudgmentConfirmationNote } from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { isRestartedEntry } from '@/ui/session/plans/day-pass-methods'
import { useDayListJudgmentNoteSeen } from '@/ui/session/review-settings/local-flags'
import { type PreviewedDayKind, repeatsWords } from './day-kind'
import { listJudgmentNote } from './day-texts'

/** What the learner has to read before judging in the list of a Day that repeats words. */
export function useDayJudgmentNote(
  day: DayPreview,
  kind: PreviewedDayKind,
  plan: Pick<UseQueryResult<BookPlan>, 'isError' | 'isPending' | 'isFetching' | 'refetch'>,
): JudgmentConfirmationNote | undefined {
  const seen = useDayListJudgmentNoteSeen()
  if (isRestartedEntry(day)) return undefined
  // Once the plan has arrived without settling the kind, there is no note and judging is not held
  // up.
  if (kind === 'unknown') {
    if (plan.isPending) return { status: 'pending' }
    return plan.isError
      ? { status: 'failed', retry: () => void plan.refetch(), retrying: plan.isFetching }
      : undefined
  }
  if (!repeatsWords(kind)) return undefined
  const { can_start, action_label } = day.session_entry
  // Three fixed lines, and a fourth naming the start button if the Day can be started.
  return {
    status: 'ready',
    items: [...listJudgmentNote, ...(can_start ? [`要完成这个 Day，请点「${action_label}」。`] : [])],
    seen: seen.value,
    onSeen: () => void seen.setValue(true),
  }
}
