/*
 * Joins retried loading and a single time limit in one promise, which keeps whichever result comes
 * first.
 */
import { audioLoadTimeoutMs, retryWithBackoff } from '@/ui/word/audio/retry-with-backoff'
import { loadImage } from './load-image'

export type ContentImageOutcome =
  | { readonly kind: 'success'; readonly aspectRatio: string | undefined }
  | { readonly kind: 'error' }
  | { readonly kind: 'timeout' }

/** Fails only when aborted. The clock runs beside all attempts; what comes after it no longer counts. */
export function loadContentImage(
  url: string,
  signal: AbortSignal,
  load: typeof loadImage = loadImage,
): Promise<ContentImageOutcome> {
  return new Promise((resolve, reject) => {
    // Running out doesn't abort the signal, so an attempt may still be going; its later result is
    // ignored because a promise settles once.
    const clock = setTimeout(() => resolve({ kind: 'timeout' }), audioLoadTimeoutMs)
    retryWithBackoff(() => load(url, signal), { signal })
      .then(({ naturalWidth: width, naturalHeight: height }) => {
        // A picture of 40 by 20 gives "40 / 20"; with a zero side there is no ratio to give.
        resolve({
          kind: 'success',
          aspectRatio: width > 0 && height > 0 ? `${width} / ${height}` : undefined,
        })
      })
      .catch((error: unknown) => (signal.aborted ? reject(error) : resolve({ kind: 'error' })))
      .finally(() => clearTimeout(clock))
  })
}
