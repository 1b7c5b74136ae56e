import { Controller, type ControllerProps, type FieldPath, type FieldValues } from 'react-hook-form'
import { FormFieldNameContext } from './form-item'

/** Binds a field of the form: `render` gets its value and its handlers. */
export function FormField<
  Values extends FieldValues,
  Name extends FieldPath<Values> = FieldPath<Values>,
  Output = Values,
>(props: ControllerProps<Values, Name, Output>) {
  return (
    <FormFieldNameContext value={props.name}>
      <Controller {...props} />
    </FormFieldNameContext>
  )
}
