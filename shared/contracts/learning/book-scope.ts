import { answerObject, id, withRules, z } from '@/shared/contracts/content/schema'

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

/** A book whose words may be left out of this one. */
export const ScopeCandidate = answerObject({
  book_id: z.string(),
  name: z.string(),
  selected: z.boolean(),
  /** An `expired` book can be taken out, but not in. */
  state: z.string(),
  /** Words that both books have. */
  overlap_count: z.number().nullable(),
})
export type ScopeCandidate = z.infer<typeof ScopeCandidate>

/** Which other books already cover words of this one, and what that means for the learner right now. */
export const BookScope = answerObject({
  candidates: z.array(ScopeCandidate),
  exempt_total: z.number(),
  latest_change_at: z.string().nullable(),
  /** There until the next new session has begun. */
  new_session_notice: answerObject({ exempt_total: z.number() }).nullable(),
  /** There once the review side opened while words were left out. */
  promotion_notice: answerObject({
    unlocked_at: z.string(),
    exempt_total: z.number(),
    reference_names: z.array(z.string()),
  }).nullable(),
})
export type BookScope = z.infer<typeof BookScope>
