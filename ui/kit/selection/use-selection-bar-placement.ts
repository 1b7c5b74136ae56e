/*
 * Fits the bar into the horizontal band left over by its clipping ancestors and its anchor, then
 * publishes its height to the enclosing scope. One effect sets up the listeners and a first layout
 * for the capsule, and a second lays out again on opening. Scrolling, window resizes and size
 * changes go through one pending animation frame, while `relayout` can also be called directly.
 * The ancestors are looked up once, at set-up, but their rectangles are measured on every layout.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react'
import { updateSelectionBarAnchor } from './bar-anchor'
import { moveIntoBand, type Span, spanWidth, visibleBand } from './bar-band'
import { publishCapsuleHeight, SCOPE_SELECTOR } from './bar-scope'

/** Keeps the bar inside what can be seen of its list, on several lines where one is too wide. */
export function useSelectionBarPlacement(capsuleRef: RefObject<HTMLElement | null>, isOpen: boolean) {
  const placement = useRef<BarPlacement>(null)
  useLayoutEffect(() => {
    if (!capsuleRef.current) return
    const kept = keepBarPlaced(capsuleRef.current)
    placement.current = kept
    return kept.stop
  }, [capsuleRef])
  // The list may have come after the bar.
  useLayoutEffect(() => {
    if (isOpen) placement.current?.relayout()
  }, [isOpen])
}

interface BarPlacement {
  relayout(): void
  stop(): void
}

function keepBarPlaced(capsule: HTMLElement): BarPlacement {
  const scope = capsule
    .closest('[data-slot="selection-action-bar-slot"]')
    ?.closest<HTMLElement>(SCOPE_SELECTOR)
  const clipping = horizontallyClippingAncestors(capsule)
  // Scroll events also come from vertical scrolling, so the last `scrollLeft` is kept to tell a
  // sideways move from the rest.
  const scrolledTo = new Map(clipping.map((element) => [element, element.scrollLeft]))
  let anchor: Element | undefined
  let frame = 0

  const schedule = () => {
    // A frame id is never 0, so further calls before the frame runs add no second one.
    frame ||= requestAnimationFrame(relayout)
  }
  const sizes = typeof ResizeObserver === 'undefined' ? undefined : new ResizeObserver(schedule)

  function relayout() {
    // A direct call makes the waiting frame needless, and resetting `frame` lets `schedule` ask
    // for a new one.
    cancelAnimationFrame(frame)
    frame = 0
    // The anchor has to be current before the fitting, since its rectangle is one of the limits.
    if (scope) followAnchor(updateSelectionBarAnchor(scope))
    fitIntoBand(capsule, [...clipping.map(contentSpan), ...(anchor ? [anchor.getBoundingClientRect()] : [])])
    const { height } = capsule.getBoundingClientRect()
    // A capsule that is not rendered measures 0, and the height published before then stands.
    if (scope && height > 0) publishCapsuleHeight(scope, height)
  }

  function followAnchor(next: Element | undefined) {
    if (next === anchor) return
    if (anchor) sizes?.unobserve(anchor)
    if (next) sizes?.observe(next)
    anchor = next
  }

  function onScroll({ currentTarget }: Event) {
    if (!(currentTarget instanceof Element) || scrolledTo.get(currentTarget) === currentTarget.scrollLeft)
      return
    scrolledTo.set(currentTarget, currentTarget.scrollLeft)
    schedule()
  }

  relayout()
  for (const element of [capsule, capsule.parentElement, ...clipping]) if (element) sizes?.observe(element)
  for (const element of clipping) element.addEventListener('scroll', onScroll, { passive: true })
  window.addEventListener('resize', schedule)
  return {
    relayout,
    stop() {
      cancelAnimationFrame(frame)
      sizes?.disconnect()
      for (const element of clipping) element.removeEventListener('scroll', onScroll)
      window.removeEventListener('resize', schedule)
    },
  }
}

function horizontallyClippingAncestors(element: Element): readonly Element[] {
  const found: Element[] = []
  for (let ancestor = element.parentElement; ancestor; ancestor = ancestor.parentElement) {
    const { overflowX } = getComputedStyle(ancestor)
    if (overflowX !== '' && overflowX !== 'visible') found.push(ancestor)
  }
  return found
}

function contentSpan(element: Element): Span {
  const left = element.getBoundingClientRect().left + element.clientLeft
  // Leaves out borders and a scrollbar: a box at 100 with a 1px border and a client width of 300
  // spans 101 to 401.
  return { left, right: left + element.clientWidth }
}

function fitIntoBand(capsule: HTMLElement, limits: readonly Span[]) {
  // Measured as it would stand by itself.
  capsule.style.translate = ''
  // Styles from the last layout would distort the measurement, and a bar once wrapped would never
  // widen again.
  capsule.style.maxWidth = ''
  delete capsule.dataset.wrapped
  const band = visibleBand(document.documentElement.clientWidth || window.innerWidth, limits)
  // In a band of 300px a bar of 420px wraps and is held to 300px.
  if (capsule.getBoundingClientRect().width > spanWidth(band)) {
    capsule.dataset.wrapped = ''
    capsule.style.maxWidth = `${spanWidth(band)}px`
  }
  // Measured anew, because wrapping may have changed the rectangle.
  const move = moveIntoBand(capsule.getBoundingClientRect(), band)
  if (move !== 0) capsule.style.translate = `${move}px`
}
