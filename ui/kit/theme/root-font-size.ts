import { useSyncExternalStore } from 'react'
import { createListeners } from '@/ui/core/listeners/listeners'

const FALLBACK_PX = 16

const readComputedSize = () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize)

/** Known while it is watched: to ask the browser costs the styles of all that has changed on the page. */
let watchedSize: number | undefined

export function currentRootFontSize(): number {
  const size = watchedSize ?? readComputedSize()
  return Number.isFinite(size) && size > 0 ? size : FALLBACK_PX
}

const listeners = createListeners(() => {
  watchedSize = readComputedSize()
  const observer = new MutationObserver(() => {
    const size = readComputedSize()
    if (Object.is(size, watchedSize)) return
    watchedSize = size
    listeners.notify()
  })
  observer.observe(document.documentElement, { attributes: true })
  return () => {
    observer.disconnect()
    watchedSize = undefined
  }
})

/** Tells when the learner's font size has changed. One observer serves all listeners. */
export function subscribeRootFontSize(onChange: () => void): () => void {
  return typeof MutationObserver === 'undefined' ? () => {} : listeners.subscribe(onChange)
}

/** The root font size in px, to turn rem tokens into px. */
export function useRootFontSize(): number {
  return useSyncExternalStore(subscribeRootFontSize, currentRootFontSize, () => FALLBACK_PX)
}
