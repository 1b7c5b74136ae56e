/*
 * Pins which labels a query finds, and in which order, on a Windows desktop where each case
 * changes only the facts it is about. The table compares whole lists, so a new entry or keyword
 * that also matches one of its queries makes it fail.
 */
import { expect, test } from 'vitest'
import { searchSettings } from './search-settings'
import type { SettingsVisibilityFacts } from './settings-entry'

const windows: SettingsVisibilityFacts = {
  canvasColumnHidingAllowed: false,
  desktopRuntime: true,
  keyPlatform: 'windows',
}
const found = (query: string, facts: Partial<SettingsVisibilityFacts> = {}) =>
  searchSettings(query, { ...windows, ...facts }).map(({ label }) => label)

test.each<[string, Partial<SettingsVisibilityFacts>, readonly string[]]>([
  ['  ', {}, []],
  [' fsrs ', {}, ['记忆强度', '每日复习量']],
  ['词根栏', {}, []],
  ['词根栏', { canvasColumnHidingAllowed: true }, ['词根栏']],
  ['取词顺序', {}, ['取词顺序', '生词本']],
  ['20–300', {}, ['每日复习量']],
])('%j finds, with %o, %o', (query, facts, labels) => {
  expect(found(query, facts)).toEqual(labels)
})

test('a shortcut is found once, by the keys of this computer, and one of the window only where there is one', () => {
  // The check for an empty list comes first, as a search without results would pass the one for
  // duplicates. A label found twice would mean that the entries of both keyboards got through.
  const withShift = found('Shift')
  expect(withShift).not.toEqual([])
  expect(new Set(withShift).size).toBe(withShift.length)
  expect(found('⌘')).toEqual([])
  expect(found('⌘', { keyPlatform: 'mac' })).toContain('退出')
  expect(found('⌘', { keyPlatform: 'mac', desktopRuntime: false })).not.toContain('退出')
})
