import { createContext, type RefCallback, useContext } from 'react'
import type { NoteAvailability } from './note-availability'
import type { NoteTarget } from './note-target'

/** What a host gives to the title and the buttons inside it. */
export interface NoteHostContextValue {
  readonly hostId: string
  readonly isOpen: boolean
  open(): void
  toggle(): void
  close(): void
  /** Whether the note keys act on this note right now. */
  ownsKeyboard(): boolean
  /** Takes the title, beside which the note opens. */
  readonly anchorRef: RefCallback<Element>
  readonly available: NoteAvailability
  readonly target: NoteTarget
}

export const NoteHostContext = createContext<NoteHostContextValue | null>(null)

/** Null outside any host. */
export const useNoteHostContext = () => useContext(NoteHostContext)
