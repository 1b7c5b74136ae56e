/*
 * Draws the practice session of a book for the mode it is given. The book comes from the path, the
 * side and intent from the search, and the review gate is enabled only for the `review` side.
 */
import { useNavigate, useParams, useSearch } from '@tanstack/react-router'
import { ReviewRouteGate } from '@/ui/day/rounds/ReviewRouteGate'
import type { PagedPractice } from '@/ui/practice/entry-dialog/paged-practice'
import { PracticeModeSessionGate } from '@/ui/practice/gate/PracticeModeSessionGate'

/** Speed and rage practice differ in nothing but their mode. */
export function PagedPracticeRoute({ mode }: { readonly mode: PagedPractice }) {
  // For `rage` this gives `/_app/learn/rage/$bookId`, which must match a route's id; `as const`
  // keeps the type narrow enough for the router.
  const from = `/_app/learn/${mode}/$bookId` as const
  const { bookId } = useParams({ from })
  const { open, side, record_intent } = useSearch({ from })
  const navigate = useNavigate()
  return (
    <ReviewRouteGate bookId={bookId} enabled={side === 'review'}>
      {(onReviewLocked) => (
        <PracticeModeSessionGate
          key={`${bookId} ${side}`}
          bookId={bookId}
          mode={mode}
          recordIntent={record_intent}
          onReviewLocked={onReviewLocked}
          onRecordOpened={() => {
            // The new search leaves out `open`, so a reload does not ask for it again, and
            // `replace` adds no step to go back to.
            if (!open) return
            void navigate({
              to: `/learn/${mode}/$bookId`,
              params: { bookId },
              search: { side, record_intent },
              replace: true,
            })
          }}
        />
      )}
    </ReviewRouteGate>
  )
}
