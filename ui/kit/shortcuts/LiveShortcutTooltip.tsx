import type { ReactElement, ReactNode } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { useLiveShortcut } from '@/ui/core/keys/use-live-shortcut'
import { Tooltip, TooltipContent, type TooltipContentProps, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { ShortcutChordList } from './ShortcutChordList'

export interface LiveShortcutTooltipProps extends Pick<TooltipContentProps, 'side'> {
  readonly label: string
  readonly action?: KeyAction
  /** Of several chords of the action, the one with this key. */
  readonly chordKey?: string
  readonly disabled?: boolean
  /** The control, or a function that draws it around its `aria-keyshortcuts`. */
  readonly children: ReactElement | ((ariaKeyShortcuts: string | undefined) => ReactNode)
}

/** Names a control and, as long as they work, the keys that do the same. */
export function LiveShortcutTooltip({
  label,
  action,
  chordKey,
  disabled = false,
  side,
  children,
}: LiveShortcutTooltipProps) {
  const { live, ariaKeyShortcuts } = useLiveShortcut({ action, chordKey })
  return (
    <Tooltip disabled={disabled}>
      {typeof children === 'function' ? (
        <TooltipTrigger render={<span className="inline-flex" />}>
          {children(ariaKeyShortcuts)}
        </TooltipTrigger>
      ) : (
        <TooltipTrigger render={children} aria-keyshortcuts={ariaKeyShortcuts} />
      )}
      <TooltipContent side={side}>
        {live ? <ShortcutChordList items={[{ label, chords: live.chords }]} /> : label}
      </TooltipContent>
    </Tooltip>
  )
}
