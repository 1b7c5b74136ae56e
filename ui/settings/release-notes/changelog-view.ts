import { findReleaseNote, normalizeNoteVersion, type ReleaseNote } from './release-note'

/** What the dialog shows of its notes, whose first is the newest. */
export type ChangelogView =
  | { readonly mode: 'latest' }
  | {
      readonly mode: 'history'
      /** The note that the learner comes from. */
      readonly readVersion: string | undefined
    }
  | { readonly mode: 'detail'; readonly version: string }

type Mode = ChangelogView['mode']
type Notes = readonly ReleaseNote[]

export function firstView(notes: Notes, version: string | undefined): ChangelogView {
  return version && findReleaseNote(notes, version) ? { mode: 'detail', version } : { mode: 'latest' }
}

export function displayedNote(notes: Notes, view: ChangelogView): ReleaseNote | undefined {
  return (view.mode === 'detail' && findReleaseNote(notes, view.version)) || notes[0]
}

const order: Readonly<Record<Mode, number>> = { latest: 0, history: 1, detail: 2 }

/** 1 for a step into the notes, -1 for one back. */
export const stepDirection = (from: Mode, to: Mode) => (order[to] >= order[from] ? 1 : -1)

/** What the link to the history is called; none where it leads nowhere. */
export function historyLink([newest, ...older]: Notes, view: ChangelogView): string | undefined {
  if (view.mode === 'history') return undefined
  const isOlder =
    view.mode === 'detail' &&
    newest !== undefined &&
    normalizeNoteVersion(view.version) !== normalizeNoteVersion(newest.version)
  if (isOlder) return '返回列表'
  return older.length > 0 ? '历史更新' : undefined
}

export const MIN_BODY_ROOM = 280
const maxHeights: Readonly<Record<Mode, number>> = { latest: 470, detail: 470, history: 390 }

/** How much room a body of this height gets, in pixels; more of it scrolls. */
export function bodyRoom(mode: Mode, height: number): number {
  return Math.max(MIN_BODY_ROOM, Math.ceil(Math.min(height, maxHeights[mode])))
}
