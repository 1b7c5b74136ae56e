/*
 * Puts LocalApi behind an HTTP server on the loopback address. A request is read into a
 * WireRequest, then goes either to the control door or through CORS, an optional script and the
 * usual handling, and its outcome is written back as bytes. A script can delay the answer, replace
 * it or cut the connection. Stopping closes the connections before the api itself.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { isValidRequestId, makeFeedbackId } from '@/shared/contracts/ids/feedback-id'
import { answerControl } from './control'
import { isTooLarge, plainJson, toWire, type WireAnswer, type WireRequest } from './exchange'
import { LocalApi, type LocalApiOptions } from './local-api'
import { carriesOut, scriptedOutcome } from './scripts'

export interface RunningApi {
  readonly origin: string
  /** Saves the state and lets the port go. */
  readonly stop: () => Promise<void>
}

async function readRequest(incoming: IncomingMessage): Promise<WireRequest> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of incoming) {
    const bytes: Buffer = chunk
    // The size is tested before the chunk is added, so the chunk that crosses the limit is kept
    // and the body stays recognisable as too large. Later chunks are read but dropped, which
    // bounds the memory used.
    if (!isTooLarge(size)) chunks.push(bytes)
    size += bytes.length
  }
  const address = incoming.url ?? '/'
  // Only the first question mark divides: /a?b=1?c gives the query b=1?c. Path and query stay
  // undecoded, as the signature covers their raw text.
  const question = address.indexOf('?')
  return {
    method: incoming.method ?? 'GET',
    path: question === -1 ? address : address.slice(0, question),
    query: question === -1 ? '' : address.slice(question + 1),
    headers: Object.fromEntries(
      Object.entries(incoming.headers).map(([name, value]) => [
        name,
        Array.isArray(value) ? value.join(', ') : (value ?? ''),
      ]),
    ),
    body: Buffer.concat(chunks),
  }
}

function corsHeaders(api: LocalApi, request: WireRequest): Record<string, string> {
  const { cors_origin } = api.world.server.settings
  // Without a named origin, or with another one, no CORS header is sent. The origin is echoed by
  // name because browsers reject a star together with credentials.
  if (cors_origin === null || request.headers.origin !== cors_origin) return {}
  return {
    'Access-Control-Allow-Origin': cors_origin,
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '',
    'Access-Control-Expose-Headers': 'Date, X-Request-ID, Retry-After, X-Latest-App-Version',
    Vary: 'Origin',
  }
}

/** Sets them one by one, so that a later header replaces an earlier one whatever its letter case. */
function writeHead(
  response: ServerResponse,
  answer: WireAnswer,
  headers: Readonly<Record<string, string>>,
): void {
  response.statusCode = answer.status
  const all = { 'Content-Length': String(answer.body.length), ...answer.headers, ...headers }
  for (const [name, value] of Object.entries(all)) response.setHeader(name, value)
}

function send(response: ServerResponse, answer: WireAnswer, headers: Readonly<Record<string, string>>): void {
  writeHead(response, answer, headers)
  response.end(answer.body)
}

async function respond(api: LocalApi, request: WireRequest, response: ServerResponse): Promise<void> {
  // Control calls skip CORS and scripts, so they get through while an ordered delay holds other
  // calls.
  if (request.path.startsWith('/control/')) {
    send(response, toWire(answerControl(api, request), ''), {})
    return
  }
  const cors = corsHeaders(api, request)
  // A permitted preflight ends here, before receive, and so neither reaches the log nor counts
  // against a script.
  if (request.method === 'OPTIONS' && 'Access-Control-Allow-Origin' in cors) {
    send(response, { status: 204, headers: {}, body: Buffer.alloc(0) }, cors)
    return
  }

  // The call is logged on receipt, before any delay. The usual work starts only after the delay.
  const { entry, script, carryOut } = api.receive(request)
  if (script && script.delay_ms > 0) await script.delay()
  const usual = script && !carriesOut(script) ? undefined : await carryOut()
  // Both cuts look the same to the client; whether the work was done was settled one step earlier
  // by carriesOut.
  if (script?.cut === 'before' || script?.cut === 'after') {
    response.destroy()
    return
  }

  const sentId = request.headers['x-request-id']
  const requestId = isValidRequestId(sentId) ? sentId : makeFeedbackId()
  const outcome = script ? scriptedOutcome(script, usual) : usual
  const answer = toWire(outcome ?? plainJson({}), requestId)
  const { latest_version, wire_offset_ms } = api.world.server.settings
  // Later entries win, so a script's own headers replace those set here. The offset shifts only
  // the Date the client sees.
  const headers = {
    Date: new Date(api.world.clock.machineNow() + wire_offset_ms).toUTCString(),
    'X-Request-ID': requestId,
    ...(latest_version !== null && request.path.startsWith('/api/v1/')
      ? { 'X-Latest-App-Version': latest_version }
      : {}),
    ...cors,
    ...script?.headers,
  }
  entry.status = answer.status
  if (script?.cut === 'body') {
    writeHead(response, answer, headers)
    // The full length was announced but half the bytes follow, so the client notices the break.
    // The connection is dropped in the callback, once that half has been handed over.
    response.write(answer.body.subarray(0, Math.floor(answer.body.length / 2)), () => response.destroy())
    return
  }
  send(response, answer, headers)
}

export async function startLocalApi(
  options: LocalApiOptions & { readonly port: number },
): Promise<RunningApi> {
  const api = new LocalApi(options)
  const server = createServer((incoming, response) => {
    readRequest(incoming)
      .then((request) => respond(api, request, response))
      .catch((failure: unknown) => {
        process.stderr.write(`[接口] ${failure instanceof Error ? failure.stack : String(failure)}\n`)
        response.destroy()
      })
  })
  await new Promise<void>((resolve, reject) => {
    // Without this listener a port already in use would leave the promise unsettled.
    server.once('error', reject)
    server.listen(options.port, '127.0.0.1', resolve)
  })
  const address = server.address()
  // Port 0 lets the system choose a free port, so the real one is read back.
  const port = isTcpAddress(address) ? address.port : options.port
  return {
    origin: `http://127.0.0.1:${port}`,
    // close() waits for open connections, and kept-alive ones could hold it up, so they are closed
    // by force. The api closes last, after connections can no longer bring in calls.
    stop: async () => {
      const closed = new Promise((resolve) => server.close(resolve))
      server.closeAllConnections()
      await closed
      await api.close()
    },
  }
}

function isTcpAddress(
  address: ReturnType<ReturnType<typeof createServer>['address']>,
): address is AddressInfo {
  return typeof address === 'object' && address !== null
}
