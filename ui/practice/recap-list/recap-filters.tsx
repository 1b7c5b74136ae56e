/*
 * Describes the filters of a recap list as data: each entry has its label, its choices and an `of`
 * that maps a word to the value it is filtered by. Only the judgment filter depends on the side,
 * which changes its options, its label and its mapping together.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { CalendarIcon, CheckCircleIcon, TagIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'
import { BROWSED_STATUS_OPTION } from '@/ui/session/facts/mark-statuses'
import { STATUS_DIMENSION_KEY, UNJUDGED_STATUS } from '@/ui/session/facts/word-status-filter'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'

const JUDGMENT_OPTIONS = (['recognized', 'fuzzy', 'unknown'] as const).map((value) => ({
  value,
  label: judgmentTones[value].label,
}))

/** By what the words of a recap can be filtered. Only while studying can a word go without a judgment. */
export function recapFilters(mode: Side): readonly ListFilterDimension<RecapWord>[] {
  // Options and `of` must agree on this: a value without an option could not be picked.
  const isStudy = mode === 'study'
  return [
    {
      key: 'judgment',
      label: '上次判断',
      icon: <CheckCircleIcon />,
      options: isStudy
        ? [...JUDGMENT_OPTIONS, { value: UNJUDGED_STATUS, label: '未判断' }]
        : JUDGMENT_OPTIONS,
      select: 'multiple',
      optionsAriaLabel: `按上次${isStudy ? '学习' : '复习'}判断筛选`,
      revealsColumn: 'status',
      // While studying, `unjudged` goes before an earlier judgment. On the review side a word that
      // is unjudged but was `fuzzy` in study counts as `fuzzy`.
      of: ({ unjudged, latest_study_judgment }) =>
        isStudy && unjudged ? UNJUDGED_STATUS : latest_study_judgment,
    },
    {
      key: 'source_day',
      label: '来源 Day',
      icon: <CalendarIcon />,
      // There are no fixed options for Days, just a way to name each one.
      optionLabel: (day) => `Day ${day}`,
      revealsColumn: 'sourceDay',
      of: ({ source_day_number }) => source_day_number,
    },
    {
      key: STATUS_DIMENSION_KEY,
      label: '状态',
      icon: <TagIcon />,
      options: [BROWSED_STATUS_OPTION],
      select: 'multiple',
      memory: 'session',
      optionsAriaLabel: '按状态筛选',
      of: ({ browsed }) => (browsed ? BROWSED_STATUS_OPTION.value : null),
    },
  ]
}
