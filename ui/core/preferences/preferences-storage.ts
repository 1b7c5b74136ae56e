import type { PersistStorage } from 'zustand/middleware'
import { isRecord } from '@/shared/contracts/values/record'
import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { removeStoredItem } from '@/ui/core/storage/safe-storage'
import { type LocalPreferences, normalizeLocalPreferences } from './local-preferences'
import { holdMemoryStrength, localMemoryStrength } from './memory-strength'
import { parseStoredDocument } from './stored-document'

const VERSION = 0

/** The document of the preferences, one per account; whatever is stored, it can be read. */
export function preferencesStorage(): PersistStorage<LocalPreferences> {
  removeStoredItem('local', 'quorvane:judgment-triptych-wings')
  const storage = accountScopedStorage()
  return {
    getItem(name) {
      const text = storage.getItem(name) ?? adoptOlderDocuments(name)
      const state = parseStoredDocument(text)?.state
      const learning = state?.learning
      holdMemoryStrength(isRecord(learning) ? learning.memory_strength : null)
      return { state: normalizeLocalPreferences(state), version: VERSION }
    },
    setItem(name, { state }) {
      // What the server has yet to take over must outlast the page.
      const learning = { ...state.learning, memory_strength: localMemoryStrength() ?? undefined }
      storage.setItem(name, documentOf({ ...state, learning }))
    },
    removeItem: (name) => storage.removeItem(name),
  }
}

/** Moves what older versions kept in documents of their own into the one that is missing. */
function adoptOlderDocuments(name: string): string | null {
  const storage = accountScopedStorage()
  const stateOf = (key: string) => parseStoredDocument(storage.getItem(key))?.state
  // The first of the three is still in use by the session plans, and stays.
  const sessionPlans = stateOf('session-plans')
  const wordMaterials = stateOf('expand-word-materials')
  const audio = stateOf('local-audio-preferences')
  if (!sessionPlans && !wordMaterials && !audio) return null

  const adopted = documentOf(
    normalizeLocalPreferences({
      twoGradeJudgment: sessionPlans?.twoGradeJudgment,
      expandWordMaterials: wordMaterials?.expandByDefault,
      speed: audio?.speed,
      exampleAutoPlay: audio?.exampleAutoPlay,
    }),
  )
  storage.setItem(name, adopted)
  if (storage.getItem(name) !== null) {
    storage.removeItem('expand-word-materials')
    storage.removeItem('local-audio-preferences')
  }
  return adopted
}

function documentOf(state: LocalPreferences): string {
  return JSON.stringify({ state, version: VERSION })
}
