/*
 * Gives a dialog its description, linked to the popup by Base UI for screen readers. Its base
 * classes are exported so that alert dialogs look the same.
 */
import { Dialog } from '@base-ui/react/dialog'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface DialogDescriptionProps extends PartProps<typeof Dialog.Description> {
  readonly size?: 'default' | 'sm'
}

export const dialogDescriptionClass =
  'text-pretty text-body text-muted-foreground [&_a]:underline [&_a]:underline-offset-3 [&_a:hover]:text-foreground'

/**
 * With `sm`, `text-caption` is added after the base classes and before the caller's own.
 */
export function DialogDescription({ size = 'default', className, ...rest }: DialogDescriptionProps) {
  return (
    <Dialog.Description
      data-slot="dialog-description"
      data-size={size}
      {...rest}
      className={mergeClassNames(dialogDescriptionClass, size === 'sm' && 'text-caption', className)}
    />
  )
}
