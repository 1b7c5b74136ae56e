import { useSyncExternalStore } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { toAriaKeyShortcuts } from './chord-text'
import type { LiveBinding } from './key-binding'
import { liveBindingFor, subscribeLiveShortcuts } from './live-shortcuts'

export interface LiveShortcut {
  readonly live: LiveBinding | undefined
  /** The value of `aria-keyshortcuts`. */
  readonly ariaKeyShortcuts: string | undefined
}

/** The chords that trigger the action right now, kept in step with the screen, the focus and open overlays. */
export function useLiveShortcut(shortcut?: { action?: KeyAction; chordKey?: string }): LiveShortcut {
  const { action, chordKey } = shortcut ?? {}
  const live = useSyncExternalStore(
    action ? subscribeLiveShortcuts : subscribeToNothing,
    () => (action ? liveBindingFor(action, chordKey) : undefined),
    () => undefined,
  )
  return { live, ariaKeyShortcuts: live && toAriaKeyShortcuts(live.chords) }
}

const subscribeToNothing = () => () => {}
