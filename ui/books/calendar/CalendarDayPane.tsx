/*
 * Shows the title and the summary of the date selected in the calendar, or an error with a retry
 * in place of the summary. The month's state comes in through props, the day's own summary from a
 * hook, and both are combined into one view. The title follows the selection at once, while the
 * body may hold the previous date's view until the new one is known.
 */
import { useMemo, useState } from 'react'
import type { PlanHeader } from '@/shared/contracts/calendar/plan'
import { monthDayText } from '@/ui/core/dates/date-texts'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Empty } from '@/ui/kit/feedback/Empty'
import { WarningIcon } from '@/ui/kit/icons/icons'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { CalendarDaySummary } from './CalendarDaySummary'
import { useCalendarDaySummary } from './calendar-day'
import { calendarDayView } from './calendar-day-view'
import type { CalendarPhase } from './calendar-month'
import { daySummaryExplainer } from './day-copy'
import { useBusinessToday } from './use-business-today'
import { type CalendarMonthError, useCalendarError } from './use-calendar-error'

interface CalendarDayPaneProps {
  /** Where the month of the date stands. */
  readonly phase: CalendarPhase
  readonly selectedDate: string
  /** Today as the server knows it; unknown until the month is there. */
  readonly today: string | undefined
  readonly planKind: PlanHeader['kind'] | undefined
  readonly isLeave: boolean
  readonly monthError: CalendarMonthError | null
}

/** The selected date and what it was, or will be. Until that is known, what was told last stays under the new date. */
export function CalendarDayPane({
  phase,
  selectedDate,
  today,
  planKind,
  isLeave,
  monthError,
}: CalendarDayPaneProps) {
  const day = useCalendarDaySummary(selectedDate)
  const { summary } = day
  // Stands in for `today` in the title until the server's date is there; the view itself waits for
  // the server's.
  const expectedToday = useBusinessToday()

  // The memo is needed for more than speed: the result is compared by identity below, and a new
  // object on each render would set state without end.
  const current = useMemo(() => {
    if (phase !== 'ready' || today === undefined) return null
    const view = calendarDayView({ date: selectedDate, today, planKind, leave: isLeave, summary })
    // The date travels with the view, so that it can be told later whose numbers are shown.
    return view.kind === 'pending' ? null : { date: selectedDate, view }
  }, [phase, selectedDate, today, planKind, isLeave, summary])
  const [kept, setKept] = useState(current)
  // Set while rendering, so React renders again before anything is painted. Going from date A to
  // date B, `current` turns null while B is pending and `shown` stays at A; once B is ready, it
  // replaces A.
  if (current && current !== kept) setKept(current)
  const shown = current ?? kept

  // `dayShowing` speaks of the selected date alone; a kept view of another date does not count.
  const error = useCalendarError({ date: selectedDate, phase, monthError, day, dayShowing: current !== null })
  const amounts = shown?.view.kind === 'amount' ? shown.view : null
  // The title already names the new date, so the stage of a kept one must not be added to it.
  const isReviewStage = amounts?.reviewStage && shown?.date === selectedDate
  return (
    <section
      aria-label="选中日期"
      aria-busy={phase === 'loading'}
      className="flex w-60 shrink-0 flex-col gap-2"
    >
      <div className="flex min-h-control-sm items-center gap-1">
        <SubsectionTitle>
          {selectedDate === (today ?? expectedToday) ? '今天' : monthDayText(selectedDate)}
          {isReviewStage && ' · 复习阶段'}
        </SubsectionTitle>
        {!error && amounts && <InfoTip label="这些数字怎么算">{daySummaryExplainer}</InfoTip>}
      </div>
      {/* Reaches into the room around it, so that most failures have a line for what happened. */}
      <div className="-mx-4 min-h-52 flex-1">
        {error ? (
          <Empty
            key={selectedDate}
            fill
            tone="error"
            icon={WarningIcon}
            title={error.title}
            description={error.detail}
            action={
              <LoadingButton variant="outline" onAction={error.retry}>
                重试
              </LoadingButton>
            }
          />
        ) : (
          shown && <CalendarDaySummary view={shown.view} />
        )}
      </div>
    </section>
  )
}
