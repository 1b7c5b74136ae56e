/*
 * Runs the real proxy, transport, clock and generation guard against a local HTTP server, so the
 * assertions look at what went over the wire. The server puts each request into `received` and
 * then lets the current `answer` function reply; both are reset before every test. host() builds a
 * proxy with its own session and clock, and hands out the parts that a test changes or inspects.
 * Tests of competing sessions hold answers back and release them in a chosen order.
 */
import { createHash, createHmac } from 'node:crypto'
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import { signCanonicalText } from '../signer/canonical-text'
import { TokenGenerationGuard } from '../tokens/generation-guard'
import type { TokenPair } from '../tokens/session-token-vault'
import { createApiProxy } from './api-proxy'
import { createNetworkFailureReporter } from './network-failures'
import { refreshRequest } from './refresh-request'
import { ServerClock } from './server-clock'
import { createApiTransport } from './transport'

/**
 * Both the proxy's signer and expectedSignature use this key, so equal signatures mean that both
 * sides built the same text.
 */
const KEY = 'a key of this test'
const LOGIN = '/api/v1/user/auth/login'

interface Received {
  readonly method: string
  readonly url: string
  readonly headers: Readonly<Record<string, string>>
  readonly body: string
}

const received: Received[] = []
/**
 * Replaced by the tests. It gets the recorded request too, so a reply can depend on the path, the
 * headers or the body.
 */
let answer: (response: ServerResponse, request: Received) => void
/**
 * Known only after beforeAll has run. The default in host() reads it at call time, so host() must
 * be called inside a test.
 */
let origin: string

async function receive(incoming: IncomingMessage, response: ServerResponse): Promise<void> {
  const chunks: Buffer[] = []
  for await (const chunk of incoming) chunks.push(chunk)
  // Node has lowercased the header names, which is why the tests look them up in lower case.
  const headers = Object.fromEntries(
    Object.entries(incoming.headers).map(([name, value]) => [name, String(value)]),
  )
  const request = {
    method: incoming.method ?? '',
    url: incoming.url ?? '',
    headers,
    body: Buffer.concat(chunks).toString(),
  }
  // Recorded before the reply, so a test can still look at a request whose connection its `answer`
  // cuts.
  received.push(request)
  answer(response, request)
}

async function listen(listener: Server): Promise<string> {
  // Port 0 lets the system pick a free port; it can be read from address() only once the server
  // listens.
  await new Promise<void>((resolve) => listener.listen(0, '127.0.0.1', resolve))
  const address = listener.address()
  if (typeof address !== 'object' || !address) throw new Error('no port')
  return `http://127.0.0.1:${address.port}`
}

const server = createServer((incoming, response) => void receive(incoming, response))
beforeAll(async () => {
  origin = await listen(server)
})
afterAll(() => {
  // close() alone waits for open connections, and the test with an endless answer would leave one
  // behind.
  server.closeAllConnections()
  server.close()
})
beforeEach(() => {
  received.length = 0
  answer = (response) => response.end('{"code":0,"data":{}}')
})

function json(response: ServerResponse, status: number, value: unknown, headers = {}): void {
  response.writeHead(status, { 'content-type': 'application/json', ...headers }).end(JSON.stringify(value))
}

const signedIn = (name: string) => ({
  code: 0,
  data: { user: { id: 1 }, tokens: { access_token: `a-${name}`, refresh_token: `r-${name}` } },
})

/** The server's side of the signature, worked out from what really arrived. */
function expectedSignature({ method, url, headers, body }: Received): string {
  // The query is sorted as raw text, with its escapes untouched: q=%E8%AF%8D&limit=5&a becomes
  // a&limit=5&q=%E8%AF%8D. Without a query the line stays empty but is still there, so the lines
  // after it keep their places.
  const [path, query = ''] = url.split('?')
  const digest = createHash('sha256').update(body).digest('hex')
  const lines = [
    method,
    path,
    query.split('&').sort().join('&'),
    digest,
    headers['x-qv-timestamp'],
    headers['x-qv-nonce'],
    headers['x-qv-device-id'],
    '2',
    headers['x-app-version'],
  ]
  return createHmac('sha256', KEY).update(lines.join('\n')).digest('hex')
}

const textOf = (body: string | Uint8Array) =>
  typeof body === 'string' ? body : new TextDecoder().decode(body)

interface HostOptions {
  readonly timeoutMs?: number
  readonly apiOrigin?: string | null
}

/** The whole proxy over Node's own network, with a session that the test can look at. */
function host({ timeoutMs = 60_000, apiOrigin = origin }: HostOptions = {}) {
  // Made anew for each host, so no clock offset, generation or session passes from one test to
  // another.
  const clock = new ServerClock()
  const generations = new TokenGenerationGuard()
  const session: { pair: TokenPair | null } = { pair: null }
  const logError = vi.fn()
  const logWarning = vi.fn()
  const transport = createApiTransport(fetch)
  const proxyApiRequest = createApiProxy({
    // The default applies to undefined only, so a test can pass null to stand for a host that is
    // not ready.
    apiOrigin: () => apiOrigin,
    appVersion: () => '1.3.6',
    // Overrides the timeout that the proxy chose for the endpoint, so a test of timeouts need not
    // wait a minute.
    send: (transmission) => transport({ ...transmission, timeoutMs }),
    hardwareId: async () => 'device-1',
    sign: (input) => ({ signature: signCanonicalText(input, KEY), signature_version: '2' }),
    clock,
    vault: {
      // Spreading a null pair gives an empty object, which reads as a session without tokens.
      readSessionTokens: () => ({ tokens: { ...session.pair }, definitive: true }),
      commitSessionTokens: (pair) => {
        session.pair = pair
      },
    },
    generations,
    reportNetworkFailure: createNetworkFailureReporter({ logWarning, report: () => {}, nowMs: Date.now }),
    logError,
  })
  // The page claims version 0.0.1 here, unlike the host's 1.3.6, so a test can tell which of the
  // two is sent.
  const ask = (endpoint: string, request: Partial<ProxiedRequest> = {}) =>
    proxyApiRequest({
      endpoint,
      method: 'GET',
      body: null,
      response_type: 'json',
      app_version: '0.0.1',
      ...request,
    })
  // The second argument permits the refresh endpoint, as the host does for its own renewal.
  const refresh = () =>
    proxyApiRequest(refreshRequest({ tokens: { ...session.pair }, definitive: true }), true)
  return { ask, refresh, session, generations, clock, logError, logWarning }
}

// The third column is the body that must arrive: GET drops what the page gave, and null is sent
// and hashed as empty text. The Chinese word shows that the digest covers UTF-8 bytes.
test.each([
  ['GET', 'ignored', ''],
  ['POST', '{"word":"词"}', '{"word":"词"}'],
  ['DELETE', null, ''],
] as const)('%s carries a signature that the server can work out', async (method, body, sent) => {
  const { ask, session } = host()
  session.pair = { access_token: 'a1', refresh_token: 'r1' }
  const { headers, ...rest } = await ask('/api/v1/user/search?q=%E8%AF%8D&limit=5&a', { method, body })

  const [request] = received
  if (!request) throw new Error('nothing arrived')
  expect(request.headers).toMatchObject({
    authorization: 'Bearer a1',
    'content-type': 'application/json',
    'x-qv-client': 'desktop',
    'x-app-version': '1.3.6',
    'x-learning-queue-sync': '1',
    'x-qv-body-sha256': createHash('sha256').update(sent).digest('hex'),
    'x-qv-signature': expectedSignature(request),
    'x-qv-signature-version': '2',
  })
  expect(request.body).toBe(sent)
  // This server sends no request id of its own, so the page gets the one that the proxy made.
  expect(headers['x-request-id']).toBe(request.headers['x-request-id'])
  expect(rest).toEqual({ status: 200, status_text: 'OK', body: '{"code":0,"data":{}}' })
})

test('support can be reached without a signature', async () => {
  await host().ask('/api/v1/user/identity/support-contact?lang=zh')
  // Only the client name remains of the x-qv- headers; time stamp, nonce, device id, digest and
  // signature are all absent.
  expect(Object.keys(received[0]?.headers ?? {}).filter((name) => name.startsWith('x-qv-'))).toEqual([
    'x-qv-client',
  ])
})

test('every status is an answer, with the headers that concern the page', async () => {
  answer = (response) =>
    json(
      response,
      503,
      { code: 'SERVICE_UNAVAILABLE' },
      {
        'Retry-After': '7',
        'X-Request-ID': 'ZZZZZZZZZZZZ',
        'Set-Cookie': 'a=b',
      },
    )
  // The cookie is held back, and the server's request id takes the place of the proxy's.
  expect(await host().ask('/api/v1/user/settings')).toEqual({
    status: 503,
    status_text: 'Service Unavailable',
    headers: { 'content-type': 'application/json', 'retry-after': '7', 'x-request-id': 'ZZZZZZZZZZZZ' },
    body: '{"code":"SERVICE_UNAVAILABLE"}',
  })
})

const expired = { code: 'REQUEST_SIGNATURE_INVALID', detail: { reason_code: 'timestamp_expired' } }

test.each(['json', 'blob'] as const)('a slow clock is set right once, also for %s', async (response_type) => {
  const { ask, clock } = host()
  const serverAheadMs = 3 * 3_600_000
  answer = (response, { headers }) => {
    const serverNow = Date.now() + serverAheadMs
    const date = new Date(serverNow).toUTCString()
    // The time stamp counts seconds, hence the division. This server tolerates 300 seconds, so a
    // stamp three hours behind is refused and a corrected one passes.
    if (Math.abs(Number(headers['x-qv-timestamp']) - serverNow / 1000) > 300) {
      json(response, 401, expired, { date })
    } else json(response, 200, { fine: true }, { date })
  }
  expect((await ask('/api/v1/user/settings', { response_type })).status).toBe(200)
  await ask('/api/v1/user/settings', { response_type })

  // The first call takes two requests, refused and repeated; the second call takes one, because
  // the clock has kept its offset.
  expect(received).toHaveLength(3)
  const ids = received.map(({ headers }) => headers['x-request-id'])
  // The repeat keeps the request id, while each of the three transmissions has its own nonce. A
  // reused nonce could look like a replay to a server.
  expect(ids[0]).toBe(ids[1])
  expect(ids[2]).not.toBe(ids[0])
  expect(new Set(received.map(({ headers }) => headers['x-qv-nonce'])).size).toBe(3)
  expect(received[1]?.headers['x-qv-signature']).toBe(received[1] && expectedSignature(received[1]))
  // The Date header has whole seconds only and the trip takes time, so the offset is compared in
  // steps of ten seconds: 10,800,000 / 10,000 = 1080.
  expect(Math.round((clock.offsetMs ?? 0) / 10_000)).toBe(serverAheadMs / 10_000)
})

test('a time stamp refused twice goes back to the page', async () => {
  // Node adds a Date header by itself, so an offset can be worked out and the repeat does take
  // place.
  answer = (response) => json(response, 401, expired)
  const { status, body } = await host().ask('/api/v1/user/settings', { response_type: 'blob' })
  expect([status, textOf(body)]).toEqual([401, JSON.stringify(expired)])
  expect(received).toHaveLength(2)
})

test('a request is repeated in the name of the learner who made it, whoever has signed in since', async () => {
  const { ask, session } = host()
  session.pair = { access_token: 'a-first', refresh_token: 'r-first' }
  answer = (response) => {
    // The session changes while the first request is still unanswered, so a token read again for
    // the repeat would be a-next.
    session.pair = { access_token: 'a-next', refresh_token: 'r-next' }
    json(response, 401, expired)
  }
  await ask('/api/v1/user/notes', { method: 'POST', body: '{}' })
  expect(received.map(({ headers }) => headers.authorization)).toEqual(['Bearer a-first', 'Bearer a-first'])
})

test('a clock that is days off is left to the learner', async () => {
  const { ask, clock } = host()
  // Two days exceed the offset that the proxy accepts, so it must give up after one request.
  const date = new Date(Date.now() + 2 * 86_400_000).toUTCString()
  answer = (response) => json(response, 401, expired, { date })
  await expect(ask('/api/v1/user/settings')).rejects.toThrow(
    /^QV_DESKTOP_ERROR:LOCAL_CLOCK_SKEW_EXCESSIVE request_id=[0-9A-Z]{12}$/,
  )
  expect(received).toHaveLength(1)
  // The excessive offset must not move the corrected time, which stays with the local clock.
  expect(Math.abs(clock.correctedNowMs() - Date.now())).toBeLessThan(1000)
})

// The odd spellings all decode to the sign-in path: %6C is an l and %2F a slash, and doubled or
// trailing slashes are dropped. Missing one would show the refresh token to the page.
test.each([
  ['json', LOGIN],
  ['blob', LOGIN],
  ['blob', '/api/v1/user/auth/%6Cogin'],
  ['blob', '/api/v1/user%2Fauth//login/?from=start'],
] as const)('a sign-in leaves its refresh token in the host (%s, %s)', async (type, endpoint) => {
  const { ask, session } = host()
  answer = (response) => json(response, 200, signedIn('1'))
  const { body } = await ask(endpoint, { method: 'POST', body: '{}', response_type: type })
  expect(JSON.parse(textOf(body))).toEqual({
    code: 0,
    data: { user: { id: 1 }, tokens: { access_token: 'a-1' } },
  })
  expect(session.pair).toEqual({ access_token: 'a-1', refresh_token: 'r-1' })
})

test('tokens elsewhere than in a good sign-in are neither kept nor shown', async () => {
  const { ask, session } = host()
  // Covers a sign-in path with a bad status and other paths with a good one. In neither case may
  // the token be stored, and in both it must be gone from the body.
  answer = (response, { url }) => json(response, url === LOGIN ? 403 : 200, signedIn('x'))
  // The last is the sign-in for a server that resolves dots once more after it has decoded the path.
  for (const endpoint of [LOGIN, '/api/v1/user/settings', '/api/v1/user/x%2F..%2Fauth/login']) {
    for (const response_type of ['json', 'blob'] as const) {
      expect(textOf((await ask(endpoint, { response_type })).body)).not.toContain('r-x')
    }
  }
  expect(session.pair).toBeNull()
})

/** Holds every answer back until the test lets it go. */
function heldAnswers() {
  // Answers wait here in order of arrival, so held[0] belongs to the first request sent and
  // held[1] to the second.
  const held: (() => void)[] = []
  answer = (response, { body }) => {
    held.push(() => json(response, 200, signedIn(body.includes('refresh_token') ? 'refreshed' : 'signed-in')))
  }
  // Waiting for the arrival makes sure that the request has left, with its generation taken,
  // before the test changes the session.
  return { held, arrived: (count: number) => vi.waitFor(() => expect(held).toHaveLength(count)) }
}

const superseded = /^QV_DESKTOP_ERROR:OPERATION_SUPERSEDED request_id=/

test('signing out while a refresh is under way brings nothing back', async () => {
  const { refresh, session, generations } = host()
  session.pair = { access_token: 'a0', refresh_token: 'r0' }
  const { held, arrived } = heldAnswers()
  // The expectation is attached before anything is awaited, so the later rejection never goes
  // unhandled.
  const refreshing = expect(refresh()).rejects.toThrow(superseded)
  await arrived(1)
  // Invalidating makes the generation that the refresh captured outdated, so the tokens in its
  // late answer are not committed.
  generations.invalidate()
  session.pair = null
  held[0]?.()
  await refreshing
  expect(session.pair).toBeNull()
})

test('a new sign-in outlives the refresh of the old session', async () => {
  const { ask, refresh, session } = host()
  session.pair = { access_token: 'a0', refresh_token: 'r0' }
  const { held, arrived } = heldAnswers()
  const refreshing = expect(refresh()).rejects.toThrow(superseded)
  await arrived(1)
  const signingIn = ask(LOGIN, { method: 'POST', body: '{}' })
  await arrived(2)
  // The sign-in is answered first, though it was sent second. The refresh then comes back with
  // valid tokens that belong to an outdated generation and must not overwrite the new pair.
  held[1]?.()
  await signingIn
  held[0]?.()
  await refreshing
  expect(session.pair).toEqual({ access_token: 'a-signed-in', refresh_token: 'r-signed-in' })
})

// What counts is how far the answer got: without headers it is a timeout or an unreachable server,
// while a failure after the headers is a bad response, even when time ran out.
test.each([
  ['no answer in time', 'NETWORK_TIMEOUT', () => {}],
  [
    'a connection cut before the answer',
    'SERVER_UNREACHABLE',
    (response: ServerResponse) => response.destroy(),
  ],
  [
    'a connection cut within the answer',
    'ERR_BAD_RESPONSE',
    (response: ServerResponse) => {
      // Nine of the promised 100 bytes are sent. The connection is cut in the callback of write,
      // so that the headers go out first.
      response.writeHead(200, { 'content-length': '100' }).write('{"code":0', () => response.destroy())
    },
  ],
  [
    'an answer that never ends',
    'ERR_BAD_RESPONSE',
    (response: ServerResponse) => response.writeHead(200).write('{'),
  ],
])('%s is %s', async (_case, code, fail) => {
  const { ask, logError, logWarning } = host({ timeoutMs: 200 })
  answer = fail
  await expect(ask('/api/v1/user/settings')).rejects.toThrow(
    new RegExp(`^QV_DESKTOP_ERROR:${code} request_id=[0-9A-Z]{12}$`),
  )
  expect(logWarning).toHaveBeenCalledExactlyOnceWith(
    '桌面网络失败',
    expect.objectContaining({ error_code: code, request_id: received[0]?.headers['x-request-id'] }),
  )
  // The reporter has logged the failure already; a second entry from the proxy would count it
  // twice.
  expect(logError).not.toHaveBeenCalled()
})

test('a redirect is refused, and nothing of the request reaches the server that it names', async () => {
  const { ask, refresh, session, logWarning } = host()
  const strangers = vi.fn()
  const stranger = createServer((request, response) => {
    strangers(request.url)
    response.end('{}')
  })
  const strangerOrigin = await listen(stranger)
  // A 307 keeps method and body, so following it would hand the password or refresh token to the
  // other server. The ping is redirected within the same origin, which is refused as well.
  answer = (response, { url }) =>
    response.writeHead(307, { location: url === '/api/health/ping' ? '/api/other' : strangerOrigin }).end()
  session.pair = { access_token: 'a0', refresh_token: 'r0' }

  const signIn = () => ask(LOGIN, { method: 'POST', body: '{"password":"p"}' })
  for (const send of [signIn, refresh, () => ask('/api/health/ping')]) {
    await expect(send()).rejects.toThrow(/^QV_DESKTOP_ERROR:ERR_BAD_RESPONSE request_id=/)
  }
  // One request for each of the three calls: a refused redirect is neither followed nor repeated.
  expect(received).toHaveLength(3)
  expect(strangers).not.toHaveBeenCalled()
  expect(logWarning.mock.lastCall?.[1]).toMatchObject({ error_code: 'ERR_BAD_RESPONSE' })
  stranger.close()
})

test('a server that is not there is unreachable', async () => {
  const closed = createServer()
  // Listening and closing again yields a port on which nothing listens any more, so the connection
  // is refused at once.
  const apiOrigin = await listen(closed)
  await new Promise((resolve) => closed.close(resolve))
  const { ask, logWarning } = host({ apiOrigin })
  await expect(ask('/api/v1/user/settings')).rejects.toThrow('QV_DESKTOP_ERROR:SERVER_UNREACHABLE')
  expect(logWarning.mock.lastCall?.[1]).toMatchObject({ error_name: 'ECONNREFUSED' })
})

test('before the host is ready nothing is sent, and a sign-in still overtakes what came before', async () => {
  const { ask, generations } = host({ apiOrigin: null })
  await expect(ask(LOGIN)).rejects.toThrow('Desktop API base URL is unavailable')
  // The sign-in took its generation before the missing origin was noticed, so a refresh begun
  // earlier is outdated even though nothing was sent.
  expect(generations.capture()).toBe(1)
})
