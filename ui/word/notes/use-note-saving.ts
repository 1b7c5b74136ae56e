import { notifyManager, useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useSyncExternalStore } from 'react'
import { noteDraftsStore, useNoteScope } from './note-drafts-store'
import { type NoteTarget, noteSaveScope } from './note-target'
import { pendingNoteRevisions, writeNoteDraft } from './note-writer'

/** Whether a text of this note is on its way to the server. */
export function useNoteSavePending(target: NoteTarget): boolean {
  const client = useQueryClient()
  const scope = useNoteScope(target)
  const subscribe = useCallback(
    (notify: () => void) => client.getMutationCache().subscribe(notifyManager.batchCalls(notify)),
    [client],
  )
  return useSyncExternalStore(
    subscribe,
    () => scope !== null && pendingNoteRevisions(client, noteSaveScope(scope)).length > 0,
  )
}

/** Sends again what an earlier save of this note left on this computer. Failing, it leaves it there for the next time. */
export function useNoteBackfill(target: NoteTarget): void {
  const scope = useNoteScope(target)
  const place = scope && noteSaveScope(scope)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each note and learner
  useEffect(() => {
    if (place === null) return
    let isShown = true
    noteDraftsStore
      .whenRead()
      .then(() => (isShown ? writeNoteDraft(target, { backfill: true }) : undefined))
      .catch(() => {})
    return () => {
      isShown = false
    }
  }, [place])
}
