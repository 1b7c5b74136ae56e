import { id, withRules, z } from '@/shared/contracts/content/schema'

const MOST_REFERENCE_BOOKS = 50

/** The books whose words are left out of this book's sessions; repeated ones count and come out once. */
export const BookScopeRequest = withRules(
  z.strictObject({ reference_book_ids: z.array(id).transform((ids) => [...new Set(ids)]) }),
  (body, report) => {
    if (body.reference_book_ids.length > MOST_REFERENCE_BOOKS) {
      report(['reference_book_ids'], 'reference_book_ids 去重后不能超过 50 本')
    }
  },
)
export type BookScopeRequest = z.infer<typeof BookScopeRequest>
