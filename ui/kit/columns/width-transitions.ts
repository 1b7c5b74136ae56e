/*
 * Keeps one module-wide set of elements whose width is in transition, shared by all users of the
 * hook, and announces when it stops or starts being empty. A changed key makes the hook read the
 * element's CSS durations: a positive one enters the element and starts a wait that removes it at
 * rest. Unmounting stops that wait and removes the element itself.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react'
import { createAnnouncer } from '@/ui/core/listeners/announcer'

const SETTLE_MS = 50

const movingElements = new Set<Element>()
const changes = createAnnouncer<void>()

function beginTransition(element: Element) {
  // Read before the add: afterwards the size could no longer tell the first element from a
  // repeated one.
  const isFirst = movingElements.size === 0
  movingElements.add(element)
  if (isFirst) changes.announce()
}

function endTransition(element: Element) {
  // `delete` is false for an element that has already left, so ending twice announces once.
  if (movingElements.delete(element) && movingElements.size === 0) changes.announce()
}

/** Whether any element on the page is changing its width. Listeners hear of the first to start and the last to end. */
export const widthTransitionTracker = {
  isActive: () => movingElements.size > 0,
  subscribe: changes.subscribe,
}

/** Counts the element among those that change their width, from a change of the key until it is at rest. */
export function useTrackWidthTransition(elementRef: RefObject<HTMLElement | null>, key: unknown) {
  const lastKey = useRef(key)
  const transition = useRef<{ readonly element: Element; readonly stopWaiting: () => void } | null>(null)

  useLayoutEffect(() => {
    if (Object.is(lastKey.current, key)) return
    lastKey.current = key
    // Stops the wait but leaves the element in the set, so a key that changes again midway
    // announces no end and no new start for the same element.
    transition.current?.stopWaiting()
    const element = elementRef.current
    const durationMs = element ? longestWidthTransitionMs(element) : 0
    if (!element || durationMs === 0) {
      if (transition.current) endTransition(transition.current.element)
      transition.current = null
      return
    }
    beginTransition(element)
    const stopWaiting = awaitWidthAtRest(element, durationMs + SETTLE_MS, () => endTransition(element))
    transition.current = { element, stopWaiting }
  }, [elementRef, key])

  useLayoutEffect(
    () => () => {
      if (!transition.current) return
      transition.current.stopWaiting()
      endTransition(transition.current.element)
      transition.current = null
    },
    [],
  )
}

function longestWidthTransitionMs(element: Element): number {
  const { transitionProperty, transitionDuration } = getComputedStyle(element)
  const durations = transitionDuration.split(',').map((text) => Number.parseFloat(text) * 1000 || 0)
  const widthDurations = transitionProperty.split(',').map((property, index) => {
    const coversWidth = ['width', 'all'].includes(property.trim())
    // Durations repeat when there are fewer of them than properties: `height, opacity, width` with
    // `0.2s, 0.1s` gives width index 2 % 2 = 0, so 200 ms.
    return coversWidth ? (durations[index % durations.length] ?? 0) : 0
  })
  return Math.max(0, ...widthDurations)
}

function runningWidthAnimations(element: Element): readonly Animation[] {
  return element
    .getAnimations()
    .filter(
      (animation) =>
        animation instanceof CSSTransition &&
        animation.transitionProperty === 'width' &&
        animation.playState === 'running',
    )
}

/** Calls back once no animation of the width runs. Returns a function that stops waiting. */
function awaitWidthAtRest(element: HTMLElement, timeoutMs: number, onRest: () => void): () => void {
  const waiting = new AbortController()
  const { signal } = waiting
  const check = () => {
    // A promise can't be called off, so a check may still arrive after the wait was stopped.
    if (signal.aborted) return
    const running = runningWidthAnimations(element)
    if (running.length > 0) {
      // Settled rather than fulfilled, because `finished` rejects on cancel; the new check finds a
      // transition that took over.
      void Promise.allSettled(running.map(({ finished }) => finished)).then(check)
      return
    }
    stop()
    onRest()
  }
  const checkOwnWidth = (event: TransitionEvent) => {
    // These events bubble, so those of descendants and of other properties are passed over.
    if (event.target === element && event.propertyName === 'width') check()
  }
  // Covers a key change that moves no width and so fires no event.
  const timer = setTimeout(check, timeoutMs)
  const stop = () => {
    clearTimeout(timer)
    waiting.abort()
  }
  element.addEventListener('transitionend', checkOwnWidth, { signal })
  element.addEventListener('transitioncancel', checkOwnWidth, { signal })
  return stop
}
