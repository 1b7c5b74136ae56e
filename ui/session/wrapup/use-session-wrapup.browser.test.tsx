/*
 * Runs the leave guard and the wrapup hook on a real page, with a fake host that records requests
 * and collects the handlers asked before quitting. Tests draw a session, open it through the
 * `binding` of its latest drawing, then take the screen away or quit, and compare the requests
 * sent. Ends triggered by a departing screen start in a timer, so these checks wait a turn or
 * poll.
 */
import { StrictMode } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { testItem } from '@/ui/core/outbox/outbox.fixture'
import { emptyOfflineProgress, useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { endLearningSession, startLearningSession } from '@/ui/session/endpoints/learning-sessions'
import { KeptScreen } from './KeptScreen'
import { useSessionLeaveGuard } from './use-session-leave-guard'
import { type SessionWrapupBinding, useSessionWrapup } from './use-session-wrapup'

const TIMES = { time_spent_seconds: 60, today_total_seconds: 60 }
/**
 * Handlers leave this set when they unsubscribe, so its size tells how many sessions would answer
 * a quit right now.
 */
let quitHandlers: Set<() => unknown>
/**
 * Set on each drawing, so that tests can call the hook's functions from outside React.
 */
let binding: SessionWrapupBinding<unknown> | undefined

function Session({ sessionKey }: { readonly sessionKey: string }) {
  binding = useSessionWrapup({
    sessionKey,
    begin: () =>
      startLearningSession({
        id: sessionKey,
        book_id: null,
        mode: 'vocabulary',
        side: 'review',
        started_at: '',
      }),
    // The outer function receives the fixed end, the inner one sends it and can be called again
    // with the same `endedAt`.
    prepare:
      ({ endedAt, reason }) =>
      () =>
        endLearningSession(sessionKey, {
          ended_at: endedAt,
          duration_ms: reason === 'exit' ? 0 : 1,
          word_count: 0,
          recognized_count: 0,
          fuzzy_count: 0,
          unknown_count: 0,
        }),
    judgments: { sessionId: sessionKey },
    leave: () => {},
  })
  return null
}

/** Draws as in development, where every effect runs, is cleaned up and runs again. */
const show = (sessionKey: string | null) =>
  drawOnPage(
    <StrictMode>
      {sessionKey && <Session sessionKey={sessionKey} />}
      <Toaster />
    </StrictMode>,
  )

function serve(respond: () => FakeAnswer = () => success(TIMES)) {
  // Only ends get the scripted answer; a start succeeds whatever the test sets up.
  const host = fakeHost(({ endpoint }) => (endpoint.endsWith('/end') ? respond() : success(TIMES)))
  const onBeforeQuit = (handler: () => unknown) => {
    quitHandlers.add(handler)
    return () => quitHandlers.delete(handler)
  }
  vi.stubGlobal('desktop', { ...host, onBeforeQuit })
  // Gives a function, so that polling sees requests sent later. Only the last two parts of a path
  // are kept: one that closes with `/a/end` reads `a end`.
  return () => host.sent.map(({ endpoint }) => endpoint.split('/').slice(-2).join(' '))
}

const quit = () => Promise.all([...quitHandlers].map((handler) => handler()))
/**
 * The guard's timer has no delay either and was set earlier, so it has fired by the time this
 * resolves.
 */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve))

beforeEach(() => {
  quitHandlers = new Set()
  switchStorageAccount('42')
  // The store outlives a test: a judgment left waiting in it could hold back the end of a later
  // session.
  useOfflineProgressStore.setState(emptyOfflineProgress)
})
afterEach(() => {
  toast.dismiss()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

function Guarded({ leave }: { readonly leave: () => Promise<boolean> }) {
  useSessionLeaveGuard({ active: true, sessionId: 'a', leave })
  return null
}

// The cleanup in between sets the guard's timer and the second run clears it. Had it not been
// cleared, `leave` would have been called by the end of the first turn.
test('a screen whose effects run twice keeps its session, and ends it once when it goes', async () => {
  const leave = vi.fn(async () => true)
  drawOnPage(
    <StrictMode>
      <Guarded leave={leave} />
    </StrictMode>,
  )
  await nextTurn()
  expect(leave).not.toHaveBeenCalled()
  drawOnPage(null)
  await nextTurn()
  expect(leave).toHaveBeenCalledOnce()
})

test('a session goes on while its screen is hidden, and ends when that never comes back', async () => {
  serve()
  const leave = vi.fn(async () => true)
  const draw = async (isShown: boolean) => {
    drawOnPage(
      <StrictMode>
        <KeptScreen isShown={isShown}>
          <Guarded leave={leave} />
        </KeptScreen>
      </StrictMode>,
    )
    await nextTurn()
  }
  await draw(true)
  await draw(false)
  await draw(true)
  expect(leave).not.toHaveBeenCalled()
  await draw(false)
  expect(await quit()).toEqual([{ settled: true }])
  // Asking a kept session to leave doesn't take it out of the kept ones, so removing the screen
  // for good calls `leave` a second time.
  expect(leave).toHaveBeenCalledTimes(1)
  drawOnPage(null)
  await nextTurn()
  expect(leave).toHaveBeenCalledTimes(2)
})

test('a session ends when another takes its place, and when its screen goes', async () => {
  const sent = serve()
  show('a')
  binding?.open()
  await nextTurn()
  expect(sent()).toEqual(['learning-sessions start'])
  // `b` isn't opened yet, so the guarded id goes from `a` to null. That alone cleans up the effect
  // and ends `a`, still with the `leave` that belonged to it.
  show('b')
  await expect.poll(sent).toEqual(['learning-sessions start', 'a end'])
  binding?.open()
  await nextTurn()
  show(null)
  await expect.poll(() => sent().slice(2)).toEqual(['learning-sessions start', 'b end'])
})

test('before the application quits a session is settled, or says that it could not be', async () => {
  const sent = serve()
  show('a')
  // A session that is only drawn has no handler: the guard becomes active with `open`.
  expect(await quit()).toEqual([])
  binding?.open()
  await expect.poll(() => quitHandlers.size).toBe(1)
  // Kept beyond its session, to ask it again once `b` has taken the place of `a`.
  const [answerOfGone] = quitHandlers
  expect(await quit()).toEqual([{ settled: true }])
  expect(sent()).toEqual(['learning-sessions start', 'a end'])

  show('b')
  binding?.open()
  await expect.poll(() => quitHandlers.size).toBe(1)
  // The cleanup has cleared `isGuarded`, so the old handler answers for no session, which counts
  // as settled, and doesn't speak for `b`.
  expect(await answerOfGone?.()).toEqual({ settled: true })
  // A judgment of `b` that still waits must reach the server before the end does. The end is
  // therefore held back, and the host hears false.
  useOfflineProgressStore.setState({ offlineQueue: [testItem(1, { session_id: 'b' })] })
  expect(await quit()).toEqual([{ settled: false }])
  expect(sent()).not.toContain('b end')
})

test('the learner reads what could not be saved until it is saved after all', async () => {
  const texts = () => [...document.querySelectorAll('[data-title]')].map((title) => title.textContent)
  // The first end is refused and every later one succeeds.
  const answers = [refusal(404, 'NOT_FOUND')]
  serve(() => answers.shift() ?? success(TIMES))
  show('a')
  binding?.open()
  // `failed` rather than `pending` shows that this refusal isn't queued. The session can be
  // settled again, so the second `complete` sends a new request, and its success removes the
  // notice.
  await expect(binding?.complete()).resolves.toMatchObject({ status: 'failed' })
  await expect.poll(texts).toEqual(['这一场的时长与进度没能保存'])
  await expect(binding?.complete()).resolves.toMatchObject({ status: 'settled', receipt: TIMES })
  await expect.poll(texts).toEqual([])
})
