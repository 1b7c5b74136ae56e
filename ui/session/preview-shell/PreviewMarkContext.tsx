import { type ReactNode, useMemo } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { MarkContextProvider, type MarkEntryContext } from '@/ui/word/links/mark-context'

interface PreviewMarkContextProps {
  /** As the address has it. */
  readonly bookId: string
  readonly children: ReactNode
}

/** Marks that are set within come from the preview of a book, or from no book where the address names no real one. */
export function PreviewMarkContext({ bookId, children }: PreviewMarkContextProps) {
  const context = useMemo(
    (): MarkEntryContext =>
      isUuid(bookId) ? { entry_context: 'preview', book_id: bookId } : { entry_context: 'no_book' },
    [bookId],
  )
  return <MarkContextProvider value={context}>{children}</MarkContextProvider>
}
