import type { CSSProperties } from 'react'
import { warmOpenClasses } from '@/ui/kit/motion/warm-open'

/** Fades in, growing from the side of its anchor, and fades out where it stands. */
export const popupFadeClass = [
  'origin-(--transform-origin) transition-[opacity,scale] duration-(--motion-duration-fast) ease-(--motion-ease-out)',
  'starting:scale-97 starting:opacity-0',
  'data-ending-style:opacity-0 data-ending-style:ease-(--motion-ease-exit)',
].join(' ')

export const popupMotionClass = `${popupFadeClass} ${warmOpenClasses}`

/** The primitives hold transitions back until a popup is in place. It is before the first frame, which shows it. */
export const popupMotionStyle = (style: CSSProperties | undefined): CSSProperties => ({
  transition: undefined,
  ...style,
})
