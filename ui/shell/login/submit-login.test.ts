/*
 * Runs submitLogin against a fake host and checks what it does to the screen, what it gives back
 * and how it leaves the session. The screen only records: each callback adds a row to `seen`, so
 * the order of the calls is compared along with their arguments. A test sets `respond` before it
 * logs in, because the host asks it for each answer.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { registerSessionAdapter } from '@/ui/core/api/session-adapter'
import {
  beginSessionReplacement,
  captureSession,
  endSessionBoundary,
  forceSessionBoundary,
} from '@/ui/core/api/session-generation'
import { clearAuth, useAuthStore } from '@/ui/core/auth/auth-store'
import { cancelScheduledRefresh } from '@/ui/core/auth/refresh-timer'
import { pageSessionAdapter } from '@/ui/core/auth/token-manager'
import { normalizeAuthError } from '@/ui/shell/sign-in/normalize-auth-error'
import { type LoginScreen, submitLogin } from './submit-login'

const anna = { id: 'a', role: 'user', nickname: '安娜' }
const signedIn = success({ user: anna, session: {} })
const challenge = {
  challenge_id: 'c',
  delivery: 'email',
  masked_email: 'a***@mail.localhost',
  expires_in_seconds: 600,
  resend_after_seconds: 60,
}

/**
 * Takes the number of the request, counted from 0, so a test can hold back the first answer and
 * give the second at once.
 */
let respond: (nth: number) => FakeAnswer | Promise<FakeAnswer>
let seen: unknown[][]

/** Writes down what an attempt does to the screen. */
const screen: LoginScreen = {
  handleError(error) {
    const failure = normalizeAuthError(error, { action: 'login' })
    seen.push(['shown', failure.userMessage])
    return failure
  },
  clearAlert: () => seen.push(['cleared']),
  setLockout: (...lock) => seen.push(['locked', ...lock]),
  openOverseasChallenge: ({ masked_email }) => seen.push(['asked for code', masked_email]),
  // The store is read during the call, so the row also proves that the learner was already signed
  // in when the screen heard of it.
  onSignedIn: ({ nickname }) => seen.push(['entered', nickname, useAuthStore.getState().isAuthenticated]),
}

/**
 * The default is worked out anew on each call, so calling this twice begins two replacements, and
 * the second outdates the first.
 */
const logIn = (owner = beginSessionReplacement()) =>
  submitLogin(owner, { email: 'a@b.c', password: 'x' }, screen)

beforeEach(() => {
  vi.stubGlobal(
    'desktop',
    fakeHost((_, nth) => respond(nth)),
  )
  registerSessionAdapter(pageSessionAdapter)
  seen = []
})

// The session and the refresh timer are shared by the whole module graph and would carry over into
// the next test.
afterEach(() => {
  clearAuth()
  endSessionBoundary()
  cancelScheduledRefresh()
  vi.unstubAllGlobals()
})

test('signs the learner in and gives the session free', async () => {
  respond = () => signedIn
  expect(await logIn()).toBeUndefined()
  expect(seen).toEqual([['entered', '安娜', true]])
  expect(captureSession()).not.toBeNull()
})

// The columns are the name, the answer, the rows expected and whether the failure is given back
// for the form. A lock of 29.6 seconds is expected as 30, and one without an end sets no countdown
// and keeps its alert. The challenge that can be opened is the one case that gives nothing back;
// sent by 'sms' it is not accepted as a challenge, so the plain failure stays on the screen.
test.each([
  ['a wrong password', refusal(401, 'INVALID_CREDENTIALS'), [['shown', '邮箱或密码错误']], true],
  [
    'a lock that ends',
    refusal(423, 'ACCOUNT_LOCKED', { detail: { lock_expires_in: 29.6 } }),
    [['shown', '账号已锁定'], ['locked', 30, '账号已锁定'], ['cleared']],
    true,
  ],
  ['a lock for good', refusal(423, 'ACCOUNT_LOCKED'), [['shown', '账号已锁定']], true],
  [
    'a sign-in from abroad',
    refusal(403, 'OVERSEAS_LOGIN_CHALLENGE_REQUIRED', { detail: challenge }),
    [['shown', '需要邮箱验证码'], ['asked for code', challenge.masked_email], ['cleared']],
    false,
  ],
  [
    'a code sent some other way',
    refusal(403, 'OVERSEAS_LOGIN_CHALLENGE_REQUIRED', { detail: { ...challenge, delivery: 'sms' } }),
    [['shown', '需要邮箱验证码']],
    true,
  ],
  ['an answer that names nobody', success({}), [['shown', expect.stringContaining('预期外')]], true],
])('%s', async (_, answer, expected, isForForm) => {
  respond = () => answer
  expect((await logIn()) !== undefined).toBe(isForForm)
  expect(seen).toEqual(expected)
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
  // A refused attempt must let go of the session too, or the next one could not capture it.
  expect(captureSession()).not.toBeNull()
})

test('an attempt that a newer one has replaced says so, and signs nobody in', async () => {
  const slow = later<FakeAnswer>()
  respond = (nth) => (nth === 0 ? slow.promise : signedIn)
  const first = logIn()
  const second = logIn()
  // The late answer is a success under another nickname, so it would show up in `seen` if it were
  // let in.
  slow.resolve(success({ user: { ...anna, nickname: '前一位' }, session: {} }))
  await Promise.all([first, second])
  expect(seen).toEqual([
    ['shown', '上一次操作已被新的操作取代'],
    ['entered', '安娜', true],
  ])
})

test('an attempt that a sign-out has cut off says nothing', async () => {
  const slow = later<FakeAnswer>()
  respond = () => slow.promise
  const attempt = logIn()
  // The boundary falls while the answer is still out; the success that follows must change neither
  // the screen nor the store.
  forceSessionBoundary()
  slow.resolve(signedIn)
  expect(await attempt).toBeUndefined()
  expect(seen).toEqual([])
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
})
