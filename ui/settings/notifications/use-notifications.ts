/*
 * Polls the unread count with one hook, and with the other pages through the notification list and
 * marks entries as read. Each page is fetched with the cursor of the one before, and the selector
 * joins the pages into one array. Both mutations end in the same success handler, which passes the
 * query client to invalidateNotifications. Failures of the list reach the caller as a message
 * together with a matching retry.
 */
import { useInfiniteQuery, useMutation, useQuery, useQueryClient } from '@tanstack/react-query'
import { nextCursor } from '@/shared/contracts/content/paging'
import { contentQueryMeta, silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { invalidateNotifications } from '@/ui/core/cache/invalidation'
import { appendKey, queryKeys } from '@/ui/core/cache/query-keys'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { markAllNotificationsRead } from './mark-all-read'
import { type AppNotification, toNotification } from './notification'
import {
  fetchNotificationPage,
  fetchUnreadNotificationCount,
  markNotificationRead,
} from './notification-requests'

/**
 * The interval runs whatever the age of the data. FRESH_MS only keeps a new mount or a return to
 * the window from asking in between.
 */
const UNREAD_COUNT_PERIOD_MS = 30_000
const FRESH_MS = 300_000
const KEPT_MS = 600_000

/** Follows the server while the window can be seen. */
export function useUnreadNotificationCount(): { readonly unreadCount: number } {
  const { data: unreadCount = 0 } = useQuery({
    queryKey: queryKeys.unreadCount(),
    queryFn: fetchUnreadNotificationCount,
    staleTime: FRESH_MS,
    refetchInterval: UNREAD_COUNT_PERIOD_MS,
    // Asked for again and again by itself: without an answer, the next time will do.
    meta: silentQueryMeta,
  })
  return { unreadCount }
}

/**
 * One array for all renders without data, so that its identity does not change and set off effects
 * or memos that depend on it.
 */
const noNotifications: readonly AppNotification[] = []

/** The list as far as it was read, newest first. */
export function useNotifications() {
  const client = useQueryClient()
  const list = useInfiniteQuery({
    queryKey: appendKey(queryKeys.notifications(), 'list'),
    queryFn: ({ pageParam }) => fetchNotificationPage({ cursor: pageParam }),
    initialPageParam: '',
    // Besides the last page, nextCursor gets all cursors asked for so far.
    getNextPageParam: (last, _pages, _cursor, asked) => nextCursor(last, asked),
    select: ({ pages }) => ({
      notifications: pages.flatMap((page) => page.items.map(toNotification)),
      total: pages[0]?.total,
    }),
    staleTime: FRESH_MS,
    gcTime: KEPT_MS,
    meta: contentQueryMeta,
  })
  const onSuccess = () => invalidateNotifications(client)
  const one = useMutation({ mutationFn: markNotificationRead, onSuccess })
  const all = useMutation({ mutationFn: markAllNotificationsRead, onSuccess })
  const notifications = list.data?.notifications ?? noNotifications
  // When only the newest could not be read anew, what was read before stays without a word.
  const missesPart = list.isLoadingError || list.isFetchNextPageError

  return {
    notifications,
    totalCount: list.data?.total ?? notifications.length,
    isLoading: list.isLoading,
    canLoadMore: list.hasNextPage,
    isLoadingMore: list.isFetchingNextPage,
    errorMessage: missesPart ? normalizeError(list.error).userMessage : undefined,
    // After a failed next page only that page is asked for again; a refetch would read all the
    // loaded pages anew.
    retry: () => (list.isFetchNextPageError ? list.fetchNextPage() : list.refetch()),
    isMutating: one.isPending || all.isPending,
    refetch: list.refetch,
    // The wrapper drops its arguments, so a click event never ends up as fetch options.
    loadMore: () => list.fetchNextPage(),
    markAsRead: (id: string) => one.mutate(id),
    markAllAsRead: () => all.mutate(),
  }
}
