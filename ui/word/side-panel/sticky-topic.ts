/** Scroll offsets at which a title leaves its place for the bar at the top, and comes back to it. */
export interface StickThresholds {
  readonly stick: number
  readonly unstick: number
}

/** The marker stands where the title's place ends. The two offsets lie apart, so that no title flickers between them. */
export function stickThresholds(markerBottom: number, markerHeight: number): StickThresholds {
  const half = markerHeight / 2
  return { stick: markerBottom + half, unstick: Math.max(0, markerBottom - half) }
}

export function staysStuck(isStuck: boolean, offset: number, { stick, unstick }: StickThresholds): boolean {
  return isStuck ? offset !== 0 && offset >= unstick : offset > stick
}

/** What covers the top of a scrolling column: the title that sticks there and the fade below it. */
export function stickyTopicOffset(viewport: Element): number {
  const header = viewport.querySelector('[data-sticky-topic-header]')
  const scrollView = viewport.closest('[data-scroll-view]')
  const fade = scrollView ? Number.parseFloat(getComputedStyle(scrollView, '::before').height) : 0
  return (header?.getBoundingClientRect().height ?? 0) + (fade || 0)
}

interface StickyTopic {
  readonly viewport: HTMLElement
  readonly marker: Element
  readonly header: Element
}

/** Tells when the title gets stuck or free. What is scrolled to meanwhile stops below it. */
export function watchStickyTopic(
  { viewport, marker, header }: StickyTopic,
  onChange: (isStuck: boolean) => void,
): () => void {
  let isStuck = false
  let thresholds = stickThresholds(0, 0)
  const look = () => {
    const stays = staysStuck(isStuck, viewport.scrollTop, thresholds)
    if (stays === isStuck) return
    isStuck = stays
    onChange(isStuck)
  }
  const sizes = new ResizeObserver(() => {
    const { bottom, height } = marker.getBoundingClientRect()
    const viewportTop = viewport.getBoundingClientRect().top + viewport.clientTop
    thresholds = stickThresholds(bottom - viewportTop + viewport.scrollTop, height)
    viewport.style.scrollPaddingBlockStart = `${stickyTopicOffset(viewport)}px`
    look()
  })
  const content = viewport.querySelector('[data-scroll-view-content]') ?? viewport.firstElementChild
  for (const element of [viewport, marker, header, content]) if (element) sizes.observe(element)
  viewport.addEventListener('scroll', look, { passive: true })
  return () => {
    sizes.disconnect()
    viewport.removeEventListener('scroll', look)
    viewport.style.scrollPaddingBlockStart = ''
  }
}
