import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import { fullDateText } from '@/ui/core/dates/date-texts'

export interface PlanRowSegment {
  readonly text: string
  /** The date that the sentence is about. */
  readonly isDate?: boolean
}

/** Where the study stage of the plan stands, as a sentence in pieces. A plan left behind was to end before today. */
export function planRowSegments(header: PlanHeader | undefined, today: string): readonly PlanRowSegment[] {
  switch (header?.kind) {
    case 'in_progress':
      return [
        { text: header.finish_date < today ? '原定 ' : '预计 ' },
        { text: fullDateText(header.finish_date), isDate: true },
        { text: '学完' },
      ]
    case 'study_finished':
      return [{ text: '学习阶段已完成' }]
    case 'no_book':
      return [{ text: '先选择词书' }]
    default:
      return []
  }
}

/**
 * The page and the server may disagree for a moment about whether there is an active book: that there is none counts
 * only from the page. `activeBookId` is undefined until the page knows.
 */
export function trustedPlanHeader(
  header: PlanHeader | undefined,
  activeBookId: string | null | undefined,
): PlanHeader | undefined {
  if (activeBookId === null) return { kind: 'no_book' }
  return activeBookId !== undefined && header?.kind !== 'no_book' ? header : undefined
}
