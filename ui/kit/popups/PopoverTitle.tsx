/*
 * Renders the popover's heading through the primitive, which makes it the popup's accessible name.
 */
import { Popover } from '@base-ui/react/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function PopoverTitle({ className, ...rest }: PartProps<typeof Popover.Title>) {
  return (
    <Popover.Title data-slot="popover-title" {...rest} className={mergeClassNames('text-l2', className)} />
  )
}
