import type { ReactNode } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { MarkContextProvider } from '@/ui/word/links/mark-context'
import {
  ChainContextBookProvider,
  ExampleScopeBookProvider,
  SessionWordReadProvider,
} from '@/ui/word/links/reading-contexts'
import { type MarkEntry, type MarkHost, useSessionMarkEntry } from './mark-entry'

interface WordContextsProps {
  readonly bookId: string
  readonly markEntry: MarkEntry
  readonly markHost: MarkHost
  /** Null while the word may not be read aloud. */
  readonly read: (() => void) | null
  /** Words of many books at once bring examples of their own. */
  readonly hasExamplesOfBook: boolean
  readonly children: ReactNode
}

/** What the texts and links inside have to know of the session. */
export function WordContexts({
  bookId,
  markEntry,
  markHost,
  read,
  hasExamplesOfBook,
  children,
}: WordContextsProps) {
  const book = isUuid(bookId) ? bookId : null
  return (
    <SessionWordReadProvider value={read}>
      <MarkContextProvider value={useSessionMarkEntry(markEntry, book, markHost)}>
        <ChainContextBookProvider bookId={book}>
          <ExampleScopeBookProvider bookId={hasExamplesOfBook ? book : null}>
            {children}
          </ExampleScopeBookProvider>
        </ChainContextBookProvider>
      </MarkContextProvider>
    </SessionWordReadProvider>
  )
}
