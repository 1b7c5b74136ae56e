import { type KeyChord, type KeyPlatform, normalizeKey } from '@/shared/contracts/keys/chord'
import { detectKeyPlatform } from './key-platform'

export type KeyFacts = Pick<KeyboardEvent, 'key' | 'metaKey' | 'ctrlKey' | 'altKey' | 'shiftKey'>

const isSymbol = (key: string) => key.length === 1 && !/[ a-z0-9]/.test(key)

/**
 * Whether the key press is the chord. A symbol may need Shift or AltGr (Ctrl with Alt) on the learner's keyboard,
 * so those don't count against it; a letter or digit needs exactly the Shift state of its chord.
 */
export function matchesChord(
  event: KeyFacts,
  chord: KeyChord,
  platform: KeyPlatform = detectKeyPlatform(),
): boolean {
  const symbol = isSymbol(chord.key)
  if (!symbol && event.shiftKey !== (chord.shift ?? false)) return false

  if (chord.mod) {
    const [primary, other] =
      platform === 'mac' ? [event.metaKey, event.ctrlKey] : [event.ctrlKey, event.metaKey]
    return primary && !other && !event.altKey && normalizeKey(event.key) === chord.key
  }
  if (event.metaKey) return false
  if (symbol) return !(event.ctrlKey && !event.altKey) && event.key === chord.key
  return !event.ctrlKey && !event.altKey && normalizeKey(event.key) === chord.key
}

/** What the keyboard reports when the chord is pressed. */
export function chordToKeyEvent(chord: KeyChord, platform: KeyPlatform = detectKeyPlatform()): KeyFacts {
  const { key, mod = false, shift = false, alt = false, control = false } = chord
  return {
    key,
    metaKey: platform === 'mac' && mod,
    ctrlKey: platform === 'mac' ? control : mod || control,
    altKey: alt,
    shiftKey: shift,
  }
}
