/*
 * Fetches the data center snapshot and keeps it in the query cache. The options join the key, the
 * fetch and the stale time; the hook subscribes a component with them and hands its refetch to the
 * rollover hook.
 */
import { queryOptions, useQuery } from '@tanstack/react-query'
import { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { useBusinessDayRollover } from '@/ui/books/day-actions/use-business-day-rollover'
import { apiData } from '@/ui/core/api/api-data'
import { todayStaleTime } from '@/ui/core/books/books-query'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'

export const fetchDataCenterSnapshot = (): Promise<DataCenterSnapshot> =>
  apiData(DataCenterSnapshot, '获取数据中心快照', '/api/v1/user/data-center')

/**
 * Calls no hook itself, so it can also be used outside a component under the same cache key.
 */
export function dataCenterQueryOptions() {
  return queryOptions({
    queryKey: queryKeys.dataCenter(),
    queryFn: fetchDataCenterSnapshot,
    staleTime: todayStaleTime,
    meta: contentQueryMeta,
  })
}

/** The learner's record, read anew when a new study day begins. */
export function useDataCenterSnapshot() {
  const snapshot = useQuery(dataCenterQueryOptions())
  useBusinessDayRollover(snapshot.refetch)
  return snapshot
}
