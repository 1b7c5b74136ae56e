import { answerObject, z } from '@/shared/contracts/content/schema'

/** A word book as the list shows it. */
export const Book = answerObject({
  id: z.string(),
  name: z.string(),
  /** The exam it prepares for; none for a general book. */
  target_exam: z.string().nullable(),
  total_words: z.number(),
  lifecycle_status: z.string(),
  expected_launch_at: z.string().optional(),
  /** True on the one book that the learner studies. */
  is_active: z.boolean(),
})
export type Book = z.infer<typeof Book>

export const BookList = answerObject({ books: z.array(Book) })

export const BookProgressItem = answerObject({
  book_id: z.string(),
  learned_word_count: z.number(),
  studied_day_count: z.number(),
  /** "YYYY-MM-DD", null when the book was never studied. */
  last_studied_date: z.string().nullable(),
})
export type BookProgressItem = z.infer<typeof BookProgressItem>

export const BookProgressList = answerObject({ items: z.array(BookProgressItem) })

/** The book that is the active one now. */
export const SelectedBook = answerObject({ book_id: z.string() })
