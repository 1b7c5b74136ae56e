import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { JudgmentListPage } from '@/ui/practice/unjudged/JudgmentListPage'

/** The words never judged, as smart review leads to them. */
export function SmartReviewJudgmentListPage({ bookId }: { readonly bookId: string }) {
  const client = useQueryClient()
  useEffect(
    () => () => {
      // What was judged here is due otherwise now, and no longer to be judged.
      void client.invalidateQueries({ queryKey: queryKeys.fsrsReviewQueueRoot() })
      void client.invalidateQueries({ queryKey: queryKeys.judgmentListRoot() })
    },
    [client],
  )
  const pageRef = useRef<HTMLDivElement>(null)
  // The path stays the same, so the frame doesn't bring the focus along.
  useEffect(() => pageRef.current?.focus({ preventScroll: true }), [])
  return (
    <div ref={pageRef} tabIndex={-1} className="size-full outline-none">
      <JudgmentListPage bookId={bookId} source="smart_review_list" />
    </div>
  )
}
