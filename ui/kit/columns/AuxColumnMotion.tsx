import { type HTMLMotionProps, motion } from 'motion/react'
import { createContext, useContext } from 'react'
import type { useAuxPresence } from '@/ui/kit/motion/use-aux-presence'

const AuxPresenceContext = createContext<ReturnType<typeof useAuxPresence> | null>(null)

/** Hands the presence of a side column to the content in it. */
export const AuxColumnMotionProvider = AuxPresenceContext

export interface AuxColumnMotionProps extends HTMLMotionProps<'div'> {
  readonly as?: 'div' | 'section'
}

/** The content of a side column: it fades with the column, and can't be reached while it leaves. */
export function AuxColumnMotion({ as = 'div', ...rest }: AuxColumnMotionProps) {
  const presence = useContext(AuxPresenceContext)
  if (!presence) {
    throw new Error('AuxColumnMotion 只能放在 AuxColumnGroup / WorkbenchColumnGroup 的 aux.content 里')
  }
  const Element = as === 'section' ? motion.section : motion.div
  return <Element {...rest} {...presence.motionProps} />
}
