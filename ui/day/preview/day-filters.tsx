/*
 * Defines two ways to filter the Day's words, by completion and by round; each maps a word to a
 * filter value and names the column it reveals.
 */
import { CheckCircleIcon, RepeatIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import type { ListedDayWord } from './listed-words'

export const LEARNED_DIMENSION_KEY = 'learned'

export const learnedFilter: ListFilterDimension<ListedDayWord> = {
  key: LEARNED_DIMENSION_KEY,
  label: '已学',
  icon: <CheckCircleIcon />,
  options: [
    { value: 'learned', label: '已学' },
    { value: 'unlearned', label: '未学' },
  ],
  optionsAriaLabel: '按已学状态筛选',
  revealsColumn: 'learned',
  // Has to return one of the values listed in `options`, or the word would match neither choice.
  of: ({ isCompleted }) => (isCompleted ? 'learned' : 'unlearned'),
}

/**
 * Lists no `options` of its own; a word's round serves directly as its value.
 */
export const roundFilter: ListFilterDimension<ListedDayWord> = {
  key: 'round',
  label: '轮次',
  icon: <RepeatIcon />,
  optionsAriaLabel: '按轮次筛选',
  revealsColumn: 'round',
  of: ({ round }) => round,
}
