import { type RefObject, useLayoutEffect, useRef, useState } from 'react'

/** Lengths that the style sheet decides, in pixels. All are 0 until they were measured. */
export interface CanvasMetrics {
  readonly canvas: number
  /** How wide the centre is when nothing speaks against it. */
  readonly centerDefault: number
  readonly gap: number
  /** The centre card's left and right borders together. */
  readonly cardBorderX: number
}

/** The next word's canvas takes the place of the last one, and so is drawn in the right widths at once. */
let lastMeasured: CanvasMetrics = { canvas: 0, centerDefault: 0, gap: 0, cardBorderX: 0 }

function sameMetrics(before: CanvasMetrics, now: CanvasMetrics): boolean {
  return (
    before.canvas === now.canvas &&
    before.centerDefault === now.centerDefault &&
    before.gap === now.gap &&
    before.cardBorderX === now.cardBorderX
  )
}

/** Measures a canvas of columns. The caller puts `probes` inside it. */
export function useCanvasMetrics(cardRef?: RefObject<HTMLElement | null>) {
  const canvasRef = useRef<HTMLDivElement>(null)
  const centerProbe = useRef<HTMLSpanElement>(null)
  const gapProbe = useRef<HTMLSpanElement>(null)
  const [metrics, setMetrics] = useState(lastMeasured)

  useLayoutEffect(() => {
    const canvas = canvasRef.current
    const center = centerProbe.current
    const gap = gapProbe.current
    if (!canvas || !center || !gap) return
    function measure() {
      if (!canvas || !center || !gap) return
      const card = cardRef?.current
      const now = {
        canvas: canvas.clientWidth,
        centerDefault: center.getBoundingClientRect().width,
        gap: gap.getBoundingClientRect().width,
        cardBorderX: card ? card.offsetWidth - card.clientWidth : lastMeasured.cardBorderX,
      }
      if (!sameMetrics(lastMeasured, now)) lastMeasured = now
      setMetrics(lastMeasured)
    }
    measure()
    const observer = new ResizeObserver(measure)
    for (const element of [canvas, center, gap]) observer.observe(element)
    return () => observer.disconnect()
  }, [cardRef])

  const probes = (
    <div aria-hidden="true" className="invisible absolute top-0 left-0 h-0 overflow-visible">
      <span ref={centerProbe} className="absolute h-0 w-(--container-xl)" />
      <span ref={gapProbe} className="absolute h-0 w-(--app-workspace-gutter)" />
    </div>
  )
  return { canvasRef, metrics, probes }
}
