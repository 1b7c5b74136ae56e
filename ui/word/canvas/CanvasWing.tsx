import { motion, type Transition } from 'motion/react'
import { type CSSProperties, type Ref, useRef } from 'react'
import type { WingSide } from '@/ui/kit/columns/triptych-layout'
import { motionEnterTransition } from '@/ui/kit/motion/transitions'
import type { useAuxPresence } from '@/ui/kit/motion/use-aux-presence'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { WingSurfaceContext } from '@/ui/word/asides/wing-surface'
import type { CanvasColumn } from './canvas-contents'

interface CanvasWingProps {
  readonly ref?: Ref<HTMLDivElement>
  readonly side: WingSide
  readonly column: CanvasColumn
  readonly hasContent: boolean
  readonly presence: ReturnType<typeof useAuxPresence>
  readonly revealed: boolean
  /** The wing's width in the layout, 0 while it has no part in it. */
  readonly width: number
  /** What the width would be if it had. */
  readonly potentialWidth: number
  readonly cardBorderX: number
  readonly slide: Transition
  readonly reducedMotion: boolean
  readonly boxTransition: CSSProperties | undefined
}

const opposite = { left: 'right', right: 'left' } as const

/** A side column of the canvas. Before the reveal it waits behind the centre card. */
export function CanvasWing({
  ref,
  side,
  column,
  hasContent,
  presence,
  revealed,
  width,
  potentialWidth,
  cardBorderX,
  slide,
  reducedMotion,
  boxTransition,
}: CanvasWingProps) {
  const isInLayout = width > 0
  const rememberedWidth = useRef(0)
  if (isInLayout) rememberedWidth.current = width
  const boxWidth = isInLayout ? width : rememberedWidth.current || potentialWidth

  const isLive = revealed && presence.phase !== 'exiting' && presence.phase !== 'hidden'
  const isSettled = presence.phase === 'visible'
  // The same before and after the reveal, which would otherwise lay out the content anew.
  const contentWidth = column.ownsSurface ? boxWidth : Math.max(0, boxWidth - cardBorderX)
  const behindCenter = side === 'left' ? boxWidth : -boxWidth
  return (
    <motion.div
      ref={ref}
      data-slot="canvas-triptych-wing"
      data-wing={side}
      inert={!isLive}
      initial={false}
      animate={{ x: revealed ? 0 : behindCenter, opacity: revealed ? 1 : 0 }}
      transition={{ ...slide, opacity: reducedMotion ? { duration: 0 } : motionEnterTransition('base') }}
      className={mergeClassNames('absolute inset-y-0 overflow-hidden', !revealed && 'pointer-events-none')}
      // A wing that stands still follows the other one's movement at once.
      style={{ [side]: 0, width, ...(!isSettled && boxTransition) }}
    >
      {presence.mounted && (
        <motion.div {...presence.motionProps} className="absolute inset-0">
          <div
            data-slot="canvas-triptych-wing-surface"
            className={mergeClassNames(
              'relative size-full',
              revealed && !column.ownsSurface && 'workspace-panel',
            )}
          >
            <div
              data-slot="canvas-triptych-wing-content"
              className="absolute inset-y-0"
              // Its text doesn't wrap anew while the wing opens or closes around it.
              style={{ [isSettled ? side : opposite[side]]: 0, width: contentWidth }}
            >
              <WingSurfaceContext value={revealed}>{hasContent && column.content}</WingSurfaceContext>
            </div>
          </div>
        </motion.div>
      )}
    </motion.div>
  )
}
