/** How far a word's details are. Absent when they are there. */
export type WordDetailLoadState =
  | { readonly kind: 'loading' }
  | {
      readonly kind: 'failed'
      /** `stripped`: the word came, without what the learner may not see today. */
      readonly arrival: 'stripped' | 'unfetched'
      readonly error: unknown
      readonly retry: () => unknown
    }

interface WordDetailBundle {
  readonly error: unknown
  readonly arrived: { readonly content_deferral?: unknown } | null | undefined
  readonly basic: { readonly retry: () => unknown }
}

export function wordDetailLoadState({
  error,
  arrived,
  basic,
}: WordDetailBundle): WordDetailLoadState | undefined {
  if (error) {
    const arrival = arrived?.content_deferral ? 'stripped' : 'unfetched'
    return { kind: 'failed', arrival, error, retry: basic.retry }
  }
  return arrived ? undefined : { kind: 'loading' }
}
