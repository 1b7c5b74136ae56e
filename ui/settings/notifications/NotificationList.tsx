/*
 * Shows notifications under a bar with the number of unread ones and a button that marks them all.
 * It keeps no state: it sorts what it is given and reports through callbacks, so a mark shows only
 * once new props arrive. While loading, skeletons stand in for the rows; otherwise the rows are
 * followed by a single ending, which is an error, a notice that there are none, a button for more,
 * or nothing. Focus is moved by hand where the button just used may go away.
 */
import { AnimatePresence } from 'motion/react'
import { useMemo, useRef } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { Pill } from '@/ui/kit/buttons/Pill'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { ChecksIcon, InboxIcon } from '@/ui/kit/icons/icons'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { NotificationRow } from './NotificationRow'
import { NotificationSkeleton } from './NotificationSkeleton'
import type { AppNotification } from './notification'

export interface NotificationListProps {
  readonly initialNotifications?: readonly AppNotification[]
  /**
   * Given by the caller and not counted from the rows, which may be just the first pages.
   */
  readonly unreadCount?: number
  readonly isLoading?: boolean
  readonly canLoadMore?: boolean
  readonly isLoadingMore?: boolean
  /**
   * Disables the button that marks all; the marks of single rows stay usable.
   */
  readonly isMutating?: boolean
  /** Why some of the list could not be read. */
  readonly errorMessage?: string | undefined
  readonly onRetry?: () => void
  readonly onMarkAsRead?: (id: string) => void
  readonly onMarkAllAsRead?: () => void
  readonly onLoadMore?: () => void
  readonly onOpenNotification?: (notification: AppNotification) => void
}

/**
 * One shared array, so that the default is the same object at each render and the memoized sort is
 * not run again.
 */
const none: readonly AppNotification[] = []

/**
 * False counts as 0, so unread sorts before read; a tie gives 0 and `||` goes on to the dates,
 * newest first. The dates are parsed because texts with different offsets do not sort by time.
 * `toSorted` leaves the caller's array as it was.
 */
const inReadingOrder = (notifications: readonly AppNotification[]) =>
  notifications.toSorted(
    (one, other) =>
      Number(one.isRead) - Number(other.isRead) || Date.parse(other.createdAt) - Date.parse(one.createdAt),
  )

/** What is unread comes first, however old it is. */
export function NotificationList({
  initialNotifications = none,
  unreadCount = 0,
  isLoading = false,
  isMutating = false,
  onMarkAsRead,
  onMarkAllAsRead,
  onOpenNotification,
  ...rest
}: NotificationListProps) {
  const notifications = useMemo(() => inReadingOrder(initialNotifications), [initialNotifications])
  // The container can take focus from code but is no tab stop, as its `tabIndex` is -1.
  const listRef = useRef<HTMLDivElement>(null)

  function markAll(): void {
    onMarkAllAsRead?.()
    // The button goes with the last mark.
    listRef.current?.focus({ preventScroll: true })
  }

  return (
    <div ref={listRef} tabIndex={-1} className="flex flex-col gap-2 py-4 outline-none">
      <AnimatePresence initial={false}>
        {unreadCount > 0 && (
          <FadePresence key="unread" className="flex items-center justify-between gap-2">
            <Pill>{formatCount(unreadCount)} 条未读</Pill>
            <Button variant="ghost" disabled={isMutating} focusableWhenDisabled onClick={markAll}>
              <ChecksIcon />
              全部标记为已读
            </Button>
          </FadePresence>
        )}
      </AnimatePresence>
      {isLoading ? (
        <div aria-busy="true" className="flex flex-col gap-2">
          <span role="status" className="sr-only">
            通知加载中
          </span>
          <NotificationSkeleton />
          <NotificationSkeleton />
          <NotificationSkeleton />
        </div>
      ) : (
        <>
          {notifications.map((notification) => (
            <NotificationRow
              key={notification.id}
              notification={notification}
              onMarkAsRead={onMarkAsRead}
              onOpen={onOpenNotification}
            />
          ))}
          <ListEnd isEmpty={notifications.length === 0} {...rest} />
        </>
      )}
    </div>
  )
}

interface ListEndProps
  extends Pick<
    NotificationListProps,
    'canLoadMore' | 'isLoadingMore' | 'errorMessage' | 'onRetry' | 'onLoadMore'
  > {
  readonly isEmpty: boolean
}

function ListEnd({
  isEmpty,
  canLoadMore = false,
  isLoadingMore = false,
  errorMessage,
  onRetry,
  onLoadMore,
}: ListEndProps) {
  // Comes before the check for emptiness, so that a failed read is not passed off as having no
  // notifications. Rows read earlier stay above the message.
  if (errorMessage) {
    return <InlineFeedback message={errorMessage} onAction={onRetry} actionPending={isLoadingMore} />
  }
  if (isEmpty) return <Empty icon={InboxIcon} title="还没有通知" />
  if (!canLoadMore) return null
  return (
    <Button
      variant="outline"
      disabled={isLoadingMore}
      focusableWhenDisabled
      onClick={({ currentTarget }) => {
        // The element before this button is the last row, since an empty list has returned
        // earlier, and the first button in it is the one that opens. From there, Tab leads into
        // the rows that are added below.
        onLoadMore?.()
        // The keyboard goes on to what the next page brings.
        currentTarget.previousElementSibling?.querySelector('button')?.focus({ preventScroll: true })
      }}
      className="w-full"
    >
      {isLoadingMore ? '正在加载…' : '加载更多通知'}
    </Button>
  )
}
