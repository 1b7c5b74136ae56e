/*
 * Holds the page's one drafts store, registers its forget and read for changes of account, and
 * gives components the scope and entry of a note as they change.
 */
import { useStore } from 'zustand'
import { registerAccountScopedStore } from '@/ui/core/storage/account-scope'
import { createNoteDraftsStore, draftOf } from './create-note-drafts-store'
import type { NoteDraftEntry } from './note-drafts'
import { type NoteScope, type NoteTarget, noteScopeOf } from './note-target'

/** The drafts of whoever is signed in. */
export const noteDraftsStore = createNoteDraftsStore()

registerAccountScopedStore(
  { setState: noteDraftsStore.forget, persist: { rehydrate: noteDraftsStore.read } },
  {},
)
noteDraftsStore.read()

export function useNoteScope(target: NoteTarget): NoteScope | null {
  return noteScopeOf(
    useStore(noteDraftsStore, ({ accountId }) => accountId),
    target,
  )
}

/**
 * Null for a null scope, for another account's scope and for a note without an entry.
 */
export function useNoteDraftEntry(scope: NoteScope | null): NoteDraftEntry | null {
  return useStore(noteDraftsStore, (drafts) => draftOf(drafts, scope))
}
