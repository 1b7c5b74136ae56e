/*
 * Draws the element that opens the popover of a word or root, either as a pill link or as content
 * of the caller's own. A click first asks `onOpen`, and the popover's built-in handler runs just
 * when the answer is true.
 */
import type { MouseEvent, ReactNode } from 'react'
import { PopoverTrigger } from '@/ui/kit/popups/popover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { markupLinkClass } from './link-presentation'
import type { MarkupPopoverHandle, MarkupPopoverTarget } from './markup-popover'
import { asPopoverTrigger, isNativeButtonElement } from './popover-trigger-element'

interface MarkupPopoverTriggerProps {
  readonly handle: MarkupPopoverHandle
  readonly target: MarkupPopoverTarget
  readonly triggerLabel?: ReactNode
  /** Stands in place of the link. */
  readonly triggerContent?: ReactNode
  /** False when nothing may open. */
  readonly onOpen: (event: MouseEvent<HTMLElement>) => boolean
}

export function MarkupPopoverTrigger({
  handle,
  target,
  triggerLabel,
  triggerContent,
  onOpen,
}: MarkupPopoverTriggerProps) {
  const text = triggerLabel ?? target.identifier
  // A hyphen at either end marks an affix: `de-` and `-cid-` match, `well-known` doesn't. A label
  // that isn't a string is never treated as one.
  const isAffix = typeof text === 'string' && /^-|-$/.test(text)
  const link = (
    // An affix isn't parted from its hyphen.
    <span lang="en" className={mergeClassNames(markupLinkClass('pill'), isAffix && 'whitespace-nowrap')}>
      {text}
    </span>
  )
  return (
    <PopoverTrigger
      handle={handle}
      nativeButton={isNativeButtonElement(triggerContent)}
      render={triggerContent === undefined ? link : asPopoverTrigger(triggerContent)}
      onClick={(event) => {
        // The order matters: a click that was already prevented doesn't reach `onOpen`, so nothing
        // is prepared for a popover that stays shut.
        if (event.defaultPrevented || !onOpen(event)) event.preventBaseUIHandler()
      }}
    />
  )
}
