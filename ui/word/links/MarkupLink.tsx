import { type ReactNode, useContext } from 'react'
import { MarkupPopoverTrigger } from './MarkupPopoverTrigger'
import {
  MarkupPopoverControllerContext,
  MarkupPopoverLayerContext,
  type MarkupPopoverTarget,
} from './markup-popover'
import { requireMarkupPopovers, useOpenMarkupPopover } from './use-open-markup-popover'

interface MarkupLinkProps extends MarkupPopoverTarget {
  /** Shown in place of the identifier. */
  readonly label?: ReactNode
  /** A trigger of one's own. */
  readonly children?: ReactNode
}

/** A word or root that opens beside the text. */
export function MarkupLink({ label, children, ...target }: MarkupLinkProps) {
  const controller = requireMarkupPopovers(useContext(MarkupPopoverControllerContext))
  const layer = useContext(MarkupPopoverLayerContext)
  const open = useOpenMarkupPopover()
  return (
    <MarkupPopoverTrigger
      handle={controller.getHandle(layer)}
      target={target}
      triggerLabel={label}
      triggerContent={children}
      onOpen={(event) => open(target, event.currentTarget, event)}
    />
  )
}
