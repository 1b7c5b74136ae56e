/*
 * Turns a record of an earlier session into the route that continues or restarts it. The kind of
 * session picks the page, and the record's id and the intent travel along in the search. Where the
 * book or Day needed for the address is missing, it falls back to the book plan on the record's
 * side, without any intent.
 */
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { dayPreviewRoute } from '@/ui/session/records/day-preview-route'
import { practiceRoute } from '@/ui/session/records/practice-route'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import type { RouteTarget } from '@/ui/session/records/route-target'

/** The page from which an earlier session is gone on with, or begun anew. */
export function studyRecordTarget(
  { id, source, side, book_id, day_number }: SessionRecord,
  intent: RecordIntent['intent'],
  chosenAt?: number,
): RouteTarget {
  const record_intent: RecordIntent = { id, intent, chosen_at: chosenAt }
  const bookPlan: RouteTarget = { to: '/book-plan', search: { mode: side } }
  switch (source.mode) {
    case 'rage':
    case 'speed':
      return practiceRoute(source.mode, source.book_id, { side, record_intent })
    case 'fsrs':
      if (source.book_id === null) return bookPlan
      return {
        to: '/learn/fsrs/$bookId',
        params: { bookId: source.book_id },
        search: { record_intent },
      }
    case 'vocabulary':
      return { to: '/vocabulary/batch-study', search: { record_intent } }
    case 'recap': {
      const { entry } = source
      // The stage of the recap entry wins over the record's side: an assault with stage 'review'
      // opens as 'review' even if the side is 'study'.
      const search = { book_id: source.book_id, mode: entry.stage ?? side, record_intent }
      if (entry.kind === 'sweep') return { to: '/recap/sweep', search }
      return { to: '/recap/assault/$dayId', params: { dayId: entry.day_id }, search }
    }
    case 'planned':
    case 'rebrowse':
      // Both parts of the preview address come from the record itself, not from its source, so
      // either one being null leaves no Day to open.
      if (book_id === null || day_number === null) return bookPlan
      return dayPreviewRoute({
        bookId: book_id,
        mode: side,
        dayNumber: day_number,
        recordIntent: record_intent,
      })
  }
}
