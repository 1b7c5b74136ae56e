export interface FsrsDailyLimits {
  readonly dailyReviewLimit: number
  readonly newWordsDailyLimit: number
  readonly status: 'pending' | 'ready' | 'error'
  readonly error: Error | null
  readonly retry: () => void
}

/** How much smart review a day the book may bring; that of the active book without an id. */
export function useFsrsDailyLimits(_enabled = true, _bookId?: string | null): FsrsDailyLimits {
  throw new Error('NOT BUILT')
}
