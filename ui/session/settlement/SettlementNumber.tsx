import type { CSSProperties } from 'react'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { withoutDigits } from './without-digits'

interface SettlementNumberProps {
  readonly value: number
  readonly unit: string
  readonly label: string
  readonly testId?: string
  readonly isPlaceholder: boolean
}

/** The digits roll in behind soft edges, whose height would push the number away from its label. */
const digitsStyle: CSSProperties & Record<'--number-flow-mask-height', string> = {
  '--number-flow-mask-height': '0.1em',
}

/** A figure that a session comes down to. The number itself stands in the middle, whatever its unit. */
export function SettlementNumber({ value, unit, label, testId, isPlaceholder }: SettlementNumberProps) {
  const unitClass = 'text-l1 text-muted-foreground'
  const digits = (
    <AnimatedNumber
      value={value}
      animateOnMount={!isPlaceholder}
      style={digitsStyle}
      className="-my-[0.125em] text-[4.5rem] leading-[1.25] font-bold tracking-tight"
    />
  )
  return (
    <div data-testid={isPlaceholder ? undefined : testId} className="flex flex-col items-center gap-2">
      <div className="flex items-baseline gap-1.5">
        <span aria-hidden="true" className={mergeClassNames(unitClass, 'invisible')}>
          {unit}
        </span>
        {isPlaceholder ? <SkeletonCover className="my-2">{digits}</SkeletonCover> : digits}
        <span className={mergeClassNames(unitClass, isPlaceholder && 'invisible')}>{unit}</span>
      </div>
      <div className="text-body text-muted-foreground">
        {isPlaceholder ? <SkeletonInline sample={withoutDigits(label)} /> : label}
      </div>
    </div>
  )
}
