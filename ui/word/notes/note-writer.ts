import type { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { NOTE_CONTENT_MAX_LENGTH } from '@/shared/contracts/learning/limits'
import type { SavedNote } from '@/shared/contracts/notes/note'
import { invalidateVocabulary } from '@/ui/core/cache/invalidation'
import { getQueryClient } from '@/ui/core/cache/query-client'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import type { NoteDraft } from './note-drafts'
import { noteDraftsStore } from './note-drafts-store'
import { saveNote } from './note-endpoints'
import { noteQueryOf } from './note-queries'
import { type NoteScope, type NoteTarget, noteSaveScope, noteScopeOf } from './note-target'

const isTooLong = (draft: NoteDraft | null) => (draft?.content.length ?? 0) > NOTE_CONTENT_MAX_LENGTH

/** What is on its way to the server for one note. */
export function pendingNoteRevisions(client: QueryClient, saveScope: string): number[] {
  return client
    .getMutationCache()
    .findAll({ status: 'pending', predicate: ({ meta }) => meta?.noteScope === saveScope })
    .map(({ meta }) => (typeof meta?.noteRev === 'number' ? meta.noteRev : -1))
}

export function showNoteSaveFailure(error: unknown): void {
  const { userMessage, displayStrategy } = normalizeError(error)
  // The learner is signing out: what they wrote is sent when they are back.
  if (displayStrategy === 'silent') return
  toast.error('笔记保存失败', {
    description: `${userMessage}。内容仍在本机，打开笔记可重试`,
    duration: 5_000,
  })
}

interface NoteWriteOptions {
  /** Sends again what an earlier save left behind, and nothing that the learner has not saved. */
  readonly backfill?: boolean
  /** The caller shows a failure. */
  readonly errorHandled?: boolean
}

/** Saves what the learner typed. Gives the end of the save, or nothing when there is none to start. */
export function writeNoteDraft(
  target: NoteTarget,
  { backfill = false, errorHandled = false }: NoteWriteOptions = {},
): Promise<void> | undefined {
  const scope = noteScopeOf(activeAccountId(), target)
  if (!scope) return
  const client = getQueryClient()
  if (!client) throw new Error('Note writer requires the QueryProvider')

  const pending = pendingNoteRevisions(client, noteSaveScope(scope))
  const entry = noteDraftsStore.get(scope)
  if (!entry || (backfill ? pending.length > 0 : isTooLong(entry.edit))) return
  const draft = backfill ? entry.commit : noteDraftsStore.commit(scope)
  if (!draft || isTooLong(draft) || pending.includes(draft.rev)) return
  return send(client, target, scope, draft, !backfill && !errorHandled)
}

async function send(
  client: QueryClient,
  target: NoteTarget,
  scope: NoteScope,
  draft: NoteDraft,
  showsFailure: boolean,
): Promise<void> {
  const saveScope = noteSaveScope(scope)
  const isSameLearner = () => activeAccountId() === scope.accountId
  const mutation = client.getMutationCache().build<SavedNote, unknown, void, unknown>(client, {
    scope: { id: saveScope },
    meta: { errorHandledLocally: true, noteScope: saveScope, noteRev: draft.rev },
    async mutationFn() {
      if (!isSameLearner()) throw new Error('Note submission belongs to another account')
      return saveNote(target, draft.content)
    },
    async onSuccess({ has_note, note_id = null }) {
      const { queryKey } = noteQueryOf(target)
      // An answer from before the save must not land after it.
      if (isSameLearner()) await client.cancelQueries({ queryKey, exact: true })
      if (!isSameLearner()) return
      client.setQueryData(queryKey, {
        has_note,
        [`${scope.kind}_id`]: scope.id,
        note_id,
        note_content: has_note ? draft.content : null,
        updated_at: has_note ? new Date().toISOString() : null,
      })
      noteDraftsStore.confirm(scope, draft.rev)
      void invalidateVocabulary(client)
    },
    onError(error) {
      if (showsFailure && isSameLearner()) showNoteSaveFailure(error)
    },
  })
  await mutation.execute()
}
