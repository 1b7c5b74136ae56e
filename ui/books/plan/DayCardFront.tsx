/*
 * Draws a Day as a button whose label, marks and bar come from the same PlanDay. Whether the
 * progress stays in sight is decided once and reaches the styles through a data attribute. The bar
 * gets its shares ready made, and no state is held here, so the card follows its props alone.
 */
import type { ComponentPropsWithRef } from 'react'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { CheckIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { dayCardCaption, dayCardLabel } from './day-card-texts'
import { dayShares } from './day-progress'

interface DayCardFrontProps extends ComponentPropsWithRef<'button'> {
  readonly day: PlanDay
  /** Otherwise how far the Day has come shows only under the pointer and with the focus. */
  readonly showsProgress: boolean
  readonly showsDayType: boolean
}

/** A Day as it lies on the wall. Nothing in it changes its size when its progress comes into sight. */
export function DayCardFront({ day, showsProgress, showsDayType, className, ...rest }: DayCardFrontProps) {
  // The current Day is detailed even when showsProgress is false. A detailed card leaves out the
  // amount caption; otherwise both captions lie in one grid cell, which is as wide as the wider of
  // them, so changing from one to the other moves nothing.
  const isDetailed = showsProgress || day.is_current_day
  const isReviewDay = showsDayType && day.day_type === 'review'
  return (
    <button
      type="button"
      {...rest}
      aria-label={dayCardLabel(day)}
      data-status={day.status}
      data-current={day.is_current_day || undefined}
      data-detailed={isDetailed || undefined}
      className={mergeClassNames('day-card-front', className)}
    >
      <span className="flex items-center gap-1.5">
        <span className="day-card-number">{day.day_number}</span>
        {day.status === 'completed' && <CheckIcon className="size-icon-md text-primary-text" />}
        {day.status === 'in_progress' && <span className="day-card-half" />}
      </span>
      <span className="mt-1 flex gap-1 text-caption whitespace-nowrap tabular-nums">
        {isReviewDay && <span>复习</span>}
        <span className="grid *:col-start-1 *:row-start-1">
          {!isDetailed && <span className="day-card-amount">{dayCardCaption(day, 'amount')}</span>}
          <span className="day-card-detail">{dayCardCaption(day, 'progress')}</span>
        </span>
      </span>
      <DayBar day={day} />
      {isReviewDay && <span className="day-card-fold" />}
      {day.is_current_day && <span className="day-card-ribbon" />}
    </button>
  )
}

function DayBar({ day }: { readonly day: PlanDay }) {
  // Both shares are percentages of the bar's width: own 60 and exempt 10 leave 30% of it bare. An
  // exempt share of 0 adds no second span.
  const { own, exempt } = dayShares(day)
  return (
    <span className="day-card-bar day-card-detail">
      <span className="bg-primary-text" style={{ width: `${own}%` }} />
      {exempt > 0 && <span className="bg-chart-series-neutral" style={{ width: `${exempt}%` }} />}
    </span>
  )
}
