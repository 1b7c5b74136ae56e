/*
 * Shows a label together with the chords `useLiveShortcut` reports as live for an action, and
 * falls back to the bare label when it reports none.
 */
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { useLiveShortcut } from '@/ui/core/keys/use-live-shortcut'
import { ShortcutChordList } from './ShortcutChordList'

interface LiveShortcutLabelProps {
  readonly label: string
  readonly action: KeyAction
  readonly chordKey?: string
}

export function LiveShortcutLabel({ label, action, chordKey }: LiveShortcutLabelProps) {
  const { live } = useLiveShortcut({ action, chordKey })
  return live ? <ShortcutChordList items={[{ label, chords: live.chords }]} /> : label
}
