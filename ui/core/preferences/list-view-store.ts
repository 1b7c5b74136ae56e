/*
 * Holds the settings of the lists in one zustand store and persists them in a document of the
 * signed-in account. On reading, the document is parsed, settings are adopted from older
 * documents, and the result is written back if that changed it. On setValue, the persist
 * middleware passes the new state to storage, which writes it out as JSON.
 */
import { create } from 'zustand'
import { type PersistStorage, persist } from 'zustand/middleware'
import { accountScopedStorage, registerAccountScopedStore } from '@/ui/core/storage/account-scope'
import { adoptLegacyListKeys } from './adopt-legacy-lists'
import {
  emptyListViewMemory,
  type ListViewMemory,
  parseListViewMemory,
  withListValue,
} from './list-view-memory'
import { parseStoredDocument } from './stored-document'

const VERSION = 1

interface ListViewMemoryActions {
  setValue(scope: string, key: string, value: unknown): void
}

const storage: PersistStorage<ListViewMemory> = {
  getItem(name) {
    const stored = readMemory(name)
    const state = adoptLegacyListKeys(stored)
    // Getting the same object back means that nothing was adopted. Otherwise the adopted keys are
    // saved right away, so the next reading doesn't look for them again.
    if (state !== stored) writeMemory(name, state)
    // Reports the current version whatever was stored, so persist finds no mismatch to migrate;
    // readMemory has already checked the stored one.
    return { state, version: VERSION }
  },
  setItem: (name, { state }) => writeMemory(name, state),
  removeItem: (name) => accountScopedStorage().removeItem(name),
}

/** How the signed-in learner left every list of words. Every change is written at once. */
export const useListViewStateStore = create<ListViewMemory & ListViewMemoryActions>()(
  persist(
    (set, get) => ({
      ...emptyListViewMemory,
      setValue: (scope, key, value) => set({ scopes: withListValue(get().scopes, scope, key, value) }),
    }),
    {
      name: 'list-view-state-memory',
      version: VERSION,
      storage,
      // The state still carries setValue here; writeMemory picks the two members that are stored.
      partialize: (state): ListViewMemory => state,
    },
  ),
)

registerAccountScopedStore(useListViewStateStore, emptyListViewMemory)

function readMemory(name: string): ListViewMemory {
  const document = parseStoredDocument(accountScopedStorage().getItem(name))
  // Another version's document may mean something else by the same names.
  if (!document || (document.version ?? VERSION) !== VERSION) return emptyListViewMemory
  return parseListViewMemory(document.state)
}

function writeMemory(name: string, { scopes, adoptedKeys }: ListViewMemory): void {
  accountScopedStorage().setItem(name, JSON.stringify({ state: { scopes, adoptedKeys }, version: VERSION }))
}
