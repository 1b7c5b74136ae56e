/*
 * Shows the note view and the note editor in their various states side by side, without a server.
 * The views get their input from the real availability rule, so a change to that rule shows here,
 * while the editors are given their props directly. Every handler does nothing, so the page stays
 * as drawn.
 */
import { contentPopoverSurfaceClass } from './content-popover'
import { NoteEditor } from './NoteEditor'
import { NoteView } from './NoteView'
import { resolveNoteAvailability } from './note-availability'

export const title = '笔记'

const text = 'ab（离开）+ andon（控制）→ 放弃控制 → 放弃。\n易混：abundant 丰富的。'
const mine = { content: text, rev: 1 }
const facts = {
  target: { kind: 'word', wordId: '1', wordSpelling: 'abandon' },
  titleConcealed: false,
  unrevealedWordId: null,
  draft: null,
  read: { kind: 'success', hasNote: true, content: text, savedAt: '2026-03-05T06:05:00Z' },
} as const

/**
 * In order: a saved note, an unsaved edit, a text committed but not confirmed, no note, a failed
 * read and a read under way.
 */
const views = [
  facts,
  { ...facts, draft: { edit: mine, commit: null } },
  { ...facts, draft: { edit: null, commit: mine } },
  { ...facts, read: { kind: 'success', hasNote: false, content: '', savedAt: null } },
  { ...facts, read: { kind: 'error' } },
  { ...facts, read: { kind: 'pending' } },
] as const

/**
 * Each entry is spread after the default props and so overrides them; placed before them, its
 * value and isSaving would be lost.
 */
const editors = [
  { isDirty: true },
  { isDirty: false, isSaving: true },
  { isDirty: false, saveFailed: true },
  { isDirty: false, justSaved: true },
  { isDirty: true, value: '' },
  { isDirty: true, value: '满'.repeat(1000) },
]

const nothing = () => {}

export default function NotesShowcase() {
  return (
    <div className="flex flex-wrap items-start gap-4">
      {views.map((view) => (
        <div key={JSON.stringify(view)} className={contentPopoverSurfaceClass('note')}>
          <NoteView
            available={resolveNoteAvailability(view)}
            saving={false}
            onEdit={nothing}
            onRetry={nothing}
            onRetrySave={nothing}
          />
        </div>
      ))}
      {editors.map((state) => (
        <div key={JSON.stringify(state)} className={contentPopoverSurfaceClass('note')}>
          <NoteEditor
            value={text}
            isSaving={false}
            onChange={nothing}
            onSave={nothing}
            onDiscard={nothing}
            ariaLabel="笔记内容"
            {...state}
          />
        </div>
      ))}
    </div>
  )
}
