/*
 * Puts a label above a control and hands both to FormLine, which binds the field and leaves room
 * for its message.
 */
import type { FieldPath, FieldValues } from 'react-hook-form'
import { FormControl, FormLabel, FormLine, type FormLineProps } from './form'

export interface LabelledFieldProps<Values extends FieldValues, Name extends FieldPath<Values>, Output>
  extends FormLineProps<Values, Name, Output> {
  readonly label: string
}

/** A line of a form whose label stands above the control that `render` draws. */
export function LabelledField<Values extends FieldValues, Name extends FieldPath<Values>, Output>({
  label,
  render,
  ...line
}: LabelledFieldProps<Values, Name, Output>) {
  // FormControl wraps only what the caller's render returns, so the id and the error attributes go
  // to that element and not to the div.
  return (
    <FormLine
      {...line}
      render={(field) => (
        <div className="flex flex-col gap-2">
          <FormLabel>{label}</FormLabel>
          <FormControl>{render(field)}</FormControl>
        </div>
      )}
    />
  )
}
