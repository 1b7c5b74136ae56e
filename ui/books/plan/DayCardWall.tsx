/*
 * Lays Days out in a grid and moves the focus among them by key. The column count is measured from
 * the grid after layout and feeds both the key steps and the fillers that complete the last row. A
 * card that reports its focus becomes the next tab stop, and the cards share one tooltip handle
 * with the Tooltip below the grid.
 */
import './day-wall.css'
import { type KeyboardEvent, type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { gridColumnCount } from '@/ui/kit/surfaces/grid-column-count'
import { scrollElementIntoView } from '@/ui/kit/surfaces/scroll-to-item'
import { Tooltip, TooltipContent } from '@/ui/kit/tooltips/tooltip'
import { createTooltipHandle } from '@/ui/kit/tooltips/tooltip-handle'
import { cardStep } from './card-step'
import { DayCard, type DayCardProps, NOT_YET_TIP } from './DayCard'
import { focusDayCard } from './focus-day-card'

interface DayCardWallProps extends Pick<DayCardProps, 'onOpenDay' | 'onDayAction'> {
  readonly days: readonly PlanDay[]
  readonly showsProgress?: boolean
}

/** Days in a grid, one stop of the Tab key, in which the arrow keys move. */
export function DayCardWall({ days, showsProgress = false, onOpenDay, onDayAction }: DayCardWallProps) {
  const gridRef = useRef<HTMLUListElement>(null)
  const columns = useColumns(gridRef)
  const [lastFocused, setLastFocused] = useState<number | null>(null)
  // Made in the state initialiser, so the cards and the Tooltip keep the same handle through later
  // renders.
  const [tip] = useState(() => createTooltipHandle<ReactNode>())
  // True while the tip was opened by code and not by the pointer; the status line then speaks
  // NOT_YET_TIP to screen readers.
  const [isNotYetShown, setIsNotYetShown] = useState(false)

  const tabStop = tabStopOf(days, lastFocused)
  const showsDayType = new Set(days.map((day) => day.day_type)).size > 1
  useCurrentDayInSight(gridRef)
  // Twelve Days in 5 columns leave 2 in the last row, so 5 - 2 = 3 fields fill it. Ten Days give 5
  // - 0 = 5, which the outer remainder turns into 0 instead of a whole empty row.
  const emptyFields = (columns - (days.length % columns)) % columns

  const moveFocus = (event: KeyboardEvent<HTMLUListElement>) => {
    const { target, currentTarget: grid, key, altKey, ctrlKey, metaKey, shiftKey } = event
    if (altKey || ctrlKey || metaKey || shiftKey || !(target instanceof Element)) return
    const card = target.closest('li')
    if (!card || target.closest('[data-day-back]')) return
    const cards = [...grid.children]
    // The fillers are children of the grid too, so the count is taken from days. They come after
    // the Days and leave the indexes as they are.
    const step = cardStep(key, cards.indexOf(card), { columns, count: days.length })
    if (step === null) return
    // Also reached when the step ends on the same card, so that a key the wall handles doesn't
    // scroll the page as well.
    event.preventDefault()
    const next = cards[step]
    if (next && next !== card) focusDayCard(next)
  }

  return (
    <>
      <ul ref={gridRef} className="day-wall" onKeyDown={moveFocus}>
        {days.map((day, index) => (
          <DayCard
            key={day.day_number}
            day={day}
            place={index + 1}
            count={days.length}
            isTabStop={day === tabStop}
            showsProgress={showsProgress}
            showsDayType={showsDayType}
            onOpenDay={onOpenDay}
            onDayAction={onDayAction}
            onFocused={setLastFocused}
            tip={tip}
          />
        ))}
        {Array.from({ length: emptyFields }, (_, field) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a field has nothing but its place.
          <li key={`empty-${field}`} aria-hidden="true" className="day-wall-empty" />
        ))}
      </ul>
      {onDayAction && (
        <>
          <Tooltip
            handle={tip}
            onOpenChange={(open, { reason }) => setIsNotYetShown(open && reason === 'imperative-action')}
          >
            {({ payload }) => <TooltipContent>{payload}</TooltipContent>}
          </Tooltip>
          <p role="status" className="sr-only">
            {isNotYetShown && NOT_YET_TIP}
          </p>
        </>
      )}
    </>
  )
}

/** Where the Tab key enters the wall: where the learner was last, else where there is something to do. */
function tabStopOf(days: readonly PlanDay[], lastFocused: number | null): PlanDay | undefined {
  // A remembered number that is no longer among the days finds nothing and falls through to the
  // next choice. Without any Days the result is undefined.
  return (
    days.find((day) => day.day_number === lastFocused) ??
    days.find((day) => day.is_current_day) ??
    days.find((day) => day.status === 'in_progress') ??
    days.find((day) => day.status === 'not_started') ??
    days[0]
  )
}

/** A long plan opens where the learner is in it, not on its first rows. */
function useCurrentDayInSight(gridRef: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    // DayCardFront turns a false data-current into undefined, which React leaves out, so the bare
    // attribute selector can't match a Day that isn't current.
    const current = gridRef.current?.querySelector('[data-current]')
    if (current) scrollElementIntoView(current, 'follow')
  }, [gridRef])
}

/** As many as the grid was laid out with, counted anew whenever it is. */
function useColumns(gridRef: RefObject<HTMLElement | null>): number {
  const [columns, setColumns] = useState(1)
  useLayoutEffect(() => {
    const grid = gridRef.current
    if (!grid) return
    const measure = () => setColumns(gridColumnCount(grid))
    // The first frame is whole already.
    measure()
    // A new width can mean another number of columns. When the number is the same, setting it
    // again changes nothing.
    const observer = new ResizeObserver(measure)
    observer.observe(grid)
    return () => observer.disconnect()
  }, [gridRef])
  return columns
}
