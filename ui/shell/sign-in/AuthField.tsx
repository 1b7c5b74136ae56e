import type { ReactElement, ReactNode } from 'react'
import type { Control, ControllerRenderProps, FieldPath, FieldValues } from 'react-hook-form'
import { FormControl } from '@/ui/kit/account-fields/FormControl'
import { FormField } from '@/ui/kit/account-fields/FormField'
import { FormItem } from '@/ui/kit/account-fields/FormItem'
import { FormMessage } from '@/ui/kit/account-fields/FormMessage'
import { FloatingLabelField } from './FloatingLabelField'

interface AuthFieldProps<Values extends FieldValues, Name extends FieldPath<Values>, Output> {
  readonly control: Control<Values, unknown, Output>
  readonly name: Name
  readonly label: string
  readonly render: (field: ControllerRenderProps<Values, Name>) => ReactElement
  /** Stands under the message. */
  readonly children?: ReactNode
}

/** One line of a sign-in form. */
export function AuthField<Values extends FieldValues, Name extends FieldPath<Values>, Output>({
  control,
  name,
  label,
  render,
  children,
}: AuthFieldProps<Values, Name, Output>) {
  return (
    <FormField
      control={control}
      name={name}
      render={({ field }) => (
        <FormItem>
          <FloatingLabelField label={label} value={field.value}>
            <FormControl>{render(field)}</FormControl>
          </FloatingLabelField>
          <FormMessage />
          {children}
        </FormItem>
      )}
    />
  )
}
