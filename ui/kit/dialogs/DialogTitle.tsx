/*
 * Names a dialog through Base UI's `Title`, which labels the popup for screen readers. The heading
 * element is the flex row, and the icon and text are laid out straight inside it.
 */
import { Dialog } from '@base-ui/react/dialog'
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { dialogTitleClass, TitleRow } from './TitleRow'

export interface DialogTitleProps extends PartProps<typeof Dialog.Title> {
  readonly icon?: ReactNode
}

export function DialogTitle({ icon, className, children, ...rest }: DialogTitleProps) {
  return (
    <Dialog.Title data-slot="dialog-title" {...rest} className={mergeClassNames(dialogTitleClass, className)}>
      <TitleRow icon={icon}>{children}</TitleRow>
    </Dialog.Title>
  )
}
