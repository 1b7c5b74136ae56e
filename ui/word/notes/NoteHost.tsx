// NOT BUILT
import type { ReactNode } from 'react'
import type { NoteTarget } from './note-target'

interface NoteHostProps {
  readonly target: NoteTarget
  /** The title itself is hidden. */
  readonly titleConcealed?: boolean
  readonly children: ReactNode
}

/** Gives the title and the actions inside one note. */
export function NoteHost({ children }: NoteHostProps) {
  return children
}
