import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'

type AnyElement = ReactElement<{ readonly render?: unknown; readonly role?: string }>

/** Whether the element draws a `button`, which needs no help to act as one. */
export function isNativeButtonElement(element: ReactNode): boolean {
  if (!isValidElement<AnyElement['props']>(element)) return false
  if (element.type !== Button) return element.type === 'button'
  const { render } = element.props
  return render === undefined || (isValidElement(render) && render.type === 'button')
}

/** The content as an element that a popover's trigger can draw itself with. */
export function asPopoverTrigger(content: ReactNode): ReactElement {
  if (!isValidElement<AnyElement['props']>(content)) return <span className="inline-flex">{content}</span>
  // The trigger makes a button of all that isn't one. A link stays a link.
  return content.type === 'a' ? cloneElement(content, { role: content.props.role }) : content
}
