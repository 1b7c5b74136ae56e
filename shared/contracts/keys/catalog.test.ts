/*
 * Checks how the catalog resolves an action, a variant and a platform into the chords that are
 * bound and those that are shown. Chords are written as short texts so that a row can hold both
 * lists.
 */
import { expect, it } from 'vitest'
import {
  catalogChordByKey,
  type KeyAction,
  type KeyVariant,
  keyCatalog,
  lookupCatalogEntry,
  shortcutHint,
} from './catalog'
import type { KeyChord, KeyPlatform } from './chord'

/**
 * Flags are listed by name whatever their value, so a chord must leave out those that are off.
 */
const write = (chords: readonly KeyChord[]) =>
  chords.map(({ key, ...flags }) => [...Object.keys(flags), key].join('+')).join(' ')

// The paging variant changes only what is shown, buffered shows nothing, and two does not exist
// for session.next, so the plain entry counts.
it.each<[KeyAction, KeyVariant | undefined, KeyPlatform | undefined, string, string]>([
  ['session.next', undefined, undefined, 'Enter ArrowRight', 'Enter'],
  ['session.next', 'paging', undefined, 'Enter ArrowRight', 'ArrowRight'],
  ['session.next', 'buffered', undefined, 'Enter', ''],
  ['session.next', 'two', undefined, 'Enter ArrowRight', 'Enter'],
  ['session.judge', 'two', undefined, '1 2', '1 2'],
  ['desktop.quit', undefined, 'mac', 'mod+q', 'mod+q'],
  ['desktop.quit', undefined, 'windows', '', ''],
  ['desktop.zoomIn', undefined, undefined, 'mod++ mod+=', 'mod++ mod+='],
  ['desktop.zoomIn', undefined, 'windows', 'mod+= mod+shift+=', 'mod+= mod+shift+='],
])('resolves %s, variant %s, on %s', (action, variant, platform, chords, announce) => {
  const found = lookupCatalogEntry(action, variant, platform)
  expect([write(found.chords), write(found.announce)]).toEqual([chords, announce])
})

it('labels a variant with its own words', () => {
  expect(shortcutHint('session.judge', { variant: 'rejudgeTwo' })).toEqual({
    label: '改判',
    chords: [{ key: '1' }, { key: '2' }],
  })
})

it('finds a chord by its key and names a key that is missing', () => {
  expect(catalogChordByKey('session.rejudge', 'R')).toEqual({ key: 'r' })
  expect(() => catalogChordByKey('session.judge', '4')).toThrow('key catalog: session.judge has no key 4')
})

it('never shows a key that is only swallowed', () => {
  // A missing announce would show all keys, so an intercept entry must carry an empty list to
  // pass.
  const shown = Object.values(keyCatalog).filter(
    (entry) => entry.level === 'intercept' && entry.announce?.length !== 0,
  )
  expect(shown).toEqual([])
})
