/*
 * Turns a kit button into one that closes the alert dialog around it; the caller's `onClick`
 * reaches the `Close` part through the remaining props.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import { Button } from '@/ui/kit/buttons/Button'
import type { ButtonSize, ButtonVariant } from '@/ui/kit/buttons/button-variants'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface AlertDialogActionProps extends PartProps<typeof AlertDialog.Close> {
  /**
   * Goes to the default button only: a caller's `render` replaces that button, and `size` with it.
   */
  readonly variant?: ButtonVariant
  readonly size?: ButtonSize
}

/** Does what the dialog asks about, and closes it. */
export function AlertDialogAction({ variant, size, render, ...rest }: AlertDialogActionProps) {
  return (
    <AlertDialog.Close
      data-slot="alert-dialog-action"
      render={render ?? <Button variant={variant} size={size} />}
      {...rest}
    />
  )
}
