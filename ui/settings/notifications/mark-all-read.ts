import { nextCursor } from '@/shared/contracts/content/paging'
import { fetchNotificationPage, markNotificationsRead } from './notification-requests'

const BATCH_SIZE = 100

/** Gives how many were marked. All are found before the first is marked, since marking moves the pages. */
export async function markAllNotificationsRead(): Promise<number> {
  const ids = await unreadIds()
  let count = 0
  for (let start = 0; start < ids.length; start += BATCH_SIZE) {
    count += await markNotificationsRead(ids.slice(start, start + BATCH_SIZE))
  }
  return count
}

async function unreadIds(): Promise<readonly string[]> {
  const ids: string[] = []
  const asked: (string | null)[] = []
  let cursor: string | null = null
  do {
    asked.push(cursor)
    const page = await fetchNotificationPage({ cursor, read_status: 'unread' })
    ids.push(...page.items.map(({ id }) => id))
    cursor = nextCursor(page, asked)
  } while (cursor !== null)
  return ids
}
