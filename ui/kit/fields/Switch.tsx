/*
 * Draws a switch whose thumb slides by a transform when it is checked. Both sizes share the same
 * transform, which works only while the sizes of track and thumb fit together. An invisible layer
 * around the track takes presses beside it without needing room in the layout.
 */
import { Switch as SwitchPrimitive } from '@base-ui/react/switch'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { disabledClass, focusRingClass, invalidRingClass } from '@/ui/kit/theme/control-states'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface SwitchProps extends PartProps<typeof SwitchPrimitive.Root> {
  readonly size?: 'default' | 'sm'
}

/**
 * The track's width less its border of 1px on each side must equal the thumb plus its travel,
 * which is the thumb's width less 2px. Default: 32 - 2 = 30 = 16 + 14. Small: 24 - 2 = 22 = 12 +
 * 10. Change one number and the thumb stops short or sticks out.
 */
const trackSizes = { default: 'h-[18.4px] w-[32px]', sm: 'h-[14px] w-[24px]' }
const thumbSizes = { default: 'size-[16px]', sm: 'size-[12px]' }

export function Switch({ size = 'default', className, ...rest }: SwitchProps) {
  return (
    <SwitchPrimitive.Root
      data-slot="switch"
      data-size={size}
      {...rest}
      className={mergeClassNames(
        'motion-fade relative inline-flex shrink-0 items-center rounded-full border border-transparent transition-[background-color,border-color,box-shadow]',
        'after:absolute after:-inset-x-3 after:-inset-y-2',
        'bg-input data-checked:bg-foreground dark:data-unchecked:bg-faint-foreground',
        focusRingClass,
        invalidRingClass,
        disabledClass,
        trackSizes[size],
        className,
      )}
    >
      <SwitchPrimitive.Thumb
        data-slot="switch-thumb"
        className={mergeClassNames(
          'motion-fade pointer-events-none block rounded-full bg-surface-raised transition-transform data-checked:translate-x-[calc(100%-2px)] dark:data-unchecked:bg-foreground',
          thumbSizes[size],
        )}
      />
    </SwitchPrimitive.Root>
  )
}
