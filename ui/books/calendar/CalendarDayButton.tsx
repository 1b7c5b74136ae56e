/*
 * Draws one date of the calendar as a button whose look depends on three things: whether it is
 * selected, whether it is today, and the mark worked out from the day's data. Selection is passed
 * down to the mark through a data attribute on the button, so the styles need no further props.
 */
import type { ComponentPropsWithRef } from 'react'
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import type { CalendarDay } from '@/shared/contracts/calendar/month'
import { businessDateParts } from '@/ui/core/dates/date-texts'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { calendarDayAriaLabel, calendarDayMark } from './day-cell'

/**
 * The native `onSelect` is about selected text; it is left out so that the name can stand for the
 * click.
 */
interface CalendarDayButtonProps extends Omit<ComponentPropsWithRef<'button'>, 'children' | 'onSelect'> {
  readonly date: string
  readonly day: CalendarDay | undefined
  readonly isSelected: boolean
  readonly onSelect: ComponentPropsWithRef<'button'>['onClick']
}

/**
 * On a selected day the background takes the text colour and the other way round, so the marks
 * follow the current colour to stay visible.
 */
const markClasses = {
  learned: 'bg-primary-text group-data-selected/day:bg-current',
  leave: 'border border-current',
} as const

/** A date of the month grid, with a mark for a day of study or of leave. */
export function CalendarDayButton({ date, day, isSelected, onSelect, ...rest }: CalendarDayButtonProps) {
  // Compared as text, so `date` must be written in the form that `businessDateOf` returns.
  const isToday = date === businessDateOf()
  const mark = calendarDayMark(day)
  // The caller's props are spread before the label, the click and the classes, which therefore
  // win. An unselected day passes undefined, as React would write `false` out as an attribute and
  // the selected styles would match it.
  return (
    <button
      type="button"
      {...rest}
      aria-label={calendarDayAriaLabel(date, day?.facts, isToday)}
      data-selected={isSelected || undefined}
      onClick={onSelect}
      className={mergeClassNames(
        'group/day relative grid size-control-lg place-items-center rounded-md text-control tabular-nums transition-colors motion-fade',
        'outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring) not-data-selected:hover:bg-accent',
        'data-selected:bg-foreground data-selected:text-background',
        isToday && 'font-bold inset-ring-1 inset-ring-(--edge-overlay)',
      )}
    >
      {businessDateParts(date).day}
      {mark && (
        <span
          aria-hidden="true"
          className={mergeClassNames('absolute bottom-1 size-1 rounded-full', markClasses[mark])}
        />
      )}
    </button>
  )
}
