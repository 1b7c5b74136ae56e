import type { ApiResponse } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'

const NOTIFICATIONS = '/api/v1/user/notifications'

interface NotificationPageRequest {
  /** Names the page; without one it is the first. */
  readonly cursor?: string | null
  readonly limit?: number
  readonly read_status?: 'all' | 'unread'
  readonly type?: string
}

export function fetchNotificationPage({
  cursor,
  limit = 50,
  read_status = 'all',
  type,
}: NotificationPageRequest = {}): Promise<ApiResponse> {
  const query = new URLSearchParams({
    ...(cursor && { cursor }),
    limit: String(limit),
    read_status,
    ...(type && type !== 'all' && { type }),
  })
  return apiRequest(`${NOTIFICATIONS}?${query}`)
}

export function fetchUnreadNotificationCount(): Promise<ApiResponse> {
  return apiRequest(`${NOTIFICATIONS}/unread-count`)
}

export function markNotificationRead(id: string): Promise<ApiResponse> {
  return apiRequest(`${NOTIFICATIONS}/${encodeURIComponent(id)}/read`, { method: 'POST' })
}

export function markNotificationsRead(ids: readonly string[]): Promise<ApiResponse> {
  return apiRequest(`${NOTIFICATIONS}/batch-read`, {
    method: 'POST',
    body: JSON.stringify({ notification_ids: ids }),
  })
}
