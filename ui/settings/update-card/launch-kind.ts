import { getStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'
import { builtInReleaseNotes } from '@/ui/settings/release-notes/built-in-notes'
import { findReleaseNote, normalizeNoteVersion } from '@/ui/settings/release-notes/release-note'

/** What makes a start worth a word: another version than last time, or the first start of all. */
export type LaunchKind = 'updated' | 'welcome'

const LAST_LAUNCH_KEY = 'quorvane:last-launch-version:v1'

/** Remembers the version, so that the next start with it is like any other. */
export function settleLaunchKind(version: string, wasInstalledEarlier: boolean): LaunchKind | undefined {
  const last = getStoredItem('local', LAST_LAUNCH_KEY)?.trim()
  if (last && normalizeNoteVersion(last) === normalizeNoteVersion(version)) return undefined
  setStoredItem('local', LAST_LAUNCH_KEY, version)
  if (last || wasInstalledEarlier) return 'updated'
  return findReleaseNote(builtInReleaseNotes, version) && 'welcome'
}
