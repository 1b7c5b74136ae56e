import { useRender } from '@base-ui/react/use-render'
import type { ReactElement } from 'react'
import { useFormItem } from './form-item'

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
