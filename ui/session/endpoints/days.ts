import { queryOptions } from '@tanstack/react-query'
import type { DayEndRequest, DayStartFields } from '@/shared/contracts/learning/day-bodies'
import { DayPreview, DayProgress, DaySession } from '@/shared/contracts/learning/days'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { ExclusionFields } from '@/shared/contracts/learning/exclusion-fields'
import { SETTLEMENT_RESPONSE, type SettlementResponse } from '@/shared/contracts/learning/settlement'
import { StudyTimes } from '@/shared/contracts/learning/study-times'
import { apiData } from '@/ui/core/api/api-data'
import { bodyOf, queryString } from './query-string'

const LEARNING = '/api/v1/user/learning'
const dayPath = (dayId: string, operation: string) =>
  `${LEARNING}/day/${encodeURIComponent(dayId)}/${operation}`

export interface PlannedDay {
  readonly bookId: string
  readonly mode: Side
  readonly dayNumber: number
}

interface DayPreviewOptions {
  readonly exclusions?: ExclusionFields | undefined
  /** "metadata" when a session asks: being looked at from inside must not end it. */
  readonly fields?: 'metadata' | undefined
}

/** The Day before it begins; a meaning that the book itself gives stands in place of the word's own. */
export async function fetchDayPreview(
  { bookId, mode, dayNumber }: PlannedDay,
  { exclusions, fields }: DayPreviewOptions = {},
): Promise<DayPreview> {
  const query = queryString({ book_id: bookId, mode, day_number: dayNumber, ...exclusions, fields })
  const preview = await apiData(DayPreview, '获取 DAY 预览详情', `${LEARNING}/preview?${query}`)
  return {
    ...preview,
    words: preview.words.map((word) =>
      word.fixed_short_definition === undefined
        ? word
        : { ...word, definition_cn: word.fixed_short_definition },
    ),
  }
}

/** Reads an attempt anew while its session is on screen. */
export function dayProgressRecoveryQuery(dayId: string) {
  return queryOptions({
    queryKey: ['learning-day-session-recovery', dayId],
    queryFn: async () => (await apiData(DayProgress, '同步这一遍', dayPath(dayId, 'progress'))).session,
    staleTime: 0,
  })
}

export function startDayAttempt(
  dayId: string,
  { intent, review_queue_order, pass_method, visit_id, resume_drift_decision }: DayStartFields = {},
  exclusions?: ExclusionFields,
): Promise<DaySession> {
  const start = { intent, review_queue_order, pass_method, visit_id, resume_drift_decision, ...exclusions }
  return apiData(DaySession, '开始学习', dayPath(dayId, 'start'), { method: 'POST', ...bodyOf(start) })
}

/** Ends the attempt, and the Day with it when nothing of it is left. */
export function completeDay(
  dayId: string,
  { attempt_id, ended_at, visit_id }: DayEndRequest = {},
): Promise<SettlementResponse> {
  return apiData(SETTLEMENT_RESPONSE, '完成学习', dayPath(dayId, 'complete'), {
    method: 'POST',
    ...bodyOf({ attempt_id, ended_at, visit_id }),
  })
}

/** Ends the visit; the attempt can be gone on with. */
export function exitDay(
  dayId: string,
  { ended_at, visit_id }: Omit<DayEndRequest, 'attempt_id'> = {},
): Promise<StudyTimes> {
  return apiData(StudyTimes, '中途退出学习', dayPath(dayId, 'exit'), {
    method: 'POST',
    ...bodyOf({ ended_at, visit_id }),
  })
}
