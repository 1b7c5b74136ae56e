import { useMutation, useQuery } from '@tanstack/react-query'
import { DAILY_REVIEW_LIMIT_RANGE, NEW_WORDS_DAILY_LIMIT_RANGE } from '@/shared/contracts/learning/limits'
import { useActiveBook } from '@/ui/core/books/books-query'
import { preloadQueryOptions, silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { type Preference, serverPreference } from './preference'
import { arrangementQuery } from './review-settings-queries'
import { saveDailyLimits } from './review-settings-requests'

type LimitField = 'daily_review_limit' | 'new_words_daily_limit'

const DEFAULTS: Readonly<Record<LimitField, number>> = {
  daily_review_limit: DAILY_REVIEW_LIMIT_RANGE.default,
  new_words_daily_limit: NEW_WORDS_DAILY_LIMIT_RANGE.default,
}

function useDailyLimit(
  field: LimitField,
  enabled: boolean,
  givenBookId: string | null | undefined,
): Preference<number> {
  const activeBook = useActiveBook({ enabled: enabled && !givenBookId })
  const bookId = givenBookId ?? activeBook.data?.id ?? ''
  const query = arrangementQuery(bookId)
  const { queryKey } = query
  const read = useQuery({ ...query, enabled: enabled && bookId !== '' })
  const { mutateAsync, isPending: isSaving } = useMutation({
    scope: { id: 'smart-review-arrangement' },
    mutationFn: (limit: number) => saveDailyLimits(bookId, { [field]: limit }),
    async onSuccess(arrangement, _limit, _shown, { client }) {
      await client.cancelQueries({ queryKey })
      client.setQueryData(queryKey, arrangement)
      void client.invalidateQueries({ queryKey: queryKeys.fsrsReviewQueueRoot() })
      void client.prefetchQuery(preloadQueryOptions({ ...query, staleTime: 0 }))
    },
    meta: silentQueryMeta,
  })
  // Until the book is known, it is the list of books that loads or fails.
  const { isPending, error, refetch } = bookId === '' ? activeBook : read
  return serverPreference({
    enabled,
    read: { data: read.data, isPending, error, refetch },
    value: read.data?.[field] ?? DEFAULTS[field],
    isSaving,
    save: mutateAsync,
  })
}

/** The most words that are due which smart review brings a day; of the active book without an id. */
export function useDailyReviewLimit(enabled = true, bookId?: string | null): Preference<number> {
  return useDailyLimit('daily_review_limit', enabled, bookId)
}

/** The most words never judged that join smart review a day; of the active book without an id. */
export function useNewWordsDailyLimit(enabled = true, bookId?: string | null): Preference<number> {
  return useDailyLimit('new_words_daily_limit', enabled, bookId)
}

interface FsrsDailyLimits {
  readonly dailyReviewLimit: number
  readonly newWordsDailyLimit: number
  readonly status: 'pending' | 'ready' | 'error'
  readonly error: Error | null
  readonly retry: () => void
}

/** How much smart review a day the book may bring; that of the active book without an id. */
export function useFsrsDailyLimits(enabled = true, bookId?: string | null): FsrsDailyLimits {
  const dailyReview = useDailyReviewLimit(enabled, bookId)
  const newWords = useNewWordsDailyLimit(enabled, bookId)
  const error = dailyReview.error ?? newWords.error
  const isReady = dailyReview.ready && newWords.ready
  return {
    dailyReviewLimit: dailyReview.value,
    newWordsDailyLimit: newWords.value,
    status: error ? 'error' : isReady ? 'ready' : 'pending',
    error,
    // Both are read at once.
    retry: dailyReview.retry,
  }
}
