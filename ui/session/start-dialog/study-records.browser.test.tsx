/*
 * Runs the list of earlier sessions in a real browser against a fake host. One test follows a
 * learner through it: open the list, load a further page that fails at first, filter it, then
 * restart a session. The host answers by the query of each request, and the buttons' labels show
 * which records can be continued or restarted.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { sampleId, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { drawStartDialog, startDialogRouter } from './start-dialog.fixture'

beforeEach(async () => {
  localStorage.clear()
  switchStorageAccount(null)
  switchStorageAccount('42')
  await page.viewport(1024, 680)
})

afterEach(() => {
  vi.unstubAllGlobals()
})

/** A Day read again. */
const record = (dayNumber: number, fields: Partial<SessionRecord>) =>
  sampleSessionRecord([], {
    id: `${dayNumber}`,
    source: { mode: 'rebrowse', day_id: sampleId(dayNumber) },
    day_number: dayNumber,
    source_key: `day-${dayNumber}`,
    position: 3,
    queue_total: 30,
    ...fields,
  })

/**
 * Reads the labels in document order. A row without a button, such as the ended Day 3, adds
 * nothing.
 */
const buttonNames = () =>
  [...document.querySelectorAll('[data-testid=study-record-row] button')].map((button) =>
    button.getAttribute('aria-label'),
  )

test('earlier sessions are listed page by page, and lead to where they go on', async () => {
  // Affects only requests with a cursor: the first page always loads, the further one is refused
  // until this is cleared.
  let isDown = true
  const firstPage = [
    record(1, { status: 'in_progress' }),
    record(2, { status: 'expired' }),
    record(3, { status: 'ended' }),
    sampleSessionRecord([], { id: 'speed', position: 5, queue_total: 20 }),
  ]
  const host = fakeHost(({ endpoint }) => {
    const asked = new URL(endpoint, 'https://api').searchParams
    if (asked.get('status') === 'in_progress') return success({ items: [], cursor: null, hasMore: false })
    if (asked.get('cursor') === null) return success({ items: firstPage, cursor: '7', hasMore: true })
    if (isDown) return refusal(400, 'VALIDATION_ERROR')
    // Day 4 borrows the `source_key` of Day 2 from the first page, so the choice of restartable
    // records has to work across pages.
    const items = [record(4, { status: 'expired', source_key: 'day-2' }), record(5, { status: 'expired' })]
    return success({ items, cursor: null, hasMore: false })
  })
  vi.stubGlobal('desktop', host)

  const onOpenChange = vi.fn()
  drawStartDialog({ onOpenChange })
  await userEvent.click(page.getByRole('button', { name: '学习记录' }))
  const firstNames = [
    '接着复看学习 · 样书 · Day 1，已过 3/30',
    '重新开始复看学习 · 样书 · Day 2',
    '接着竞速学习 · 样书，已过 5/20',
  ]
  await expect.poll(buttonNames).toEqual(firstNames)

  page.getByRole('button', { name: '加载更多' }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('学习记录加载失败')).toBeVisible()
  // A failed further page must leave the rows already loaded in place.
  expect(buttonNames()).toEqual(firstNames)
  isDown = false
  // The keyboard goes on with what the further page brought.
  await userEvent.keyboard('{Tab}{Enter}')
  // Day 4 stands for the same words as Day 2, which was left later.
  await expect.poll(buttonNames).toEqual([...firstNames, '重新开始复看学习 · 样书 · Day 5'])

  await userEvent.click(page.getByRole('switch', { name: '只看未结束' }))
  await expect.element(page.getByText('没有未结束的学习记录')).toBeVisible()
  await userEvent.click(page.getByRole('switch', { name: '只看未结束' }))
  // After the filter is switched off the list is back to its first page, without Day 5. That
  // leaves Day 2 as the one restart button among the rows, which the click by name below relies
  // on.
  await expect.poll(buttonNames).toEqual(firstNames)

  await userEvent.click(page.getByRole('button', { name: /^重新开始/ }))
  expect(onOpenChange).toHaveBeenCalledWith(false)
  // Navigation finishes later than the click, so the location is polled. `chosen_at` is a time
  // that can't be known beforehand, hence any number will do.
  await expect
    .poll(() => startDialogRouter.state.location)
    .toMatchObject({
      pathname: `/learn/preview/${sampleId(900)}/study/2`,
      search: { record_intent: { id: '2', intent: 'restart', chosen_at: expect.any(Number) } },
    })
})
