/**
 * Runs out after `durationMs`, and stands still from the moment the pointer or the focus enters the toast until one of
 * them leaves it. The style sheet reads `data-undo-paused`. Returns a function that stops it.
 */
export function startUndoCountdown(toast: HTMLElement, durationMs: number, onEnd: () => void): () => void {
  const listening = new AbortController()
  let remainingMs = durationMs
  let startedAt = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function run() {
    startedAt = Date.now()
    timer = setTimeout(onEnd, remainingMs)
    toast.dataset.undoPaused = 'false'
  }
  function pause() {
    if (timer === undefined) return
    clearTimeout(timer)
    timer = undefined
    remainingMs = Math.max(0, remainingMs - (Date.now() - startedAt))
    toast.dataset.undoPaused = 'true'
  }
  function resume() {
    if (timer === undefined) run()
  }

  const { signal } = listening
  toast.addEventListener('pointerenter', pause, { signal })
  toast.addEventListener('focusin', pause, { signal })
  toast.addEventListener('pointerleave', resume, { signal })
  toast.addEventListener(
    'focusout',
    ({ relatedTarget }) => {
      const staysInside = relatedTarget instanceof Node && toast.contains(relatedTarget)
      if (!staysInside) resume()
    },
    { signal },
  )
  run()
  return () => {
    listening.abort()
    clearTimeout(timer)
  }
}
