/*
 * Fills the query cache with the session record peek, the skip report and, for rage, the figures,
 * before the dialog asks for them. The three queries are described on every render, but fetched
 * once for each combination of their keys, and not before the preview is enabled, a start word is
 * known, the request exists and the filters are loaded.
 */
import { hashKey, useQueryClient } from '@tanstack/react-query'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { preloadQueryOptions } from '@/ui/core/cache/failure-dispatch'
import type { PagedPractice } from '@/ui/practice/entry-dialog/paged-practice'
import { sessionRecordPeekQuery } from '@/ui/session/endpoints/session-record-queries'
import { useOncePerKey } from '@/ui/session/preview-shell/use-once-per-key'
import { rageConfigQuery } from '@/ui/session/queues/rage-config'
import { skipReportQuery } from '@/ui/session/queues/skip-report'
import { usePracticeFilterParams } from '@/ui/session/queues/use-practice-filters'
import { useRagePool } from '@/ui/session/queues/use-rage-config'
import { usePracticeSessionRecordRequest } from '@/ui/session/records/use-practice-record-request'

interface PracticeStartPrefetch {
  readonly bookId: string
  readonly mode: PagedPractice
  readonly side: Side
  readonly startWordId: string | undefined
  readonly enabled: boolean
}

/** Reads ahead what the start dialog shows, so that it opens complete. */
export function usePracticeStartPrefetch({
  bookId,
  mode,
  side,
  startWordId,
  enabled,
}: PracticeStartPrefetch): void {
  const client = useQueryClient()
  const request = usePracticeSessionRecordRequest({ mode, bookId, side, startWordId })
  const { filterParams, isLoading } = usePracticeFilterParams(mode)
  const pool = useRagePool(mode === 'rage')

  const peek = sessionRecordPeekQuery(request)
  const skipReport = skipReportQuery({ bookId, side, filterParams })
  const figures = rageConfigQuery({ bookId, side, pool })
  const isReady = enabled && startWordId !== undefined && request !== null && !isLoading
  // The hash covers all three keys, so a change of filters or pool reads ahead again.
  useOncePerKey(hashKey([peek.queryKey, skipReport.queryKey, figures.queryKey]), isReady, () => {
    // prefetchQuery does not reject on failure, so the promises can be dropped.
    void client.prefetchQuery(preloadQueryOptions(peek))
    void client.prefetchQuery(preloadQueryOptions(skipReport))
    // Speed practice has no use for the rage figures, though their key is part of the hash.
    if (mode === 'rage') void client.prefetchQuery(preloadQueryOptions(figures))
  })
}
