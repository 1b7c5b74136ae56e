import { motion } from 'motion/react'
import { motionDurationSeconds } from '@/ui/kit/motion/durations'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SpeakerIconProps {
  readonly playing: boolean
  readonly className?: string | undefined
}

const waves = ['M15.5 8.5a5 5 0 0 1 0 7', 'M19.1 4.9a10 10 0 0 1 0 14.2']

/** A speaker whose waves pulse one after the other while it sounds. */
export function SpeakerIcon({ playing, className }: SpeakerIconProps) {
  const pulses = !usePrefersReducedMotion() && playing
  const duration = 3 * motionDurationSeconds('emphasis')
  return (
    <svg
      viewBox="0 0 24 24"
      fill="none"
      stroke="currentColor"
      strokeWidth={2}
      aria-hidden="true"
      data-slot="speaker-icon"
      data-playing={playing}
      className={mergeClassNames('size-icon-md', className)}
    >
      <path d="M3 9h4l5-4v14l-5-4H3z" strokeLinejoin="round" />
      {waves.map((wave, index) => (
        <motion.path
          key={wave}
          d={wave}
          initial={false}
          animate={{ opacity: pulses ? [1, 0.25, 1] : 1 }}
          transition={
            pulses
              ? {
                  duration,
                  delay: (index * duration) / 2,
                  ease: 'easeInOut',
                  repeat: Number.POSITIVE_INFINITY,
                }
              : { duration: 0 }
          }
        />
      ))}
    </svg>
  )
}
