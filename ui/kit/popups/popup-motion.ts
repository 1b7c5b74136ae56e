import { warmOpenClasses } from '@/ui/kit/motion/warm-open'

/** Fades in, growing from the side of its anchor, and fades out where it stands. */
export const popupFadeClass = [
  'origin-(--transform-origin) transition-[opacity,scale] duration-(--motion-duration-fast) ease-(--motion-ease-out)',
  'data-starting-style:scale-97 data-starting-style:opacity-0',
  'data-ending-style:opacity-0 data-ending-style:ease-(--motion-ease-exit)',
].join(' ')

export const popupMotionClass = `${popupFadeClass} ${warmOpenClasses}`
