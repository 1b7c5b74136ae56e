/*
 * Takes both ids from the surrounding form item, so pressing the label reaches the item's control.
 */
import type { ComponentPropsWithRef } from 'react'
import { Label } from '@/ui/kit/fields/Label'
import { useFormItem } from './form-item'

export function FormLabel(props: ComponentPropsWithRef<'label'>) {
  const { controlId, labelId } = useFormItem()
  return <Label id={labelId} htmlFor={controlId} {...props} />
}
