/*
 * Lays an animated label over a control and moves it up and scales it once the field has focus or
 * a value. One geometry supplies both resting places and the padding kept free above the control,
 * so the field's height doesn't change as the label moves. The ids and the error come from the
 * surrounding form item, which therefore has to exist.
 */
import { motion } from 'motion/react'
import { type FocusEvent, type ReactNode, useState } from 'react'
import { tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { useFormItem } from '@/ui/kit/account-fields/form'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSettle } from '@/ui/kit/motion/transitions'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { floatingLabelGeometry } from './floating-label'

interface FloatingLabelFieldProps {
  readonly label: string
  /** What the field holds now. */
  readonly value: string
  /** The control, in a `FormControl`. */
  readonly children: ReactNode
}

/** A field whose label lies in it while it is empty and makes room for what is typed. */
export function FloatingLabelField({ label, value, children }: FloatingLabelFieldProps) {
  const { controlId, labelId, error } = useFormItem()
  const [hasFocus, setHasFocus] = useState(false)
  const reducedMotion = usePrefersReducedMotion()
  // Worked out from the body text size at the current root font size, so the pixel offsets follow
  // when that size changes.
  const geometry = floatingLabelGeometry(tokenLengthPx('--text-body', useRootFontSize()))
  const floats = hasFocus || value !== ''

  // Blur bubbles in React, so this also runs when the focus moves between two elements inside the
  // field; relatedTarget is then still within it. When the whole window loses the focus,
  // relatedTarget is null but the input remains the active element, and the label stays up.
  function loseFocus({ currentTarget, relatedTarget }: FocusEvent) {
    const stays = [relatedTarget, document.activeElement].some(
      (focused) => focused instanceof Node && currentTarget.contains(focused),
    )
    if (!stays) setHasFocus(false)
  }

  let tone = 'text-muted-foreground'
  // An error outranks the focus, so a wrong field keeps its error colour while it is being
  // corrected.
  if (error) tone = 'text-(--readable-destructive)'
  else if (hasFocus) tone = 'text-(--readable-link)'

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only follows where the focus is
    <div
      className="relative"
      style={{ paddingTop: geometry.reservePx }}
      onFocus={() => setHasFocus(true)}
      onBlur={loseFocus}
    >
      {children}
      <motion.label
        id={labelId}
        htmlFor={controlId}
        data-slot="label"
        initial={false}
        animate={
          floats
            ? { x: 0, y: geometry.floatedYPx, scale: geometry.scale }
            : { x: geometry.emptyXPx, y: geometry.emptyYPx, scale: 1 }
        }
        transition={reducedMotion ? { duration: 0 } : springSettle}
        style={{ top: geometry.anchorTopPx, originX: 0, originY: 0 }}
        className={`pointer-events-none absolute start-0 text-body leading-none select-none ${tone}`}
      >
        {label}
      </motion.label>
    </div>
  )
}
