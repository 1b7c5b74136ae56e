import { toast } from 'sonner'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

const BOOK_NEEDED = 'book-needed'

const chooseBook = {
  label: bookSelectionCopy.select,
  onClick: () => useBookSelectionStore.getState().setStageOpen(true),
}

/** Tells a learner without a book that one has to be chosen first, and leads to them. */
export function showBookNeeded(title: string, description?: string): void {
  showErrorToast(title, { id: BOOK_NEEDED, description, action: chooseBook })
}

/** Once there is a book, however the learner came to it. */
export function takeBackBookNeeded(): void {
  toast.dismiss(BOOK_NEEDED)
}
