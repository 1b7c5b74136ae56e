import type { CacheKey } from '@/ui/core/cache/query-keys'

export type FreshConfirmationStatus = 'not-applicable' | 'pending' | 'failed' | 'confirmed'

interface PoolQuery {
  readonly refetch: (options?: { readonly cancelRefetch?: boolean }) => Promise<{
    readonly isSuccess: boolean
    readonly error?: unknown
  }>
  readonly isError: boolean
  readonly queryKey: CacheKey
}

interface FreshConfirmationOptions {
  readonly applicable: boolean
  readonly readyToConfirm: boolean
}

/** Words are gone through only after a read that is known to be fresh. */
export function useFreshQueueConfirmation(
  _query: PoolQuery,
  _options: FreshConfirmationOptions,
): { readonly status: FreshConfirmationStatus; readonly confirm: () => Promise<boolean> } {
  throw new Error('NOT BUILT')
}
