import type { PlanDay } from '@/shared/contracts/books/book-plan'
import type { DayProgressStatus, Side } from '@/shared/contracts/learning/enumerations'
import { dayPreviewRoute } from '@/ui/session/records/day-preview-route'
import type { RouteTarget } from '@/ui/session/records/route-target'

/** The Day of a plan that an action is about. */
export interface DayActionSubject {
  /** The learner's record of the Day; there is none before it was begun. */
  readonly dayProgressId?: string | null
  readonly dayNumber: number
  readonly mode: Side
  readonly status: DayProgressStatus
}

export interface DayAction {
  readonly kind: 'study' | 'recap'
  readonly label: string
}

export function subjectOfPlanDay({ day_progress_id, day_number, mode, status }: PlanDay): DayActionSubject {
  return { dayProgressId: day_progress_id, dayNumber: day_number, mode, status }
}

const modeWord = (mode: Side) => (mode === 'review' ? '复习' : '学习')

/** What a Day offers; a completed one is there to look back on. */
export function dayActions({ mode, status }: DayActionSubject): readonly [DayAction] {
  if (status === 'completed') return [{ kind: 'recap', label: '突击复盘' }]
  return [{ kind: 'study', label: (status === 'in_progress' ? '继续' : '开始') + modeWord(mode) }]
}

export function primaryDayAction(subject: DayActionSubject): DayAction {
  if (subject.status !== 'completed') return dayActions(subject)[0]
  return { kind: 'study', label: `重新${modeWord(subject.mode)}` }
}

/** Where an action leads, or what to tell the learner instead. */
export type DayActionTarget =
  | { readonly ok: true; readonly target: RouteTarget }
  | { readonly ok: false; readonly title: string; readonly description: string }

interface DayActionRequest {
  readonly bookId: string | null | undefined
  readonly day: DayActionSubject
  readonly action: DayAction['kind']
  /** The plan that holds the Day, which may know of a record that the Day itself does not name. */
  readonly planDays?: readonly DayActionSubject[]
}

export function resolveDayActionTarget({
  bookId,
  day,
  action,
  planDays = [],
}: DayActionRequest): DayActionTarget {
  const { mode, dayNumber } = day
  if (!bookId) {
    const place = action === 'recap' ? '突击复盘' : modeWord(mode)
    return { ok: false, title: `无法进入${place}`, description: '请先选择一本词书' }
  }
  // The preview decides by itself how the Day opens: begun, gone on with or repeated.
  if (action === 'study') return { ok: true, target: dayPreviewRoute({ bookId, mode, dayNumber }) }

  const sameDay = planDays.find((other) => other.dayNumber === dayNumber && other.mode === mode)
  const dayId = day.dayProgressId || sameDay?.dayProgressId
  if (!dayId) {
    return { ok: false, title: '这一天的记录还在准备', description: '稍后重新进入突击复盘。' }
  }
  return {
    ok: true,
    target: { to: '/recap/assault/$dayId', params: { dayId }, search: { book_id: bookId, mode } },
  }
}

export function smallestDay(dayNumbers: readonly number[]): number | null {
  return dayNumbers.length > 0 ? Math.min(...dayNumbers) : null
}

/** The words still to be learned of the first Day that was left unfinished. */
export function catchUpTarget(bookId: string, unfinishedDays: readonly number[]): RouteTarget | null {
  const dayNumber = smallestDay(unfinishedDays)
  return dayNumber === null
    ? null
    : dayPreviewRoute({ bookId, mode: 'study', dayNumber, unlearnedOnly: true })
}
