import type { AppNotification } from './notification'

export interface NotificationListProps {
  readonly initialNotifications?: readonly AppNotification[]
  readonly unreadCount?: number
  readonly isLoading?: boolean
  readonly canLoadMore?: boolean
  readonly isLoadingMore?: boolean
  readonly isMutating?: boolean
  readonly onMarkAsRead?: (id: string) => void
  readonly onMarkAllAsRead?: () => void
  readonly onLoadMore?: () => void
  readonly onOpenNotification?: (notification: AppNotification) => void
}

/** NOT BUILT */
export function NotificationList(_props: NotificationListProps) {
  return null
}
