/*
 * Renders the back of a completed day card: a labelled group with one button for each action the
 * Day offers, and a key that turns the card over again. The key listens only while the focus is
 * inside this back. The shortcut's hint is read once and serves both the shared tooltip content
 * and the accessible name, so the two agree.
 */
import { type ComponentPropsWithRef, useId, useMemo, useState } from 'react'
import type { PlanDay } from '@/shared/contracts/books/book-plan'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { type DayAction, dayActions, subjectOfPlanDay } from '@/ui/books/day-actions/day-actions'
import { formatChord } from '@/ui/core/keys/chord-text'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { Button } from '@/ui/kit/buttons/Button'
import { ShortcutChordList } from '@/ui/kit/shortcuts/ShortcutChordList'

const turnBackHint = shortcutHint('dayCard.flipBack')
const OR_RIGHT_CLICK = '也可右键'

export const turnBackTip = (
  <>
    <ShortcutChordList items={[turnBackHint]} />
    <span className="text-muted-foreground">{OR_RIGHT_CLICK}</span>
  </>
)

/**
 * Takes the props of a div because the card passes this to a tooltip trigger as its rendered
 * element. What the trigger adds must reach the div, or the tooltip would not work.
 */
interface DayCardBackProps extends ComponentPropsWithRef<'div'> {
  readonly day: PlanDay
  readonly isTabStop: boolean
  readonly onAction: (action: DayAction['kind']) => void
  readonly onTurnBack: () => void
}

/** What else a completed Day offers. */
export function DayCardBack({ day, isTabStop, onAction, onTurnBack, inert, ...rest }: DayCardBackProps) {
  const nameId = useId()
  const [hasFocus, setHasFocus] = useState(false)
  const bindings = useMemo(() => [bindingFromCatalog('dayCard.flipBack', onTurnBack)], [onTurnBack])
  // Many cards may have a back in the document at once, and turned ones stay there. Without the
  // focus condition one key press could turn several of them.
  useKeyBindings({ enabled: hasFocus && !inert, bindings })

  const keys = turnBackHint.chords.map((chord) => formatChord(chord)).join(' ')
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields.
    <div
      role="group"
      aria-labelledby={nameId}
      {...rest}
      inert={inert}
      data-day-back=""
      className="day-card-back"
      onFocus={(event) => {
        // These handlers stand after the spread and replace those in rest, so the passed ones are
        // called by hand. When the focus moves between two buttons inside, the blur sets false and
        // the focus that follows sets true again.
        rest.onFocus?.(event)
        setHasFocus(true)
      }}
      onBlur={(event) => {
        rest.onBlur?.(event)
        setHasFocus(false)
      }}
    >
      <span id={nameId} className="sr-only">
        {`Day ${day.day_number} 动作，${turnBackHint.label}：${keys}，${OR_RIGHT_CLICK}`}
      </span>
      <span aria-hidden="true" className="text-caption text-muted-foreground tabular-nums">
        Day {day.day_number}
      </span>
      {dayActions(subjectOfPlanDay(day)).map(({ kind, label }) => (
        <Button
          key={kind}
          variant="secondary"
          size="sm"
          tabIndex={isTabStop ? 0 : -1}
          onClick={() => onAction(kind)}
        >
          {label}
        </Button>
      ))}
    </div>
  )
}
