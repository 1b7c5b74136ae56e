import type { ReactElement } from 'react'
import type { Control, ControllerRenderProps, FieldPath, FieldValues } from 'react-hook-form'
import { FormField } from './FormField'
import { FormItem } from './FormItem'
import { FormMessage } from './FormMessage'

/** For what is said of a field: one line of it fits between that field and the next, so that nothing moves. */
export const betweenFieldsClass = '-mb-5 flex min-h-5 flex-col pt-0.5'

export interface FormLineProps<Values extends FieldValues, Name extends FieldPath<Values>, Output> {
  readonly control: Control<Values, unknown, Output>
  readonly name: Name
  readonly render: (field: ControllerRenderProps<Values, Name>) => ReactElement
}

/** One of several fields that stand below each other with a gap of 6 or more. `render` draws the control and its label. */
export function FormLine<Values extends FieldValues, Name extends FieldPath<Values>, Output>({
  control,
  name,
  render,
}: FormLineProps<Values, Name, Output>) {
  return (
    <FormField
      control={control}
      name={name}
      render={({ field }) => (
        <FormItem className="gap-0">
          {render(field)}
          <div className={betweenFieldsClass}>
            <FormMessage />
          </div>
        </FormItem>
      )}
    />
  )
}
