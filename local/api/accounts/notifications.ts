/*
 * Lists an account's notifications page by page and marks them as read. read_at holds the whole
 * reading state: null means unread, and is_read, the unread filter and the count all derive from
 * it.
 */
import type { Account, Notification } from '../data/account'
import { isoTime } from '../data/clock'
import { type Page, sortedPage } from '../data/paging'
import { Refusal } from '../data/refusal'

type NotificationType = Notification['type']

/**
 * The Record type makes the compiler demand a name for each notification type.
 */
const TYPE_NAMES: Readonly<Record<NotificationType, string>> = {
  security: '账号安全',
  permission: '权限变更',
  content: '内容更新',
  system_alert: '系统通知',
  business_alert: '学习提醒',
}

function describe({ type, created_at, read_at, ...notification }: Notification) {
  return {
    ...notification,
    type: { code: type, name: TYPE_NAMES[type], icon: null, color: null },
    is_read: read_at !== null,
    created_at: isoTime(created_at),
    read_at: read_at === null ? null : isoTime(read_at),
    expires_at: null,
  }
}

/**
 * No type means all types.
 */
interface Asked {
  readonly read_status: 'all' | 'unread'
  readonly type?: NotificationType | undefined
  readonly cursor?: string | undefined
  readonly limit: number
}

export function listNotifications(account: Account, asked: Asked): Page<ReturnType<typeof describe>> {
  const wanted = account.notifications
    .filter((notification) => asked.type === undefined || notification.type === asked.type)
    .filter((notification) => asked.read_status === 'all' || notification.read_at === null)
  // The id settles the order of notifications created at the same time. Describing waits until
  // after paging, because the sort key needs the stored created_at and not its ISO text.
  const page = sortedPage(wanted, asked, ({ created_at, id }) => [created_at, id], 'DESC')
  return { ...page, items: page.items.map(describe) }
}

export function unreadCount(account: Account): number {
  return account.notifications.filter((notification) => notification.read_at === null).length
}

export function markRead(account: Account, id: string, now: number): void {
  const notification = account.notifications.find((known) => known.id === id)
  if (!notification) throw new Refusal('NOTIFICATION_NOT_FOUND')
  // Marking again keeps the time of the first reading.
  notification.read_at ??= now
}

/** Gives the number of those that were unread until now. */
export function markAllRead(account: Account, ids: readonly string[], now: number): number {
  // Unknown ids are passed over here, whereas markRead refuses them. With a read, b unread and ids
  // a, b, b, x the answer is 1.
  const unread = account.notifications.filter(
    (notification) => notification.read_at === null && ids.includes(notification.id),
  )
  for (const notification of unread) notification.read_at = now
  return unread.length
}
