/*
 * Passes everything but the label and the render function on to FormLine. The field that comes
 * back serves twice: its value tells the label whether to float, and the caller's render turns it
 * into the control.
 */
import type { FieldPath, FieldValues } from 'react-hook-form'
import { FormControl, FormLine } from '@/ui/kit/account-fields/form'
import type { LabelledFieldProps } from '@/ui/kit/account-fields/LabelledField'
import { FloatingLabelField } from './FloatingLabelField'

/** One line of a sign-in form. */
export function AuthField<Values extends FieldValues, Name extends FieldPath<Values>, Output>({
  label,
  render,
  ...line
}: LabelledFieldProps<Values, Name, Output>) {
  return (
    <FormLine
      {...line}
      render={(field) => (
        <FloatingLabelField label={label} value={field.value}>
          <FormControl>{render(field)}</FormControl>
        </FloatingLabelField>
      )}
    />
  )
}
