import { useLayoutEffect, useRef, useState } from 'react'
import { formatZhNumber } from '@/ui/core/phrases/numbers'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { useFitText } from '@/ui/kit/page/use-fit-text'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { daySummaryRingParams } from './day-summary-ring-params'

const compactFormat = { notation: 'compact' } as const

/** A number as large as the ring has room for; "123万" when even the smallest size has none. */
export function RingCenterNumber({ value }: { readonly value: number }) {
  const box = useRef<HTMLDivElement>(null)
  /** The value that has no room written out. */
  const [tooLong, setTooLong] = useState<number | null>(null)
  const format = value === tooLong ? compactFormat : undefined
  const { ref, overflowAtMin, ready } = useFitText({
    // Its size depends on how many digits there are, not on which.
    text: formatZhNumber(value, format).replace(/\d/g, '0'),
    containerRef: box,
  })
  useLayoutEffect(() => {
    if (overflowAtMin) setTooLong(value)
  }, [overflowAtMin, value])

  return (
    <div ref={box} className="text-center" style={{ width: daySummaryRingParams.centerTextWidth }}>
      <div
        ref={ref}
        className={mergeClassNames(
          'text-(length:--fit-font-size) leading-tight font-semibold whitespace-nowrap text-foreground tabular-nums [--fit-font-size-max:20px] [--fit-font-size-min:12px]',
          !ready && 'opacity-0',
        )}
      >
        <AnimatedNumber animateOnMount={false} value={value} {...(format && { format })} />
      </div>
    </div>
  )
}
