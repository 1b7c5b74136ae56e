export type KeyPlatform = 'mac' | 'windows'

interface ChordModifiers {
  /** The platform's primary modifier: Command on macOS, Ctrl on Windows. */
  readonly mod?: true
  readonly shift?: true
  readonly alt?: true
  /** The Control key as a modifier of its own, on macOS. */
  readonly control?: true
}

/** One key press with its modifiers. `key` is the keyboard event's key value, single characters in lower case. */
export interface KeyChord extends ChordModifiers {
  readonly key: string
}

export const normalizeKey = (key: string) => (key.length === 1 ? key.toLowerCase() : key)

export function makeChord(key: string, modifiers: ChordModifiers = {}): KeyChord {
  return { key: normalizeKey(key), ...modifiers }
}
