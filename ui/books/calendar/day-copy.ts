/*
 * Turns the reason why a date has no study to show into a title and a flag for the start action,
 * worded by whether the date is today.
 */
import type { EmptyDayReason } from './calendar-day-view'

interface EmptyDayCopy {
  readonly title: string
  /** Whether the learner can do something about it now. */
  readonly startAction: boolean
}

export function emptyDayCopy(reason: EmptyDayReason, today: boolean): EmptyDayCopy {
  switch (reason) {
    case 'not_started':
      return { title: '还没开始学', startAction: true }
    case 'leave':
      return { title: today ? '今天请假' : '这天请假', startAction: false }
    case 'no_study':
      // The one reason where the date decides the action as well: today gives '今天还没学习' with it,
      // another date '这天没有学习' without.
      return { title: today ? '今天还没学习' : '这天没有学习', startAction: today }
    case 'off_plan':
      return { title: '这天不在学习计划里', startAction: false }
  }
}

/** Behind "这些数字怎么算". */
export const daySummaryExplainer = [
  '学习：学习阶段按计划背的词，复习日除外。',
  '复习：复习日、复习阶段、智能复习和生词本里背的词。',
  '练习：狂暴和竞速里背的词。',
  '同一个词在几项里都背过，每项各算一次。',
  '圆环中间每个词只算一次，所以可能比三项相加少。',
] as const
