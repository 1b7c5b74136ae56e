import { queryOptions, useQuery } from '@tanstack/react-query'
import { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { apiData } from '@/ui/core/api/api-data'
import { BOOK_DATA_FRESH_MS } from '@/ui/core/books/books-query'
import { queryKeys } from '@/ui/core/cache/query-keys'

export const fetchDataCenterSnapshot = (): Promise<DataCenterSnapshot> =>
  apiData(DataCenterSnapshot, '获取数据中心快照', '/api/v1/user/data-center')

export function dataCenterQueryOptions() {
  return queryOptions({
    queryKey: queryKeys.dataCenter(),
    queryFn: fetchDataCenterSnapshot,
    staleTime: BOOK_DATA_FRESH_MS,
  })
}

export function useDataCenterSnapshot() {
  return useQuery(dataCenterQueryOptions())
}
