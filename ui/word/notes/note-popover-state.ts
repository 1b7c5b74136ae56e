import type { NoteAvailability } from './note-availability'

export type NotePopoverState =
  | 'closed'
  /** Shown because the pointer rests on the title. */
  | 'hover'
  /** Says only that there is a note. */
  | 'hint'
  /** Stays until the learner closes it. */
  | 'pinned'
  | 'editing'

export type NotePopoverEvent =
  | 'hover'
  | 'leave'
  | 'button'
  /** The learner pressed the text, or the button below it. */
  | 'activate'
  | 'viewKey'
  | 'editKey'
  | 'revealed'
  | 'availabilityChanged'
  | 'escape'
  | 'close'
  | 'outside'
  | 'targetChanged'

export function nextNotePopoverState(
  state: NotePopoverState,
  event: NotePopoverEvent,
  { hover, canView, canEdit, unsavedDraft }: NoteAvailability,
): NotePopoverState {
  const edited = canEdit ? 'editing' : state
  const pinned = canView ? 'pinned' : state
  const isShown = state === 'hover' || state === 'pinned'

  switch (event) {
    case 'hover':
      if (state !== 'closed' || hover === 'none') return state
      return hover === 'view' ? 'hover' : 'hint'
    case 'leave':
      return state === 'pinned' || state === 'editing' ? state : 'closed'
    case 'button':
      if (state === 'pinned' || state === 'editing') return state
      return unsavedDraft && canEdit ? 'editing' : pinned
    case 'activate':
      return isShown ? edited : state
    case 'viewKey':
      if (state === 'editing') return state
      return isShown ? 'closed' : pinned
    case 'editKey':
      return state === 'closed' && !canEdit ? pinned : edited
    case 'revealed':
      return state === 'hint' ? 'closed' : state
    case 'availabilityChanged':
      // The learner has to recall the word again: its note must not stay in sight.
      if (!canView && (isShown || state === 'editing')) return 'closed'
      return state === 'editing' && !canEdit ? 'pinned' : state
    default:
      return 'closed'
  }
}
