import { createContext, useContext } from 'react'
import { type FieldError, useFormContext, useFormState } from 'react-hook-form'

export const FormFieldNameContext = createContext<string | null>(null)
export const FormItemIdContext = createContext<string | null>(null)

export interface FormItemState {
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
