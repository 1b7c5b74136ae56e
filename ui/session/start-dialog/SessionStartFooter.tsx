/*
 * Draws the dialog's footer from ready-made actions: the optional secondary button, then the
 * primary one, both through draw, so that they react alike to loading and busy. What a button does
 * and is called comes with its action.
 */
import type { ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { DialogFooter } from '@/ui/kit/dialogs/dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { nextStepProps } from './next-step'
import type { StartAction, StartActions } from './start-actions'

interface SessionStartFooterProps {
  readonly leading: ReactNode
  readonly actions: StartActions
  /** The buttons only hold their place. */
  readonly isLoading: boolean
  /** For a moment they can't be pressed, and look as if they could. */
  readonly isBusy: boolean
}

export function SessionStartFooter({ leading, actions, isLoading, isBusy }: SessionStartFooterProps) {
  const { secondary, primary } = actions
  // While busy, a button is disabled but stays focusable and fully opaque, so keyboard focus isn't
  // lost and nothing flickers; one disabled by its own action gets neither. Loading hides just the
  // label, which still takes up its width. The primary button carries the next-step mark unless it
  // restarts.
  const draw = (action: StartAction, isPrimary: boolean) => (
    <Button
      key={action.does}
      type="button"
      variant={isPrimary ? 'default' : 'outline'}
      aria-label={action.name}
      disabled={action.disabled || isBusy}
      focusableWhenDisabled={isBusy && !action.disabled}
      onClick={action.onPress}
      className={mergeClassNames('min-w-0 shrink', isBusy && !action.disabled && 'data-disabled:opacity-100')}
      {...(isPrimary && action.does !== 'restart' && nextStepProps)}
    >
      <span className={isLoading ? 'invisible' : 'truncate tabular-nums'}>{action.label}</span>
    </Button>
  )
  return (
    <DialogFooter className="min-w-0 justify-between">
      {leading}
      <div className="flex min-w-0 items-center gap-2">
        {secondary && draw(secondary, false)}
        {draw(primary, true)}
      </div>
    </DialogFooter>
  )
}
