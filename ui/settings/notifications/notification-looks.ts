/*
 * Chooses the icon, the colours of its circle and the variant of the badge from the type code of a
 * notification. A code that is not in the table gets the neutral look.
 */
import type { ComponentType } from 'react'
import type { BadgeProps } from '@/ui/kit/buttons/Badge'
import type { IconProps } from '@/ui/kit/icons/icon'
import { BellIcon, InfoIcon, PulseIcon, ShieldIcon, WarningIcon } from '@/ui/kit/icons/icons'

interface NotificationLook {
  readonly icon: ComponentType<IconProps>
  /** Of the circle with the icon. */
  readonly toneClass: string
  readonly badge: BadgeProps['variant']
}

/**
 * Being a map, it finds nothing for a code such as 'constructor', which a plain object would
 * inherit.
 */
const looksByType = new Map<string, NotificationLook>([
  ['security', { icon: ShieldIcon, toneClass: 'bg-accent text-primary', badge: 'info' }],
  ['content', { icon: BellIcon, toneClass: 'bg-muted text-success', badge: 'success' }],
  ['system_alert', { icon: PulseIcon, toneClass: 'bg-muted text-destructive', badge: 'destructive' }],
  ['business_alert', { icon: WarningIcon, toneClass: 'bg-muted text-warning', badge: 'warning' }],
])

const neutralLook: NotificationLook = {
  icon: InfoIcon,
  toneClass: 'bg-muted text-muted-foreground',
  badge: 'neutral',
}

export const notificationLook = (typeCode: string) => looksByType.get(typeCode) ?? neutralLook
