import type { SettingsCategory } from '@/ui/settings/entries/categories'
import type { NotificationListProps } from '@/ui/settings/notifications/NotificationList'

export interface SettingsDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  readonly category?: SettingsCategory | undefined
  readonly onCategoryChange?: (category: SettingsCategory) => void
  readonly notifications: NotificationListProps
}

/** NOT BUILT */
export function SettingsDialog(_props: SettingsDialogProps) {
  return null
}
