/** Acts once the browser has surely drawn what is on the page now. Returns a function that calls it off. */
export function afterTwoFrames(act: () => void): () => void {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(act)
  })
  return () => cancelAnimationFrame(frame)
}
