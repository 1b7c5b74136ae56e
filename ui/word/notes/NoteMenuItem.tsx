/*
 * Draws the menu item for a note, marked as its host's entry. Unlike the button it only opens:
 * choosing it never sends a close.
 */
import { NoteIcon } from '@/ui/kit/icons/icons'
import { DropdownMenuItem } from '@/ui/kit/popups/dropdown-menu'
import { NoteUnsavedDot } from './NoteUnsavedDot'
import { useNoteEntry } from './use-note-entry'

/** Opens the note of the host around it from a menu. */
export function NoteMenuItem() {
  const entry = useNoteEntry()
  // Without an entry the menu simply lacks this item.
  if (!entry) return null
  const { host, hasNote, localOnly, actionLabel, ariaLabel } = entry
  return (
    <DropdownMenuItem aria-label={ariaLabel} data-note-entry={host.hostId} onClick={host.open}>
      <NoteIcon filled={hasNote} />
      {actionLabel}
      {localOnly && <NoteUnsavedDot className="ms-auto" />}
    </DropdownMenuItem>
  )
}
