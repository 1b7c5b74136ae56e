/*
 * Lays its radios out in a full-width grid with a small gap; the caller's classes are merged in
 * after these, and its other props can replace even the slot name.
 */
import { RadioGroup as RadioGroupPrimitive } from '@base-ui/react/radio-group'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export function RadioGroup({ className, ...rest }: PartProps<typeof RadioGroupPrimitive>) {
  return (
    <RadioGroupPrimitive
      data-slot="radio-group"
      {...rest}
      className={mergeClassNames('grid w-full gap-2', className)}
    />
  )
}
