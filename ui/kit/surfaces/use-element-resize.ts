/*
 * Keeps at most one `ResizeObserver` per caller and moves it when the ref points to another
 * element. Two refs outlive the renders: the callback to call and the current observation.
 */
import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'

interface Observation {
  readonly element: Element
  readonly observer: ResizeObserver
}

/** Tells when the referenced element changes its size. The latest callback is called; changing it costs nothing. */
export function useElementResize(
  elementRef: RefObject<Element | null>,
  onResize: (entry: ResizeObserverEntry) => void,
  { disabled = false }: { readonly disabled?: boolean } = {},
) {
  const latestOnResize = useRef(onResize)
  const observation = useRef<Observation | null>(null)

  // Without a dependency list this runs after every render, as a ref that changes its element
  // causes none by itself.
  useLayoutEffect(() => {
    latestOnResize.current = onResize
    const element = disabled ? null : elementRef.current
    // Also true when both are null, so a disabled hook with nothing observed stops here.
    if (element === (observation.current?.element ?? null)) return
    observation.current?.observer.disconnect()
    observation.current = null
    if (!element || typeof ResizeObserver === 'undefined') return
    const observer = new ResizeObserver(([entry]) => {
      if (entry) latestOnResize.current(entry)
    })
    observer.observe(element)
    observation.current = { element, observer }
  })

  // The effect above returns no cleanup, so unmounting has to disconnect here; clearing the ref
  // lets a repeated mount observe again.
  useEffect(
    () => () => {
      observation.current?.observer.disconnect()
      observation.current = null
    },
    [],
  )
}
