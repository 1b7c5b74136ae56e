import { type RefObject, useEffect, useState } from 'react'
import { createListeners } from '@/ui/core/listeners/listeners'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'

/** Whether a line is wider than its box, known a moment after it was drawn. A line that wraps keeps its last answer. */
export function useCutOff(lineRef: RefObject<HTMLElement | null>, text: string, wraps: boolean): boolean {
  const [isCutOff, setIsCutOff] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is another width, and a tip has a line of its own.
  useEffect(() => {
    const line = lineRef.current
    if (!line || wraps) return
    return watchLine(line, () => setIsCutOff(line.scrollWidth - line.clientWidth > 1))
  }, [lineRef, text, wraps, isCutOff])
  return isCutOff
}

const measures = new WeakMap<Element, () => void>()

/** One for all lines: a long list draws dozens of them in a frame. */
const boxes =
  typeof ResizeObserver === 'undefined'
    ? undefined
    : new ResizeObserver((entries) => {
        for (const { target } of entries) measures.get(target)?.()
      })

/** The text may change its width where the box keeps its own: with the font size, or when a typeface arrives late. */
const letters = createListeners(() => {
  const stop = subscribeRootFontSize(letters.notify)
  document.fonts.addEventListener('loadingdone', letters.notify)
  return () => {
    stop()
    document.fonts.removeEventListener('loadingdone', letters.notify)
  }
})

function watchLine(line: Element, measure: () => void): () => void {
  let forget = whenAtRest(() => {
    measures.set(line, measure)
    boxes?.observe(line)
    forget = letters.subscribe(measure)
  })
  return () => {
    forget()
    boxes?.unobserve(line)
  }
}
