/*
 * Draws the slots that input-otp works out for its input: a cell for each, with its character, a
 * ring while it is active and a caret where the library asks for one. It keeps no state of its
 * own. Neighbouring cells overlap by one pixel to share a border, and an active one is raised so
 * that the next doesn't cover its ring.
 */
import type { SlotProps } from 'input-otp'
import { motion } from 'motion/react'
import { otpControlSurfaceClass } from '@/ui/kit/buttons/control-surface'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'

/** The digits of a code, each in its place of one strip. */
export function CodeSlots({ slots }: { readonly slots: readonly SlotProps[] }) {
  return (
    <div data-slot="input-otp-group" className="flex">
      {slots.map(({ char, isActive, hasFakeCaret }, index) => (
        <div
          // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its place
          key={index}
          data-slot="input-otp-slot"
          data-active={isActive}
          className={`${otpControlSurfaceClass} relative -ms-px flex h-control-lg flex-1 items-center justify-center rounded-none border text-body tabular-nums transition-[border-color,box-shadow] first:ms-0 first:rounded-s-lg last:rounded-e-lg data-[active=true]:z-1 data-[active=true]:border-ring data-[active=true]:ring-3 data-[active=true]:ring-(--focus-ring) group-has-aria-invalid/input-otp:border-destructive`}
        >
          {char}
          {hasFakeCaret && <Caret />}
        </div>
      ))}
    </div>
  )
}

function Caret() {
  const reducedMotion = usePrefersReducedMotion()
  // The time 0.5 stands twice, so the caret is full for half a second, vanishes without a fade and
  // stays away for the other half. With reduced motion nothing is animated and it stands still.
  return (
    <motion.span
      aria-hidden="true"
      className="absolute h-4 w-px bg-foreground"
      animate={reducedMotion ? undefined : { opacity: [1, 1, 0, 0] }}
      transition={{ duration: 1, times: [0, 0.5, 0.5, 1], repeat: Number.POSITIVE_INFINITY }}
    />
  )
}
