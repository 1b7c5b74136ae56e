import { AlertDialog as AlertDialogPrimitive } from '@base-ui/react/alert-dialog'
import type { ComponentProps } from 'react'
import { BlockedContext } from './blocked-context'

export interface AlertDialogProps extends ComponentProps<typeof AlertDialogPrimitive.Root> {
  /** With a reason to stay, the dialog refuses every request to close: only its caller closes it. */
  readonly blocked?: string
}

export function AlertDialog({ blocked, onOpenChange, ...rest }: AlertDialogProps) {
  const changeOpen: AlertDialogProps['onOpenChange'] = (open, details) => {
    if (!open && blocked !== undefined) details.cancel()
    else onOpenChange?.(open, details)
  }
  return (
    <BlockedContext value={blocked}>
      <AlertDialogPrimitive.Root {...rest} onOpenChange={changeOpen} />
    </BlockedContext>
  )
}
