/*
 * Renders a native label that dims along with a disabled control, which it learns from a `peer`
 * sibling before it or from a `group` ancestor with `data-disabled` set to true.
 */
import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function Label({ className, ...rest }: ComponentPropsWithRef<'label'>) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the caller names the control
    <label
      data-slot="label"
      {...rest}
      className={mergeClassNames(
        'flex select-none items-center gap-2 font-medium text-control leading-none',
        'group-data-[disabled=true]:pointer-events-none group-data-[disabled=true]:opacity-50 peer-disabled:cursor-not-allowed peer-disabled:opacity-50',
        className,
      )}
    />
  )
}
