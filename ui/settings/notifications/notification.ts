import { z } from '@/shared/contracts/content/schema'

/** The server says null for what is not there. */
const optionalText = z
  .string()
  .nullish()
  .transform((text) => text ?? undefined)

const ServerNotification = z.object({
  id: z.string(),
  type: z.object({ code: z.string(), name: z.string(), icon: optionalText, color: optionalText }),
  title: z.string(),
  content: optionalText,
  is_read: z.boolean(),
  created_at: z.string(),
  read_at: optionalText,
  expires_at: optionalText,
  extra_data: z
    .record(z.string(), z.unknown())
    .nullish()
    .transform((data) => data ?? undefined),
})

const toNotification = ({
  is_read: isRead,
  created_at: createdAt,
  read_at: readAt,
  expires_at: expiresAt,
  extra_data: metadata,
  ...rest
}: z.output<typeof ServerNotification>) => ({ ...rest, isRead, createdAt, readAt, expiresAt, metadata })

export type AppNotification = Readonly<ReturnType<typeof toNotification>>

const NotificationPage = z
  .object({
    items: z.array(ServerNotification.transform(toNotification)),
    total: z.number(),
    cursor: z.string().nullable(),
    hasMore: z.boolean(),
  })
  .transform(({ items: notifications, total, cursor, hasMore }) => ({
    notifications,
    total,
    /** The next page's; none after the last. */
    nextCursor: (hasMore && cursor) || null,
  }))

export type NotificationPage = Readonly<z.output<typeof NotificationPage>>

export const readNotificationPage = (data: unknown): NotificationPage => NotificationPage.parse(data)
