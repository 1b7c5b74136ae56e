import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** Goes around a checkbox or radio and its text, so that the text toggles it too. */
export function OptionLabel({ className, ...rest }: ComponentPropsWithRef<'label'>) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the control is among the children
    <label
      data-slot="option-label"
      {...rest}
      className={mergeClassNames(
        'flex items-center gap-(--spacing-control-inset-md) text-control has-data-disabled:text-muted-foreground',
        className,
      )}
    />
  )
}
