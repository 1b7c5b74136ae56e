import { useEffect, useEffectEvent } from 'react'
import { useInViewport } from './use-in-viewport'

interface NextPageSentinelProps {
  /** What scrolls the pages; without it, whatever moves them in the window. */
  readonly root: Element | null
  readonly onReached: () => void
}

/** The end of the pages read so far, at the lower edge of what is around it. It tells once when it comes near. */
export function NextPageSentinel({ root, onReached }: NextPageSentinelProps) {
  const { ref, isIntersecting } = useInViewport('160px 0px', root)
  const reach = useEffectEvent(onReached)
  useEffect(() => {
    if (isIntersecting) reach()
  }, [isIntersecting])
  return (
    <div
      ref={ref}
      data-slot="root-section-load-more-sentinel"
      aria-hidden="true"
      className="pointer-events-none absolute inset-x-0 bottom-0 h-px"
    />
  )
}
