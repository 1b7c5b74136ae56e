import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { MonumentOutline } from './MonumentOutline'
import { type Monument, startMonument } from './monument/run-monument'

interface DayMonumentProps {
  readonly label: string
  /** How many percent of the Day are done. */
  readonly progress: number
}

const boxStyle: CSSProperties = {
  height: 'var(--monument-box)',
  fontSize: 'var(--monument-text-size)',
  letterSpacing: '0.06em',
  // At this size the font's own space would part the two words.
  wordSpacing: '-0.12em',
}

/** The name of the Day, which fills with water as the Day is done. The page also says it in words. */
export function DayMonument({ label, progress }: DayMonumentProps) {
  const [canFill, setCanFill] = useState(true)
  const isStill = usePrefersReducedMotion()
  const share = Math.min(Math.max(progress, 0), 100) / 100
  const box = useRef<HTMLDivElement>(null)
  const canvas = useRef<HTMLCanvasElement>(null)
  const monument = useRef<Monument>(null)

  const start = useEffectEvent((place: { readonly label: string; readonly isStill: boolean }) => {
    if (!box.current || !canvas.current) return null
    const onFailure = () => setCanFill(false)
    return startMonument({ ...place, box: box.current, canvas: canvas.current, share, onFailure })
  })
  useEffect(() => {
    monument.current = start({ label, isStill })
    return () => monument.current?.stop()
  }, [label, isStill])
  useEffect(() => monument.current?.show(share), [share])

  return (
    <div
      ref={box}
      aria-hidden="true"
      className="pointer-events-none @container relative w-full overflow-clip font-extrabold font-sans select-none"
      style={boxStyle}
    >
      {canFill ? (
        <canvas
          ref={canvas}
          className="absolute inset-x-0 mx-auto h-full opacity-0 transition-opacity duration-(--motion-duration-emphasis) data-drawn:opacity-100 motion-reduce:transition-none"
        />
      ) : (
        <MonumentOutline label={label} />
      )}
    </div>
  )
}
