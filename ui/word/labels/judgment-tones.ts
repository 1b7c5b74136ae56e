/*
 * Gives each judgment one label, one set of colours and one icon, so that badges, icons and
 * buttons agree on it. The record is keyed by the shared `Judgment` type, so a judgment added
 * there doesn't compile until it has a tone.
 */
import type { ComponentType } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { BadgeProps } from '@/ui/kit/buttons/Badge'
import type { IconProps } from '@/ui/kit/icons/icon'
import { CheckCircleIcon, HalfCircleIcon, XCircleIcon } from '@/ui/kit/icons/icons'

/** How a judgment looks wherever one is shown. */
export interface JudgmentTone {
  readonly label: string
  /** Its text colour, for the icon. */
  readonly iconClass: string
  /**
   * The badge's own prop may be left out; a tone has to name its variant.
   */
  readonly badgeVariant: NonNullable<BadgeProps['variant']>
  /** For a button whose judgment has just been confirmed. */
  readonly confirmedClass: string
  /**
   * The component and not a drawn element, so each user can pass props of its own.
   */
  readonly icon: ComponentType<IconProps>
}

/**
 * Each `confirmedClass` repeats its background for hover, so that a confirmed button doesn't
 * change colour under the pointer.
 */
export const judgmentTones: Readonly<Record<Judgment, JudgmentTone>> = {
  recognized: {
    label: '认识',
    iconClass: 'text-success',
    badgeVariant: 'success',
    confirmedClass: 'border-success bg-success text-success-foreground hover:bg-success',
    icon: CheckCircleIcon,
  },
  fuzzy: {
    label: '模糊',
    iconClass: 'text-muted-foreground',
    badgeVariant: 'outline',
    confirmedClass: 'border-foreground bg-foreground text-background hover:bg-foreground',
    icon: HalfCircleIcon,
  },
  unknown: {
    label: '不认识',
    iconClass: 'text-destructive',
    badgeVariant: 'danger',
    confirmedClass: 'border-destructive bg-destructive text-destructive-foreground hover:bg-destructive',
    icon: XCircleIcon,
  },
}
