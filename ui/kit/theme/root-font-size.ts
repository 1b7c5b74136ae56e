import { useSyncExternalStore } from 'react'
import { createListeners } from '@/ui/core/listeners/listeners'

const FALLBACK_PX = 16

const readComputedSize = () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize)

function currentRootFontSize(): number {
  const size = readComputedSize()
  return Number.isFinite(size) && size > 0 ? size : FALLBACK_PX
}

const listeners = createListeners(() => {
  let lastSize = readComputedSize()
  const observer = new MutationObserver(() => {
    const size = readComputedSize()
    if (Object.is(size, lastSize)) return
    lastSize = size
    listeners.notify()
  })
  observer.observe(document.documentElement, { attributes: true })
  return () => observer.disconnect()
})

/** Tells when the learner's font size has changed. One observer serves all listeners. */
export function subscribeRootFontSize(onChange: () => void): () => void {
  return typeof MutationObserver === 'undefined' ? () => {} : listeners.subscribe(onChange)
}

/** The root font size in px, to turn rem tokens into px. */
export function useRootFontSize(): number {
  return useSyncExternalStore(subscribeRootFontSize, currentRootFontSize, () => FALLBACK_PX)
}
