import { useLayoutEffect, useRef, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'

/** The height that some content would take, in pixels, as an unseen copy of it shows; 0 while there is no copy. */
export function useCopyHeight() {
  const copyRef = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState(0)
  function measure(): void {
    const copy = copyRef.current
    // With its fractions, and free of the scale at which a dialog opens.
    setHeight(copy ? Number.parseFloat(getComputedStyle(copy).height) : 0)
  }
  // Before the first paint, so that a dialog opens at its height.
  useLayoutEffect(measure)
  useElementResize(copyRef, measure)
  return { copyRef, height }
}
