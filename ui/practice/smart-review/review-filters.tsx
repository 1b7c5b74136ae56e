/*
 * Defines two filters for the review list, by due date and by source day; each reads its value
 * from a word through `of`.
 */
import { CalendarIcon, ClockIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import { type DueBucket, dueBucketOf, type ReviewWord } from './review-words'

/**
 * `satisfies` makes a value that isn't a key of `DueBucket` a type error.
 */
const SMART_REVIEW_DUE_OPTIONS = [
  { value: 'today', label: '今天到期' },
  { value: 'overdue', label: '逾期' },
  { value: 'new', label: '没判断过的词' },
] as const satisfies readonly { readonly value: DueBucket['key']; readonly label: string }[]

export const dueFilter = (today: string): ListFilterDimension<ReviewWord> => ({
  key: 'due',
  label: '排期',
  icon: <ClockIcon />,
  options: SMART_REVIEW_DUE_OPTIONS,
  optionsAriaLabel: '按排期筛选',
  revealsColumn: 'schedule',
  // A skipped word that isn't unjudged has no bucket and yields undefined, which matches none of
  // the three options.
  of: (word) => dueBucketOf(word, today)?.key,
})

export const sourceDayFilter: ListFilterDimension<ReviewWord> = {
  key: 'source-day',
  label: '来源 Day',
  icon: <CalendarIcon />,
  optionLabel: (dayNumber) => `Day ${dayNumber}`,
  optionsAriaLabel: '按来源 Day 筛选',
  revealsColumn: 'sourceDay',
  of: ({ sourceDay }) => sourceDay,
}
