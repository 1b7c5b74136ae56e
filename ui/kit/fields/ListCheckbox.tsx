import { type ComponentPropsWithRef, useState } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { CheckboxMark } from './CheckboxMark'
import { checkboxClass } from './small-control'

interface ListCheckboxProps extends Omit<ComponentPropsWithRef<'button'>, 'type' | 'role' | 'onClick'> {
  readonly checked: boolean
  readonly onCheckedChange: (checked: boolean, withShift: boolean) => void
}

/** The checkbox of an entry in a long list: no part of a form, and quick to draw by the dozen. */
export function ListCheckbox({ checked, onCheckedChange, className, ...rest }: ListCheckboxProps) {
  const [isCheckedFromStart, setCheckedFromStart] = useState(checked)
  if (isCheckedFromStart && !checked) setCheckedFromStart(false)
  return (
    // biome-ignore lint/a11y/useSemanticElements: the browser's own can't be drawn like this.
    <button
      data-slot="checkbox"
      {...rest}
      type="button"
      role="checkbox"
      aria-checked={checked}
      data-checked={checked ? '' : undefined}
      className={mergeClassNames(checkboxClass, className)}
      onClick={({ shiftKey }) => onCheckedChange(!checked, shiftKey)}
    >
      {checked && (
        <span
          data-slot="checkbox-indicator"
          data-starting-style={isCheckedFromStart ? undefined : ''}
          className="absolute inset-0"
        >
          <CheckboxMark indeterminate={false} />
        </span>
      )}
    </button>
  )
}
