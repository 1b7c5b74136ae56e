/*
 * Draws a month grid, a pane for the chosen date, the plan row and a leave button, with one query
 * of the month feeding them all. The shown month, the chosen date and the date the keyboard enters
 * are separate states: choosing a date in the grid changes the second alone, while `turnTo` sets
 * all three together. A new month changes the query, and the parts that need its days do without
 * them until they arrive.
 */
import { useState } from 'react'
import { toast } from 'sonner'
import { useActiveBook } from '@/ui/core/books/books-query'
import { businessDateParts } from '@/ui/core/dates/date-texts'
import { monthKeyOf } from '@/ui/core/dates/date-values'
import { Button } from '@/ui/kit/buttons/Button'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { ChevronLeftIcon, ChevronRightIcon } from '@/ui/kit/icons/icons'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { CalendarDayPane } from './CalendarDayPane'
import { useCalendarMonth } from './calendar-month'
import { LeaveActionButton } from './LeaveActionButton'
import { type LeaveAction, leaveActionFor } from './leave-action'
import { dateOpenedWith, monthBeside } from './month-turning'
import { PlanRow } from './PlanRow'
import { trustedPlanHeader } from './plan-row'
import { PlainMonthGrid, StudyMonthGrid } from './StudyMonthGrid'
import { useBusinessToday } from './use-business-today'
import { useLeaveMutation } from './use-leave-mutation'

/** The widest form of the leave row: it keeps its size while the learner goes from date to date. */
const widestLeaveAction: LeaveAction = { kind: 'cancel', remaining: 2 }

/** A month of study, one of its dates, where the plan stands, and days off. It opens on today. */
export function StudyCalendarPanel() {
  const today = useBusinessToday()
  // `today` only seeds these states on the first render; when it changes later, the month and the
  // chosen date stay where they are.
  const [month, setMonth] = useState(monthKeyOf(today))
  const [selectedDate, setSelectedDate] = useState(today)
  // The grid reads this once, when it mounts: a date draws the focus to its button, null leaves
  // the focus alone.
  const [enteredAt, setEnteredAt] = useState<string | null>(today)
  const { data: activeBook, isPending: isFindingBook } = useActiveBook()
  const bookId = activeBook?.id ?? null
  // `undefined` holds the query back while the book is sought. `bookId` alone would not do, as it
  // is null both then and when there is no active book.
  const { phase, calendar, planHeader, error, refetch } = useCalendarMonth(
    month,
    isFindingBook ? undefined : bookId,
  )
  // Without book data this passes `undefined`, even once the search has ended, where the month
  // query gets null.
  const header = trustedPlanHeader(planHeader, activeBook === undefined ? undefined : bookId)
  const leave = useLeaveMutation()

  // The three updates land in one render, so the new grid mounts with its entry date in place.
  // Going by keyboard to 2026-04-01 calls `turnTo('2026-04', '2026-04-01')`; the selection comes
  // from `dateOpenedWith`, which is not told of that entry, so focus and selection may differ.
  function turnTo(next: string, entry: string | null = null): void {
    setMonth(next)
    setSelectedDate(dateOpenedWith(next, today))
    // The arrow buttons pass no entry and so clear the last one. Otherwise, coming back to that
    // month would pull the focus from the button into the grid.
    setEnteredAt(entry)
  }

  async function changeLeave({ kind }: LeaveAction): Promise<void> {
    try {
      // Awaiting inside the `try` is what brings a rejection to the `catch`; the caller discards
      // the promise.
      const { current } = await (kind === 'apply' ? leave.apply(selectedDate) : leave.cancel(selectedDate))
      // The wording follows the leave state in the answer, not the action that was asked for.
      toast.success(current.leave ? '已请假' : '已取消请假')
    } catch {
      // The page tells of every failure itself.
    }
  }

  // Undefined while the month is not there or does not list the date; the pane then takes it as no
  // leave day.
  const selectedDay = calendar?.calendar.find(({ date }) => date === selectedDate)
  const leaveAction = leaveActionFor(selectedDate, selectedDay, calendar)
  // Keying the wrapper by month mounts it anew, which replays the fade and the grid's one-time
  // focus. The grid's error message is empty because the pane gets the error, along with a retry
  // that resolves to true on success.
  return (
    <div className="flex flex-col gap-3 p-inset-panel">
      <div className="flex gap-6">
        <section aria-label="月历" className="flex flex-col gap-2">
          <div className="flex min-h-control-sm items-center">
            <MonthTitle month={month} today={today} />
            <Button
              variant="ghost-muted"
              size="icon-sm"
              aria-label="上一月"
              onClick={() => turnTo(monthBeside(month, -1))}
            >
              <ChevronLeftIcon />
            </Button>
            <Button
              variant="ghost-muted"
              size="icon-sm"
              aria-label="下一月"
              onClick={() => turnTo(monthBeside(month, 1))}
            >
              <ChevronRightIcon />
            </Button>
          </div>
          <div key={month} className="transition-opacity motion-fade motion-safe:starting:opacity-0">
            <QueryBlock
              state={{ isLoading: phase === 'loading', isError: phase === 'error', errorMessage: '' }}
              samePlaceholderShape
              loadingLabel="日历加载中"
              loadingFallback={<PlainMonthGrid month={month} />}
              errorFallback={<PlainMonthGrid month={month} />}
              data={calendar ?? undefined}
            >
              {({ calendar: days }) => (
                <StudyMonthGrid
                  month={month}
                  days={days}
                  selectedDate={selectedDate}
                  onSelect={setSelectedDate}
                  enteredAt={enteredAt}
                  onLeave={(date) => turnTo(monthKeyOf(date), date)}
                />
              )}
            </QueryBlock>
          </div>
        </section>
        <CalendarDayPane
          // What it keeps showing is never of another book.
          key={bookId}
          phase={phase}
          selectedDate={selectedDate}
          today={calendar?.today}
          planKind={header?.kind}
          isLeave={selectedDay?.facts.leave ?? false}
          monthError={phase === 'error' ? { error, retry: async () => !(await refetch()).isError } : null}
        />
      </div>
      <PlanRow header={header} bookId={bookId} />
      <div className="grid *:col-start-1 *:row-start-1">
        <LeaveActionButton sizer action={widestLeaveAction} />
        {leaveAction && (
          <LeaveActionButton
            action={leaveAction}
            disabled={leave.isPending}
            onAction={() => void changeLeave(leaveAction)}
          />
        )}
      </div>
    </div>
  )
}

/** The year goes without saying when it is this one, except for those who only hear the title. */
function MonthTitle({ month, today }: { readonly month: string; readonly today: string }) {
  // Any day of the month would do: "2026-03" becomes "2026-03-01" only to make a full date.
  const shown = businessDateParts(`${month}-01`)
  const isThisYear = shown.year === businessDateParts(today).year
  // The visible year is hidden from screen readers because the hidden text beside it says it with
  // its unit; both together would be heard twice.
  return (
    <SubsectionTitle aria-live="polite" className="me-auto">
      {isThisYear && <span className="sr-only">{shown.year}年</span>}
      {shown.month}月
      {!isThisYear && (
        <>
          <span aria-hidden="true" className="ms-1.5 text-caption font-normal text-muted-foreground">
            {shown.year}
          </span>
          <span className="sr-only">，{shown.year}年</span>
        </>
      )}
    </SubsectionTitle>
  )
}
