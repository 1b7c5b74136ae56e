const FRAME_MS = 33

/** So many frames in a row, each this late, and the movement ends: the page's own work comes first. */
const LATE_FRAMES = 30
const LATE_MS = 50

/** Draws about thirty times a second while the page can be seen. `onTooSlow` ends it on a computer that cannot. */
export function startFrames(draw: (now: number) => void, onTooSlow: () => void): () => void {
  let next = requestAnimationFrame(follow)
  let calledAt = Number.POSITIVE_INFINITY
  let drawnAt = 0
  let late = 0

  function follow(now: number): void {
    late = now - calledAt > LATE_MS ? late + 1 : 0
    calledAt = now
    if (late === LATE_FRAMES) {
      onTooSlow()
      return
    }
    next = requestAnimationFrame(follow)
    if (document.hidden || now - drawnAt < FRAME_MS) return
    drawnAt = now
    draw(now)
  }

  return () => cancelAnimationFrame(next)
}
