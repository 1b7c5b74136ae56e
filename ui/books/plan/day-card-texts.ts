/*
 * Puts one PlanDay into Chinese words: a full label to be spoken, and a short caption with either
 * the amount or the progress. Both take the word count from wordCount and the percentage from
 * dayPercent, so the spoken and the visible figures agree.
 */
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { bookScopeCopy } from '@/ui/books/scope/book-scope-copy'
import { formatRatio } from '@/ui/core/phrases/numbers'
import { countText } from '@/ui/core/phrases/progress'
import { dayPercent } from './day-progress'

const statusLabels = { not_started: '未开始', in_progress: '进行中', completed: '已完成' } as const

function statusLabel({ is_current_day, status }: PlanDay): string {
  // For the current Day, 当前 replaces 未开始 or 进行中 and stands beside 已完成; dayCardLabel still speaks
  // the percentage of a Day in progress.
  if (!is_current_day) return statusLabels[status]
  return status === 'completed' ? `当前，${statusLabels.completed}` : '当前'
}

const wordCount = (day: PlanDay) => countText(day.total_words, 'word', 'bare')

/** A card as it is spoken. */
export function dayCardLabel(day: PlanDay): string {
  // A part whose condition fails leaves false here; the filter drops it before joining, so no
  // empty part comes between two commas.
  return [
    `Day ${day.day_number}`,
    day.day_type === 'review' && '复习日',
    wordCount(day),
    statusLabel(day),
    day.status === 'in_progress' && `进度 ${dayPercent(day)}%`,
    day.exempt_words > 0 && bookScopeCopy.exemptCount(day.exempt_words),
  ]
    .filter(Boolean)
    .join('，')
}

/** The line under the number: how much there is to do, or how much of it is done. */
export function dayCardCaption(day: PlanDay, line: 'amount' | 'progress'): string {
  if (line === 'amount') return wordCount(day)
  return `${formatRatio(day.completed_words, day.total_words, 'compact')} · ${dayPercent(day)}%`
}
