/*
 * Makes one id per item and shares it through context, from which label, control and message
 * inside can take matching ids; a caller's classes are merged with its own.
 */
import { type ComponentPropsWithRef, useId } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { FormItemIdContext } from './form-item'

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
