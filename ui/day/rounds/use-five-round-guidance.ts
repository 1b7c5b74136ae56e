/*
 * Keeps the guidance record in the query cache and acknowledges rounds before the server has
 * answered. acknowledgeIntro notes the round in a ref, stops a running read, writes the expected
 * record to the cache and then sends it. A success puts the server's answer in its place, a
 * failure has the record read again. shouldAutoShow asks both the record and the ref, so a refused
 * acknowledgement doesn't bring the round back on this screen.
 */
import { queryOptions, useIsMutating, useMutation, useQuery, useQueryClient } from '@tanstack/react-query'
import { useCallback, useRef } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { acknowledgeFiveStepGuidance, fetchFiveStepGuidance, GUIDE_VERSION } from './guidance-requests'
import { needsIntroduction, withRoundSeen } from './guidance-rules'

const guidanceQuery = queryOptions({
  queryKey: queryKeys.fiveStepReviewGuidance(),
  queryFn: fetchFiveStepGuidance,
  meta: silentQueryMeta,
})
const mutationKey = appendKey(guidanceQuery.queryKey, 'acknowledge')

/** Which review rounds are still to be introduced to the learner. */
export function useFiveRoundGuidance() {
  const client = useQueryClient()
  const acknowledging = useIsMutating({ mutationKey }) > 0
  // A read sent during an acknowledgement could answer without the new round and overwrite it.
  const { data: guidance, isLoading } = useQuery({ ...guidanceQuery, enabled: !acknowledging })
  /** On this screen; the server may not know of them yet, or never. */
  const acknowledged = useRef<ReadonlySet<ReviewRound>>(new Set())

  const { mutate } = useMutation({
    mutationKey,
    scope: { id: 'five-step-review-guidance-acknowledge' },
    meta: silentQueryMeta,
    mutationFn: acknowledgeFiveStepGuidance,
    // The mutation still counts itself here. With R1 and R2 queued, R1's answer finds 2 and is
    // dropped; R2's finds 1 and is kept.
    onSuccess(answer) {
      // An answer given before the next acknowledgement would take that one back.
      if (client.isMutating({ mutationKey }) <= 1) client.setQueryData(guidanceQuery.queryKey, answer)
    },
    onError: () => client.invalidateQueries({ queryKey: guidanceQuery.queryKey, exact: true }),
  })

  const shouldAutoShow = useCallback(
    (round: ReviewRound) =>
      guidance !== undefined && !acknowledged.current.has(round) && needsIntroduction(guidance, round),
    [guidance],
  )

  // Needs a record in the cache and throws before changing anything when there is none.
  async function acknowledgeIntro(round: ReviewRound, suppress: boolean): Promise<void> {
    const known = client.getQueryData(guidanceQuery.queryKey)
    if (!known) throw new Error('五轮说明引导尚未就绪')
    acknowledged.current = new Set([...acknowledged.current, round])
    // A read already under way would otherwise land after the record written below and undo it.
    await client.cancelQueries({ queryKey: guidanceQuery.queryKey, exact: true })
    client.setQueryData(guidanceQuery.queryKey, withRoundSeen(known, round, suppress))
    mutate({ round, guide_version: GUIDE_VERSION, suppress_future: suppress })
  }

  return {
    ready: guidance !== undefined,
    loading: isLoading,
    acknowledging,
    shouldAutoShow,
    acknowledgeIntro,
  }
}
