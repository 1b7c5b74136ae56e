/*
 * Writes chords as text, both as key caps to look at and in the form that `aria-keyshortcuts`
 * takes. A list of chords goes through groupDigitRuns first; each run then goes to formatChordRun
 * for a short label or to describeChordRun for the keys in full, and both build on formatChord.
 * The platform is detected anew on each call that gives none.
 */
import type { KeyChord, KeyPlatform } from '@/shared/contracts/keys/chord'
import { detectKeyPlatform } from './key-platform'

const commonGlyphs: Readonly<Record<string, string>> = {
  ' ': '空格',
  Escape: 'Esc',
  ArrowLeft: '←',
  ArrowRight: '→',
  ArrowUp: '↑',
  ArrowDown: '↓',
  PageUp: 'PgUp',
  PageDown: 'PgDn',
}

const keyGlyphs: Readonly<Record<KeyPlatform, Readonly<Record<string, string>>>> = {
  mac: { ...commonGlyphs, Enter: '↩', Backspace: '⌫', Tab: '⇥' },
  windows: commonGlyphs,
}

function formatKey(key: string, platform: KeyPlatform): string {
  // The table comes first, since a space is also one character long and would otherwise stay a
  // blank. After that `k` becomes `K`, and a longer name without a glyph, such as Enter on
  // Windows, stays as it is.
  return keyGlyphs[platform][key] ?? (key.length === 1 ? key.toUpperCase() : key)
}

/** The chord as key caps show it: ⌘K on macOS, Ctrl+K on Windows. */
export function formatChord(chord: KeyChord, platform: KeyPlatform = detectKeyPlatform()): string {
  const key = formatKey(chord.key, platform)
  if (platform === 'mac') {
    return [chord.control && '⌃', chord.alt && '⌥', chord.shift && '⇧', chord.mod && '⌘', key]
      .filter(Boolean)
      .join('')
  }
  // One test for both flags keeps Ctrl from showing twice: mod and control with `f` give Ctrl+F.
  return [(chord.mod || chord.control) && 'Ctrl', chord.alt && 'Alt', chord.shift && 'Shift', key]
    .filter(Boolean)
    .join('+')
}

function isNextDigit(previous: KeyChord, chord: KeyChord): boolean {
  const sameModifiers =
    previous.mod === chord.mod &&
    previous.shift === chord.shift &&
    previous.alt === chord.alt &&
    previous.control === chord.control
  const digits = /^\d$/.test(previous.key) && /^\d$/.test(chord.key)
  // A 0 after a 9 starts a new run, as 0 is not 10.
  return digits && sameModifiers && Number(chord.key) === Number(previous.key) + 1
}

/** Folds three or more consecutive digits into one run, to be shown as 1–3. Every other chord stands alone. */
export function groupDigitRuns(chords: readonly KeyChord[]): KeyChord[][] {
  const runs: KeyChord[][] = []
  for (const chord of chords) {
    const run = runs.at(-1)
    const last = run?.at(-1)
    if (run && last && isNextDigit(last, chord)) run.push(chord)
    else runs.push([chord])
  }
  // A run of two is split again: 1, 2, 5 is gathered as [1, 2] and [5] but comes out as three runs
  // of one.
  return runs.flatMap((run) => (run.length >= 3 ? [run] : run.map((chord) => [chord])))
}

export function formatChordRun(
  run: readonly KeyChord[],
  platform: KeyPlatform = detectKeyPlatform(),
): string {
  const [first] = run
  const last = run.at(-1)
  if (!first || !last) return ''
  const start = formatChord(first, platform)
  // The modifiers stand once, at the start, because the chords of a run share them: Ctrl+1 to
  // Ctrl+5 gives Ctrl+1–5.
  return run.length > 1 ? `${start}–${formatKey(last.key, platform)}` : start
}

/** A folded run key by key, as a screen reader says it. */
export function describeChordRun(
  run: readonly KeyChord[],
  platform: KeyPlatform = detectKeyPlatform(),
): string {
  return run.map((chord) => formatChord(chord, platform)).join('、')
}

export function toAriaKeyShortcut(chord: KeyChord, platform: KeyPlatform = detectKeyPlatform()): string {
  // The attribute separates shortcuts by spaces, so the space key has to go in by name.
  const key = chord.key === ' ' ? 'Space' : chord.key.length === 1 ? chord.key.toUpperCase() : chord.key
  const primary = platform === 'mac' ? 'Meta' : 'Control'
  return [chord.control && 'Control', chord.alt && 'Alt', chord.mod && primary, chord.shift && 'Shift', key]
    .filter(Boolean)
    .join('+')
}

/** The value of `aria-keyshortcuts` for a control that several chords trigger. */
export function toAriaKeyShortcuts(
  chords: readonly KeyChord[],
  platform: KeyPlatform = detectKeyPlatform(),
): string {
  return chords.map((chord) => toAriaKeyShortcut(chord, platform)).join(' ')
}
