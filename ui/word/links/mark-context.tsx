import { createContext, type ReactNode, useContext, useMemo } from 'react'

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

const noBook: CapturedMarkContext = { context: { entry_context: 'no_book' } }

const Context = createContext(noBook)

export const useMarkContext = (): CapturedMarkContext => useContext(Context)

interface MarkContextProviderProps {
  /** Without it the one around holds on. */
  readonly value?: MarkEntryContext | undefined
  readonly children: ReactNode
}

export function MarkContextProvider({ value, children }: MarkContextProviderProps) {
  const around = useMarkContext().context
  const context = value ?? around
  return <Context value={useMemo(() => ({ context }), [context])}>{children}</Context>
}

interface CapturedMarkContextProviderProps {
  readonly captured: CapturedMarkContext | null | undefined
  readonly children: ReactNode
}

/** Sets marks as from where the popover around was opened. */
export function CapturedMarkContextProvider({ captured, children }: CapturedMarkContextProviderProps) {
  return <Context value={captured ?? noBook}>{children}</Context>
}
