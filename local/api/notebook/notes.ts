/*
 * Keeps a learner's notes on words and roots in the account's `notes` array, where kind and
 * content id together pick out one note. Reading and writing share the same lookup, and a write
 * puts a new array in place of the old one.
 */
import { randomUUID } from 'node:crypto'
import type { Note } from '../data/account'
import { isoTime } from '../data/clock'
import type { Learner } from '../data/learner'
import { wordById } from '../words/presented'
import { rootById } from '../words/roots'

type NoteKind = Note['kind']

function checkContent(kind: NoteKind, contentId: string): void {
  if (kind === 'word') wordById(contentId)
  else rootById(contentId)
}

function find({ account }: Learner, kind: NoteKind, contentId: string): Note | undefined {
  return account.notes.find((note) => note.kind === kind && note.content_id === contentId)
}

/** Also of a word that has left the library: its note stays the learner's. */
export function readNote(learner: Learner, kind: NoteKind, contentId: string) {
  const note = find(learner, kind, contentId)
  return {
    has_note: note !== undefined,
    word_id: kind === 'word' ? contentId : undefined,
    root_id: kind === 'root' ? contentId : undefined,
    note_id: note?.id ?? null,
    note_content: note?.text ?? null,
    updated_at: note ? isoTime(note.updated_at) : null,
  }
}

/** There is one note for each word and root; a blank text takes it away. */
export function writeNote(learner: Learner, kind: NoteKind, contentId: string, text: string) {
  // What the lookup finds is not used; it counts only if it throws, and then no note has been
  // touched.
  checkContent(kind, contentId)
  const { account, clock } = learner
  const old = find(learner, kind, contentId)
  // Compares by identity, so without an old note nothing drops out.
  const others = account.notes.filter((note) => note !== old)
  if (text.trim() === '') {
    account.notes = others
    return { has_note: false, note_id: null }
  }
  // A rewritten note keeps its id but moves to the end of the array with a new time.
  const id = old?.id ?? randomUUID()
  account.notes = [...others, { id, kind, content_id: contentId, text, updated_at: clock.studyNow() }]
  return { has_note: true, note_id: id }
}
