import { useSessionRecordPeek } from '@/ui/session/endpoints/session-record-queries'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { usePracticeSessionRecordRequest } from '@/ui/session/records/use-practice-record-request'
import { useAlignPlanWithRecord } from '@/ui/session/records/use-record-alignment'
import { useSessionOpening } from '@/ui/session/records/use-session-opening'

interface ReviewOpeningOptions {
  readonly bookId: string
  /** Past today's target a session always begins anew. */
  readonly beyondTarget: boolean
  readonly recordIntent: RecordIntent | undefined
}

/** What starting smart review would do: go on with a session, or begin one. */
export function useReviewOpening({ bookId, beyondTarget, recordIntent }: ReviewOpeningOptions) {
  const ownRequest = usePracticeSessionRecordRequest({ mode: 'fsrs', bookId, side: 'review' })
  const request = beyondTarget ? null : ownRequest
  const align = useAlignPlanWithRecord('fsrs')
  const opening = useSessionOpening(request, beyondTarget ? undefined : recordIntent, align)
  // What was read before the last session says nothing of now.
  const { isFetchedAfterMount } = useSessionRecordPeek(request)
  return { opening, isKnown: beyondTarget || isFetchedAfterMount }
}
