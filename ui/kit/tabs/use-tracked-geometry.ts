import { useLayoutEffect, useRef, useState } from 'react'
import {
  follow,
  lose,
  measureRelativeGeometry,
  settle,
  type TrackedGeometry,
  untracked,
} from './tracked-geometry'

/** An element, or the selector of a descendant of the container. */
export type TrackedTarget = string | HTMLElement | null | undefined

function resolveTarget(container: HTMLElement, target: TrackedTarget): HTMLElement | null {
  const element = typeof target === 'string' ? container.querySelector<HTMLElement>(target) : target
  return element && element !== container && container.contains(element) ? element : null
}

/**
 * Where the target sits inside the container, for a mark that follows it. Measured again on every resize, and when
 * one of `dependencies` changes: name there what else can move the target or choose another.
 */
export function useTrackedElementGeometry(
  container: HTMLElement | null,
  target: TrackedTarget,
  dependencies: readonly unknown[] = [],
): TrackedGeometry {
  const [geometry, setGeometry] = useState(untracked)
  const lastMeasured = useRef<HTMLElement | null>(null)

  useLayoutEffect(() => {
    if (!container) {
      lastMeasured.current = null
      setGeometry((before) => (before.ready ? untracked : before))
      return
    }

    const measure = () => {
      const element = resolveTarget(container, target)
      const motion = element === lastMeasured.current ? 'jump' : 'slide'
      lastMeasured.current = element
      if (!element) return setGeometry(lose)
      const { borderRadius } = getComputedStyle(element)
      const measured = { ...measureRelativeGeometry(container, element), borderRadius, motion } as const
      setGeometry((before) => follow(before, measured))
    }

    measure()
    const element = resolveTarget(container, target)
    if (!element || typeof ResizeObserver === 'undefined') return
    const observer = new ResizeObserver(measure)
    observer.observe(container)
    observer.observe(element)
    for (const child of container.children) {
      if (child.ariaHidden !== 'true') observer.observe(child)
    }
    return () => observer.disconnect()
  }, [container, target, ...dependencies])

  const isEntering = geometry.phase === 'entering'
  useLayoutEffect(() => {
    if (!isEntering) return
    const frame = requestAnimationFrame(() => setGeometry(settle))
    return () => cancelAnimationFrame(frame)
  }, [isEntering])

  return geometry
}
