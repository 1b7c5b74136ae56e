/*
 * Joins the stored draft, the running save and the server's text into what the editor needs.
 * Typing goes to the drafts store, and saving goes through the note writer, which commits the
 * draft and sends it. The hook itself keeps only which note was last saved and which one is open
 * in an editor.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { NOTE_CONTENT_MAX_LENGTH } from '@/shared/contracts/learning/limits'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { NoteAvailability } from './note-availability'
import { noteDraftsStore, useNoteDraftEntry, useNoteScope } from './note-drafts-store'
import { type NoteTarget, noteSaveScope } from './note-target'
import { showNoteSaveFailure, writeNoteDraft } from './note-writer'
import { useNoteSavePending } from './use-note-saving'

interface NoteDraftOptions {
  readonly target: NoteTarget
  /** The editor is open, and shows how the save goes. */
  readonly editing: boolean
  readonly available: NoteAvailability
}

/** The text of a note as the learner writes and saves it. */
export function useNoteDraft({ target, editing, available }: NoteDraftOptions) {
  const scope = useNoteScope(target)
  const entry = useNoteDraftEntry(scope)
  const isSaving = useNoteSavePending(target)
  const note = scope && noteSaveScope(scope)
  const [savedNote, setSavedNote] = useState<string | null>(null)
  // A ref, because a save that ends later must see which editor is open then, not when it began.
  const noteInEditor = useRef<string | null>(null)
  useLayoutEffect(() => {
    noteInEditor.current = editing ? note : null
    return () => {
      noteInEditor.current = null
    }
  }, [editing, note])
  const { canEdit } = available

  function setDraft(text: string): void {
    if (!scope || !canEdit) return
    noteDraftsStore.edit(scope, text)
    setSavedNote(null)
  }

  function discard(): void {
    if (scope) noteDraftsStore.discard(scope)
    setSavedNote(null)
  }

  async function save(): Promise<void> {
    if (!scope || !canEdit || (entry?.edit?.content.length ?? 0) > NOTE_CONTENT_MAX_LENGTH) return
    // The writer stays quiet about failures: an open editor shows them, and the catch below
    // reports them once it is closed.
    const saving = writeNoteDraft(target, { errorHandled: true })
    if (!saving) return
    setSavedNote(null)
    try {
      await saving
      // An entry still there means more was typed during the save, so it is not called saved.
      if (noteDraftsStore.get(scope) === null) setSavedNote(note)
    } catch (error) {
      const isSameLearner = activeAccountId() === scope.accountId
      if (isSameLearner && noteInEditor.current !== note) showNoteSaveFailure(error)
    }
  }

  // An edit goes before a commit, and a commit before the server's text. An emptied edit still
  // counts, since ?? passes over only null and undefined.
  return {
    draft: entry?.edit?.content ?? entry?.commit?.content ?? available.content ?? '',
    setDraft,
    saveNow: () => void save(),
    discard,
    isDirty: entry?.edit != null,
    isSaving,
    justSaved: savedNote !== null && savedNote === note,
    saveFailed: entry?.commit != null && !isSaving,
  }
}
