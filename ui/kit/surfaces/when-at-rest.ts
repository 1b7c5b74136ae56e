import { flushSync } from 'react-dom'

const REST_MS = 100
/** Leaves most of a frame to whatever else moves. */
const SHARE_OF_FRAME_MS = 4

const waiting = new Set<() => void>()
let isScheduled = false
let lastStir = Number.NEGATIVE_INFINITY

/**
 * For what an element can do without at first: it waits until nobody scrolls or types, so that a long list follows at
 * once and what only passes by never costs anything. Then each frame does as much as fits. The answer takes the task back.
 */
export function whenAtRest(task: () => void): () => void {
  // What has just been drawn is painted first.
  if (waiting.size === 0) noteStir()
  waiting.add(task)
  schedule()
  return () => waiting.delete(task)
}

function schedule() {
  if (isScheduled || waiting.size === 0) return
  isScheduled = true
  requestAnimationFrame(runSome)
}

function runSome() {
  isScheduled = false
  const start = performance.now()
  if (start - lastStir > REST_MS) {
    for (const task of [...waiting]) {
      if (!waiting.delete(task)) continue
      // Drawn at once, so that the drawing counts.
      flushSync(task)
      if (performance.now() - start > SHARE_OF_FRAME_MS) break
    }
  }
  schedule()
}

function noteStir() {
  lastStir = performance.now()
}
for (const type of ['scroll', 'keydown']) {
  globalThis.document?.addEventListener(type, noteStir, { capture: true, passive: true })
}
