/*
 * Chooses between two kinds of tooltip by whether `chords` is given. Fixed chords are drawn here
 * and announced through `aria-keyshortcuts` on the control; otherwise the props go on unchanged to
 * `LiveShortcutTooltip`.
 */
import type { ReactElement } from 'react'
import type { KeyChord } from '@/shared/contracts/keys/chord'
import { toAriaKeyShortcuts } from '@/ui/core/keys/chord-text'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { LiveShortcutTooltip, type LiveShortcutTooltipProps } from './LiveShortcutTooltip'
import { ShortcutChordList } from './ShortcutChordList'

interface FixedShortcutTooltipProps extends Pick<LiveShortcutTooltipProps, 'label' | 'disabled'> {
  /** Shown whether or not they work right now; without any there is no tooltip. */
  readonly chords: readonly KeyChord[]
  readonly children: ReactElement
}

/**
 * Typing `chords` as undefined in the live variant lets the check below narrow the union, so
 * `children` is a plain element after it.
 */
export type ShortcutTooltipProps =
  FixedShortcutTooltipProps | (LiveShortcutTooltipProps & { readonly chords?: undefined })

export function ShortcutTooltip(props: ShortcutTooltipProps) {
  if (props.chords === undefined) return <LiveShortcutTooltip {...props} />
  const { label, chords, disabled, children } = props
  // An empty list is not the same as none: the control comes back bare, without even its label as
  // a tooltip.
  if (chords.length === 0) return children
  return (
    <Tooltip disabled={disabled}>
      <TooltipTrigger render={children} aria-keyshortcuts={toAriaKeyShortcuts(chords)} />
      <TooltipContent>
        <ShortcutChordList items={[{ label, chords }]} />
      </TooltipContent>
    </Tooltip>
  )
}
