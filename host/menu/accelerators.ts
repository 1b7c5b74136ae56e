/*
 * Translates a key chord into an Electron accelerator, or throws when the key has no known menu
 * name.
 */
import type { KeyChord, KeyPlatform } from '@/shared/contracts/keys/chord'

/**
 * A literal plus must be spelled out, because plus signs join the parts.
 */
const NAMED_KEYS: Readonly<Record<string, string>> = {
  '+': 'Plus',
  ' ': 'Space',
  ArrowUp: 'Up',
  ArrowDown: 'Down',
  ArrowLeft: 'Left',
  ArrowRight: 'Right',
}
/**
 * Letters match in lower case only, and function keys from F1 to F24.
 */
const SAME_NAME =
  /^(?:[a-z0-9=-]|F(?:[1-9]|1\d|2[0-4])|Enter|Escape|Backspace|Delete|Insert|Tab|Home|End|PageUp|PageDown)$/

/** A chord as the shell's menus write it. */
export function toMenuAccelerator(chord: KeyChord, platform: KeyPlatform): string {
  const key = NAMED_KEYS[chord.key] ?? (SAME_NAME.test(chord.key) ? chord.key : null)
  if (key === null) throw new Error(`菜单无法表达按键: ${chord.key}`)
  const parts = [
    chord.control && 'Control',
    chord.alt && 'Alt',
    chord.shift && 'Shift',
    chord.mod && (platform === 'mac' ? 'Command' : 'Control'),
    key,
  ]
  // Modifiers that are not set are falsy and drop out, so Control, Alt, Shift and the platform's
  // main modifier keep this order before the key.
  return parts.filter(Boolean).join('+')
}
