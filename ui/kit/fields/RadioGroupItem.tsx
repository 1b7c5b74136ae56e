/*
 * Draws one round radio on the look that small controls share. Base UI mounts the indicator, and
 * with it the dot, only while the radio is checked; `-inset-px` stretches the indicator one pixel
 * past the inner box on each side.
 */
import { Radio } from '@base-ui/react/radio'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { RadioDot } from './RadioDot'
import { smallControlClass } from './small-control'

export function RadioGroupItem({ className, ...rest }: PartProps<typeof Radio.Root>) {
  return (
    <Radio.Root
      data-slot="radio-group-item"
      {...rest}
      className={mergeClassNames(
        smallControlClass,
        'rounded-full data-checked:bg-foreground data-checked:text-background',
        className,
      )}
    >
      <Radio.Indicator data-slot="radio-group-indicator" className="absolute -inset-px">
        <RadioDot />
      </Radio.Indicator>
    </Radio.Root>
  )
}
