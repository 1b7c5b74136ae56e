import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useFormItem } from './form-item'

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
