import { Checkbox as CheckboxPrimitive } from '@base-ui/react/checkbox'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { CheckboxMark } from './CheckboxMark'
import { checkboxClass } from './small-control'

export type CheckboxProps = PartProps<typeof CheckboxPrimitive.Root>

export function Checkbox({ indeterminate = false, className, ...rest }: CheckboxProps) {
  return (
    <CheckboxPrimitive.Root
      {...rest}
      // The style sheets know it by this name, which a tooltip around it would replace by its own.
      data-slot="checkbox"
      indeterminate={indeterminate}
      className={mergeClassNames(checkboxClass, className)}
    >
      <CheckboxPrimitive.Indicator data-slot="checkbox-indicator" className="absolute inset-0">
        <CheckboxMark indeterminate={indeterminate} />
      </CheckboxPrimitive.Indicator>
    </CheckboxPrimitive.Root>
  )
}
