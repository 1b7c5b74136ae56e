/*
 * Draws the `fsrs` practice of one book behind the review gate, with the judgment list as a second
 * view of the same address. The search key `view` decides which one shows, and the session asks
 * for the list by navigating.
 */
import { useNavigate, useParams, useSearch } from '@tanstack/react-router'
import { ReviewRouteGate } from '@/ui/day/rounds/ReviewRouteGate'
import { PracticeModeSessionGate } from '@/ui/practice/gate/PracticeModeSessionGate'
import { SmartReviewJudgmentListPage } from '@/ui/practice/gate/SmartReviewJudgmentListPage'
import { KeptScreen } from '@/ui/session/wrapup/KeptScreen'

/**
 * `_app` is the frame's id and no part of the address, so `useNavigate` below names the path
 * without it.
 */
const from = '/_app/learn/fsrs/$bookId'

export function FsrsPracticeRoute() {
  const { bookId } = useParams({ from })
  const { record_intent, view } = useSearch({ from })
  const navigate = useNavigate({ from: '/learn/fsrs/$bookId' })
  const isListShown = view === 'judgment-list'
  // The key on `KeptScreen` gives another book a fresh session instead of the state of the last
  // one.
  return (
    <ReviewRouteGate bookId={bookId}>
      {(onReviewLocked) => (
        <>
          <KeptScreen key={bookId} isShown={!isListShown}>
            <PracticeModeSessionGate
              bookId={bookId}
              mode="fsrs"
              recordIntent={record_intent}
              onReviewLocked={onReviewLocked}
              onOpenJudgmentList={() => void navigate({ search: { view: 'judgment-list' } })}
            />
          </KeptScreen>
          {isListShown && <SmartReviewJudgmentListPage bookId={bookId} />}
        </>
      )}
    </ReviewRouteGate>
  )
}
