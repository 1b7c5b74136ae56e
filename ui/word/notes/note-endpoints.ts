/*
 * Reads and saves the notes of words and roots over the API. Words and roots have separate
 * addresses and id fields; saveNote picks between them by the kind of the target, so a caller
 * needs only the target and the text.
 */
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { NoteRecord, SavedNote } from '@/shared/contracts/notes/note'
import { apiData } from '@/ui/core/api/api-data'
import { contentSourceFields } from '@/ui/word/content/content-source'
import type { NoteTarget } from './note-target'

const NOTES = '/api/v1/user/notes'
const ROOT_NOTES = '/api/v1/user/root-notes'

/**
 * The id is encoded so that it stays one path segment: "a/b" is sent as "a%2Fb".
 */
export const fetchWordNote = (wordId: string) =>
  apiData(NoteRecord, '获取单词笔记', `${NOTES}/${encodeURIComponent(wordId)}`)

export const fetchRootNote = (rootId: string) =>
  apiData(NoteRecord, '获取词根笔记', `${ROOT_NOTES}/${encodeURIComponent(rootId)}`)

interface NoteSave {
  /** A blank text takes the note away. */
  readonly note_content: string
  readonly source_book_id?: string | undefined
  readonly source_day_number?: number | undefined
}

interface WordNoteSave extends NoteSave {
  readonly word_id: string
  readonly contentSource?: MarkupSource | null | undefined
}

interface RootNoteSave extends NoteSave {
  readonly root_id: string
}

const post = (body: object) => ({ method: 'POST', body: JSON.stringify(body) })

/**
 * Takes contentSource out of the body and sends the fields made from it instead; spread last, they
 * win over fields of the same name.
 */
export const saveWordNote = ({ contentSource, ...note }: WordNoteSave) =>
  apiData(SavedNote, '保存单词笔记', NOTES, post({ ...note, ...contentSourceFields(contentSource) }))

export const saveRootNote = (note: RootNoteSave) => apiData(SavedNote, '保存词根笔记', ROOT_NOTES, post(note))

export function saveNote(target: NoteTarget, note_content: string): Promise<SavedNote> {
  // Null turns into undefined here, because JSON.stringify leaves undefined fields out but would
  // send null.
  const note: NoteSave = {
    note_content,
    source_book_id: target.sourceBookId ?? undefined,
    source_day_number: target.sourceDayNumber ?? undefined,
  }
  return target.kind === 'word'
    ? saveWordNote({ word_id: target.wordId, ...note, contentSource: target.contentSource })
    : saveRootNote({ root_id: target.rootId, ...note })
}
