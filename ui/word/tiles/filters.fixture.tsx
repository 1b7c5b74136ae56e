/*
 * Describes three ways to filter the sample words: by judgment, by source day and by miss count.
 * Each dimension reads its value off a word with `of`, and names through `reveals` the list column
 * that belongs to it.
 */
import { JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import { CalendarIcon, HashIcon, SealCheckIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import type { ListedWord } from './list.fixture'

const reveals = (column: ListColumnId) => ({ revealsColumn: column })

export const sampleFilters = (): readonly ListFilterDimension<ListedWord>[] => [
  {
    key: 'judgment',
    label: '判断',
    icon: <SealCheckIcon />,
    options: [
      ...JUDGMENTS.map((value) => ({ value, label: judgmentTones[value].label })),
      { value: 'none', label: '没判断过' },
    ],
    // A null judgment has to become the 'none' of the options above, or unjudged words would match
    // no option.
    of: ({ judgment }) => judgment ?? 'none',
    ...reveals('status'),
  },
  {
    key: 'source_day',
    label: '来源 Day',
    icon: <CalendarIcon />,
    // No options are listed here, only how a value is named: 3 becomes "Day 3".
    optionLabel: (day) => `Day ${day}`,
    of: ({ sourceDay }) => sourceDay,
    ...reveals('sourceDay'),
  },
  {
    key: 'miss_count',
    label: '不认识次数',
    icon: <HashIcon />,
    options: ['1', '2', '3', '4'].map((value) => ({ value, label: `${value} 次` })),
    of: ({ missCount }) => missCount,
    ...reveals('missCount'),
  },
]
