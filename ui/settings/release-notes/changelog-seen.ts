/*
 * Keeps the versions already displayed in local storage and mirrors them in a store that
 * components subscribe to. Marking one writes both, so each subscriber learns of it at once.
 */
import { createStore, useStore } from 'zustand'
import { parseJson } from '@/shared/contracts/values/json'
import { isRecord } from '@/shared/contracts/values/record'
import { getStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'
import { builtInReleaseNotes } from './built-in-notes'

/** On this computer, whoever is signed in. */
const KEY = 'quorvane:changelog-seen:v1'

/** Earlier versions kept nothing but the list. */
function readSeenVersions(): readonly string[] {
  const stored = parseJson(getStoredItem('local', KEY) ?? '')
  const versions = isRecord(stored) ? stored.seenVersions : stored
  return Array.isArray(versions) ? versions.filter((version) => typeof version === 'string') : []
}

const seen = createStore(() => ({ versions: readSeenVersions() }))

/**
 * Starts from storage and not from the store, so versions that another window added since are
 * kept. A known version is not added twice.
 */
function markSeen(version: string): void {
  const stored = readSeenVersions()
  const versions = stored.includes(version) ? stored : [...stored, version]
  setStoredItem('local', KEY, JSON.stringify({ seenVersions: versions }))
  seen.setState({ versions })
}

/** Which versions the learner has read about. */
export function useChangelogSeen() {
  const seenVersions = useStore(seen, ({ versions }) => versions)
  // Only the newest note decides; older ones that were never opened do not count as unread.
  const [newest] = builtInReleaseNotes
  return {
    seenVersions,
    hasUnread: newest !== undefined && !seenVersions.includes(newest.version),
    markSeen,
  }
}
