import type { PlanDay } from '@/shared/contracts/books/book-plan'

export function dayPercent({ status, completion_percentage }: PlanDay): number {
  return status === 'completed' ? 100 : Math.round(completion_percentage)
}

/** The parts of a Day's bar, in percent of its length: what was done here, and what other books cover already. */
export interface DayShares {
  readonly own: number
  readonly exempt: number
}

export function dayShares(day: PlanDay): DayShares {
  const { total_words: total, completed_words, exempt_words, status } = day
  if (exempt_words <= 0 || total <= 0) return { own: dayPercent(day), exempt: 0 }
  const exempt = Math.min(exempt_words, total)
  // Exempt words count as completed, too.
  const completed = status === 'completed' ? total : Math.min(Math.max(completed_words, 0), total)
  return { own: (Math.max(completed - exempt, 0) / total) * 100, exempt: (exempt / total) * 100 }
}
