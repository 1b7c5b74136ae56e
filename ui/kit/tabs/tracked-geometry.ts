/** Where an element sits inside a container, in the container's own measure, whatever scales both. */
export interface RelativeGeometry {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  /** Laid out, with a size. */
  readonly ready: boolean
}

export interface TrackedGeometry extends RelativeGeometry {
  readonly borderRadius: string
  readonly phase: 'hidden' | 'entering' | 'visible'
  /** A mark slides from one element to the next, and jumps along when its own element moves. */
  readonly motion: 'slide' | 'jump'
}

export const untracked: TrackedGeometry = {
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  borderRadius: '',
  ready: false,
  phase: 'hidden',
  motion: 'slide',
}

const scaleOf = (drawn: number, laidOut: number) => (drawn > 0 && laidOut > 0 ? drawn / laidOut : 1)

export function measureRelativeGeometry(container: HTMLElement, element: HTMLElement): RelativeGeometry {
  const outer = container.getBoundingClientRect()
  const inner = element.getBoundingClientRect()
  const scaleX = scaleOf(outer.width, container.offsetWidth)
  const scaleY = scaleOf(outer.height, container.offsetHeight)
  const { offsetWidth: width, offsetHeight: height } = element
  return {
    x: (inner.left - outer.left) / scaleX - container.clientLeft + container.scrollLeft,
    y: (inner.top - outer.top) / scaleY - container.clientTop + container.scrollTop,
    width,
    height,
    ready: width > 0 && height > 0,
  }
}

/** The next state after a measurement; the same object when there is nothing new to draw. */
export function follow(
  before: TrackedGeometry,
  measured: RelativeGeometry & Pick<TrackedGeometry, 'borderRadius' | 'motion'>,
): TrackedGeometry {
  const entered = before.ready ? before.phase : 'entering'
  const next: TrackedGeometry = { ...measured, phase: measured.ready ? entered : 'hidden' }
  const isSame =
    next.x === before.x &&
    next.y === before.y &&
    next.width === before.width &&
    next.height === before.height &&
    next.borderRadius === before.borderRadius &&
    next.ready === before.ready &&
    next.phase === before.phase
  return isSame ? before : next
}

/** Keeps the last place, so that a mark fades out where it was. */
export const lose = (before: TrackedGeometry): TrackedGeometry =>
  before.ready ? { ...before, ready: false, phase: 'hidden' } : before

export const settle = (before: TrackedGeometry): TrackedGeometry =>
  before.phase === 'entering' ? { ...before, phase: 'visible' } : before
