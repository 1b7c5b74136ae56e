import { createContext, useContext, useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { type DayButtonProps, DayPicker } from 'react-day-picker'
import { zhCN } from 'react-day-picker/locale/zh-CN'
import type { CalendarDay } from '@/shared/contracts/calendar/month'
import { businessTodayValue, fromDateValue, monthKeyOf, toDateValue } from '@/ui/core/dates/date-values'
import { CalendarDayButton } from './CalendarDayButton'
import { dateReachedBy } from './month-turning'

const DaysContext = createContext<ReadonlyMap<string, CalendarDay>>(new Map())

/** Six weeks stand in every month, so that the calendar keeps its height. */
const monthForm = {
  locale: zhCN,
  fixedWeeks: true,
  hideNavigation: true,
  disableNavigation: true,
  components: { MonthCaption: () => <></>, DayButton: GridDayButton },
  classNames: {
    month_grid: 'border-collapse',
    weekday: 'h-control-sm w-control-lg p-0 text-fine text-faint-foreground',
    day: 'size-control-lg p-0 text-center align-middle',
  },
} as const

interface StudyMonthGridProps {
  /** "YYYY-MM" */
  readonly month: string
  readonly days: readonly CalendarDay[]
  readonly selectedDate: string
  readonly onSelect: (date: string) => void
  /** The keyboard is on its way to this date. It takes the focus, unless another control of the calendar has it. */
  readonly enteredAt: string | null
  /** The keyboard goes on to a date of another month. */
  readonly onLeave: (date: string) => void
}

/** The dates of a month as a grid that is one stop for the keyboard; its arrows lead on into the months beside it. */
export function StudyMonthGrid({
  month,
  days,
  selectedDate,
  onSelect,
  enteredAt,
  onLeave,
}: StudyMonthGridProps) {
  const gridRef = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a month is entered once, when it is drawn
  useLayoutEffect(() => {
    const isElsewhere = document.activeElement?.matches('[role=dialog] *')
    if (!enteredAt || isElsewhere) return
    gridRef.current?.querySelector<HTMLElement>(`[data-day="${enteredAt}"] button`)?.focus()
  }, [])
  const daysByDate = useMemo(() => new Map(days.map((day) => [day.date, day])), [days])
  return (
    <div ref={gridRef}>
      <DaysContext value={daysByDate}>
        <DayPicker
          {...monthForm}
          mode="single"
          required
          month={toDateValue(month)}
          today={businessTodayValue()}
          selected={toDateValue(selectedDate)}
          onSelect={(value) => onSelect(fromDateValue(value))}
          onDayKeyDown={(value, _modifiers, event) => {
            const reached = dateReachedBy(event, fromDateValue(value))
            if (reached && monthKeyOf(reached) !== month) onLeave(reached)
          }}
        />
      </DaysContext>
    </div>
  )
}

function GridDayButton({ day, modifiers, onClick, 'aria-label': _label, ...rest }: DayButtonProps) {
  const ref = useRef<HTMLButtonElement>(null)
  const days = useContext(DaysContext)
  useEffect(() => {
    if (modifiers.focused) ref.current?.focus()
  }, [modifiers.focused])
  return (
    <CalendarDayButton
      {...rest}
      ref={ref}
      date={day.isoDate}
      day={days.get(day.isoDate)}
      isSelected={modifiers.selected === true}
      onSelect={onClick}
    />
  )
}

/** The same grid while nothing is known of its dates. */
export function PlainMonthGrid({ month }: { readonly month: string }) {
  return (
    <div inert aria-hidden="true" className="text-control text-faint-foreground tabular-nums">
      <DayPicker {...monthForm} month={toDateValue(month)} />
    </div>
  )
}
