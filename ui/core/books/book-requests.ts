/*
 * Holds the requests about a learner's books; the answers go through `apiData` with their
 * contract, and callers get the list or id inside rather than the whole answer.
 */
import {
  type Book,
  BookList,
  type BookProgressItem,
  BookProgressList,
  SelectedBook,
} from '@/shared/contracts/books/book'
import { apiData } from '@/ui/core/api/api-data'

const BOOKS = '/api/v1/user/books'

/**
 * Encoding keeps an id within one segment of the path: 'a/b' becomes 'a%2Fb'.
 */
export const bookPath = (bookId: string) => `${BOOKS}/${encodeURIComponent(bookId)}`

export async function fetchBooks(): Promise<readonly Book[]> {
  return (await apiData(BookList, '获取词书列表', BOOKS)).books
}

export async function fetchBooksProgress(): Promise<readonly BookProgressItem[]> {
  return (await apiData(BookProgressList, '获取词书学习进度', `${BOOKS}/progress`)).items
}

/** Gives the id of the book that is the active one now. */
export async function selectBook(bookId: string): Promise<string> {
  const path = `${bookPath(bookId)}/select`
  return (await apiData(SelectedBook, '选择词书', path, { method: 'POST' })).book_id
}
