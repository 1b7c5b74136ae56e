import type { ComponentPropsWithRef } from 'react'
import { type FieldValues, FormProvider, type SubmitHandler, type UseFormReturn } from 'react-hook-form'

interface FormProps<Values extends FieldValues, Output>
  extends Omit<ComponentPropsWithRef<'form'>, 'onSubmit' | 'noValidate'> {
  /** What `useForm` gave. */
  readonly form: UseFormReturn<Values, unknown, Output>
  /** Called with what the schema made of the values, only when they are valid. */
  readonly onSubmit: SubmitHandler<Output>
}

/** Hands the state of the form to its fields. They say themselves what is wrong, so the browser doesn't. */
export function Form<Values extends FieldValues, Output>({
  form,
  onSubmit,
  ...rest
}: FormProps<Values, Output>) {
  return (
    <FormProvider {...form}>
      <form {...rest} noValidate onSubmit={form.handleSubmit(onSubmit)} />
    </FormProvider>
  )
}
