/*
 * Sends the requests about notifications: reading a page, counting the unread, and marking one or
 * several. Marking a single one hands back the response envelope, while the others give the data
 * they asked for.
 */
import { MarkedCount, NotificationPage, UnreadCount } from '@/shared/contracts/account/notifications'
import { apiData } from '@/ui/core/api/api-data'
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
}: NotificationPageRequest = {}): Promise<NotificationPage> {
  // A missing cursor and a type of 'all' are left out, so a call without arguments asks for
  // `limit=50&read_status=all`.
  const query = new URLSearchParams({
    ...(cursor && { cursor }),
    limit: String(limit),
    read_status,
    ...(type && type !== 'all' && { type }),
  })
  return apiData(NotificationPage, '读取通知', `${NOTIFICATIONS}?${query}`)
}

export async function fetchUnreadNotificationCount(): Promise<number> {
  return (await apiData(UnreadCount, '读取未读通知数', `${NOTIFICATIONS}/unread-count`)).unread_count
}

export function markNotificationRead(id: string): Promise<ApiResponse> {
  // Encoded, so that an id with a slash in it remains one part of the path.
  return apiRequest(`${NOTIFICATIONS}/${encodeURIComponent(id)}/read`, { method: 'POST' })
}

/** Gives how many of them were unread until now. */
export async function markNotificationsRead(ids: readonly string[]): Promise<number> {
  // The ids go out in one request, however many; `markAllNotificationsRead` cuts them into batches
  // of 100 beforehand.
  const marked = await apiData(MarkedCount, '批量标记通知已读', `${NOTIFICATIONS}/batch-read`, {
    method: 'POST',
    body: JSON.stringify({ notification_ids: ids }),
  })
  return marked.count
}
