import { type AnimationEvent, type CSSProperties, type ReactNode, useState } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface RevealProps {
  readonly children: ReactNode
  readonly className?: string
  /** Sections of one page enter one after another. */
  readonly delayStep?: number
}

/** The entrance of a page's section. It plays once: a page that was kept and is shown again stands still. */
export function Reveal({ children, className, delayStep = 0 }: RevealProps) {
  const [hasEntered, setHasEntered] = useState(false)
  const style: CSSProperties & Record<'--reveal-step', number> = { '--reveal-step': delayStep }
  const endEntrance = ({ target, currentTarget }: AnimationEvent) => {
    if (target === currentTarget) setHasEntered(true)
  }
  return (
    <div
      className={mergeClassNames(!hasEntered && 'reveal', className)}
      style={style}
      onAnimationEnd={endEntrance}
    >
      {children}
    </div>
  )
}
