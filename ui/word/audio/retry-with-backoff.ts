import { isAbortError, isReportedOffline } from '@/shared/contracts/failures/transport-failures'

/** How long a sound or a picture may take to become ready. */
export const audioLoadTimeoutMs = 20_000

export interface RetryPolicy {
  readonly maxAttempts: number
  readonly baseDelayMs: number
  readonly maxDelayMs: number
}

const mediaRetryPolicy: RetryPolicy = { maxAttempts: 3, baseDelayMs: 1000, maxDelayMs: 8000 }

export interface RetryOptions {
  readonly policy?: Partial<RetryPolicy> | undefined
  readonly isOnline?: (() => boolean) | undefined
  readonly sleep?: ((ms: number) => Promise<void>) | undefined
  /** An even draw from 0 up to, but not including, 1. */
  readonly random?: (() => number) | undefined
  readonly signal?: AbortSignal | undefined
}

/** Nothing was tried again, since there is no connection to try it over. */
export class MediaOfflineError extends Error {
  override readonly name = 'MediaOfflineError'

  constructor() {
    super('media request skipped while offline')
  }
}

/**
 * Tries again, each time after a longer wait, until the operation succeeds. The first attempt is made even offline:
 * what it asks for may be in the cache.
 */
export async function retryWithBackoff<Value>(
  operation: () => Promise<Value>,
  {
    policy,
    isOnline = () => !isReportedOffline(),
    sleep = (ms) => new Promise((resolve) => setTimeout(resolve, ms)),
    random = Math.random,
    signal,
  }: RetryOptions = {},
): Promise<Value> {
  const { maxAttempts, ...delays } = { ...mediaRetryPolicy, ...policy }
  for (let attempt = 0; ; attempt++) {
    throwIfAborted(signal)
    if (attempt > 0 && !isOnline()) throw new MediaOfflineError()
    try {
      return await operation()
    } catch (error) {
      throwIfAborted(signal)
      if (isAbortError(error) || attempt + 1 >= maxAttempts) throw error
    }
    if (!isOnline()) throw new MediaOfflineError()
    const delay = retryDelayMs(attempt, delays, random())
    await untilAborted(() => sleep(delay), signal)
  }
}

/** Spread by a quarter either way, so that a page full of sounds does not ask for all of them at once. */
function retryDelayMs(
  attempt: number,
  { baseDelayMs, maxDelayMs }: Omit<RetryPolicy, 'maxAttempts'>,
  draw: number,
) {
  const delay = Math.min(baseDelayMs * 2 ** attempt, maxDelayMs)
  const shortest = Math.ceil(delay * 0.75)
  const longest = Math.floor(delay * 1.25)
  return shortest + Math.floor(draw * (longest - shortest + 1))
}

export function abortReason({ reason }: AbortSignal): Error {
  return reason instanceof Error ? reason : new DOMException('Aborted', 'AbortError')
}

function throwIfAborted(signal: AbortSignal | undefined): void {
  if (signal?.aborted) throw abortReason(signal)
}

async function untilAborted(wait: () => Promise<void>, signal: AbortSignal | undefined): Promise<void> {
  if (!signal) return wait()
  let stopListening = () => {}
  const aborted = new Promise<never>((_resolve, reject) => {
    const end = () => reject(abortReason(signal))
    signal.addEventListener('abort', end)
    stopListening = () => signal.removeEventListener('abort', end)
  })
  try {
    await Promise.race([wait(), aborted])
  } finally {
    stopListening()
  }
}
