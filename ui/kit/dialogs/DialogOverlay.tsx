import { Dialog } from '@base-ui/react/dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { dialogBackdropClass } from './dialog-surfaces'

/** Dims all that lies under a dialog, another dialog too. */
export function DialogOverlay({ className, ...rest }: PartProps<typeof Dialog.Backdrop>) {
  return (
    <Dialog.Backdrop
      data-slot="dialog-overlay"
      forceRender
      {...rest}
      className={mergeClassNames(dialogBackdropClass, className)}
    />
  )
}
