import type { KeyboardEvent, ReactNode } from 'react'
import { isImeComposing, SPACE_READS_ONLY_ATTRIBUTE } from '@/ui/core/keys/key-guards'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SelectionRevealProps {
  readonly className?: string | undefined
  readonly children: ReactNode
}

/** A checkbox that shows only while it is of use. Enter ticks it; Space belongs to reading aloud. */
export function SelectionReveal({ className, children }: SelectionRevealProps) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys of the checkbox inside
    <span
      role="presentation"
      {...{ [SPACE_READS_ONLY_ATTRIBUTE]: '' }}
      className={mergeClassNames('selection-reveal', className)}
      onKeyDown={tickOnEnter}
      onKeyUpCapture={keepSpaceBack}
    >
      {children}
    </span>
  )
}

function tickOnEnter(event: KeyboardEvent) {
  if (event.key !== 'Enter' || event.defaultPrevented || isImeComposing(event.nativeEvent)) return
  const checkbox = event.target instanceof Element && event.target.closest('[role="checkbox"]')
  if (!checkbox) return
  event.preventDefault()
  event.stopPropagation()
  if (event.repeat) return
  // With Shift, as with the mouse, everything up to this one is ticked.
  checkbox.dispatchEvent(
    new MouseEvent('click', { bubbles: true, cancelable: true, shiftKey: event.shiftKey }),
  )
}

/** Before the checkbox hears of it, which would tick itself. */
function keepSpaceBack(event: KeyboardEvent) {
  if (event.key !== ' ') return
  event.preventDefault()
  event.stopPropagation()
}
