/*
 * Draws a button in the look of a link, small enough to stand within a text. While disabled it can
 * still hold the focus, so a keyboard user does not lose their place when the action starts.
 */
import type { Ref } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface InlineFeedbackActionProps {
  readonly label?: string
  /**
   * Called without the click event, so a handler with optional parameters does not receive it.
   */
  readonly onClick: () => unknown
  readonly disabled?: boolean
  readonly className?: string
  readonly ref?: Ref<HTMLButtonElement> | undefined
}

/** An action in the middle of a text, as a link. */
export function InlineFeedbackAction({
  label = '重试',
  onClick,
  disabled = false,
  className,
  ref,
}: InlineFeedbackActionProps) {
  return (
    <Button
      ref={ref}
      type="button"
      variant="link"
      size="content"
      disabled={disabled}
      focusableWhenDisabled
      onClick={() => onClick()}
      className={mergeClassNames('px-0 py-1', className)}
    >
      {label}
    </Button>
  )
}
