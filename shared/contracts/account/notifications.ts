import { answerPage } from '@/shared/contracts/content/paging'
import { answerObject, z } from '@/shared/contracts/content/schema'

export const Notification = answerObject({
  id: z.string(),
  type: answerObject({
    code: z.string(),
    name: z.string(),
    icon: z.string().nullable(),
    color: z.string().nullable(),
  }),
  title: z.string(),
  content: z.string().nullable(),
  is_read: z.boolean(),
  created_at: z.string(),
  read_at: z.string().nullable(),
  expires_at: z.string().nullable(),
  /** May name a page to open, or the code of a failure with its detail. */
  extra_data: z.record(z.string(), z.unknown()).nullable(),
})
export type Notification = z.infer<typeof Notification>

/** `total` counts all that were asked for, not this page alone. */
export const NotificationPage = answerPage(Notification).extend({ total: z.number() })
export type NotificationPage = z.infer<typeof NotificationPage>

export const UnreadCount = answerObject({ unread_count: z.number() })

/** How many were unread until now. */
export const MarkedCount = answerObject({ count: z.number() })
