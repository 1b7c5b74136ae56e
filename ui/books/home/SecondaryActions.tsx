/*
 * Draws a wrapping row of quiet buttons and reports a press by its kind, leaving the caller to
 * decide what opens.
 */
import { Button } from '@/ui/kit/buttons/Button'
import type { SecondaryAction, SecondaryActionKind } from './secondary-actions'

interface SecondaryActionsProps {
  /**
   * A kind may occur only once, since it is also the React key.
   */
  readonly actions: readonly SecondaryAction[]
  readonly onOpen: (kind: SecondaryActionKind) => void
}

/** Quiet, so that nothing competes with the one task. */
export function SecondaryActions({ actions, onOpen }: SecondaryActionsProps) {
  if (actions.length === 0) return null
  return (
    <div className="flex flex-wrap justify-center gap-2">
      {actions.map(({ kind, label }) => (
        <Button key={kind} variant="quiet" size="pill" onClick={() => onOpen(kind)}>
          {label}
        </Button>
      ))}
    </div>
  )
}
