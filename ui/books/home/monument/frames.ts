const FRAME_MS = 33

/** Draws about thirty times a second for as long as the page can be seen. */
export function startFrames(draw: (now: number) => void): () => void {
  let next = requestAnimationFrame(follow)
  let drawnAt = 0

  function follow(now: number): void {
    next = requestAnimationFrame(follow)
    if (document.hidden || now - drawnAt < FRAME_MS) return
    drawnAt = now
    draw(now)
  }

  return () => cancelAnimationFrame(next)
}
