/*
 * Passes its props straight to Base UI's select root and keeps the value's type.
 */
import { Select as SelectPrimitive } from '@base-ui/react/select'
import type { ComponentProps } from 'react'

export function Select<Value>(props: ComponentProps<typeof SelectPrimitive.Root<Value>>) {
  return <SelectPrimitive.Root {...props} />
}
