import type { MarkupSource } from '@/shared/contracts/content/markup-source'

interface NoteOrigin {
  readonly sourceBookId?: string | null | undefined
  readonly sourceDayNumber?: number | null | undefined
}

export interface WordNoteTarget extends NoteOrigin {
  readonly kind: 'word'
  readonly wordId: string
  readonly wordSpelling: string
  readonly contentSource?: MarkupSource | null | undefined
}

export interface RootNoteTarget extends NoteOrigin {
  readonly kind: 'root'
  readonly rootId: string
  readonly rootSpelling: string
}

/** What a note belongs to. There is one note for each. */
export type NoteTarget = WordNoteTarget | RootNoteTarget

export const noteTargetId = (target: NoteTarget) => (target.kind === 'word' ? target.wordId : target.rootId)

/** A note of one learner. */
export interface NoteScope {
  readonly accountId: string
  readonly kind: NoteTarget['kind']
  readonly id: string
}

/** Null while nobody is signed in. */
export function noteScopeOf(accountId: string | null, target: NoteTarget): NoteScope | null {
  return accountId === null ? null : { accountId, kind: target.kind, id: noteTargetId(target) }
}

/** The saves of one note run under this name, one after the other. */
export const noteSaveScope = ({ accountId, kind, id }: NoteScope) => `${accountId}:${kind}:${id}`
