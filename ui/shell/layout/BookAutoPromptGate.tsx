/*
 * Turns two reads and the state of the picker into one decision, then acts on it: the effects open
 * the picker and remember that they did, and the notice gets its permission as a prop.
 */
import { useEffect, useState } from 'react'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { useActiveBook, useBooks } from '@/ui/core/books/books-query'
import { OsSupportNotice } from '@/ui/shell/notices/OsSupportNotice'
import { decideBookAutoPrompt, presenceOf } from './book-auto-prompt'

/** Opens the book picker for a learner without a book, and lets the notice about the system in after it. */
export function BookAutoPromptGate() {
  const { stageOpen, setStageOpen } = useBookSelectionStore()
  const [alreadyPrompted, setAlreadyPrompted] = useState(false)
  const active = useActiveBook()
  const books = useBooks()
  const activeBook = presenceOf(active, Boolean(active.data))
  const { promptBookSelection, osSupportNoticeAllowed } = decideBookAutoPrompt({
    activeBook,
    books: presenceOf(books, Boolean(books.data?.length)),
    alreadyPrompted,
    bookStageOpen: stageOpen,
  })

  useEffect(() => {
    // A book that becomes active ends the round, so losing it later leads to a new question.
    if (activeBook === 'present') setAlreadyPrompted(false)
  }, [activeBook])
  useEffect(() => {
    if (!promptBookSelection) return
    // Remembered as the picker opens, so closing it without a choice doesn't open it again.
    setAlreadyPrompted(true)
    setStageOpen(true)
  }, [promptBookSelection, setStageOpen])

  return <OsSupportNotice allowed={osSupportNoticeAllowed} />
}
