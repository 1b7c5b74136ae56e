import { useSyncExternalStore } from 'react'

const currentRatio = () => {
  const ratio = globalThis.devicePixelRatio
  return Number.isFinite(ratio) && ratio > 0 ? ratio : 1
}

/** A query only tells that its own ratio no longer holds, so each change needs a new one. */
function subscribe(onChange: () => void): () => void {
  let query: MediaQueryList | undefined
  const follow = () => {
    query?.removeEventListener('change', change)
    query = globalThis.matchMedia?.(`(resolution: ${currentRatio()}dppx)`)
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
export const useDevicePixelRatio = (): number => useSyncExternalStore(subscribe, currentRatio, () => 1)
