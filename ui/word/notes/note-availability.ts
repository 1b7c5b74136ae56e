import type { NoteDraftEntry } from './note-drafts'
import { type NoteTarget, noteTargetId } from './note-target'

/** The note on the server, as far as it has been read. */
export type NoteReadState =
  | { readonly kind: 'pending' }
  | { readonly kind: 'error' }
  | {
      readonly kind: 'success'
      readonly hasNote: boolean
      readonly content: string
      readonly savedAt: string | null
    }

export type NoteCategory =
  /** The title itself is hidden. */
  | 'G0'
  /** The note would give away what the learner has still to recall. */
  | 'G1'
  /** There is a text on this computer that the server may not have. */
  | 'G2'
  /** The note could not be read. */
  | 'G3'
  /** The note is being read. */
  | 'G4'
  | 'G5'
  /** There is no note yet. */
  | 'G6'

/** What a view of the note may show and do. */
export interface NoteAvailability {
  readonly category: NoteCategory
  /** Beside the title stands that there is a note. */
  readonly showMark: boolean
  /** What shows when the pointer rests on the title. */
  readonly hover: 'none' | 'hint' | 'view'
  readonly canView: boolean
  readonly canEdit: boolean
  readonly content: string | null
  /** The learner typed something and has not saved it. */
  readonly unsavedDraft: boolean
  readonly savedAt: string | null
}

const NOTHING = {
  showMark: false,
  hover: 'none',
  canView: false,
  canEdit: false,
  content: null,
  unsavedDraft: false,
  savedAt: null,
} as const

export const CONCEALED_NOTE: NoteAvailability = { ...NOTHING, category: 'G0' }

export interface NoteFacts {
  readonly target: NoteTarget
  readonly titleConcealed: boolean
  /** The word whose meaning the learner has still to recall. */
  readonly unrevealedWordId: string | null
  readonly draft: NoteDraftEntry | null
  readonly read: NoteReadState
}

/**
 * The learner's own text wins over the server's. While the server's is unknown nothing can be written, or a save could
 * replace a note that nobody has seen.
 */
export function resolveNoteAvailability(facts: NoteFacts): NoteAvailability {
  const { target, titleConcealed, unrevealedWordId, draft, read } = facts
  if (titleConcealed) return CONCEALED_NOTE
  const local = draft?.edit ?? draft?.commit ?? null
  if (target.kind === 'word' && noteTargetId(target) === unrevealedWordId) {
    const showMark = local !== null || (read.kind === 'success' && read.hasNote)
    return { ...NOTHING, category: 'G1', showMark, hover: showMark ? 'hint' : 'none' }
  }

  const open = { ...NOTHING, canView: true }
  const written = { ...open, canEdit: true, showMark: true, hover: 'view' } as const
  if (local) {
    return { ...written, category: 'G2', content: local.content, unsavedDraft: draft?.edit != null }
  }
  if (read.kind === 'error') return { ...open, category: 'G3' }
  if (read.kind === 'pending') return { ...open, category: 'G4' }
  if (read.hasNote) return { ...written, category: 'G5', content: read.content, savedAt: read.savedAt }
  return { ...open, category: 'G6', canEdit: true, content: '' }
}
