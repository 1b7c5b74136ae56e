/*
 * Passes its props to the Base UI root, with a `data-slot` they can override.
 */
import { Collapsible as CollapsiblePrimitive } from '@base-ui/react/collapsible'
import type { ComponentProps } from 'react'

export function Collapsible(props: ComponentProps<typeof CollapsiblePrimitive.Root>) {
  return <CollapsiblePrimitive.Root data-slot="collapsible" {...props} />
}
