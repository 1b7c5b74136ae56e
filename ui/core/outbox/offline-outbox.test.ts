/*
 * Runs the page's own outbox, auth store and account switch against a fake window and a fake host,
 * to pin what may be sent, for whom, and what an answer does to a stored judgment. The outbox is
 * one object for all tests, so each starts with a fresh window and a confirmed learner 42, and
 * ends only when the outbox is idle.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, success } from '@/ui/core/api/host.fixture'
import { captureSession, endSessionBoundary, forceSessionBoundary } from '@/ui/core/api/session-generation'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { confirmLearner } from '@/ui/core/auth/token-manager'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { offlineOutbox } from './offline-outbox'
import { testAnswer, testId, testRequest } from './outbox.fixture'
import { postJudgment } from './post-judgment'
import { useOfflineProgressStore } from './progress-store'
import { classifyReplayFailure } from './replay-verdict'

let page: ReturnType<typeof fakeStorageWindow>

beforeEach(() => {
  page = fakeStorageWindow()
  vi.stubGlobal('window', page)
  switchStorageAccount('42')
  useAuthStore.setState({ user: { id: '42', role: 'user' }, isAuthenticated: true, isConfirmed: true })
})
afterEach(async () => {
  // Idle comes first: work still under way needs the account and the stubbed window that the next
  // lines take away.
  await offlineOutbox.whenIdle()
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

/**
 * Joins keys and values into one text, so that an event id is found wherever it lies in the
 * account's entries.
 */
const storedFor = (account: string) =>
  [...page.localStorage.items].filter(([key]) => key.startsWith(`acct:${account}:`)).join()

test('a late answer of an ended session changes nothing for the next account, and the judgment stays', async () => {
  const answer = later<FakeAnswer>()
  vi.stubGlobal(
    'desktop',
    fakeHost(() => answer.promise),
  )
  const credential = offlineOutbox.credentialNow(captureSession())
  if (!credential) throw new Error('Nobody is signed in')
  const request = testRequest(1)
  const admitted = await offlineOutbox.admit({ credential, request, how: 'route', knownOffline: false })
  if (admitted.kind !== 'online') throw new Error('The judgment was queued')
  const failure = postJudgment(admitted.ticket.request).catch((error: unknown) => error)

  // The answer resolves only after the switch to 43, so it comes to a session that has ended.
  forceSessionBoundary()
  switchStorageAccount('43')
  endSessionBoundary()
  answer.resolve(success(testAnswer({ id: testId(900), position: 5 })))
  expect(classifyReplayFailure(await failure, request.event_id)).toBe('discard')
  await offlineOutbox.concludeOnline(admitted.ticket, { kind: 'unknown' })

  expect(offlineOutbox.canSendNow(credential)).toBe(false)
  expect(useOfflineProgressStore.getState().offlineQueue).toEqual([])
  expect(storedFor('42')).toContain(request.event_id)
  expect(storedFor('43')).not.toContain(request.event_id)

  // Account 42 is loaded without anyone awaiting it; the queue can be checked only once the outbox
  // is idle.
  switchStorageAccount('42')
  await offlineOutbox.whenIdle()
  expect(useOfflineProgressStore.getState().offlineQueue).toMatchObject([{ event_id: request.event_id }])
})

test('nothing may leave before the server has named the learner, who can be another than is stored here', async () => {
  useAuthStore.setState({ isConfirmed: false })
  const host = fakeHost(() => success({ user: { id: '43', role: 'user' } }))
  vi.stubGlobal('desktop', host)
  const stopFollowing = useAuthStore.subscribe(({ user }) => switchStorageAccount(user?.id ?? null))
  // Takes a new permit with each call, so a refusal cannot come from an ended session.
  const mayLeave = (userId: string) => offlineOutbox.canSendNow({ userId, permit: captureSession() })
  expect(mayLeave('42')).toBe(false)

  expect(await Promise.all([confirmLearner(), confirmLearner()])).toEqual([true, true])
  // Two confirmations at once share one refresh request.
  expect(host.sent.filter(({ endpoint }) => endpoint.endsWith('/refresh'))).toHaveLength(1)
  expect([mayLeave('42'), mayLeave('43')]).toEqual([false, true])
  stopFollowing()
})

test('an accepted judgment counts as accepted, whatever else the answer holds', async () => {
  // One answer for each call, in order: the first holds an attempt at position 5 beside odd extra
  // fields, the second no judgment, and so ends in `replay`.
  const answers = [
    {
      ...testAnswer({ id: testId(900), position: 5 }),
      time_spent_seconds: 12.5,
      next_word: { spelling: 3 },
      auto_added_to_vocabulary: null,
    },
    { message: 'no judgment' },
  ]
  vi.stubGlobal(
    'desktop',
    fakeHost(() => success(answers.shift())),
  )
  expect(await postJudgment(testRequest(1))).toMatchObject({ success: true, attempt: { position: 5 } })
  const failure = await postJudgment(testRequest(2)).catch((error: unknown) => error)
  expect(classifyReplayFailure(failure, testId(2))).toBe('replay')
})
