/*
 * Exercises the fetch path of apiRequest with a stubbed network, and checks what is sent and how
 * each kind of broken call is reported. Timers are fake, so the 30 seconds of the timeout pass at
 * once when failureOf runs them. Globals and timers are restored after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isValidRequestId } from '@/shared/contracts/ids/feedback-id'
import { apiRequest } from './request'
import { endSessionBoundary } from './session-generation'

beforeEach(() => {
  vi.useFakeTimers()
  endSessionBoundary()
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

function networkThat(respond: (init: RequestInit) => Promise<Response>) {
  const fetched = vi.fn((_address: URL, init: RequestInit) => respond(init))
  vi.stubGlobal('fetch', fetched)
  return fetched
}

const failureOf = async (call: Promise<unknown>) => {
  // The rejection is caught before the timers run, so it never counts as unhandled.
  const failure = call.catch((error: unknown) => error)
  await vi.runAllTimersAsync()
  return failure
}

test('a form travels past the host with the token that the host would add', async () => {
  const fetched = networkThat(async () => Response.json({ code: 0, message: '', data: { ok: true } }))
  // The bridge offers request as well, yet the form has to reach fetch.
  vi.stubGlobal('desktop', { request: vi.fn(), getAccessToken: async () => 'token-1' })
  const body = new FormData()
  expect(await apiRequest('/api/v1/user/upload', { method: 'POST', body })).toMatchObject({ code: 0 })
  const headers = new Headers(fetched.mock.calls[0]?.[1].headers)
  expect(headers.get('Authorization')).toBe('Bearer token-1')
  // The browser sets this header itself, with the boundary between the form's parts. A value set
  // by hand would lack it.
  expect(headers.get('Content-Type')).toBeNull()
  expect(isValidRequestId(headers.get('X-Request-ID'))).toBe(true)
})

test('from the first header on a lost answer counts as unknown, before it as never sent', async () => {
  // The response starts normally, and only reading its body fails.
  const brokenBody = new ReadableStream({ start: (stream) => stream.error(new TypeError('network error')) })
  networkThat(async () => new Response(brokenBody))
  expect(await failureOf(apiRequest('/api/v1/user/x'))).toMatchObject({
    message: '数据没有正确收到，结果未知',
    details: { request_id: expect.any(String) },
  })

  // What a browser gives for a redirect that it was told not to follow.
  const redirect = Object.defineProperty(new Response(), 'type', { value: 'opaqueredirect' })
  const fetched = networkThat(async () => redirect)
  expect(await failureOf(apiRequest('/api/v1/user/x'))).toMatchObject({
    message: '数据没有正确收到，结果未知',
  })
  expect(fetched.mock.lastCall?.[1].redirect).toBe('manual')

  // Rejecting without any Response means that no header arrived.
  networkThat(() => Promise.reject(new TypeError('Failed to fetch')))
  expect(await failureOf(apiRequest('/api/v1/user/x'))).toMatchObject({ message: '服务器不可达' })

  // This network never answers. It rejects only once the transport's own timer aborts the signal.
  networkThat(
    ({ signal }) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason))),
  )
  expect(await failureOf(apiRequest('/api/v1/user/x'))).toMatchObject({ code: 'NETWORK_TIMEOUT' })
})
