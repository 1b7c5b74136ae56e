import { useEffect, useLayoutEffect, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'
import { type FitRequest, TextFitting } from './text-fitting'

export type FitTextOptions = Pick<FitRequest, 'text' | 'containerRef'> & Partial<FitRequest>

/**
 * Fits one line of text to its container. The element that takes `ref` gets its size in `--fit-font-size`; until
 * `ready`, that size may still change with the font.
 */
export function useFitText({
  text,
  containerRef,
  maxFontSizeVar = '--fit-font-size-max',
  minFontSizeVar = '--fit-font-size-min',
  reserve = 0,
  stateKey,
  disabled = false,
}: FitTextOptions) {
  const [isFitted, setIsFitted] = useState(false)
  const [overflowAtMin, setOverflowAtMin] = useState(false)
  const [fitting] = useState(
    () => new TextFitting({ onReady: () => setIsFitted(true), onOverflowAtMin: setOverflowAtMin }),
  )

  useLayoutEffect(() =>
    fitting.update({ text, containerRef, maxFontSizeVar, minFontSizeVar, reserve, stateKey, disabled }),
  )
  useElementResize(containerRef, fitting.fit, { disabled })

  useEffect(() => {
    let isMounted = true
    // The container may be drawn by a component further up, and so later.
    const frame = requestAnimationFrame(fitting.fit)
    const unsubscribe = subscribeRootFontSize(fitting.fit)
    void document.fonts.ready.then(() => {
      if (isMounted) fitting.remeasure()
    })
    return () => {
      isMounted = false
      cancelAnimationFrame(frame)
      unsubscribe()
      fitting.stop()
    }
  }, [fitting])

  return { ref: fitting.attach, overflowAtMin, remeasure: fitting.fit, ready: isFitted || disabled }
}
