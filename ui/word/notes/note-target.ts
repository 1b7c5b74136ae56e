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
