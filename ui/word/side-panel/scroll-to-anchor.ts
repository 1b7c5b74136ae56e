import { preferredScrollBehavior } from '@/ui/kit/motion/reduced-motion'
import { stickyTopicOffset } from './sticky-topic'

const LONGEST_SCROLL_MS = 1500

/** The nearest offset at which the anchor stands at the top, clear of the title that sticks there. */
function offsetOf(anchor: Element, viewport: HTMLElement): number {
  const viewportTop = viewport.getBoundingClientRect().top + viewport.clientTop
  const distance = anchor.getBoundingClientRect().top - viewportTop - stickyTopicOffset(viewport)
  const last = viewport.scrollHeight - viewport.clientHeight
  return Math.min(Math.max(0, viewport.scrollTop + distance), last)
}

/** The end of a scroll, which some never report, or the signal. */
function scrollEnd(viewport: HTMLElement, signal: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    const timeout = setTimeout(resolve, LONGEST_SCROLL_MS)
    const end = () => {
      clearTimeout(timeout)
      resolve()
    }
    viewport.addEventListener('scrollend', end, { once: true, signal })
    signal.addEventListener('abort', end, { once: true })
  })
}

/** Done at once when the anchor is as near to the top as it gets: then nothing would scroll, and nothing would end. */
export async function scrollToAnchor(
  anchor: Element,
  viewport: HTMLElement,
  signal: AbortSignal,
): Promise<void> {
  const isInPlace = () => Math.abs(offsetOf(anchor, viewport) - viewport.scrollTop) <= 1
  if (isInPlace()) return
  viewport.scrollTo({ top: offsetOf(anchor, viewport), behavior: preferredScrollBehavior() })
  await scrollEnd(viewport, signal)
  // The browser would go on scrolling against the learner's wheel.
  if (signal.aborted) viewport.scrollTo({ top: viewport.scrollTop, behavior: 'instant' })
  // What was loaded on the way has moved it.
  if (!signal.aborted && !isInPlace()) {
    viewport.scrollTo({ top: offsetOf(anchor, viewport), behavior: 'instant' })
  }
}
