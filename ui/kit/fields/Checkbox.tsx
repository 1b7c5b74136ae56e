import { Checkbox as CheckboxPrimitive } from '@base-ui/react/checkbox'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { CheckboxMark } from './CheckboxMark'
import { disabledClass, focusRingClass, invalidRingClass } from './control-states'

/** The box or circle that a checkbox and a radio share. */
export const smallControlClass = [
  'relative inline-flex size-icon-sm shrink-0 border border-muted-foreground bg-surface-raised transition-colors dark:bg-input/30',
  focusRingClass,
  invalidRingClass,
  disabledClass,
  'group-has-disabled/field:opacity-50',
  'data-checked:border-foreground aria-invalid:data-checked:border-foreground',
].join(' ')

export type CheckboxProps = PartProps<typeof CheckboxPrimitive.Root>

export function Checkbox({ indeterminate = false, className, ...rest }: CheckboxProps) {
  return (
    <CheckboxPrimitive.Root
      data-slot="checkbox"
      {...rest}
      indeterminate={indeterminate}
      className={mergeClassNames(
        smallControlClass,
        'rounded-xs data-checked:text-surface-raised data-indeterminate:border-foreground data-indeterminate:text-surface-raised',
        className,
      )}
    >
      <CheckboxPrimitive.Indicator data-slot="checkbox-indicator" className="absolute inset-0">
        <CheckboxMark indeterminate={indeterminate} />
      </CheckboxPrimitive.Indicator>
    </CheckboxPrimitive.Root>
  )
}
