/*
 * Runs `apiRequest` and its helpers against a fake desktop host whose answers each test scripts,
 * then checks three things: what the caller gets, which requests reached the host, and what the
 * session adapter was told. Time is faked, so waits between attempts pass at once and can be
 * measured to the millisecond. The modules under test keep state between tests: the open session
 * boundary, the count of refreshes, the update gate and the versions already asked about. The
 * setup resets only the boundary, the adapter and the mocks, so a test that moves other state has
 * to allow for it.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { InvalidResponseError } from '@/shared/contracts/failures/api-error'
import { registerQueryClient } from '@/ui/core/cache/query-client'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { probeAppVersion } from './app-version-probe'
import { unwrapEnvelopeData } from './envelope'
import { type FakeAnswer, fakeHost, hostFailure, later, refusal, success } from './host.fixture'
import { apiRequest } from './request'
import { registerSessionAdapter } from './session-adapter'
import { beginRefreshSuspension, beginSessionReplacement, endSessionBoundary } from './session-generation'
import { useUpdateGateStore } from './update-gate'

/**
 * One object serves all tests. `refreshToken` reports success without sending a request, so
 * refreshes are counted here and not in `sent`, and the count of renewals in `request.ts` stays as
 * it was.
 */
const adapter = {
  refreshToken: vi.fn(async () => true),
  scheduleSessionRefresh: vi.fn(),
  cancelScheduledRefresh: vi.fn(),
  setSessionExpiry: vi.fn(),
  onAuthFailure: vi.fn(async () => {}),
  onSessionRevoked: vi.fn(),
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // A test may leave its boundary open, as the one about calls between two sessions does. Without
  // this line the next test's calls would all end as aborted.
  endSessionBoundary()
  registerSessionAdapter(adapter)
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  // The adapter outlives each test, so its recorded calls must go, or the exact counts below would
  // include those of earlier tests.
  vi.clearAllMocks()
})

/**
 * `nth`, the second argument of `respond`, counts from 0 for each endpoint separately, and the
 * query string is part of the endpoint. The returned host's `sent` keeps growing over all calls of
 * a test.
 */
function serverThat(respond: Parameters<typeof fakeHost>[0]) {
  const host = fakeHost(respond)
  vi.stubGlobal('desktop', host)
  return host
}

/** Lets all waits pass and gives the failure, or the response. */
async function outcomeOf(call: Promise<unknown>): Promise<unknown> {
  // The handler is attached before the timers run. A call that fails during a wait would otherwise
  // count as an unhandled rejection. The error comes back as a value, so one matcher serves
  // success and failure alike.
  const outcome = call.catch((error: unknown) => error)
  await vi.runAllTimersAsync()
  return outcome
}

/**
 * Whether the body holds an `event_id` decides if the write may be sent again after a network
 * failure; `post({})` is therefore a write that gets one attempt.
 */
const post = (body: object) => ({ method: 'POST', body: JSON.stringify(body) })

test('an envelope gives its data, any other answer its body', async () => {
  serverThat(({ endpoint }) => {
    if (endpoint === '/api/health/ping') return { body: { status: 'ok' } }
    return endpoint.endsWith('empty') ? { body: { code: 0, message: '' } } : success({ words: 3 })
  })
  const response = await apiRequest('/api/v1/user/books')
  expect(response).toMatchObject({ code: 0, message: '', data: { words: 3 } })
  expect(unwrapEnvelopeData(response, '获取词书')).toEqual({ words: 3 })
  // The path lies outside `/api/v1/`, so no envelope is looked for: `code` is the HTTP status 200,
  // where an envelope would give 0.
  expect(await apiRequest('/api/health/ping')).toMatchObject({
    code: 200,
    message: 'OK',
    data: { status: 'ok' },
  })
  // An envelope with code 0 but no `data` still counts as a call that went well. Only the reader
  // who needs the data fails, with the label it passed in.
  const empty = await apiRequest('/api/v1/user/empty')
  expect(() => unwrapEnvelopeData(empty, '获取词书')).toThrow('获取词书')
})

// The match is partial: a field that a row leaves out is not checked. The last two rows meet in
// `failureOf`: a broken-off answer and the cut-off text `{"code":0,` both arrive as
// `ERR_BAD_RESPONSE`, which becomes `SERVER_UNREACHABLE` and an `InvalidResponseError`, because
// the server may have carried out the call. The row with status 500 and code 0 shows that a bad
// status outweighs a good code, and that the status then stands in as the code.
test.each([
  {
    name: 'a refusal in an envelope',
    answer: refusal(409, 'CONFLICT', { message: '已更新', headers: { 'retry-after': '7' } }),
    error: {
      message: '已更新',
      code: 'CONFLICT',
      statusCode: 409,
      details: { request_id: 'SRV000000001' },
      responseMeta: { 'retry-after': '7' },
      endpoint: '/api/v1/user/x',
    },
  },
  {
    name: 'an envelope that refuses with status 200',
    answer: { body: { code: 'FORBIDDEN', message: '', detail: [{ msg: '字段不对' }] } },
    error: { message: '字段不对', code: 'FORBIDDEN', statusCode: 200 },
  },
  {
    name: 'a code that only the detail names',
    answer: refusal(400, '', { detail: { code: 'PHONE_INVALID', message: '手机号不对' } }),
    error: { message: '手机号不对', code: 'PHONE_INVALID' },
  },
  {
    name: 'a failure that calls itself a success',
    answer: { status: 500, body: { code: 0, message: '' } },
    error: { message: '请求失败', code: 500 },
  },
  {
    name: 'the page of a gateway',
    answer: { status: 502, body: '<html>Bad Gateway</html>' },
    error: { message: '请求失败', code: 502, statusCode: 502 },
  },
  {
    name: 'a failure of the host',
    answer: hostFailure('SIGNATURE_MODULE_UNAVAILABLE'),
    error: {
      code: 'SIGNATURE_MODULE_UNAVAILABLE',
      failureOrigin: 'desktop-main',
      statusCode: undefined,
      details: { request_id: '04HMASW9NF6Y' },
    },
  },
  {
    name: 'a time-out in the host',
    answer: hostFailure('NETWORK_TIMEOUT'),
    error: { code: 'NETWORK_TIMEOUT', details: { request_id: '04HMASW9NF6Y' }, endpoint: '/api/v1/user/x' },
  },
  {
    name: 'an answer that broke off',
    answer: hostFailure('ERR_BAD_RESPONSE'),
    error: { message: '数据没有正确收到，结果未知', code: 'SERVER_UNREACHABLE' },
    type: InvalidResponseError,
  },
  {
    name: 'an answer that is no JSON',
    answer: { body: '{"code":0,' },
    error: { message: '数据没有正确收到，结果未知', code: 'SERVER_UNREACHABLE' },
    type: InvalidResponseError,
  },
])('$name becomes one kind of error', async ({ answer, error, type }) => {
  serverThat(async () => {
    if (answer instanceof Error) throw answer
    return answer
  })
  // The call carries a query, yet the rows expect `/api/v1/user/x`: errors name the path alone.
  const failure = await outcomeOf(apiRequest('/api/v1/user/x?book=1'))
  expect(failure).toMatchObject(error)
  if (type) expect(failure).toBeInstanceOf(type)
})

// None of these bodies passes as an envelope, not even the one with a code and a message. With
// status 200 that makes `withoutGatewaysWord` throw instead of returning the answer. The fixture
// sends strings as they are, so the fourth body is valid JSON holding a mere string, and the last
// is an empty answer.
test.each(['{}', '{"status":"maintenance"}', '{"code":503,"message":"系统维护中"}', '"<html></html>"', ''])(
  'a gateway that answers 200 with "%s" in place of the API leaves open what became of the call',
  async (body) => {
    serverThat(() => ({ body }))
    const failure = await outcomeOf(apiRequest('/api/v1/user/x', post({})))
    expect(failure).toBeInstanceOf(InvalidResponseError)
    expect(failure).toMatchObject({ code: 'SERVER_UNREACHABLE', details: { request_id: 'SRV000000001' } })
  },
)

// The number is the status the caller sees. Without an envelope a 404 turns into 502, since the
// API itself refused nothing, while 429 stays because it is retryable. A bare 401 to
// `auth/refresh` also becomes 502: only calls with no session role keep it, so a gateway's 401
// cannot pass for a refused refresh. The last two bodies are taken as the API's own word and keep
// their status.
test.each<[string, FakeAnswer, number]>([
  ['x', { status: 404, body: { message: 'no Route matched with those values' } }, 502],
  ['x', { status: 403, body: '' }, 502],
  ['x', { status: 409, body: { code: 409, message: 'Conflict' } }, 502],
  ['x', { status: 429, body: '' }, 429],
  ['auth/refresh', { status: 401, body: { message: 'Unauthorized' } }, 502],
  ['auth/refresh', refusal(401), 401],
  ['x', { status: 403, body: { code: 1001, message: '', data: null } }, 403],
  ['x', { status: 404, body: { detail: 'Not Found' } }, 404],
])('to %s the answer %j counts as %i: only the API refuses', async (endpoint, answer, statusCode) => {
  serverThat(() => answer)
  expect(await outcomeOf(apiRequest(`/api/v1/user/${endpoint}`, post({})))).toMatchObject({ statusCode })
})

// `sent` adds up over the three calls: 1 without an `event_id`, then 2 for the write and its
// repeat, then 1 while offline, which makes 4.
test('a write is sent again once, unchanged, and only when the server can tell that it is the same', async () => {
  const { sent } = serverThat(() => Promise.reject(hostFailure('NETWORK_TIMEOUT')))
  await outcomeOf(apiRequest('/api/v1/user/learning/judge', post({ word_id: 'w' })))
  expect(sent).toHaveLength(1)

  const startedAt = Date.now()
  await outcomeOf(apiRequest('/api/v1/user/learning/judge', post({ event_id: 'e', word_id: 'w' })))
  expect(sent).toHaveLength(3)
  // The same text means the same `event_id`, by which the server recognises the repeat and counts
  // the write once.
  expect(sent[2]?.body).toBe(sent[1]?.body)
  // The clock is faked too, so the difference is exactly the one wait before the repeat.
  expect(Date.now() - startedAt).toBe(1000)

  // The same host failure now reads as `NETWORK_OFFLINE`, and that kind is not tried again even
  // with an `event_id`.
  vi.stubGlobal('navigator', { onLine: false })
  const offline = await outcomeOf(apiRequest('/api/v1/user/learning/judge', post({ event_id: 'e' })))
  expect(offline).toMatchObject({ code: 'NETWORK_OFFLINE' })
  expect(sent).toHaveLength(4)
})

// An answer, even a 503, is returned by `transmit` and not thrown, so the loop that resends ends
// with it. Only a failure to get an answer leads to another attempt.
test('a write that the server answered is never sent again, whatever it answered', async () => {
  const { sent } = serverThat(() => refusal(503, 'SERVICE_UNAVAILABLE'))
  await outcomeOf(apiRequest('/api/v1/user/learning/judge', post({ event_id: 'e' })))
  expect(sent).toHaveLength(1)
})

interface Refused {
  readonly name: string
  readonly method?: string
  readonly endpoint?: string
  /**
   * Left out, it becomes `''`, and the refusal then carries no code at all.
   */
  readonly code?: string
  /** How many refusals come before a good answer. */
  readonly refusals?: number
  /**
   * Calls of the adapter's `refreshToken`; they are not part of `requests`.
   */
  readonly refreshes: number
  /**
   * All attempts together, the first included.
   */
  readonly requests: number
  readonly waitedMs?: number
  readonly signsOut?: boolean
}

// A read refused without a code is first repeated after 300 ms, with no refresh. If refusals go
// on, one refresh and 800 ms more of waiting follow, up to 4 requests in all. A write without a
// code goes straight to the refresh. A code that names the token or session skips the waits, and
// `SESSION_EXPIRED` signs out after 3 refreshes in vain. A wrong signature is not the token's
// fault, and the sign-out may not refresh, so both stop after 1 request.
test.each<Refused>([
  { name: 'an expired token', code: 'UNAUTHORIZED', refusals: 1, refreshes: 1, requests: 2 },
  { name: 'a read without a reason', refusals: 1, refreshes: 0, requests: 2, waitedMs: 300 },
  { name: 'a read refused again and again', refusals: 3, refreshes: 1, requests: 4, waitedMs: 1100 },
  { name: 'a write without a reason', method: 'POST', refusals: 1, refreshes: 1, requests: 2 },
  { name: 'a gateway that takes no token', refreshes: 1, requests: 4, waitedMs: 1100 },
  { name: 'a session nobody takes', code: 'SESSION_EXPIRED', refreshes: 3, requests: 4, signsOut: true },
  {
    name: 'an address without the API',
    endpoint: '/api/health/ping',
    refreshes: 1,
    requests: 4,
    waitedMs: 1100,
  },
  { name: 'a wrong signature', code: 'REQUEST_SIGNATURE_INVALID', refreshes: 0, requests: 1 },
  {
    name: 'the sign-out',
    endpoint: '/api/v1/user/auth/logout?all=1',
    code: 'UNAUTHORIZED',
    refreshes: 0,
    requests: 1,
  },
])('a 401 for $name', async ({ method = 'GET', endpoint = '/api/v1/user/x', code = '', ...expected }) => {
  // A row without `refusals` gets infinity: `nth < refusals` then holds for every attempt and the
  // call must end in a 401. With `refusals: 1` only attempt 0 is refused and attempt 1 succeeds.
  const {
    refusals = Number.POSITIVE_INFINITY,
    refreshes,
    requests,
    waitedMs = 0,
    signsOut = false,
  } = expected
  const { sent } = serverThat((_request, nth) => (nth < refusals ? refusal(401, code) : success({})))
  const startedAt = Date.now()
  const outcome = await outcomeOf(apiRequest(endpoint, { method }))
  expect(outcome).toMatchObject(Number.isFinite(refusals) ? { code: 0 } : { statusCode: 401 })
  expect(sent).toHaveLength(requests)
  expect(adapter.refreshToken).toHaveBeenCalledTimes(refreshes)
  expect(adapter.onAuthFailure).toHaveBeenCalledTimes(signsOut ? 1 : 0)
  expect(Date.now() - startedAt).toBe(waitedMs)
})

test('a 401 is left alone where the caller says so, and where no refresh succeeds', async () => {
  const { sent } = serverThat(() => refusal(401, 'UNAUTHORIZED'))
  await outcomeOf(apiRequest('/api/v1/user/x', { skipSessionRefresh: true }))
  expect(adapter.refreshToken).not.toHaveBeenCalled()

  // Holds for one call only; a second refresh would report success again. A refresh that fails
  // ends the attempts but does not by itself sign the learner out.
  adapter.refreshToken.mockResolvedValueOnce(false)
  await outcomeOf(apiRequest('/api/v1/user/x'))
  expect(sent).toHaveLength(2)
  expect(adapter.onAuthFailure).not.toHaveBeenCalled()
})

// The slow call notes the count of renewals when it is sent. The refresh raises that count by one,
// so when the 401 arrives `isOutdated()` is true and a plain repeat is enough. That makes 3
// requests: slow, refresh, slow again.
test('a call whose token was renewed while it was under way is sent again without another refresh', async () => {
  const slow = later<FakeAnswer>()
  const { sent } = serverThat(({ endpoint }, nth) => {
    if (endpoint !== '/api/v1/user/slow') return success({})
    return nth === 0 ? slow.promise : success({ late: true })
  })
  const call = apiRequest('/api/v1/user/slow')
  // Must finish before the 401 is released, because the count rises only once the refresh has been
  // answered well.
  await apiRequest('/api/v1/user/auth/refresh', { method: 'POST', body: '{}' })
  slow.resolve(refusal(401, 'UNAUTHORIZED'))
  expect(await call).toMatchObject({ data: { late: true } })
  expect(adapter.refreshToken).not.toHaveBeenCalled()
  expect(sent).toHaveLength(3)
})

test('a revoked session is reported at once, also by a call that may not refresh', async () => {
  const { sent } = serverThat(() => refusal(401, 'SESSION_REVOKED'))
  await outcomeOf(apiRequest('/api/v1/user/x'))
  await outcomeOf(apiRequest('/api/v1/user/x', { skipSessionRefresh: true }))
  // Comparing the whole list checks the number of reports as well as their argument: one for each
  // call, even with `skipSessionRefresh`.
  expect(adapter.onSessionRevoked.mock.calls).toEqual([[null], [null]])
  expect(adapter.refreshToken).not.toHaveBeenCalled()
  expect(sent).toHaveLength(2)
})

const ended = { code: 'SESSION_BOUNDARY_ABORTED', statusCode: undefined }

// Each answer but the plain refusal would have an effect if its session still held: an expiry to
// store, a revocation to report, an update gate to close, a write to send again.
test.each<{ name: string; answer: FakeAnswer | Error }>([
  { name: 'good', answer: success({ session: { access_token_expires_at: '2030-01-01T00:00:00Z' } }) },
  { name: 'refused', answer: refusal(403, 'FORBIDDEN') },
  { name: 'revoked', answer: refusal(401, 'SESSION_REVOKED') },
  { name: 'outdated', answer: refusal(426, 'APP_VERSION_UNSUPPORTED') },
  { name: 'lost', answer: hostFailure('SERVER_UNREACHABLE') },
])('a $name answer to the last learner changes nothing for the next one', async ({ answer }) => {
  const slow = later<FakeAnswer | Error>()
  const { sent } = serverThat(async ({ endpoint }) => {
    if (endpoint.endsWith('/auth/login')) return success({ user: {} })
    const late = await slow.promise
    if (late instanceof Error) throw late
    return late
  })
  // Sent before the replacement begins, so its claim belongs to the old session. The `event_id`
  // makes it repeatable, so the `lost` row can show that no repeat goes out.
  const lateCall = outcomeOf(apiRequest('/api/v1/user/x', post({ event_id: 'e' })))
  const owner = beginSessionReplacement()
  // The owner is what lets this call through while the replacement is under way.
  const login = apiRequest('/api/v1/user/auth/login', { ...post({}), sessionReplacementOwner: owner })
  expect(await login).toMatchObject({ code: 0 })
  // The next session is already open when the late answer comes in. The claim must fail because
  // its session is over, not because a boundary happens to be open.
  endSessionBoundary()

  slow.resolve(answer)
  expect(await lateCall).toMatchObject(ended)
  expect(sent).toHaveLength(2)
  expect(useUpdateGateStore.getState().mustUpdate).toBe(false)
  for (const tell of [adapter.onSessionRevoked, adapter.setSessionExpiry, adapter.refreshToken]) {
    expect(tell).not.toHaveBeenCalled()
  }
})

test('between two sessions only the call that changes the session gets through', async () => {
  const { sent } = serverThat(() => success({}))
  const boundary = beginRefreshSuspension()
  expect(await outcomeOf(apiRequest('/api/v1/user/x'))).toMatchObject(ended)
  // Being the login is not enough: without the owner or suspension it is held back like any other
  // call.
  expect(await outcomeOf(apiRequest('/api/v1/user/auth/login', post({})))).toMatchObject(ended)
  // The claim is checked before `send`, so a held-back call does not reach the host at all.
  expect(sent).toHaveLength(0)
  const logout = { method: 'POST', ...(boundary && { sessionRefreshSuspension: boundary }) }
  expect(await apiRequest('/api/v1/user/auth/logout', logout)).toMatchObject({ code: 0 })
})

test('a session that ends while a call waits to try again keeps it from trying', async () => {
  const { sent } = serverThat(() => Promise.reject(hostFailure('NETWORK_TIMEOUT')))
  const call = apiRequest('/api/v1/user/x', post({ event_id: 'e' })).catch((error: unknown) => error)
  // Half of the 1000 ms wait before the repeat. The session has to end inside that wait for the
  // test to mean anything.
  await vi.advanceTimersByTimeAsync(500)
  beginRefreshSuspension()
  // The boundary is closed again before the wait is over, so a check for an open boundary alone
  // would let the repeat out under the next session.
  endSessionBoundary()
  await vi.runAllTimersAsync()
  expect(await call).toMatchObject(ended)
  expect(sent).toHaveLength(1)
})

test('the caller can give up, before and while it waits', async () => {
  // The promise is never settled, so only the signal can end the call.
  const { sent } = serverThat(() => later<FakeAnswer>().promise)
  const giveUp = new AbortController()
  const call = apiRequest('/api/v1/user/x', { signal: giveUp.signal }).catch((error: unknown) => error)
  await vi.advanceTimersByTimeAsync(10)
  giveUp.abort()
  expect(await call).toMatchObject({ name: 'AbortError' })
  // The signal is already aborted here, so the call fails without a request and `sent` stays at 1.
  await expect(apiRequest('/api/v1/user/x', { signal: giveUp.signal })).rejects.toThrow()
  expect(sent).toHaveLength(1)
})

test('nothing is sent to another server', async () => {
  const { sent } = serverThat(() => success({}))
  // A call can leave the page through the host or through `fetch`; both are watched.
  vi.stubGlobal('fetch', vi.fn())
  await expect(apiRequest('https://elsewhere.example/api/v1/user/x')).rejects.toThrow('elsewhere.example')
  await expect(apiRequest('//elsewhere.example/x', { body: new FormData() })).rejects.toThrow()
  expect(sent).toHaveLength(0)
  expect(fetch).not.toHaveBeenCalled()
})

test('an id that would lead to another endpoint is not sent', async () => {
  const { sent } = serverThat(() => success({}))
  // URL rules resolve dot segments: `/notes/..` would become `/api/v1/user/`, and `/word/.` would
  // lose its id.
  for (const endpoint of ['/api/v1/user/notes/..', '/api/v1/user/content/word/.?accent=us']) {
    expect(await outcomeOf(apiRequest(endpoint))).toMatchObject({ code: 'NOT_FOUND' })
  }
  // Dots within a name are no dot segment, and `/../` in the query does not touch the path, so
  // this one goes out.
  await outcomeOf(apiRequest('/api/v1/user/notes/a.m.?from=/../'))
  expect(sent).toHaveLength(1)
})

test('a started session withdraws what is known of covered words, a refused one does not', async () => {
  const client = new QueryClient()
  const unregister = registerQueryClient(client)
  const isStale = () => client.getQueryState(queryKeys.bookScope('b'))?.isInvalidated
  // For `d1` the envelope has code 0 but no `data`, which does not count as a started session.
  serverThat(({ endpoint }) => (endpoint.includes('/d1/') ? { body: { code: 0 } } : success({})))
  // The entry has to exist first; without it there is no state that could be marked as
  // invalidated.
  client.setQueryData(queryKeys.bookScope('b'), {})

  await apiRequest('/api/v1/user/learning/day/d1/start', post({}))
  await apiRequest('/api/v1/user/learning/day/d2/exit', post({}))
  expect(isStale()).toBe(false)
  // The query does not hide the start, since only the path is compared.
  await apiRequest('/api/v1/user/learning/day/d2/start?side=study', post({}))
  expect(isStale()).toBe(true)
  unregister()
})

// The version endpoint answers in turn: attempt 0 refuses, attempt 1 waits for `probe`, attempt 2
// accepts. Any other endpoint refuses, which closes the gate.
test('the update gate closes on a refused version and opens only when no refusal came in between', async () => {
  const probe = later<FakeAnswer>()
  serverThat(({ endpoint }, nth) => {
    if (endpoint !== '/api/v1/user/app-version') return refusal(426, 'APP_VERSION_UNSUPPORTED')
    if (nth === 0) return refusal(426, 'APP_VERSION_UNSUPPORTED')
    return nth === 1 ? probe.promise : success({ accepted: true })
  })
  const { getState } = useUpdateGateStore
  await outcomeOf(apiRequest('/api/v1/user/x'))
  expect(getState().mustUpdate).toBe(true)
  expect(await probeAppVersion()).toBe(false)

  const overtaken = probeAppVersion()
  // This refusal arrives while the probe is still out. The acceptance that follows is then no
  // longer the latest word, so the gate stays closed.
  await outcomeOf(apiRequest('/api/v1/user/x'))
  probe.resolve(success({ accepted: true }))
  expect(await overtaken).toBe(false)
  expect(getState().mustUpdate).toBe(true)

  expect(await probeAppVersion()).toBe(true)
  expect(getState().mustUpdate).toBe(false)
})

// The first check fails and the version is forgotten, so the second answer asks again. That check
// succeeds, and the third answer asks nothing: 1, 2, 2. The version stays remembered for the rest
// of the run, so another test here would need a different number.
test('a newer version is asked about once, and again only after the check failed', async () => {
  const host = serverThat(() => ({ ...success({}), headers: { 'x-latest-app-version': '9.9.9' } }))
  const requestBackgroundUpdateCheck = vi.fn(async () => {})
  requestBackgroundUpdateCheck.mockRejectedValueOnce(new Error('offline'))
  // The plain fake host has no such method, and then no check is asked for; it is added for this
  // test alone.
  vi.stubGlobal('desktop', { ...host, requestBackgroundUpdateCheck })
  for (const expectedChecks of [1, 2, 2]) {
    await apiRequest('/api/v1/user/x')
    expect(requestBackgroundUpdateCheck).toHaveBeenCalledTimes(expectedChecks)
  }
})
