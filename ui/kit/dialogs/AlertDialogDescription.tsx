/*
 * Gives an alert dialog its description, which Base UI links to the popup for screen readers. The
 * look is the one of ordinary dialogs, with the caller's classes merged in after it.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { dialogDescriptionClass } from './DialogDescription'

export function AlertDialogDescription({ className, ...rest }: PartProps<typeof AlertDialog.Description>) {
  return (
    <AlertDialog.Description
      data-slot="alert-dialog-description"
      {...rest}
      className={mergeClassNames(dialogDescriptionClass, className)}
    />
  )
}
