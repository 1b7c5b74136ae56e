import { formatCount } from '@/ui/core/phrases/numbers'

/** What the words of a day were studied for, in the order in which it is told. */
export const daySegments = [
  { key: 'new', label: '学习', color: 'var(--primary-text)' },
  { key: 'review', label: '复习', color: 'var(--chart-series-soft)' },
  { key: 'practice', label: '练习', color: 'var(--chart-series-neutral)' },
] as const

/** Words of one day. A word that was studied for two reasons counts in both. */
export type DayAmounts = Readonly<Record<(typeof daySegments)[number]['key'], number>>

export function studiedSegments(amounts: DayAmounts) {
  return daySegments
    .map((segment) => ({ ...segment, amount: amounts[segment.key] }))
    .filter(({ amount }) => amount > 0)
}

/** "学习 12 词，练习 3 词" */
export function formatDayAmounts(amounts: DayAmounts): string {
  return studiedSegments(amounts)
    .map(({ label, amount }) => `${label} ${formatCount(amount)} 词`)
    .join('，')
}
