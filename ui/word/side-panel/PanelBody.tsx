import { motion } from 'motion/react'
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { usePanelMotion } from '@/ui/word/card/panel-motion'
import { findScrollViewport } from './scroll-viewport'

interface PanelBodyProps {
  readonly entityId: string
  readonly testId: string | undefined
  readonly className: string
  readonly children: ReactNode
}

const readFromStart = (body: HTMLElement | null) =>
  void (body && findScrollViewport(body)?.scrollTo({ top: 0, behavior: 'instant' }))

/** The text about one word or root. The one before it leaves first. */
export function PanelBody({ entityId, testId, className, children }: PanelBodyProps) {
  const [shown, setShown] = useState({ entityId, children, isFirst: true })
  // The next one may have to leave as soon as it is there.
  const leavingId = shown.entityId === entityId ? null : shown.entityId
  const isLeaving = leavingId !== null
  // What leaves does so as it was last seen.
  if (!isLeaving && shown.children !== children) setShown({ ...shown, children })

  const { initial: away, animate, exit, transition } = usePanelMotion()
  // By the clock: an animation that is turned back or replaced in time doesn't always tell its end.
  const enterNext = useEffectEvent(() => setShown({ entityId, children, isFirst: false }))
  useEffect(() => {
    if (leavingId === null) return
    const timer = setTimeout(enterNext, exit.transition.duration * 1000)
    return () => clearTimeout(timer)
  }, [leavingId, exit.transition.duration])

  return (
    <motion.div
      key={shown.entityId}
      ref={readFromStart}
      initial={shown.isFirst ? false : away}
      animate={isLeaving ? exit : animate}
      transition={transition}
      data-testid={testId}
      data-word-id={shown.entityId}
      inert={isLeaving}
      className={className}
    >
      {shown.children}
    </motion.div>
  )
}
