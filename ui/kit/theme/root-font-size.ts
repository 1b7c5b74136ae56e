import { useSyncExternalStore } from 'react'

const FALLBACK_PX = 16

const readComputedSize = () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize)

function currentRootFontSize(): number {
  const size = readComputedSize()
  return Number.isFinite(size) && size > 0 ? size : FALLBACK_PX
}

const listeners = new Set<() => void>()
let observer: MutationObserver | undefined
let lastSize = Number.NaN

function observeRoot(): MutationObserver {
  lastSize = readComputedSize()
  const started = new MutationObserver(() => {
    const size = readComputedSize()
    if (Object.is(size, lastSize)) return
    lastSize = size
    for (const listener of [...listeners]) listener()
  })
  started.observe(document.documentElement, { attributes: true })
  return started
}

/** Tells when the learner's font size has changed. One observer serves all listeners. */
export function subscribeRootFontSize(onChange: () => void): () => void {
  if (typeof MutationObserver === 'undefined') return () => {}
  const listener = () => onChange()
  listeners.add(listener)
  observer ??= observeRoot()
  return () => {
    listeners.delete(listener)
    if (listeners.size > 0) return
    observer?.disconnect()
    observer = undefined
  }
}

/** The root font size in px, to turn rem tokens into px. */
export function useRootFontSize(): number {
  return useSyncExternalStore(subscribeRootFontSize, currentRootFontSize, () => FALLBACK_PX)
}
