/*
 * Runs the token refresh, the sign-out and the revocation notice together on a fake clock, against
 * a fake host whose answers each test chooses through `respond`. The host notes when each refresh
 * reaches it and which endpoints were called, so the tests check exact waits and the order of
 * calls as well as the outcome. The modules under test keep state of their own, such as the time
 * of the last refresh and the planned timer, and it outlives a test. That is why the clock moves
 * forward between tests, and why timers, globals and call counts are reset after each one.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SESSION_UNREADABLE_MESSAGE } from '@/shared/contracts/failures/desktop-errors'
import { type FakeAnswer, fakeHost, hostFailure, later, refusal, success } from '@/ui/core/api/host.fixture'
import { apiRequest } from '@/ui/core/api/request'
import { registerSessionAdapter } from '@/ui/core/api/session-adapter'
import { beginRefreshSuspension, captureSession, endSessionBoundary } from '@/ui/core/api/session-generation'
import { onBeforeLeaving } from '@/ui/core/desktop/settlement'
import { flushClientEvents, trackClientEvent } from '@/ui/core/events/client-events'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { setAuth, useAuthStore } from './auth-store'
import { registerSignOutCleanup } from './local-logout'
import { logout } from './logout'
import { cancelScheduledRefresh } from './refresh-timer'
import { useSessionRevocationStore } from './session-revocation'
import { pageSessionAdapter, refreshToken, scheduleSessionRefresh } from './token-manager'

const REFRESH = '/api/v1/user/auth/refresh'
const LOGOUT = '/api/v1/user/auth/logout'
const learner = { id: 'a', role: 'user' } as const

let respond: (endpoint: string, nth: number) => FakeAnswer | Promise<FakeAnswer>
let sent: readonly { readonly endpoint: string }[]
let refreshTimes: number[]
/**
 * Carries the clock from one test to the next: `beforeEach` starts 90 days after this value and
 * then stores the new start here.
 */
let startedAt = Date.now()
const clearSession = vi.fn(async () => {})
const openAddress = vi.fn()

/**
 * Counted from the fake clock at the moment of the call, so an answer built later ends later. A
 * negative number gives an end that has already passed.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()
const session = (minutes: number) =>
  success({ user: learner, session: { access_token_expires_at: inMinutes(minutes) } })

beforeEach(() => {
  // Time goes on from test to test, as it does for the page; a last refresh is long past.
  vi.useFakeTimers({ now: startedAt + 90 * 24 * 3_600_000 })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Leaving for a fresh page goes through `location.replace`; with the mock in its place a test
  // can see which address was opened, or that none was.
  vi.stubGlobal('window', Object.assign(fakeStorageWindow(), { location: { replace: openAddress } }))
  respond = () => session(30)
  refreshTimes = []
  startedAt = Date.now()
  const host = fakeHost(({ endpoint }, nth) => {
    // Noted when the call arrives, not when it is answered, in milliseconds since the test began.
    if (endpoint === REFRESH) refreshTimes.push(Date.now() - startedAt)
    return respond(endpoint, nth)
  })
  sent = host.sent
  vi.stubGlobal('desktop', { ...host, clearSession })
  registerSessionAdapter(pageSessionAdapter)
  setAuth(learner)
})

afterEach(() => {
  // Must come before the real timers return, because the planned refresh was set on the fake
  // clock.
  cancelScheduledRefresh()
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  // `clearSession` and `openAddress` are shared by all tests, and calls left from one would spoil
  // the counts of the next.
  vi.clearAllMocks()
})

// Ten minutes less the lead of five leaves 300,000 ms. Three minutes less five is below zero, so
// the refresh runs at once. Thirty days give 2,591,700,000 ms, more than one timer can hold, so
// the wait takes two steps: 2,147,483,647 ms and then 444,216,353 ms.
test.each([
  ['ten minutes', 10, 300_000],
  ['three minutes', 3, 0],
  ['thirty days', 30 * 24 * 60, 30 * 24 * 3_600_000 - 300_000],
])('a token that lasts %s is renewed five minutes before its end', async (_name, minutes, expected) => {
  scheduleSessionRefresh(inMinutes(minutes))
  // The extra second shows that the refresh runs once only: its answer lasts 30 minutes, so the
  // next one is 25 minutes away.
  await vi.advanceTimersByTimeAsync(expected + 1000)
  expect(refreshTimes).toEqual([expected])
})

test('a clock that runs ahead does not make the page refresh without pause', async () => {
  // Every new token seems to have ended an hour ago, so the time until the lead is negative and
  // only the spacing of 60 seconds holds the next refresh back. The fourth would come at 180,000
  // ms, one millisecond after the window closes.
  respond = () => session(-60)
  await refreshToken()
  await vi.advanceTimersByTimeAsync(179_999)
  expect(refreshTimes).toEqual([0, 60_000, 120_000])
})

// Retries wait 2500 and then 8000 ms, hence 0, 2500 and 10,500. When they are used up, the timer
// adds 60 seconds, which gives 70,500. After a lost answer it adds only 10 seconds, and still does
// so when 503 follows within a minute: in the last case the retries end at 20,500 and the next
// refresh comes at 30,500.
test.each<{ name: string; failures: (number | string)[]; times: number[]; refreshed: boolean }>([
  { name: 'passes', failures: [503, 503], times: [0, 2500, 10_500], refreshed: true },
  { name: 'stays', failures: [503, 503, 503], times: [0, 2500, 10_500, 70_500], refreshed: false },
  { name: 'will not pass by itself', failures: [400], times: [0, 60_000], refreshed: false },
  {
    name: 'keeps the answer away',
    failures: ['SERVER_UNREACHABLE', 'ERR_BAD_RESPONSE', 'NETWORK_TIMEOUT'],
    times: [0, 10_000, 20_000, 30_000],
    refreshed: false,
  },
  {
    name: 'follows a lost answer',
    failures: ['SERVER_UNREACHABLE', 503, 503, 503],
    times: [0, 10_000, 12_500, 20_500, 30_500],
    refreshed: false,
  },
])('a refresh that fails for a trouble that $name', async ({ failures, times, refreshed }) => {
  respond = async (_endpoint, nth) => {
    const failure = failures[nth]
    if (typeof failure === 'string') throw hostFailure(failure)
    // Past the end of the list `failure` is undefined and the refresh succeeds, which ends the
    // series.
    return failure ? refusal(failure) : session(30)
  }
  const refresh = refreshToken()
  await vi.advanceTimersByTimeAsync(75_000)
  // This is the result of the first call alone. A refresh that the timer starts later may succeed
  // while this one stays false.
  expect(await refresh).toBe(refreshed)
  expect(refreshTimes).toEqual(times)
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
})

test('fifty calls with an expired token share one refresh, those answered late included', async () => {
  const late = later<FakeAnswer>()
  respond = (endpoint, nth) => {
    if (endpoint === REFRESH) return session(30)
    if (nth > 0) return success({})
    return endpoint.endsWith('/49') ? late.promise : refusal(401, 'UNAUTHORIZED')
  }
  const calls = Array.from({ length: 50 }, (_, nth) => apiRequest(`/api/v1/user/x/${nth}`))
  await Promise.all(calls.slice(0, 49))
  // By now the other 49 calls are through and their shared refresh is over, so there is no running
  // one left to join. The late refusal must still not start a second.
  late.resolve(refusal(401, 'UNAUTHORIZED'))
  expect(await Promise.all(calls)).toHaveLength(50)
  expect(refreshTimes).toHaveLength(1)
})

test('a session that the server refuses ends on a fresh page; nothing is renewed meanwhile', async () => {
  respond = () => refusal(401, 'UNAUTHORIZED')
  expect(await refreshToken()).toBe(false)
  expect(openAddress).toHaveBeenCalledWith('/auth/login')
  expect(useAuthStore.getState()).toMatchObject({ user: null, isAuthenticated: false })
  expect(window.localStorage.getItem('auth-storage')).toBeNull()
  // Signed out, `refreshToken` returns before it asks the host, so the count stays at one.
  expect(await refreshToken()).toBe(false)
  expect(refreshTimes).toHaveLength(1)
})

test('a stored session that the host can read no more ends on a fresh page, unless that passes', async () => {
  // The known message sits inside a longer one, which is why the code under test searches for it
  // rather than comparing the whole text.
  const unreadable = new Error(
    `Error invoking remote method 'app:session:refresh': Error: ${SESSION_UNREADABLE_MESSAGE}`,
  )
  respond = async (_endpoint, nth) => {
    // Only the second call succeeds. The first refresh fails once and recovers after 2500 ms; the
    // second meets calls three and four, and the repeated failure signs the learner out.
    if (nth !== 1) throw unreadable
    return session(30)
  }
  const locked = refreshToken()
  await vi.advanceTimersByTimeAsync(2500)
  expect(await locked).toBe(true)
  expect(openAddress).not.toHaveBeenCalled()

  const lost = refreshToken()
  await vi.advanceTimersByTimeAsync(2500)
  expect(await lost).toBe(false)
  expect(openAddress).toHaveBeenCalledWith('/auth/login')
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
})

test('a host that keeps a refused session does not freeze the page', async () => {
  respond = (endpoint) => (endpoint === REFRESH ? refusal(401, 'UNAUTHORIZED') : success({}))
  clearSession.mockRejectedValueOnce(new Error('disk full'))
  expect(await refreshToken()).toBe(false)
  expect(openAddress).not.toHaveBeenCalled()
  expect(await apiRequest('/api/v1/user/x')).toMatchObject({ code: 0 })
})

test('a revoked session stays signed in behind its notice, until the learner confirms', async () => {
  respond = (endpoint) => (endpoint === LOGOUT ? success({}) : refusal(401, 'SESSION_REVOKED'))
  expect(await refreshToken()).toBe(false)
  const { revocation } = useSessionRevocationStore.getState()
  expect(revocation?.reason).toBe('unknown')
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
  expect(openAddress).not.toHaveBeenCalled()

  clearSession.mockRejectedValueOnce(new Error('disk full'))
  const dependencies = { queryClient: new QueryClient(), navigateToLogin: vi.fn() }
  // A word that was rated under the notice is kept while it is known whose it is.
  const keepWord = vi.fn(() => useAuthStore.getState().isAuthenticated)
  const removeKeeping = onBeforeLeaving(keepWord)
  await expect(logout(dependencies, revocation?.suspension)).rejects.toThrow()
  expect(keepWord).toHaveReturnedWith(true)
  removeKeeping()
  // The failed sign-out ran under the boundary of the notice, not one of its own, so that boundary
  // stays in place and the next try can use it again.
  expect(captureSession()).toBeNull()
  await logout(dependencies, revocation?.suspension)
  expect(dependencies.navigateToLogin).toHaveBeenCalledTimes(1)
  expect(useSessionRevocationStore.getState().revocation).toBeNull()
})

test('a refresh that a sign-out overtakes brings nothing back', async () => {
  const slow = later<FakeAnswer>()
  respond = () => slow.promise
  const refresh = refreshToken()
  // Lets the refresh reach the host before the boundary opens; otherwise there would be no answer
  // under way to overtake.
  await vi.advanceTimersByTimeAsync(0)
  const boundary = beginRefreshSuspension()
  useAuthStore.setState({ user: null, isAuthenticated: false })
  slow.resolve(session(30))
  expect(await refresh).toBe(false)
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
  expect(boundary && endSessionBoundary(boundary)).toBe(true)
  // An hour is enough to reveal a wrongly planned refresh, which would come after 25 minutes.
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(refreshTimes).toHaveLength(1)
})

test('signing out clears page, host and cache once, whatever the server says to it', async () => {
  respond = () => refusal(401, 'SESSION_REVOKED')
  trackClientEvent('session_active', {})
  const queryClient = new QueryClient()
  queryClient.setQueryData(['books'], ['b'])
  const cleanup = vi.fn()
  const removeCleanup = registerSignOutCleanup(cleanup)
  const navigateToLogin = vi.fn(() => trackClientEvent('session_active', {}))
  // Both calls wait for the same settlement; the second then finds the first one's sign-out
  // running and shares its promise.
  await Promise.all([logout({ queryClient, navigateToLogin }), logout({ queryClient, navigateToLogin })])
  removeCleanup()
  expect(clearSession).toHaveBeenCalledTimes(1)
  expect(cleanup).toHaveBeenCalledWith(queryClient)
  expect(queryClient.getQueryData(['books'])).toBeUndefined()
  expect(navigateToLogin).toHaveBeenCalledTimes(1)
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
  expect(window.localStorage.getItem('auth-storage')).toBeNull()
  expect(captureSession()).not.toBeNull()
  await flushClientEvents()
  expect(await refreshToken()).toBe(false)
  // Neither the event tracked before the sign-out nor the one tracked during the navigation
  // reaches the host, and no refresh does.
  expect(sent.map(({ endpoint }) => endpoint)).toEqual([LOGOUT])
})

test('what the learner was doing is settled before they sign out, if that takes no more than 3 seconds', async () => {
  const dependencies = { queryClient: new QueryClient(), navigateToLogin: vi.fn() }
  const settle = vi.fn(() => apiRequest('/api/v1/user/x'))
  const removeSettled = onBeforeLeaving(settle)
  // Never finishes, so only the time limit can let the sign-out go on.
  const removeHanging = onBeforeLeaving(() => new Promise(() => {}))
  const signOut = logout(dependencies)
  await vi.advanceTimersByTimeAsync(2999)
  await expect(settle.mock.results[0]?.value).resolves.toMatchObject({ code: 0 })
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  await signOut
  expect(sent.map(({ endpoint }) => endpoint)).toEqual(['/api/v1/user/x', LOGOUT])
  removeSettled()
  removeHanging()
})

test('a silent server is waited for 5 seconds, and ends no other session when it speaks at last', async () => {
  const late = later<FakeAnswer>()
  respond = () => late.promise
  const signOut = logout({ queryClient: new QueryClient(), navigateToLogin: vi.fn() })
  await vi.advanceTimersByTimeAsync(4999)
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  await signOut
  expect(useAuthStore.getState().isAuthenticated).toBe(false)

  setAuth({ id: 'b', role: 'user' })
  late.resolve(refusal(401, 'SESSION_REVOKED'))
  // Moves no time, but lets the late answer be handled before the checks. It belongs to the first
  // learner's sign-out and must leave the second one alone.
  await vi.advanceTimersByTimeAsync(0)
  expect(useSessionRevocationStore.getState().revocation).toBeNull()
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
})

test('a host that keeps the session leaves the learner signed in, with a page that works', async () => {
  clearSession.mockRejectedValueOnce(new Error('disk full'))
  const dependencies = { queryClient: new QueryClient(), navigateToLogin: vi.fn() }
  await expect(logout(dependencies)).rejects.toThrow()
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
  // A sign-out that opened its own boundary closes it again on failure, so calls go through and
  // the next try can begin afresh.
  expect(await apiRequest('/api/v1/user/x')).toMatchObject({ code: 0 })
  await logout(dependencies)
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
})
