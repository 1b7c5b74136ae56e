import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { readNotificationPage } from './notification'
import { fetchNotificationPage, markNotificationsRead } from './notification-requests'

const BATCH_SIZE = 100
const Marked = z.object({ count: z.number() })

/** Gives how many were marked. All are found before the first is marked, since marking moves the pages. */
export async function markAllNotificationsRead(): Promise<number> {
  const ids = await unreadIds()
  let count = 0
  for (let start = 0; start < ids.length; start += BATCH_SIZE) {
    const answer = await markNotificationsRead(ids.slice(start, start + BATCH_SIZE))
    count += Marked.parse(unwrapEnvelopeData(answer, '批量标记通知已读')).count
  }
  return count
}

async function unreadIds(): Promise<readonly string[]> {
  const ids: string[] = []
  let cursor: string | null = null
  do {
    const answer = await fetchNotificationPage({ cursor, read_status: 'unread' })
    const page = readNotificationPage(unwrapEnvelopeData(answer, '读取未读通知'))
    ids.push(...page.notifications.map(({ id }) => id))
    cursor = page.nextCursor
  } while (cursor !== null)
  return ids
}
