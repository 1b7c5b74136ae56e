/*
 * Closes the dialog around it by having Base UI's `Close` draw the kit's close button, which gets
 * the label and all other props.
 */
import { Dialog } from '@base-ui/react/dialog'
import { CloseButton, type CloseButtonProps } from '@/ui/kit/buttons/CloseButton'

export interface DialogCloseProps extends Omit<CloseButtonProps, 'label'> {
  readonly label?: string
}

export function DialogClose({ label = '关闭', ...rest }: DialogCloseProps) {
  return <Dialog.Close data-slot="dialog-close" render={<CloseButton label={label} {...rest} />} />
}
