/*
 * Gathers the words of a practice session and holds them still while the learner goes through
 * them. The query is disabled, and its `refetch` is handed to the confirmation, which learns from
 * here when the filters and, for rage, the daily figure are known. For rage the query first gets
 * the config and uses what remains today as the number of words to read. A failed config is
 * reported as a failed confirmation.
 */
import { useQuery } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { CandidatePage, RageConfig } from '@/shared/contracts/learning/practice'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import type { LoadSkippedPage } from '@/ui/session/skipped/skipped-list'
import { fetchAllCandidates } from './fetch-all-candidates'
import { rageConfigQuery } from './rage-config'
import { candidateParams, skippedCandidates } from './skip-report'
import { type FreshConfirmationStatus, useFreshQueueConfirmation } from './use-fresh-queue-confirmation'
import { usePracticeFilterParams } from './use-practice-filters'
import { useRageConfig } from './use-rage-config'

interface PracticeCandidatesOptions {
  readonly bookId: string
  readonly mode: PracticeMode
  readonly side: Side
  readonly enabled: boolean
}

interface PracticeCandidates {
  readonly candidates: CandidatePage | undefined
  readonly hideDone: boolean
  readonly hideDoneLoading: boolean
  readonly rageConfig: RageConfig | undefined
  readonly rageConfigLoading: boolean
  readonly candidatesConfirmation: FreshConfirmationStatus
  readonly candidatesConfirmationError: Error | null
  /** True when the words were read anew. */
  readonly confirmFreshCandidates: () => Promise<boolean>
  readonly loadSkippedPage: LoadSkippedPage
}

/** The words of a rage or speed session, read to the last page. Not applicable to smart review. */
export function usePracticeCandidates({
  bookId,
  mode,
  side,
  enabled,
}: PracticeCandidatesOptions): PracticeCandidates {
  // Smart review still runs these hooks, but is marked as not applicable and reports no rage
  // failure.
  const applicable = enabled && mode !== 'fsrs'
  const isRage = mode === 'rage'
  const { hideDone, isLoading: hideDoneLoading, filterParams } = usePracticeFilterParams(mode)
  const rage = useRageConfig({ bookId, side, enabled: enabled && isRage })
  // A config that is being read again counts as unknown, so no confirmation starts on a figure
  // about to change.
  const isRageKnown = rage.config !== undefined && !rage.isFetching

  const asked = { bookId, side, filterParams }
  const queryKey = appendKey(queryKeys.learningCandidates(), bookId, mode, side, filterParams)
  const { data, error, isError, refetch } = useQuery({
    queryKey,
    async queryFn({ client, signal }) {
      // The pool has the same fields as the one `useRagePool` builds, which has no order. With
      // equal values both arrive at the same cached config.
      const { order: _, ...pool } = filterParams
      // `fetchQuery` takes the cached config while it is fresh and otherwise waits for the server.
      // With 12 words remaining today the count is 12; in speed mode it is undefined. If the
      // config can't be read, this throws and the candidates fail with it.
      const config = isRage ? await client.fetchQuery(rageConfigQuery({ bookId, side, pool })) : null
      return fetchAllCandidates(candidateParams(asked), { count: config?.remaining_today, signal })
    },
    // Only a confirmation reads them: words that are being gone through must not change by themselves.
    enabled: false,
    meta: contentQueryMeta,
  })
  const confirmation = useFreshQueueConfirmation(
    { queryKey, isError, refetch },
    { applicable, readyToConfirm: !hideDoneLoading && (!isRage || isRageKnown) },
  )
  // Without a config `readyToConfirm` stays false, so the failure has to be shown from here. A
  // config that is still at hand after a failed refetch doesn't count as a failure.
  const rageFailure = applicable && isRage && !rage.config && !rage.isLoading ? rage.error : null

  return {
    candidates: data,
    hideDone,
    hideDoneLoading,
    rageConfig: rage.config,
    rageConfigLoading: rage.isLoading,
    candidatesConfirmation: rageFailure ? 'failed' : confirmation.status,
    candidatesConfirmationError: rageFailure ?? error,
    confirmFreshCandidates: confirmation.confirm,
    loadSkippedPage: skippedCandidates(asked),
  }
}
