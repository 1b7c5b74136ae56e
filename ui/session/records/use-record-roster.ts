/*
 * Reads a record's words through a query kept per session and record, and turns its state into a
 * `RecordRoster`. Smart review reads from the review queue, the other modes from the candidates,
 * and both answers pass through `rosterOf`. `refresh` and the `retry` of a failed roster are the
 * same function.
 */
import { skipToken, useQuery, useQueryClient } from '@tanstack/react-query'
import { useMemo } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { CandidatePage } from '@/shared/contracts/learning/practice'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { fetchFsrsReviewQueue } from '@/ui/session/endpoints/practice'
import { SESSION_RECORD_QUERY_KEYS } from '@/ui/session/endpoints/session-record-queries'
import { fetchOpeningSkipped } from '@/ui/session/endpoints/session-records'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { fetchAllCandidates } from '@/ui/session/queues/fetch-all-candidates'
import { useFsrsDailyLimits } from '@/ui/session/review-settings/daily-limits'
import { useSkipOtherModesToday } from '@/ui/session/review-settings/local-flags'
import type { SessionPoolWord } from '@/ui/session/skipped/session-word-source'
import type { RecordRoster } from './source-decision'

interface RecordRosterOptions {
  readonly mode: PracticeMode
  readonly bookId: string
  readonly side: Side
  readonly sessionKey: string
  readonly recordId: string | null
  readonly enabled: boolean
}

interface RosterAnswer extends Pick<CandidatePage, 'session_record' | 'skipped_counts'> {
  readonly words: readonly SessionPoolWord[]
}

/** Reads the words that a session record has fixed; `refresh` reads them anew. */
export function useRecordRoster({ mode, bookId, side, sessionKey, recordId, enabled }: RecordRosterOptions): {
  readonly roster: RecordRoster
  readonly refresh: () => void
} {
  const client = useQueryClient()
  const limits = useFsrsDailyLimits(mode === 'fsrs', bookId)
  const skipOtherModesToday = useSkipOtherModesToday().value === true

  function readRoster(session_record_id: string, signal: AbortSignal): Promise<RosterAnswer> {
    if (mode !== 'fsrs') return fetchAllCandidates({ book_id: bookId, side, session_record_id }, { signal })
    // Relies on `enabled` below, which holds the query back in this mode until the limits are
    // ready.
    const { dailyReviewLimit, newWordsDailyLimit } = limits
    return fetchFsrsReviewQueue(
      {
        book_id: bookId,
        session_record_id,
        limit: dailyReviewLimit,
        new_words_daily_limit: newWordsDailyLimit,
        skip_other_modes_today: skipOtherModesToday,
      },
      { signal },
    )
  }

  // The infinite stale time keeps a remount from reading the list again, so the words stay put
  // under the learner until `refresh`.
  const { data, error } = useQuery({
    queryKey: SESSION_RECORD_QUERY_KEYS.roster(sessionKey, recordId),
    queryFn: recordId === null ? skipToken : ({ signal }) => readRoster(recordId, signal),
    enabled: enabled && (mode !== 'fsrs' || limits.status === 'ready'),
    staleTime: Number.POSITIVE_INFINITY,
    meta: silentQueryMeta,
  })

  // `rosterOf` builds a new error or `loadPage` on each call; the memo keeps the roster the same
  // object between renders.
  return useMemo(() => {
    const queryKey = SESSION_RECORD_QUERY_KEYS.roster(sessionKey, recordId)
    const refresh = () => {
      // A reset drops the old answer, so the roster goes back to 'loading'; an invalidation would
      // go on showing the old words meanwhile.
      if (recordId !== null) void client.resetQueries({ queryKey })
    }
    return { roster: rosterOf(recordId, data, error, refresh), refresh }
  }, [client, sessionKey, recordId, data, error])
}

function rosterOf(
  recordId: string | null,
  answer: RosterAnswer | undefined,
  failure: Error | null,
  retry: () => void,
): RecordRoster {
  if (recordId === null) return { status: 'idle' }
  // Comes before the look at `failure`, so words that were read outlast a later failed read.
  if (answer?.session_record) {
    const { words, session_record: record, skipped_counts: counts } = answer
    return {
      status: 'ready',
      recordId,
      words,
      position: record.position,
      total: record.queue_total,
      openingSkipped: {
        counts,
        loadPage: (reason, offset, segment) => fetchOpeningSkipped(recordId, { reason, offset, segment }),
      },
    }
  }
  // Covers a query that is not enabled yet as well as one under way.
  if (!answer && !failure) return { status: 'loading' }
  // An answer without its record counts as gone, like a 404 or 409. A 500, or a failure without a
  // status, gives false, and `decideSource` then says 'unavailable' instead of turning to fresh
  // words.
  const isGone = answer !== undefined || [404, 409].includes(httpStatusOf(failure) ?? 0)
  const error = new Error('这一场的名单暂时读不到', { cause: failure })
  return { status: 'failed', recordId, error, isGone, retry }
}
