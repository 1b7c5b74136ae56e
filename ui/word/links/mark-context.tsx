// NOT BUILT
import { createContext, type ReactNode, useContext } from 'react'

/** From where a mark is set. It travels with every write of a mark. */
export interface MarkEntryContext {
  readonly entry_context: 'no_book' | 'preview' | 'book_session' | 'root_page'
  readonly book_id?: string | null | undefined
  readonly session_record_id?: string | undefined
  readonly day_attempt_id?: string | undefined
}

/** A popover keeps the whole of it when it opens. */
export interface CapturedMarkContext {
  readonly context: MarkEntryContext
}

const Context = createContext<CapturedMarkContext>({ context: { entry_context: 'no_book' } })

export function MarkContextProvider({ children }: { value?: MarkEntryContext; children: ReactNode }) {
  return children
}

export const useMarkContext = (): CapturedMarkContext => useContext(Context)
