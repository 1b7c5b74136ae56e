/*
 * Turns the address of a planned Day into the props of its page. Whatever mode the address has,
 * other than 'review', becomes 'study', and the gate around the page is enabled for the review
 * side only.
 */
import { useParams, useSearch } from '@tanstack/react-router'
import { ReviewRouteGate } from '@/ui/day/rounds/ReviewRouteGate'
import { StudyModePageContent } from './StudyModePageContent'

const from = '/_app/learn/$mode/$bookId/$dayNumber'

export function PlannedDayRoute() {
  const { bookId, mode, dayNumber } = useParams({ from })
  const search = useSearch({ from })
  const side = mode === 'review' ? 'review' : 'study'
  return (
    <ReviewRouteGate bookId={bookId} enabled={side === 'review'}>
      <StudyModePageContent
        bookId={bookId}
        mode={side}
        dayNumber={dayNumber}
        reviewQueueOrder={search.review_queue_order}
        passMethod={search.pass_method}
        intent={search.intent}
      />
    </ReviewRouteGate>
  )
}
