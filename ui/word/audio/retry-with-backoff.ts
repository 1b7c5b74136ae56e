// NOT BUILT
/** How long a sound or a picture may take to become ready. */
export const audioLoadTimeoutMs = 20_000

export interface RetryOptions {
  readonly signal?: AbortSignal | undefined
}

export function retryWithBackoff<Value>(
  operation: () => Promise<Value>,
  _options: RetryOptions = {},
): Promise<Value> {
  return operation()
}
