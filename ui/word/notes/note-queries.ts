/*
 * Builds the cached read of a note for a word or a root. Both kinds go through one builder, so
 * they share key scheme, freshness and failure handling. A target is turned into its id and sent
 * to the builder of its kind.
 */
import { queryOptions } from '@tanstack/react-query'
import type { NoteRecord } from '@/shared/contracts/notes/note'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { contentQueryFn } from '@/ui/word/content/content-query-fn'
import { fetchRootNote, fetchWordNote } from './note-endpoints'
import { type NoteTarget, noteTargetId } from './note-target'

const FRESH_MS = 300_000

function noteQuery(
  kind: NoteTarget['kind'],
  id: string | null,
  fetchNote: (id: string) => Promise<NoteRecord>,
) {
  // The computed key gives word_id or root_id. This answer serves only a null id, whose query is
  // disabled, so it appears just on a forced fetch.
  const noNote: NoteRecord = {
    has_note: false,
    [`${kind}_id`]: '',
    note_id: null,
    note_content: null,
    updated_at: null,
  }
  return queryOptions({
    queryKey: queryKeys.note(kind, id),
    queryFn: contentQueryFn(async () => (id === null ? noNote : fetchNote(id))),
    enabled: id !== null,
    staleTime: FRESH_MS,
    meta: contentQueryMeta,
  })
}

export const wordNoteQuery = (wordId: string | null) => noteQuery('word', wordId, fetchWordNote)

export const rootNoteQuery = (rootId: string | null) => noteQuery('root', rootId, fetchRootNote)

export const noteQueryOf = (target: NoteTarget) =>
  target.kind === 'word' ? wordNoteQuery(noteTargetId(target)) : rootNoteQuery(noteTargetId(target))
