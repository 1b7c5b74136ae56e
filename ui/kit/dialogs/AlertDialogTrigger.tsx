/*
 * Marks the button that opens an alert dialog; props given override the slot name.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import type { ComponentProps } from 'react'

export function AlertDialogTrigger(props: ComponentProps<typeof AlertDialog.Trigger>) {
  return <AlertDialog.Trigger data-slot="alert-dialog-trigger" {...props} />
}
