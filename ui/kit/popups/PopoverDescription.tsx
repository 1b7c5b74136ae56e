/*
 * Renders the popover's description in the muted colour, through the primitive that ties it to the
 * popup for assistive technology.
 */
import { Popover } from '@base-ui/react/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function PopoverDescription({ className, ...rest }: PartProps<typeof Popover.Description>) {
  return (
    <Popover.Description
      data-slot="popover-description"
      {...rest}
      className={mergeClassNames('text-muted-foreground', className)}
    />
  )
}
