import type { ReactElement } from 'react'
import type { Control, ControllerRenderProps, FieldPath, FieldValues } from 'react-hook-form'
import { FormControl } from '@/ui/kit/account-fields/FormControl'
import { FormField } from '@/ui/kit/account-fields/FormField'
import { FormItem } from '@/ui/kit/account-fields/FormItem'
import { FormMessage } from '@/ui/kit/account-fields/FormMessage'
import { FloatingLabelField } from './FloatingLabelField'
import { betweenFieldsClass } from './form-looks'

interface AuthFieldProps<Values extends FieldValues, Name extends FieldPath<Values>, Output> {
  readonly control: Control<Values, unknown, Output>
  readonly name: Name
  readonly label: string
  readonly render: (field: ControllerRenderProps<Values, Name>) => ReactElement
}

/** One line of a sign-in form. */
export function AuthField<Values extends FieldValues, Name extends FieldPath<Values>, Output>({
  control,
  name,
  label,
  render,
}: AuthFieldProps<Values, Name, Output>) {
  return (
    <FormField
      control={control}
      name={name}
      render={({ field }) => (
        <FormItem className="gap-0">
          <FloatingLabelField label={label} value={field.value}>
            <FormControl>{render(field)}</FormControl>
          </FloatingLabelField>
          <div className={betweenFieldsClass}>
            <FormMessage />
          </div>
        </FormItem>
      )}
    />
  )
}
