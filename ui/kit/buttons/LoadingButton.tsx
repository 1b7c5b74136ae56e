import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { ActionIndicator } from './ActionIndicator'
import { Button, type ButtonProps } from './Button'
import { useActionState } from './use-action-state'

export interface LoadingButtonProps extends ButtonProps {
  /** What a click starts. The button waits for it and shows how it ended. */
  readonly onAction?: () => unknown
  /** Shows the button at work without starting anything. */
  readonly pending?: boolean
  readonly successContent?: ReactNode
  readonly errorContent?: ReactNode
}

export function LoadingButton({
  onAction,
  pending = false,
  successContent,
  errorContent,
  disabled,
  onClick,
  children,
  ...rest
}: LoadingButtonProps) {
  const { state, run } = useActionState(pending)
  const isIdle = state === 'idle'

  const start: ButtonProps['onClick'] = (event) => {
    onClick?.(event)
    if (!onAction || event.defaultPrevented) return
    event.preventDefault()
    void run(onAction)
  }

  return (
    <Button
      data-slot="loading-button"
      {...rest}
      disabled={disabled || !isIdle}
      // A button at work keeps the focus, so that the keyboard goes on from there.
      focusableWhenDisabled={!isIdle}
      aria-busy={state === 'pending' || undefined}
      onClick={start}
      className={mergeClassNames('relative', rest.className)}
    >
      <span
        className={mergeClassNames(
          'inline-flex min-w-0 items-center justify-center gap-[inherit]',
          !isIdle && 'opacity-0',
        )}
      >
        {children}
      </span>
      <ActionIndicator state={state} successContent={successContent} errorContent={errorContent} />
    </Button>
  )
}
