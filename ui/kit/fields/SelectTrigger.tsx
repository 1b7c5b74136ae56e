/*
 * Draws the button that opens a select: the caller's children, then a chevron. The button fits its
 * content but may shrink with a narrow parent, which gives a long value the chance to be cut off.
 * The chevron takes no pointer events, so a press on it lands on the button.
 */
import { Select } from '@base-ui/react/select'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { disabledClass, focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface SelectTriggerProps extends PartProps<typeof Select.Trigger> {
  readonly size?: 'default' | 'sm'
}

/**
 * `size` is taken out of the props and turned into a height, with a radius of its own for 'sm'.
 * `data-size` stands before `rest`, so a caller could replace the attribute without changing the
 * look.
 */
export function SelectTrigger({ size = 'default', className, children, ...rest }: SelectTriggerProps) {
  return (
    <Select.Trigger
      data-slot="select-trigger"
      data-size={size}
      {...rest}
      className={mergeClassNames(
        controlSurfaceInteractiveClass,
        'flex w-fit min-w-0 max-w-full select-none items-center justify-between gap-1.5 whitespace-nowrap border ps-control-inset-lg pe-control-inset-md text-control transition-colors data-placeholder:text-muted-foreground',
        size === 'sm' ? 'h-control-sm rounded-md' : 'h-control-md',
        focusRingClass,
        invalidRingClass,
        disabledClass,
        'data-disabled:border-input',
        className,
      )}
    >
      {children}
      <Select.Icon
        render={
          <ChevronDownIcon className="pointer-events-none size-icon-md shrink-0 text-muted-foreground" />
        }
      />
    </Select.Trigger>
  )
}
