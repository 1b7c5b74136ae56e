import { animate } from 'motion/react'
import { useLayoutEffect, useRef } from 'react'
import { CheckIcon, MinusIcon } from '@/ui/kit/icons/icons'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springPop } from '@/ui/kit/motion/transitions'
import { checkEntryBatch } from './check-entries'

/** The filled box with its tick, or with a dash when only some of what it stands for is ticked. */
export function CheckboxMark({ indeterminate }: { readonly indeterminate: boolean }) {
  const ref = useRef<HTMLSpanElement>(null)

  useLayoutEffect(() => {
    const mark = ref.current
    const indicator = mark?.parentElement
    if (!mark || !indicator) return
    // A box that is ticked from the start doesn't animate its tick.
    if (prefersReducedMotion() || !indicator.hasAttribute('data-starting-style')) {
      mark.dataset.checkEntry = 'instant'
      return
    }
    let pop: ReturnType<typeof animate> | undefined
    const leave = checkEntryBatch.add({
      isEntering: () => mark.isConnected && !indicator.hasAttribute('data-ending-style'),
      start(pops) {
        mark.dataset.checkEntry = pops ? 'pop' : 'instant'
        if (pops) pop = animate(mark, { opacity: [0, 1], scale: [0.6, 1] }, springPop)
      },
    })
    return () => {
      leave()
      pop?.stop()
    }
  }, [])

  const Glyph = indeterminate ? MinusIcon : CheckIcon
  return (
    <span ref={ref} aria-hidden="true" className="absolute inset-0 flex items-center justify-center">
      <span data-slot="checkbox-fill" className="absolute -inset-px rounded-xs bg-foreground" />
      <Glyph
        data-slot={indeterminate ? 'checkbox-indeterminate' : 'checkbox-tick'}
        className="relative size-icon-xs"
      />
    </span>
  )
}
