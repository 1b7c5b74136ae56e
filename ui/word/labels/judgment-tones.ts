import type { ComponentType } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { BadgeProps } from '@/ui/kit/buttons/Badge'
import type { IconProps } from '@/ui/kit/icons/icon'

/** How a judgment looks wherever one is shown. */
export interface JudgmentTone {
  readonly label: string
  readonly tone: 'success' | 'muted' | 'destructive'
  readonly badgeVariant: NonNullable<BadgeProps['variant']>
  /** For a button whose judgment has just been confirmed. */
  readonly confirmedClass: string
  readonly icon: ComponentType<IconProps>
}

export const judgmentTones = {} as Readonly<Record<Judgment, JudgmentTone>> // NOT BUILT
