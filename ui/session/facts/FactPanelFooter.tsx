/*
 * Closes off a fact panel with its notes and action buttons. Both panels pass their optional notes
 * as they are, and the gaps are sorted out here.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { PopoverFooter } from '@/ui/kit/popups/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { SessionFactAction } from './session-fact'

interface FactPanelFooterProps {
  readonly notes: readonly (string | undefined)[]
  readonly actions?: readonly SessionFactAction[] | undefined
  readonly close: () => void
  readonly hasRule?: boolean
}

/** What there is to add and to do; nothing when there is neither. */
export function FactPanelFooter({ notes, actions = [], close, hasRule = false }: FactPanelFooterProps) {
  // Only undefined is dropped: `[undefined, 'a']` leaves one text. The texts serve as React keys
  // below, as the labels do for the actions, so they must differ within one panel.
  const texts = notes.filter((note) => note !== undefined)
  if (texts.length + actions.length === 0) return null
  return (
    <div className={mergeClassNames('flex flex-col gap-2', hasRule && 'border-t pt-2.5')}>
      {texts.map((note) => (
        <p key={note} className="text-caption text-muted-foreground">
          {note}
        </p>
      ))}
      {actions.length > 0 && (
        <PopoverFooter>
          {actions.map(({ label, effect, disabled, onSelect }) => (
            <Button
              key={label}
              variant="secondary"
              size="sm"
              disabled={disabled}
              focusableWhenDisabled
              onClick={() => {
                // The popover is told to close before the action runs, so whatever `onSelect` sets
                // off comes after that. Actions with another effect, or none, leave it open.
                if (effect === 'dismiss') close()
                onSelect()
              }}
            >
              {label}
            </Button>
          ))}
        </PopoverFooter>
      )}
    </div>
  )
}
