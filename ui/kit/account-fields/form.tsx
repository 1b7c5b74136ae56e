import { useRender } from '@base-ui/react/use-render'
import { type ComponentPropsWithRef, createContext, type ReactElement, useContext, useId } from 'react'
import {
  type Control,
  Controller,
  type ControllerProps,
  type ControllerRenderProps,
  type FieldError,
  type FieldPath,
  type FieldValues,
  FormProvider,
  type SubmitHandler,
  type UseFormReturn,
  useFormContext,
  useFormState,
} from 'react-hook-form'
import { Label } from '@/ui/kit/fields/Label'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

const FormFieldNameContext = createContext<string | null>(null)
const FormItemIdContext = createContext<string | null>(null)

interface FormItemState {
  readonly controlId: string
  readonly labelId: string
  readonly messageId: string
  readonly error: FieldError | undefined
}

/** What belongs to the form item around: the ids of its control and label, and what is wrong with the field. */
export function useFormItem(): FormItemState {
  const name = useContext(FormFieldNameContext)
  const id = useContext(FormItemIdContext)
  const { getFieldState } = useFormContext()
  const formState = useFormState(name === null ? undefined : { name })
  if (name === null || id === null) throw new Error('A form item stands inside a FormField and a FormItem')
  return {
    controlId: `${id}-control`,
    labelId: `${id}-label`,
    messageId: `${id}-message`,
    error: getFieldState(name, formState).error,
  }
}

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

/** One control with its label and its message. */
export function FormItem({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <FormItemIdContext value={useId()}>
      <div
        data-slot="form-item"
        {...rest}
        className={mergeClassNames('group/field grid gap-1.5', className)}
      />
    </FormItemIdContext>
  )
}

export function FormLabel(props: ComponentPropsWithRef<'label'>) {
  const { controlId, labelId } = useFormItem()
  return <Label id={labelId} htmlFor={controlId} {...props} />
}

/** Ties its child to the label and the message of the item. */
export function FormControl({ children }: { readonly children: ReactElement }) {
  const { controlId, messageId, error } = useFormItem()
  return useRender({
    render: children,
    props: {
      id: controlId,
      'aria-invalid': error ? true : undefined,
      'aria-describedby': error ? messageId : undefined,
    },
  })
}

/** What is wrong with the field, as long as something is. */
export function FormMessage({ className, ...rest }: ComponentPropsWithRef<'p'>) {
  const { messageId, error } = useFormItem()
  if (!error?.message) return null
  return (
    <p
      id={messageId}
      data-slot="form-message"
      {...rest}
      className={mergeClassNames('text-caption text-destructive', className)}
    >
      {error.message}
    </p>
  )
}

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
