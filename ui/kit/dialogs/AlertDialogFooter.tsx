/*
 * Draws the footer of an alert dialog: the caller's actions and a cancel button that closes it.
 * The place and the look of that button both follow from `primary`. While the context holds a
 * reason for being blocked, the button isn't drawn at all.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import { type ComponentPropsWithRef, type Ref, useContext } from 'react'
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { BlockedContext } from './blocked-context'

export interface AlertDialogCancel {
  readonly label?: string
  /** Keeping things as they are is what most learners want here. */
  readonly primary?: boolean
  readonly disabled?: boolean
  readonly onClick?: ButtonProps['onClick']
  readonly ref?: Ref<HTMLButtonElement>
}

export interface AlertDialogFooterProps extends ComponentPropsWithRef<'div'> {
  readonly cancel?: AlertDialogCancel
}

/**
 * The grid depends on `data-slot` and `data-size` of the popup around it, so renaming either there
 * undoes the two columns of `sm`.
 */
export const alertDialogFooterClass =
  'flex shrink-0 items-center justify-end gap-2 [[data-slot=alert-dialog-content][data-size=sm]_&]:grid [[data-slot=alert-dialog-content][data-size=sm]_&]:grid-cols-2'

/**
 * Leaving out `cancel` still gives a cancel button, with its default label and the outline look.
 */
const noCancel: AlertDialogCancel = {}

export function AlertDialogFooter({
  cancel = noCancel,
  className,
  children,
  ...rest
}: AlertDialogFooterProps) {
  // Compares with `undefined`, so an empty reason blocks too.
  const isBlocked = useContext(BlockedContext) !== undefined
  const cancelButton = !isBlocked && <CancelButton {...cancel} />
  return (
    <div
      data-slot="alert-dialog-footer"
      {...rest}
      className={mergeClassNames(alertDialogFooterClass, className)}
    >
      {!cancel.primary && cancelButton}
      {children}
      {cancel.primary && cancelButton}
    </div>
  )
}

function CancelButton({ label = '取消', primary = false, disabled, onClick, ref }: AlertDialogCancel) {
  return (
    <AlertDialog.Close
      data-slot="alert-dialog-cancel"
      ref={ref}
      disabled={disabled}
      onClick={onClick}
      render={<Button variant={primary ? 'default' : 'outline'} />}
    >
      {label}
    </AlertDialog.Close>
  )
}
