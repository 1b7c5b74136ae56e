/*
 * Opens a Day for reading, taking the book, mode and Day from the path and the order and intent
 * from the search.
 */
import { useParams, useSearch } from '@tanstack/react-router'
import { PlannedDayBrowsePage } from '@/ui/day/browse/PlannedDayBrowsePage'
import { ReviewRouteGate } from '@/ui/day/rounds/ReviewRouteGate'
import { useStartIntentOnce } from '@/ui/session/plans/use-start-intent-once'

const from = '/_app/learn/browse/$bookId/$mode/$dayNumber'

export function PlannedDayBrowseRoute() {
  const { bookId, mode, dayNumber } = useParams({ from })
  const search = useSearch({ from })
  const intent = useStartIntentOnce(search.intent)
  // Any mode other than `review` counts as `study`, so an unknown word in the address still opens
  // the page, with the gate not enabled.
  const side = mode === 'review' ? 'review' : 'study'
  return (
    <ReviewRouteGate bookId={bookId} enabled={side === 'review'}>
      <PlannedDayBrowsePage
        bookId={bookId}
        mode={side}
        dayNumber={dayNumber}
        reviewQueueOrder={search.review_queue_order}
        intent={intent}
      />
    </ReviewRouteGate>
  )
}
