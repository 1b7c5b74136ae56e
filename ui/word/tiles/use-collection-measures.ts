import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { type CollectionMeasures, unmeasured } from './collection-form'

interface MeasuredElements {
  readonly box: HTMLElement
  readonly gridProbe: HTMLElement
  readonly listProbe: HTMLElement
  readonly viewport: HTMLElement
}

/** Reads columns and heights off two hidden samples, and again whenever the collection changes its size. */
export function useCollectionMeasures(viewportRef: RefObject<HTMLElement | null>) {
  const boxRef = useRef<HTMLDivElement>(null)
  const gridProbeRef = useRef<HTMLDivElement>(null)
  const listProbeRef = useRef<HTMLDivElement>(null)
  const [viewport, setViewport] = useState<HTMLElement | null>(null)
  const [measures, setMeasures] = useState(unmeasured)

  useLayoutEffect(() => {
    const [box, gridProbe] = [boxRef.current, gridProbeRef.current]
    const [listProbe, viewport] = [listProbeRef.current, viewportRef.current]
    if (!box || !gridProbe || !listProbe || !viewport) return
    const measure = () => {
      const measured = readMeasures({ box, gridProbe, listProbe, viewport })
      setMeasures((before) => (isSame(before, measured) ? before : measured))
    }
    setViewport(viewport)
    measure()
    const observer = new ResizeObserver(measure)
    for (const element of [box, viewport, gridProbe]) observer.observe(element)
    return () => observer.disconnect()
  }, [viewportRef])

  return { viewport, measures, boxRef, gridProbeRef, listProbeRef }
}

function readMeasures({ box, gridProbe, listProbe, viewport }: MeasuredElements): CollectionMeasures {
  const { top, width } = box.getBoundingClientRect()
  return {
    columnCount: Math.max(1, getComputedStyle(gridProbe).gridTemplateColumns.split(' ').length),
    gridRowEstimate: gridProbe.offsetHeight,
    listRowEstimate: listProbe.offsetHeight,
    hasWidth: width > 0,
    scrollMargin: Math.round(top - viewport.getBoundingClientRect().top + viewport.scrollTop),
  }
}

function isSame(one: CollectionMeasures, other: CollectionMeasures): boolean {
  return (
    one.columnCount === other.columnCount &&
    one.gridRowEstimate === other.gridRowEstimate &&
    one.listRowEstimate === other.listRowEstimate &&
    one.hasWidth === other.hasWidth &&
    one.scrollMargin === other.scrollMargin
  )
}
