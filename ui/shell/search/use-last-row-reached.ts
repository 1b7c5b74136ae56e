import { type RefObject, useEffect, useRef } from 'react'

interface LastRowWatch {
  readonly rowsRef: RefObject<HTMLElement | null>
  readonly rowCount: number
  readonly enabled: boolean
  readonly onReached: () => void
}

/** Tells once when all of the last row is in sight, or the highlight has come to it. */
export function useLastRowReached({ rowsRef, rowCount, enabled, onReached }: LastRowWatch) {
  const latestOnReached = useRef(onReached)
  useEffect(() => {
    latestOnReached.current = onReached
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: with another count, another row is the last
  useEffect(() => {
    const row = enabled && rowsRef.current?.lastElementChild
    if (!row) return
    const reach = () => {
      stop()
      latestOnReached.current()
    }
    // A busy page hears of several moves at once, of which the last counts.
    const sight = new IntersectionObserver((moves) => moves.at(-1)?.isIntersecting && reach(), {
      root: row.closest('[data-scroll-view-viewport]'),
      threshold: 1,
      // Rows have fractions of pixels, by which the last one could seem to stick out for ever.
      rootMargin: '2px',
    })
    const highlight = new MutationObserver(reach)
    const stop = () => {
      sight.disconnect()
      highlight.disconnect()
    }
    sight.observe(row)
    highlight.observe(row, { attributeFilter: ['data-highlighted'] })
    return stop
  }, [rowsRef, rowCount, enabled])
}
