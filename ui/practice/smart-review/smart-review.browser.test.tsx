/*
 * Drives the smart review preview in a real browser against a fake host that answers by endpoint.
 * `openPreview` stubs the host, renders the preview and returns the server object, whose answers a
 * test can swap while the page is open. The tests follow the footer buttons, the keyboard focus
 * and the requests sent through loading, failure, resuming, going past the target and saving the
 * limits. Much of the checking polls, since the page settles after its answers arrive.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { DAY_MS } from '@/shared/contracts/calendar/business-date'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { sampleScope } from '@/ui/core/books/books.fixture'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { applyUserSettingsPatch } from '@/ui/core/preferences/preferences-store'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import {
  sampleArrangement,
  sampleId,
  samplePracticeWord,
  sampleReviewQueue,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { drawWordLists } from '@/ui/session/facts/word-list.fixture'
import { signInForEachTest } from '@/ui/session/judgments/signed-in-learner.fixture'
import { OPEN_SETTINGS_EVENT } from '@/ui/settings/entries/open-settings'
import type { SmartReviewPageProps } from './SmartReviewPage'
import { SmartReviewPreview } from './SmartReviewPreview'

signInForEachTest()
beforeEach(async () => {
  // The tests are about the preview itself, so the onboarding counts as completed beforehand.
  applyUserSettingsPatch({ learning: { smart_review_onboarding_completed: true } })
  await page.viewport(1280, 832)
  await moveMouseAway()
})

const bookId = sampleId(900)
const words = [1, 2, 3, 4, 5].map((number) => samplePracticeWord(number))

/**
 * Plays the part of the page that owns `beyondTarget`. The props are spread last, so a test that
 * passes `beyondTarget` pins it, and the continue button no longer changes it.
 */
function Preview(props: Partial<SmartReviewPageProps>) {
  const [beyondTarget, setBeyondTarget] = useState(false)
  return (
    <div style={{ height: 832 }}>
      <SmartReviewPreview
        bookId={bookId}
        onStart={() => {}}
        beyondTarget={beyondTarget}
        onContinueBeyondTarget={() => setBeyondTarget(true)}
        {...props}
      />
    </div>
  )
}

/** A book of which 25 words are due, 20 a day; today's are done. */
function openPreview(
  props: Partial<SmartReviewPageProps> = {},
  { record, savesLimits = true }: { record?: SessionRecord; savesLimits?: boolean } = {},
) {
  // The answers are looked up on this object at each request, so replacing `today` or `left`
  // affects the requests that follow.
  const server = {
    savesLimits,
    // By default no words are left although more are due, which is the state of a finished day.
    today: (): FakeAnswer | Promise<FakeAnswer> => success(sampleReviewQueue([], { due_limited: true })),
    left: (): FakeAnswer | Promise<FakeAnswer> =>
      success(
        record ? { kind: 'resumable', record, resume_drift: null } : { kind: 'fresh', fresh_queue_total: 0 },
      ),
  }
  // One object serves reads and saves: an accepted PUT is merged into it, so the next read of the
  // limits returns the new values.
  const limits = sampleArrangement(bookId, { daily_review_limit: 20 })
  const host = fakeHost(({ endpoint, method, body }) => {
    // Checked before the endpoints, so whatever is sent by PUT counts as saving the limits.
    if (method === 'PUT') {
      return server.savesLimits ? success(Object.assign(limits, JSON.parse(body ?? ''))) : refusal(500)
    }
    if (endpoint.includes('/target-date')) return success(limits)
    if (endpoint.endsWith('/scope')) return success(sampleScope())
    if (endpoint.includes('/summary')) return success({ total: 0 })
    if (endpoint.endsWith('/peek')) return server.left()
    if (endpoint.includes('/review-queue')) {
      // The queue past the target has the same endpoint and is told apart by its query parameter.
      const isBeyond = endpoint.includes('beyond_target=true')
      return isBeyond ? success(sampleReviewQueue(words, { beyond_target: true })) : server.today()
    }
    // Requests that no test cares about succeed with an empty object.
    return success({})
  })
  // Must be in place before the preview is drawn, as its requests go through this host.
  vi.stubGlobal('desktop', host)
  drawWordLists(<Preview {...props} />)
  // `Object.assign` returns `server` itself and not a copy; otherwise a test's replacements
  // wouldn't reach the handler.
  return Object.assign(server, {
    puts: () => host.sent.flatMap(({ method, body }) => (method === 'PUT' ? [JSON.parse(body ?? '')] : [])),
    hasPeeked: () => host.sent.some(({ endpoint }) => endpoint.endsWith('/peek')),
  })
}

/**
 * A function, so each use looks up the buttons anew after the footer has changed.
 */
const footer = () => page.getByTestId('session-preview-cta').getByRole('button')
const labels = () =>
  footer()
    .elements()
    .map(({ textContent }) => textContent)

test('once today is done, Enter goes on past it', async () => {
  openPreview()
  await expect.element(page.getByText('今天的复习量已完成')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '继续复习' })).toHaveFocus()
  expect(labels()).toEqual(['继续复习'])
  // It would open a dialog that belongs to the start button.
  expect(page.getByText('调整本次设置').elements()).toEqual([])
  // No click comes first: the key works because the button already has the focus, which the start
  // button then takes over.
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('这次会过 5 个词')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '开始复习' })).toHaveFocus()
})

test('nothing is offered before it is known whether today is done, and what was left', async () => {
  const server = openPreview()
  const [today, left] = [later<FakeAnswer>(), later<FakeAnswer>()]
  // The default answers are taken before the replacements below, because a later call would return
  // the unresolved promises.
  const [done, nothing] = [server.today(), server.left()]
  server.today = () => today.promise
  server.left = () => left.promise
  await expect.element(page.getByText('今日到期单词加载中')).toBeInTheDocument()
  expect(labels()).toEqual([])
  today.resolve(await done)
  await expect.element(page.getByText('今天的复习量已完成')).toBeVisible()
  // Knowing that today is done isn't enough: until the peek answers, there may still be a session
  // to go on with.
  expect(labels()).toEqual([])
  expect(page.getByText('调整本次设置').elements()).toEqual([])
  left.resolve(await nothing)
  await expect.element(page.getByRole('button', { name: '继续复习' })).toHaveFocus()
})

test('who left the page open finds the words of the next day', async () => {
  const server = openPreview()
  await expect.element(page.getByText('今天的复习量已完成')).toBeVisible()
  // Set before the clock moves, so that the read caused by the new day finds these words.
  server.today = () => success(sampleReviewQueue(words))
  // Without fake timers this mocks the date alone; real timers go on, so polling still works.
  vi.setSystemTime(Date.now() + DAY_MS)
  // Returning to the window is what makes the page notice the changed day.
  window.dispatchEvent(new Event('focus'))
  await expect.element(page.getByText('这次会过 5 个词')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '开始复习' })).toHaveFocus()
})

test('words that could not be read are read again by Enter, and Enter starts', async () => {
  const server = openPreview()
  server.today = () => refusal(500)
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(page.getByText('今日到期队列加载失败')).toBeVisible()
  // An answer held open keeps the loading state on screen long enough to be checked.
  const answer = later<FakeAnswer>()
  server.today = () => answer.promise
  retry.element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByText('今日到期单词加载中')).toBeInTheDocument()
  answer.resolve(success(sampleReviewQueue(words)))
  await expect.element(page.getByText('这次会过 5 个词')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '开始复习' })).toHaveFocus()
})

test('a session that was left stays open when today is done', async () => {
  // Two words at position 1: one is passed and one is left.
  const record = sampleSessionRecord([1, 2].map(sampleId), { position: 1 })
  const onStart = vi.fn()
  const server = openPreview({ onStart }, { record })
  await expect.poll(labels).toEqual(['接着上次', '继续复习'])
  await page.getByRole('button', { name: '接着上次' }).click()
  const dialog = page.getByRole('dialog')
  // The footer button opens the dialog; the button of the same name inside it starts the session.
  await dialog.getByRole('button', { name: /^接着上次/ }).click()
  await expect.poll(() => onStart.mock.calls).toEqual([['continue']])

  await expect.element(dialog).not.toBeInTheDocument()

  // With other settings there is nothing to go on with. The dialog stays, where they can be changed back.
  await page.getByRole('button', { name: '接着上次' }).click()
  // Replaced before the mode is changed, since that change makes the page ask again what was left.
  server.left = () => success({ kind: 'fresh', fresh_queue_total: 0 })
  await dialog.getByRole('radio', { name: '拼写强化' }).click()
  await expect.element(dialog.getByText('今天没有到期的词')).toBeVisible()
  await expect.element(dialog.getByRole('button', { name: '开始复习' })).toBeDisabled()
  await userEvent.keyboard('{Escape}')
  // The refreshed answer also reaches the footer, which no longer offers to go on with the
  // session.
  await expect.poll(labels).toEqual(['继续复习'])
  await expect.element(page.getByRole('button', { name: '继续复习' })).toHaveFocus()

  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('button', { name: '开始复习' })).toHaveFocus()
})

test('past the target a session begins anew, whatever was left', async () => {
  const server = openPreview({ beyondTarget: true })
  await expect.element(page.getByText('这次会过 5 个词')).toBeVisible()
  expect(labels()).toEqual(['开始复习'])
  // Nothing can be resumed past the target, so the page doesn't even ask for a record.
  expect(server.hasPeeked()).toBe(false)
})

test('the limits stay as entered until the server has them, and only what changed is sent', async () => {
  const server = openPreview({}, { savesLimits: false })
  await page.getByRole('button', { name: '每天复习 20 个' }).click()
  const field = page.getByRole('spinbutton', { name: '每日复习量' })
  const save = page.getByRole('button', { name: '保存' })
  await field.fill('')
  await expect.element(save).toBeDisabled()
  await field.fill('40')
  await userEvent.keyboard('{Enter}')
  // The body holds the book and the changed limit, and leaves out the limits that weren't touched.
  await expect.poll(server.puts).toEqual([{ book_id: bookId, daily_review_limit: 40 }])
  await expect.element(save).toBeEnabled()
  // The refusal must not reset the field: 40 stays, and the same value can be saved again.
  await expect.element(field).toHaveValue('40')
  await expect.element(page.getByRole('alert')).toHaveTextContent('没能保存这项设置。')
  server.savesLimits = true
  await save.click()
  await expect.element(page.getByRole('button', { name: '每天复习 40 个' })).toBeVisible()
  await expect.element(field).not.toBeInTheDocument()
  // One request for the refused attempt and one for the accepted one, with no silent retry between
  // them.
  expect(server.puts().length).toBe(2)
})

test('the settings open once the limits have closed, and give the focus back to their button', async () => {
  openPreview()
  const limits = page.getByRole('button', { name: '每天复习 20 个' })
  const focusAtOpening = vi.fn()
  // Records the focused element at the moment of the event, as a later check could miss a focus
  // that came back too late.
  window.addEventListener(OPEN_SETTINGS_EVENT, () => focusAtOpening(document.activeElement), { once: true })
  await limits.click()
  await page.getByRole('button', { name: '在设置里修改' }).click()
  await expect.poll(() => focusAtOpening.mock.calls).toEqual([[limits.element()]])
  // The limits must have closed before the settings open, so no overlay counts as open here.
  expect(isOverlayOpen()).toBe(false)
})
