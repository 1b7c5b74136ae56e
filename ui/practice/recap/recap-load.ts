/*
 * Boils a query result down to one state, checked in a fixed order: loading, no error, 404, then
 * any other failure.
 */
import type { UseQueryResult } from '@tanstack/react-query'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { normalizeError } from '@/ui/core/failures/normalize-error'

/** Where the reading of a recap's words stands. */
export type RecapLoad =
  | { readonly kind: 'loading' }
  | { readonly kind: 'not-found' }
  | {
      readonly kind: 'failed'
      readonly message: string
      readonly failedAt: number
      readonly retry: () => void
    }
  | { readonly kind: 'loaded' }

export function recapLoadOf({
  isLoading,
  error,
  errorUpdatedAt,
  refetch,
}: Pick<UseQueryResult, 'isLoading' | 'error' | 'errorUpdatedAt' | 'refetch'>): RecapLoad {
  // isLoading is true only while a fetch runs without data, so a refetch behind existing words
  // doesn't bring the loading state back.
  if (isLoading) return { kind: 'loading' }
  // A query that is disabled and never ran lands here too, and counts as loaded without words.
  if (!error) return { kind: 'loaded' }
  if (httpStatusOf(error) === 404) return { kind: 'not-found' }
  return {
    kind: 'failed',
    message: normalizeError(error).userMessage,
    failedAt: errorUpdatedAt,
    retry: () => void refetch(),
  }
}
