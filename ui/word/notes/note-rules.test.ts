/*
 * Pins two pure rules with tables: what a learner may see of a note, and how its popover moves
 * between states. The second table feeds on results of the first rule, so a changed availability
 * can break rows in both. Neither needs a page or a server.
 */
import { describe, expect, it } from 'vitest'
import { type NoteFacts, resolveNoteAvailability } from './note-availability'
import { type NotePopoverEvent, type NotePopoverState, nextNotePopoverState } from './note-popover-state'

const draft = { content: 'mine', rev: 1 }
/**
 * The plain case, a revealed word with a note on the server. Rows name only what differs from it.
 */
const facts: NoteFacts = {
  target: { kind: 'word', wordId: '1', wordSpelling: 'abandon' },
  titleConcealed: false,
  unrevealedWordId: null,
  draft: null,
  read: { kind: 'success', hasNote: true, content: 'server', savedAt: '2026-03-05T06:05:00Z' },
}
const noNote = { kind: 'success', hasNote: false, content: '', savedAt: null } as const
/**
 * The merge is shallow: a row that changes the draft or the read has to give that object whole.
 */
const given = (changes: Partial<NoteFacts>) => resolveNoteAvailability({ ...facts, ...changes })

// Only the listed fields are compared. The rows also pin which fact wins: a concealed title hides
// even an unsaved draft, and an unsaved draft stays editable although the read failed.
it.each<[Partial<NoteFacts>, object]>([
  [
    { titleConcealed: true, draft: { edit: draft, commit: null } },
    { category: 'G0', showMark: false, content: null },
  ],
  [{ unrevealedWordId: '1' }, { category: 'G1', hover: 'hint', canView: false, content: null }],
  [
    { unrevealedWordId: '1', read: { kind: 'error' } },
    { category: 'G1', hover: 'none', showMark: false },
  ],
  [
    { draft: { edit: draft, commit: null }, read: { kind: 'error' } },
    { category: 'G2', canEdit: true, content: 'mine', unsavedDraft: true },
  ],
  [{ draft: { edit: null, commit: draft } }, { category: 'G2', content: 'mine', unsavedDraft: false }],
  [{ read: { kind: 'error' } }, { category: 'G3', canView: true, canEdit: false }],
  [{ read: { kind: 'pending' } }, { category: 'G4', canView: true, canEdit: false }],
  [
    { unrevealedWordId: '2' },
    { category: 'G5', hover: 'view', content: 'server', savedAt: '2026-03-05T06:05:00Z' },
  ],
  [{ read: noNote }, { category: 'G6', hover: 'none', canEdit: true, content: '' }],
])('of %o the learner may see %o', (changes, expected) => {
  expect(given(changes)).toMatchObject(expected)
})

describe('a note popover', () => {
  // Every expected array below follows this order. For 'viewKey' with a note, closed gives pinned,
  // hover gives closed, hint gives pinned, pinned gives closed, and editing stays.
  const states = ['closed', 'hover', 'hint', 'pinned', 'editing'] as const
  const note = given({})
  const unread = given({ read: { kind: 'error' } })
  const unsaved = given({ draft: { edit: draft, commit: null } })
  const concealed = given({ unrevealedWordId: '1' })

  // Each row runs one event from all five states, so the states that must not move are checked
  // too. When the note becomes unreadable, for instance, only the editor changes, and falls back
  // to pinned.
  it.each<[NotePopoverEvent, string, typeof note, readonly NotePopoverState[]]>([
    ['hover', 'a note', note, ['hover', 'hover', 'hint', 'pinned', 'editing']],
    ['hover', 'no readable note', unread, ['closed', 'hover', 'hint', 'pinned', 'editing']],
    ['hover', 'a concealed word', concealed, ['hint', 'hover', 'hint', 'pinned', 'editing']],
    ['leave', 'a note', note, ['closed', 'closed', 'closed', 'pinned', 'editing']],
    ['button', 'a note', note, ['pinned', 'pinned', 'pinned', 'pinned', 'editing']],
    ['button', 'an unsaved text', unsaved, ['editing', 'editing', 'editing', 'pinned', 'editing']],
    ['button', 'a concealed word', concealed, ['closed', 'hover', 'hint', 'pinned', 'editing']],
    ['activate', 'a note', note, ['closed', 'editing', 'hint', 'editing', 'editing']],
    ['viewKey', 'a note', note, ['pinned', 'closed', 'pinned', 'closed', 'editing']],
    ['editKey', 'a note', note, ['editing', 'editing', 'editing', 'editing', 'editing']],
    ['editKey', 'no readable note', unread, ['pinned', 'hover', 'hint', 'pinned', 'editing']],
    ['revealed', 'a note', note, ['closed', 'hover', 'closed', 'pinned', 'editing']],
    ['availabilityChanged', 'no readable note', unread, ['closed', 'hover', 'hint', 'pinned', 'pinned']],
    ['availabilityChanged', 'a concealed word', concealed, ['closed', 'closed', 'hint', 'closed', 'closed']],
    ['outside', 'a note', note, ['closed', 'closed', 'closed', 'closed', 'closed']],
  ])('on "%s" with %s', (event, _what, available, expected) => {
    expect(states.map((state) => nextNotePopoverState(state, event, available))).toEqual(expected)
  })
})
