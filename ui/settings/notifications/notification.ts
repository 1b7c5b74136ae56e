/*
 * Turns a notification from the server's form into the one the interface uses. The type is taken
 * from the function's result, so a field added there appears in both.
 */
import type { Notification } from '@/shared/contracts/account/notifications'

/** Takes what the server says null for as absent. */
export const toNotification = ({
  id,
  type: { code, name, icon, color },
  title,
  content,
  is_read,
  created_at,
  read_at,
  expires_at,
  extra_data,
}: Notification) => ({
  id,
  type: { code, name, icon: icon ?? undefined, color: color ?? undefined },
  title,
  content: content ?? undefined,
  isRead: is_read,
  createdAt: created_at,
  readAt: read_at ?? undefined,
  expiresAt: expires_at ?? undefined,
  metadata: extra_data ?? undefined,
})

export type AppNotification = Readonly<ReturnType<typeof toNotification>>
