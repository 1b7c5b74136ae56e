/*
 * Browser tests of the notification list: its order, its marks, the path of the keyboard, the
 * explanation of refusals and the endings of the list. Each test draws the list once with fixed
 * props and mock callbacks. The props do not change after a mark, so the rows stay unread on the
 * page, and what was marked is read from the calls.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { NotificationList, type NotificationListProps } from './NotificationList'
import type { AppNotification } from './notification'

/**
 * The id is the title, so the calls checked below can be read by name.
 */
const notification = (title: string, fields: Partial<AppNotification>): AppNotification => ({
  id: title,
  type: { code: 'content', name: '', icon: undefined, color: undefined },
  title,
  content: `${title}的内容`,
  isRead: false,
  createdAt: '2026-03-05T06:00:00Z',
  readAt: undefined,
  expiresAt: undefined,
  metadata: undefined,
  ...fields,
})

/**
 * The read one is both first and newest, so it can end up last only if being unread outranks the
 * date.
 */
const notifications = [
  notification('读过的', { isRead: true, createdAt: '2026-03-08T06:00:00Z' }),
  notification('旧的', {}),
  // The same hour as the old one's, written in another time zone, and one more.
  notification('新的', { createdAt: '2026-03-05T15:00:00+08:00' }),
]

function draw(props: NotificationListProps) {
  drawOnPage(
    <QueryClientProvider client={new QueryClient()}>
      <NotificationList {...props} />
    </QueryClientProvider>,
  )
}

const titles = () => page.getByRole('button', { name: /^打开通知：/ }).elements()
const opening = (title: string) => page.getByRole('button', { name: `打开通知：${title}` })

it('lists what is unread first, and marks it when it is opened or checked off', async () => {
  const [onMarkAsRead, onOpenNotification] = [vi.fn(), vi.fn()]
  draw({ initialNotifications: notifications, onMarkAsRead, onOpenNotification })
  expect(titles().map((title) => title.ariaLabel)).toEqual([
    '打开通知：新的',
    '打开通知：旧的',
    '打开通知：读过的',
  ])
  // No count was passed, so the bar is missing even though two rows are unread.
  await expect.element(page.getByText(/条未读/)).not.toBeInTheDocument()

  await userEvent.click(opening('读过的'))
  // Opening one that is read hands it on without marking it.
  expect([onMarkAsRead.mock.calls, onOpenNotification.mock.lastCall]).toEqual([[], [notifications[0]]])
  await userEvent.click(opening('旧的'))
  expect([onMarkAsRead.mock.lastCall, onOpenNotification.mock.lastCall]).toEqual([
    ['旧的'],
    [notifications[1]],
  ])

  // The keyboard goes from mark to mark, and ends on a notification that stays.
  page.getByRole('button', { name: '标记已读：新的' }).element().focus()
  // The first Enter marks the new one and moves to the mark of the old one. The second marks that,
  // and since the next card has no mark, the focus falls back to the old one's opening button.
  await userEvent.keyboard('{Enter}{Enter}')
  // The first call is left out: it came from opening the old one above.
  expect(onMarkAsRead.mock.calls.slice(1)).toEqual([['新的'], ['旧的']])
  await expect.element(opening('旧的')).toHaveFocus()
  // Still the two openings from before, so checking off opens nothing.
  expect(onOpenNotification).toHaveBeenCalledTimes(2)
})

it('explains the refusal behind a notification in place of its text', async () => {
  const refused = (code: string) =>
    notification(code, { isRead: true, metadata: { code, appeal_code: 'QV-7' } })
  // One code has an explanation and the other has none, so the second shows its text.
  draw({ initialNotifications: [refused('CONTENT_ACCESS_WARNING'), refused('SOMETHING_NEW')] })
  await expect.element(page.getByText(/异常的内容读取已被记录/)).toBeVisible()
  await expect.element(page.getByRole('button', { name: /反馈编号/ })).toBeVisible()
  await expect.element(page.getByText('CONTENT_ACCESS_WARNING的内容')).not.toBeInTheDocument()
  await expect.element(page.getByText('SOMETHING_NEW的内容')).toBeVisible()
})

it.each<[string, NotificationListProps, string]>([
  ['waits', { isLoading: true }, '通知加载中'],
  ['has none', {}, '还没有通知'],
  ['could not be read', { errorMessage: '网络不通' }, '网络不通'],
  ['goes on', { initialNotifications: notifications, canLoadMore: true }, '加载更多通知'],
])('says of a list that %s no more than that', async (_, props, text) => {
  // The count stands above whichever ending is drawn, so it is expected in all four cases.
  draw({ unreadCount: 1200, ...props })
  await expect.element(page.getByText('1,200 条未读')).toBeVisible()
  const said = ['通知加载中', '还没有通知', '网络不通', '加载更多通知']
  // `query` gives null for a text that is not on the page, so what remains must be exactly the one
  // expected.
  expect(said.filter((one) => page.getByText(one).query())).toEqual([text])
})
