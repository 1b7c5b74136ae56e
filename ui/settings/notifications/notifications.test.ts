/*
 * Tests marking all notifications read and finding where one leads. The first part runs against a
 * fake host that pages through a given number of unread items and lets the test answer each batch.
 */
import { afterEach, expect, it, vi } from 'vitest'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { markAllNotificationsRead } from './mark-all-read'
import { notificationTarget } from './notification-target'

afterEach(() => vi.unstubAllGlobals())

const item = (id: number) => ({
  id: `n${id}`,
  type: { code: 'content', name: '内容', icon: null, color: null },
  title: '新词书',
  content: null,
  is_read: false,
  created_at: '2026-01-01T00:00:00Z',
  read_at: null,
  expires_at: null,
  extra_data: null,
})

/** A server with so many unread notifications, whose last page still promises more but only names itself. */
function unread(total: number, markBatch: (batch: number, size: number) => FakeAnswer) {
  let batches = 0
  const host = fakeHost(({ endpoint, body }: ProxiedRequest) => {
    const { pathname, searchParams } = new URL(endpoint, 'http://api')
    if (pathname.endsWith('/batch-read')) {
      batches += 1
      return markBatch(batches, JSON.parse(body ?? '').notification_ids.length)
    }
    // The cursor is the index of the first item as text, and the first page has none. With 230
    // items the pages start at 0, 50, 100, 150 and 200, and the last one names '200' again, which
    // must end the reading.
    const start = Number(searchParams.get('cursor') ?? 0)
    const end = Math.min(start + Number(searchParams.get('limit')), total)
    return success({
      items: Array.from({ length: end - start }, (_, index) => item(start + index)),
      total,
      cursor: end < total ? String(end) : String(start),
      hasMore: true,
    })
  })
  vi.stubGlobal('desktop', host)
  return host
}

it('marks all read, page by page found and batch by batch marked', async () => {
  const host = unread(230, (_, size) => success({ count: size - 1 }))
  // Each batch reports one fewer than it was sent: 99, 99 and 29 make 227. The result is thus the
  // server's count and not the number of ids.
  expect(await markAllNotificationsRead()).toBe(227)
  const calls = host.sent.map(({ endpoint, body }) => body ?? endpoint.split('?')[1])
  expect(calls.slice(0, 2)).toEqual(['limit=50&read_status=unread', 'cursor=50&limit=50&read_status=unread'])
  // Five page reads come first, and the batches follow.
  expect(calls.slice(5).map((body) => JSON.parse(body ?? '').notification_ids.length)).toEqual([100, 100, 30])
})

it('stops at the first batch that fails', async () => {
  const host = unread(230, (batch, size) => (batch === 2 ? refusal(500) : success({ count: size })))
  await expect(markAllNotificationsRead()).rejects.toMatchObject({ statusCode: 500 })
  // Five reads and two batches; the third batch is not sent after the refusal.
  expect(host.sent).toHaveLength(7)
})

// In turn: an unknown path passed over, the old name of a page, a value that is no text, no
// metadata at all, and a code that objects inherit.
it.each([
  ['content', { targetPath: '/nowhere', href: '/data-center' }, { kind: 'route', to: '/data-center' }],
  ['security', { url: '/wordbook' }, { kind: 'route', to: '/vocabulary' }],
  ['permission', { path: 7 }, { kind: 'account-settings' }],
  ['system_alert', undefined, { kind: 'route', to: '/dashboard' }],
  ['constructor', undefined, undefined],
])('a notification of kind %s with %o leads to %o', (code, metadata, target) => {
  const type = { code, name: '', icon: undefined, color: undefined }
  expect(notificationTarget({ type, metadata })).toEqual(target)
})
