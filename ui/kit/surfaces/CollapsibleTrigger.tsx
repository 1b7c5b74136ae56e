/*
 * Passes its props to the Base UI trigger, with an overridable `data-slot`.
 */
import { Collapsible } from '@base-ui/react/collapsible'
import type { ComponentProps } from 'react'

export function CollapsibleTrigger(props: ComponentProps<typeof Collapsible.Trigger>) {
  return <Collapsible.Trigger data-slot="collapsible-trigger" {...props} />
}
