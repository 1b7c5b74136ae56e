import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { Book, BookProgressItem } from './book'

const BOOKS = '/api/v1/user/books'

export const bookPath = (bookId: string) => `${BOOKS}/${encodeURIComponent(bookId)}`

const BookList = z.object({ books: z.array(Book) })
const BookProgressList = z.object({ items: z.array(BookProgressItem) })
const SelectedBook = z.object({ book_id: z.string() })

export async function fetchBooks(): Promise<readonly Book[]> {
  return BookList.parse(unwrapEnvelopeData(await apiRequest(BOOKS), '获取词书列表')).books
}

export async function fetchBooksProgress(): Promise<readonly BookProgressItem[]> {
  const answer = await apiRequest(`${BOOKS}/progress`)
  return BookProgressList.parse(unwrapEnvelopeData(answer, '获取词书学习进度')).items
}

/** Gives the id of the book that is the active one now. */
export async function selectBook(bookId: string): Promise<string> {
  const answer = await apiRequest(`${bookPath(bookId)}/select`, { method: 'POST' })
  return SelectedBook.parse(unwrapEnvelopeData(answer, '选择词书')).book_id
}
