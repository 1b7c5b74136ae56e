import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { MonumentOutline } from './MonumentOutline'
import { type Monument, startMonument } from './monument/run-monument'

interface DayMonumentProps {
  readonly label: string
  /** Percent of the Day that are done. */
  readonly progress: number
}

const boxStyle: CSSProperties = {
  height: 'var(--monument-box)',
  fontSize: 'var(--monument-text-size)',
  letterSpacing: '0.06em',
}

/** The name of the Day, which fills with water as the Day is done. The page says the same to those who cannot see it. */
export function DayMonument({ label, progress }: DayMonumentProps) {
  const [canDraw, setCanDraw] = useState(true)
  const isStill = usePrefersReducedMotion()
  const share = Math.min(Math.max(progress, 0), 100) / 100
  const box = useRef<HTMLDivElement>(null)
  const canvas = useRef<HTMLCanvasElement>(null)
  const monument = useRef<Monument>(null)

  const start = useEffectEvent((place: { readonly label: string; readonly isStill: boolean }) => {
    if (!box.current || !canvas.current) return null
    const onFailure = () => setCanDraw(false)
    return startMonument({ ...place, box: box.current, canvas: canvas.current, share, onFailure })
  })
  useEffect(() => {
    monument.current = start({ label, isStill })
    return () => monument.current?.stop()
  }, [label, isStill])
  useEffect(() => monument.current?.show(share), [share])

  if (!canDraw) return <MonumentOutline label={label} />
  return (
    <div
      ref={box}
      aria-hidden="true"
      className="pointer-events-none relative w-full overflow-clip font-extrabold font-sans select-none"
      style={boxStyle}
    >
      <canvas ref={canvas} className="absolute inset-x-0 mx-auto h-full" />
    </div>
  )
}
