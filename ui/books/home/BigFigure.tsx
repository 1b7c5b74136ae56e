import type { CSSProperties } from 'react'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'

/** The digits roll in behind soft edges, whose room would part the figure from its label. */
const style: CSSProperties & Record<'--number-flow-mask-height', string> = {
  '--number-flow-mask-height': '0.1em',
}

/** The one figure that a day comes down to. */
export function BigFigure({ value }: { readonly value: number }) {
  return (
    <AnimatedNumber
      value={value}
      style={style}
      // The line is higher than the digits by what a comma hangs below them, and takes no more room for it.
      className="-my-[0.125em] text-[8rem] leading-[1.25] font-bold tracking-tight"
    />
  )
}
