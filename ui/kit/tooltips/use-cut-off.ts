import { type RefObject, useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'

/** Whether a line is wider than its box. A line that wraps keeps its last answer. */
export function useCutOff(lineRef: RefObject<HTMLElement | null>, text: string, wraps: boolean): boolean {
  const [isCutOff, setIsCutOff] = useState(false)
  const measure = useCallback(() => {
    const line = lineRef.current
    if (line && !wraps) setIsCutOff(line.scrollWidth - line.clientWidth > 1)
  }, [lineRef, wraps])

  useElementResize(lineRef, measure)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is another width.
  useLayoutEffect(measure, [measure, text])
  useEffect(() => {
    const stop = subscribeRootFontSize(measure)
    // A typeface that arrives late changes the text, not the box.
    document.fonts.addEventListener('loadingdone', measure)
    return () => {
      stop()
      document.fonts.removeEventListener('loadingdone', measure)
    }
  }, [measure])
  return isCutOff
}
