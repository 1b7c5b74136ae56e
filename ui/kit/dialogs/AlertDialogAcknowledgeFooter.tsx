/*
 * Draws the footer of an alert dialog that has one button of its own. A press runs the caller's
 * handler and asks Base UI's `Close` part to close the dialog. The row shares its classes with the
 * ordinary alert footer, so both line up alike.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import type { ReactNode, Ref } from 'react'
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { alertDialogFooterClass } from './AlertDialogFooter'

export interface AlertDialogAcknowledgeFooterProps {
  readonly acknowledge: {
    readonly label: ReactNode
    readonly onClick?: ButtonProps['onClick']
    readonly ref?: Ref<HTMLButtonElement>
  }
  /**
   * Comes before the button: to its left in a flex row, in the first of two grid cells when the
   * dialog is `sm`.
   */
  readonly leading?: ReactNode
  readonly className?: string
}

/** For news that leave nothing to choose. */
export function AlertDialogAcknowledgeFooter({
  acknowledge: { label, onClick, ref },
  leading,
  className,
}: AlertDialogAcknowledgeFooterProps) {
  return (
    <div data-slot="alert-dialog-footer" className={mergeClassNames(alertDialogFooterClass, className)}>
      {leading}
      <AlertDialog.Close data-slot="alert-dialog-acknowledge" ref={ref} onClick={onClick} render={<Button />}>
        {label}
      </AlertDialog.Close>
    </div>
  )
}
