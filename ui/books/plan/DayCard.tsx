/*
 * Renders one Day of the plan as a list item with a front and, for a completed Day, a back with
 * further actions. A press on the front opens the Day; a context-menu request turns the card, or
 * explains in a tooltip why it cannot turn yet. The face is local state, while the tab stop, the
 * tooltip and the handlers belong to the parent. Turning closes the tooltip, redraws at once and
 * then moves the focus, in that order.
 */
import { memo, type ReactNode, useId, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import type { DayAction } from '@/ui/books/day-actions/day-actions'
import { TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import type { createTooltipHandle } from '@/ui/kit/tooltips/tooltip-handle'
import { DayCardBack, turnBackTip } from './DayCardBack'
import { DayCardFront } from './DayCardFront'
import { focusDayCard } from './focus-day-card'
import { menuRequestProps } from './menu-request'

const TURN_TIP = '右键进入突击复盘'
export const NOT_YET_TIP = '学完这一天后，可以右键进入突击复盘'

type DayCardTip = ReturnType<typeof createTooltipHandle<ReactNode>>

export interface DayCardProps {
  readonly day: PlanDay
  /** Of all cards from 1. */
  readonly place: number
  readonly count: number
  readonly isTabStop: boolean
  readonly showsProgress: boolean
  readonly showsDayType: boolean
  /**
   * The card is memoized on its props, so the parent has to keep its handlers stable: a new
   * function on each render would redraw each card.
   */
  readonly onOpenDay: (day: PlanDay) => void
  /** Without it the card has no back. */
  readonly onDayAction?: ((day: PlanDay, action: DayAction['kind']) => void) | undefined
  readonly onFocused: (dayNumber: number) => void
  /** The tooltip that all cards share. */
  readonly tip: DayCardTip
}

/** A press starts the Day, goes on with it or repeats it. A completed one turns over to what else it offers. */
export const DayCard = memo(function DayCard({
  day,
  place,
  count,
  isTabStop,
  showsProgress,
  showsDayType,
  onOpenDay,
  onDayAction,
  onFocused,
  tip,
}: DayCardProps) {
  const cardRef = useRef<HTMLLIElement>(null)
  const frontId = useId()
  // Only a card that was turned over once has its back drawn.
  const [face, setFace] = useState<'never-turned' | 'front' | 'back'>('never-turned')
  const canTurn = onDayAction !== undefined && day.status === 'completed'
  // Asks canTurn again rather than trusting the face alone: if the Day stops being completed while
  // turned, the front comes back into use.
  const isTurned = canTurn && face === 'back'

  const turn = () => {
    tip.close()
    // The redraw must be finished before the focus moves. Otherwise the face to be focused would
    // still be inert or, on the first turn, not in the document at all.
    flushSync(() => setFace(isTurned ? 'front' : 'back'))
    if (cardRef.current) focusDayCard(cardRef.current)
  }
  const hideNotYet = () => tip.close()
  // Three cases: no handlers without onDayAction, turning for a completed Day, and otherwise the
  // shared tooltip opened by hand at this card's front. Its trigger is disabled then, so leaving
  // or blurring the card has to close it explicitly.
  const menuProps =
    onDayAction &&
    (canTurn
      ? menuRequestProps(turn)
      : {
          ...menuRequestProps(() => tip.open(frontId)),
          onPointerLeave: hideNotYet,
          onBlur: hideNotYet,
        })
  // Only the card holding the tab stop can be reached with Tab; the others stay focusable from
  // code. While the back shows, inert keeps presses and focus off the front.
  const front = (
    <DayCardFront
      day={day}
      showsProgress={showsProgress}
      showsDayType={showsDayType}
      tabIndex={isTabStop ? 0 : -1}
      inert={isTurned}
      onClick={() => onOpenDay(day)}
    />
  )
  return (
    <li
      ref={cardRef}
      aria-posinset={place}
      aria-setsize={count}
      data-day={day.day_number}
      data-face={canTurn ? face : undefined}
      className="day-card"
      onFocus={() => onFocused(day.day_number)}
      {...menuProps}
    >
      <div className="day-card-faces">
        {onDayAction ? (
          <TooltipTrigger
            id={frontId}
            handle={tip}
            payload={canTurn ? TURN_TIP : NOT_YET_TIP}
            disabled={!canTurn}
            render={front}
          />
        ) : (
          front
        )}
        {canTurn && face !== 'never-turned' && (
          <TooltipTrigger
            handle={tip}
            payload={turnBackTip}
            render={
              <DayCardBack
                day={day}
                isTabStop={isTabStop}
                inert={!isTurned}
                onAction={(action) => onDayAction(day, action)}
                onTurnBack={turn}
              />
            }
          />
        )}
      </div>
    </li>
  )
})
