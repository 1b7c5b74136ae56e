/*
 * Measures a collection through two probe elements that the caller must render with the returned
 * refs. A layout effect reads them before the first paint, and a ResizeObserver reads them again
 * later. Until then the measures are the unmeasured ones.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { type CollectionMeasures, unmeasured } from './collection-form'

/** Reads columns and heights off two samples as wide as the collection, and again whenever their size changes. */
export function useCollectionMeasures(viewportRef: RefObject<HTMLElement | null>) {
  const gridProbeRef = useRef<HTMLDivElement>(null)
  const listProbeRef = useRef<HTMLDivElement>(null)
  // State rather than the ref alone, so that finding the element causes a render that has it.
  const [viewport, setViewport] = useState<HTMLElement | null>(null)
  const [measures, setMeasures] = useState(unmeasured)

  useLayoutEffect(() => {
    const [viewport, gridProbe, listProbe] = [viewportRef.current, gridProbeRef.current, listProbeRef.current]
    if (!viewport || !gridProbe || !listProbe) return
    const measure = () => {
      const hasWidth = listProbe.offsetWidth > 0
      const measured = hasWidth && readMeasures(viewport, gridProbe, listProbe)
      setMeasures((before) => {
        // A list that is hidden for a while comes back as it was.
        const next = measured || { ...before, hasWidth }
        // Handing back the same object lets React skip the render when nothing has changed.
        return isSame(before, next) ? before : next
      })
    }
    setViewport(viewport)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(gridProbe)
    observer.observe(viewport)
    return () => observer.disconnect()
  }, [viewportRef])

  return { viewport, measures, gridProbeRef, listProbeRef }
}

function readMeasures(
  viewport: HTMLElement,
  gridProbe: HTMLElement,
  listProbe: HTMLElement,
): CollectionMeasures {
  // Adding scrollTop undoes the scrolling: with the probe at 120, the viewport at 100 and 300
  // scrolled, the margin is 320 wherever the list stands.
  const { top } = gridProbe.getBoundingClientRect()
  return {
    columnCount: getComputedStyle(gridProbe).gridTemplateColumns.split(' ').length,
    gridRowEstimate: gridProbe.offsetHeight,
    listRowEstimate: listProbe.offsetHeight,
    hasWidth: true,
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
