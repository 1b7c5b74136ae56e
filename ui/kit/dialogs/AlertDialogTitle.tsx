/*
 * Names an alert dialog through Base UI's `Title`, which labels the popup for screen readers. It
 * takes the props of the ordinary dialog's title and shares its classes and icon row.
 */
import { AlertDialog } from '@base-ui/react/alert-dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { DialogTitleProps } from './DialogTitle'
import { dialogTitleClass, TitleRow } from './TitleRow'

export function AlertDialogTitle({ icon, className, children, ...rest }: DialogTitleProps) {
  return (
    <AlertDialog.Title
      data-slot="alert-dialog-title"
      {...rest}
      className={mergeClassNames(dialogTitleClass, className)}
    >
      <TitleRow icon={icon}>{children}</TitleRow>
    </AlertDialog.Title>
  )
}
