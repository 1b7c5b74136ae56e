/*
 * Plays two starts in a row for each table row: looks for traces of earlier use in a fake local
 * storage, then settles what the start has to say. A row gives the stored keys, the running
 * version and the kind expected the first time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { lookForEarlierInstall, wasInstalledEarlier } from './earlier-install'
import { settleLaunchKind } from './launch-kind'

const LAST_LAUNCH = 'quorvane:last-launch-version:v1'

beforeEach(() => {
  vi.stubGlobal('window', fakeStorageWindow())
})
afterEach(() => vi.unstubAllGlobals())

test.each([
  ['a fresh installation', {}, '1.3.6', 'welcome'],
  ['one without a note to show', {}, '9.9.9', undefined],
  ['settings made before any sign-in', { 'acct:anon:local-preferences': '{}' }, '1.3.6', 'welcome'],
  ['settings of an account', { 'acct:42:local-preferences': '{}' }, '1.3.6', 'updated'],
  ['an earlier installation', { qv_app_installation_id: 'x' }, '1.3.6', 'updated'],
  ['a remembered address', { remembered_email: 'li@example.com' }, '9.9.9', 'updated'],
  ['an older version', { [LAST_LAUNCH]: '1.3.5' }, '1.3.6', 'updated'],
  ['a newer version', { [LAST_LAUNCH]: '1.3.7' }, '1.3.6', 'updated'],
  ['the same version', { [LAST_LAUNCH]: 'v1.3.6' }, '1.3.6', undefined],
])('after %s the start says so once', (_, stored, version, kind) => {
  for (const [key, text] of Object.entries(stored)) window.localStorage.setItem(key, text)
  // The order matters: the id written next is itself a trace, so looking after it would turn the
  // fresh installation from 'welcome' into 'updated'.
  lookForEarlierInstall()
  // The start itself leaves this behind before the card is there.
  window.localStorage.setItem('qv_app_installation_id', 'y')
  expect(settleLaunchKind(version, wasInstalledEarlier())).toBe(kind)
  lookForEarlierInstall()
  // On the second start the id does count as a trace, but the remembered version is compared first
  // and ends the matter.
  expect(settleLaunchKind(version, wasInstalledEarlier())).toBeUndefined()
})
