import type { CSSProperties } from 'react'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'

/** The digits roll in behind soft edges, whose height would push the figure away from its label. */
const style: CSSProperties & Record<'--number-flow-mask-height', string> = {
  '--number-flow-mask-height': '0.1em',
}

/** The one figure that a day comes down to. */
export function BigFigure({ value }: { readonly value: number }) {
  return (
    <AnimatedNumber
      value={value}
      style={style}
      // The line is taller than the digits, so that a comma isn't cut off below them, but takes no more room.
      className="-my-[0.125em] text-[8rem] leading-[1.25] font-bold tracking-tight"
    />
  )
}
