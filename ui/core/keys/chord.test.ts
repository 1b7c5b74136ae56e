/*
 * Checks chords on plain data, without a page or real key events. Presses written as short strings
 * are turned into event-like objects and matched against a chord; other tests compare the text
 * that chords and folded runs give on each platform. The last table replaces globals to see which
 * platform is detected, and these are put back after each test.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { catalogChords } from '@/shared/contracts/keys/catalog'
import { type KeyChord, type KeyPlatform, makeChord } from '@/shared/contracts/keys/chord'
import { matchesChord } from './chord-match'
import {
  describeChordRun,
  formatChord,
  formatChordRun,
  groupDigitRuns,
  toAriaKeyShortcut,
} from './chord-text'
import { detectKeyPlatform } from './key-platform'

afterEach(() => vi.unstubAllGlobals())

const mod = { mod: true } as const

/** Written as the learner presses it: modifiers, then the key value that the keyboard reports. */
function press(keys: string) {
  // The greedy group takes each word that ends in a plus, and the rest is the key: `Meta+Shift+K`
  // splits into `Meta+Shift+` and `K`, and `Meta+,` into `Meta+` and a comma.
  const [, modifiers = '', key = ''] = /^((?:\w+\+)*)(.+)$/.exec(keys) ?? []
  return {
    key: key === 'Space' ? ' ' : key,
    metaKey: modifiers.includes('Meta'),
    ctrlKey: modifiers.includes('Ctrl'),
    altKey: modifiers.includes('Alt'),
    shiftKey: modifiers.includes('Shift'),
  }
}

// Each row holds the platform, the chord, the presses that must fire it and the presses that must
// not. A shifted `?` still matches its chord, while a shifted `Q` does not match plain `q`.
it.each<[KeyPlatform, KeyChord, string[], string[]]>([
  [
    'mac',
    makeChord('k', mod),
    ['Meta+k', 'Meta+K'],
    ['Ctrl+k', 'Meta+Ctrl+k', 'Meta+Alt+k', 'Meta+Shift+K', 'k'],
  ],
  ['windows', makeChord('k', mod), ['Ctrl+k'], ['Meta+k', 'Ctrl+Alt+k']],
  ['windows', makeChord('q'), ['q', 'Q'], ['Shift+Q', 'Alt+q', 'Meta+q']],
  ['windows', makeChord('q', { shift: true }), ['Shift+Q'], ['q']],
  ['windows', makeChord('?'), ['?', 'Shift+?', 'Ctrl+Alt+?'], ['Ctrl+?', 'Meta+?', '/']],
  ['windows', makeChord('1'), ['1'], ['Ctrl+1', 'Alt+1', 'Meta+1', 'Shift+!']],
  ['windows', makeChord(' '), ['Space'], ['Shift+Space']],
  ['mac', makeChord(',', mod), ['Meta+,', 'Meta+Shift+,'], ['Ctrl+,', ',']],
])('on %s, %j fires on its presses alone', (platform, chord, fires, ignored) => {
  // The filter keeps the order, so one comparison proves both halves: a missing press shortens the
  // list and a wrongly matched one lengthens it.
  const matching = [...fires, ...ignored].filter((keys) => matchesChord(press(keys), chord, platform))
  expect(matching).toEqual(fires)
})

it('writes chords as each platform does', () => {
  const fullscreen = makeChord('f', { mod: true, control: true })
  const forceReload = makeChord('r', { mod: true, shift: true })
  // With mod and control both set, macOS shows two glyphs and Windows a single Ctrl.
  expect([formatChord(fullscreen, 'mac'), formatChord(fullscreen, 'windows')]).toEqual(['⌃⌘F', 'Ctrl+F'])
  expect([formatChord(forceReload, 'mac'), formatChord(forceReload, 'windows')]).toEqual([
    '⇧⌘R',
    'Ctrl+Shift+R',
  ])
  expect([formatChord(makeChord(' '), 'mac'), formatChord(makeChord('Enter'), 'windows')]).toEqual([
    '空格',
    'Enter',
  ])
  expect([toAriaKeyShortcut(makeChord('k', mod), 'mac'), toAriaKeyShortcut(makeChord(' '), 'mac')]).toEqual([
    'Meta+K',
    'Space',
  ])
})

// The third row shows that modifiers break a run: Ctrl+1 does not join the plain 2 and 3, and
// those two are too few to fold.
it.each([
  [['1', '2', '3', '5'].map((key) => makeChord(key)), ['1–3', '5']],
  [['1', '3', '4'].map((key) => makeChord(key)), ['1', '3', '4']],
  [
    [makeChord('1', mod), makeChord('2'), makeChord('3')],
    ['Ctrl+1', '2', '3'],
  ],
  [catalogChords('global.navigate'), ['Ctrl+1–5']],
])('folds digits in a row (%#)', (chords, texts) => {
  expect(groupDigitRuns(chords).map((run) => formatChordRun(run, 'windows'))).toEqual(texts)
})

it('reads a folded run key by key', () => {
  expect(describeChordRun(catalogChords('session.judge'), 'mac')).toBe('1、2、3')
})

// In the first two rows the user agent contradicts the desktop value, so the result shows which of
// them wins. Without a desktop value the user agent decides.
it.each([
  [{ platform: 'darwin' }, 'Windows NT', 'mac'],
  [{ platform: 'linux' }, 'Mac OS X', 'windows'],
  [undefined, 'Mac OS X', 'mac'],
  [undefined, 'Windows NT', 'windows'],
])('trusts the desktop before the browser (%#)', (desktop, userAgent, platform) => {
  vi.stubGlobal('desktop', desktop)
  vi.stubGlobal('navigator', { userAgent })
  expect(detectKeyPlatform()).toBe(platform)
})
