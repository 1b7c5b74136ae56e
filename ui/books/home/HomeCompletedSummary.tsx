/*
 * Sums up a finished day: a headline, one large figure with its label, and the words learned in
 * the book so far. While progress is undefined, the counts taken from it show as 0.
 */
import type { UserProgress } from '@/shared/contracts/books/progress'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { CheckCircleIcon } from '@/ui/kit/icons/icons'
import { BigFigure } from './BigFigure'
import { CountedWords } from './CountedWords'
import { completedHeadline, type HomeToday } from './today'

interface HomeCompletedSummaryProps {
  readonly today: HomeToday
  readonly progress: UserProgress | undefined
}

/** What the learner has done today. */
export function HomeCompletedSummary({ today, progress }: HomeCompletedSummaryProps) {
  const { isSmartReviewDone, dayLabel, minutesToday } = today
  // Label and figure are chosen separately. After smart review the figure is fsrs_reviewed_today;
  // without a Day label but with no smart review done, it is today.total under the same review
  // label.
  const countsReviews = isSmartReviewDone || dayLabel === null
  // Minutes times 60 go to the formatter; at 0 minutes the whole addition is left out.
  const studied =
    minutesToday > 0
      ? ` · 今天学习 ${formatMinutesDuration(minutesToday * 60, { omitZeroMinutes: true })}`
      : ''
  return (
    <>
      <h2 className="flex items-center gap-2 text-l1">
        <CheckCircleIcon className="size-icon-lg text-success" />
        {completedHeadline(today)}
      </h2>
      <CountedWords
        figure={<BigFigure value={isSmartReviewDone ? (progress?.fsrs_reviewed_today ?? 0) : today.total} />}
        label={(countsReviews ? '今天复习的词' : today.noun) + studied}
      />
      <p className="text-muted-foreground">
        {`本书已学 ${formatCount(progress?.book_progress?.total_words_learned ?? 0)} 词`}
      </p>
    </>
  )
}
