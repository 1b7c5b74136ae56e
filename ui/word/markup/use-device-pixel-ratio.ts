import { useSyncExternalStore } from 'react'
import { currentPixelRatio } from '@/ui/word/content/content-image-url'

/** A query only tells that its own ratio no longer holds, so each change needs a new one. */
function subscribe(onChange: () => void): () => void {
  let query: MediaQueryList | undefined
  const follow = () => {
    query?.removeEventListener('change', change)
    query = globalThis.matchMedia?.(`(resolution: ${currentPixelRatio()}dppx)`)
    query?.addEventListener('change', change)
  }
  const change = () => {
    follow()
    onChange()
  }
  follow()
  return () => query?.removeEventListener('change', change)
}

/** How many pixels of the screen make one of the page, also after the window moves to another screen. */
export const useDevicePixelRatio = (): number => useSyncExternalStore(subscribe, currentPixelRatio, () => 1)
