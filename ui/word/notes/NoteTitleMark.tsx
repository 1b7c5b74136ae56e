// NOT BUILT
import type { ReactNode } from 'react'

interface TitleProps {
  readonly children: ReactNode
}

/** A title that shows whether there is a note, and the note when one hovers. */
export const NoteTitleMark = ({ children }: TitleProps) => children

/** The same for a centred title, which stays centred either way. */
export const NoteTitleMarkSlot = ({ children }: TitleProps) => children
