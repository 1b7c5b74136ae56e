import { useEffect, useRef } from 'react'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { defaultLightRays, drawLightRays, type LightRays } from './light-rays'

interface LightRaysBackgroundProps {
  readonly rays?: LightRays
  readonly className?: string
}

/** Light behind the words of the brand. It is drawn only while it can be seen. */
export function LightRaysBackground({ rays = defaultLightRays, className }: LightRaysBackgroundProps) {
  const ref = useRef<HTMLDivElement>(null)

  useEffect(() => {
    const container = ref.current
    if (!container) return
    let stop: (() => void) | null = null
    const observer = new IntersectionObserver(
      (moves) => {
        stop?.()
        // A busy page hears of several moves at once, of which the last counts.
        stop = moves.at(-1)?.isIntersecting ? drawLightRays(container, rays, prefersReducedMotion()) : null
      },
      { threshold: 0.1 },
    )
    observer.observe(container)
    return () => {
      observer.disconnect()
      stop?.()
    }
  }, [rays])

  return <div ref={ref} aria-hidden="true" className={className} />
}
