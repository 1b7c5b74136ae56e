/*
 * Works out from a book's fields, and the id of the active book, what the screens say about it;
 * nothing here reads or changes state.
 */
import type { Book } from '@/shared/contracts/books/book'

/**
 * The first marked book wins; a list that is not loaded, or has no marked book, gives null.
 */
export function findActiveBook(books: readonly Book[] | undefined): Book | null {
  return books?.find((book) => book.is_active) ?? null
}

export function isBookComingSoon({ lifecycle_status }: Pick<Book, 'lifecycle_status'>): boolean {
  return lifecycle_status === 'preparing' || lifecycle_status === 'presale'
}

/** For a book that is still to come. */
export function lifecycleLabel(status: string): string {
  return status === 'presale' ? '预售中' : '整理中'
}

const examLabels: ReadonlyMap<string, string> = new Map([
  ['gaokao', '高考'],
  ['cet4', '大学英语四级'],
  ['cet6', '大学英语六级'],
  ['kaoyan', '考研'],
  ['toefl', '托福'],
  ['ielts', '雅思'],
  ['oral', '口语'],
])

/**
 * A known tag gets its label, an unknown one such as 'sat' becomes 'SAT', and null or an empty tag
 * gets the general label.
 */
export function examTagLabel(tag: string | null | undefined): string {
  return tag ? (examLabels.get(tag) ?? tag.toUpperCase()) : '通用'
}

export type BookSelectionState = 'coming_soon' | 'selected' | 'available'

export function bookSelectionState(book: Book, activeBookId: string | null | undefined): BookSelectionState {
  // Comes first, so a book still to come is never shown as selected, even if its id is the active
  // one.
  if (isBookComingSoon(book)) return 'coming_soon'
  return book.id === activeBookId ? 'selected' : 'available'
}

export function bookSelectionBadge(state: BookSelectionState): 'current' | null {
  return state === 'selected' ? 'current' : null
}
