/*
 * Wraps the loading of an Image element in a promise that load, error or abort settles.
 */
import { abortReason } from '@/ui/word/audio/retry-with-backoff'

/** The picture, once it is there. Aborting stops the download. */
export function loadImage(url: string, signal: AbortSignal): Promise<HTMLImageElement> {
  // A signal that is already aborted fires no further event, so the listener below would never
  // hear of it.
  if (signal.aborted) return Promise.reject(abortReason(signal))
  return new Promise((resolve, reject) => {
    const image = new Image()
    const abort = () => {
      // The handlers go first, as emptying the address could otherwise raise an error and reject
      // with the wrong reason.
      settle()
      image.src = ''
      reject(abortReason(signal))
    }
    const settle = () => {
      image.onload = null
      image.onerror = null
      signal.removeEventListener('abort', abort)
    }
    image.onload = () => {
      settle()
      resolve(image)
    }
    image.onerror = () => {
      settle()
      reject(new Error('image load failed'))
    }
    signal.addEventListener('abort', abort)
    image.src = url
  })
}
