import { useEffect, useEffectEvent } from 'react'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { isInSight } from '@/ui/kit/surfaces/scroll-to-item'

function isHighlightInSight(): boolean {
  const entry = document.querySelector(':is([data-row-id], .word-tile-shell)[data-highlighted]')
  const viewport = entry?.closest('[data-scroll-view-viewport]')
  return Boolean(entry && viewport && isInSight(entry, viewport))
}

/**
 * Ends the highlight of the entry that a list was asked to show, a moment after the list has come to rest there. How
 * long it takes to begin and to get there is up to the machine. Another key begins anew; null is for no highlight.
 */
export function useHighlightEnd(key: string | null, onEnd: () => void): void {
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    if (key === null) return
    let timer: ReturnType<typeof setTimeout>
    function wait() {
      clearTimeout(timer)
      timer = setTimeout(() => (isHighlightInSight() ? end() : wait()), motionDurationMs('emphasis'))
    }
    wait()
    document.addEventListener('scroll', wait, { capture: true, passive: true })
    return () => {
      clearTimeout(timer)
      document.removeEventListener('scroll', wait, { capture: true })
    }
  }, [key])
}
