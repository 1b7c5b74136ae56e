/*
 * Marks the button that opens a dialog; props given override the slot name.
 */
import { Dialog } from '@base-ui/react/dialog'
import type { ComponentProps } from 'react'

export function DialogTrigger(props: ComponentProps<typeof Dialog.Trigger>) {
  return <Dialog.Trigger data-slot="dialog-trigger" {...props} />
}
