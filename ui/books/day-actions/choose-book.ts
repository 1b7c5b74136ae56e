import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'

/** The way out that a message offers to a learner without a book. */
export const chooseBook = {
  label: bookSelectionCopy.select,
  onClick: () => useBookSelectionStore.getState().setStageOpen(true),
}
