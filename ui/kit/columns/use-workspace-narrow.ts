import { type RefObject, startTransition, useCallback, useLayoutEffect, useRef } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { isNarrowWidth, workspaceNarrowBand } from './width-band'
import { widthTransitionTracker } from './width-transitions'

/**
 * Tells when a workspace becomes narrow or wide. The first report comes before the first paint, with `wasNarrow`
 * null: callers tell by it that nothing has changed yet.
 */
export function useWorkspaceNarrow(
  elementRef: RefObject<HTMLElement | null>,
  onChange: (isNarrow: boolean, wasNarrow: boolean | null) => void,
) {
  const latestOnChange = useRef(onChange)
  const band = useRef<boolean | null>(null)
  useLayoutEffect(() => {
    latestOnChange.current = onChange
  })

  const check = useCallback(() => {
    if (widthTransitionTracker.isActive()) return
    const width = elementRef.current?.getBoundingClientRect().width ?? 0
    if (width <= 0) return
    const wasNarrow = band.current
    const isNarrow = isNarrowWidth(width, wasNarrow, workspaceNarrowBand)
    if (isNarrow === wasNarrow) return
    band.current = isNarrow
    const report = () => latestOnChange.current(isNarrow, wasNarrow)
    if (wasNarrow === null) report()
    else startTransition(report)
  }, [elementRef])

  useLayoutEffect(() => {
    check()
    return widthTransitionTracker.subscribe(check)
  }, [check])
  useElementResize(elementRef, check)
}
