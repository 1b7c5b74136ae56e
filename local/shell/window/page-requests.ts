/*
 * Answers the requests that DevTools pauses: documents, before they leave and again when their
 * response arrives, and the addresses of the host's own schemes. `answerRequest` first tells the
 * two stages apart, then lets the request go on, refuses it, or runs the host's scheme handler.
 * Headers pass through `hostHeaders` before the page gets them. Small handler answers return
 * through the pipe, large ones as a parcel fetched over HTTP.
 */
import { fileBehind } from '../system/net'
import type { HeaderEntry, PausedRequest } from './devtools-commands'
import type { DevtoolsSession } from './devtools-pipe'
import { leaveParcel } from './parcels'
import { mediaAddress, OWN_ADDRESSES, schemeHandler, toHostAddress } from './schemes'
import { hostHeaders, type ResponseHeaders } from './session'

/** Larger bodies travel faster over the network than through the DevTools pipe. */
const LARGE_BODY_BYTES = 128 * 1024

export interface NavigationRules {
  isMainFrame(frameId: string): boolean
  /** Asked for every document that the main frame is about to load. */
  mayLoad(hostAddress: string): boolean
}

/**
 * Only documents and the host's own schemes are intercepted; everything else loads at full speed.
 */
export async function watchRequests(page: DevtoolsSession, rules: NavigationRules): Promise<void> {
  page.on('Fetch.requestPaused', (paused) => {
    // A paused request hangs until it is answered, so a failure on the way must still end in a
    // command for the same id.
    answerRequest(page, rules, paused).catch((failure: unknown) => {
      console.error(failure)
      page.tell('Fetch.failRequest', { requestId: paused.requestId, errorReason: 'Failed' })
    })
  })
  await page.send('Fetch.enable', {
    patterns: [
      { urlPattern: OWN_ADDRESSES },
      { urlPattern: '*', resourceType: 'Document' },
      { urlPattern: '*', resourceType: 'Document', requestStage: 'Response' },
    ],
  })
}

async function answerRequest(
  page: DevtoolsSession,
  rules: NavigationRules,
  paused: PausedRequest,
): Promise<void> {
  const { requestId, request, frameId, redirectedRequestId } = paused
  const url = toHostAddress(request.url)
  const isDocument = paused.resourceType === 'Document'
  const isMainFrame = rules.isMainFrame(frameId)
  const asked = { url, method: request.method, isDocument, isMainFrame }

  // The network has already failed, so there are no headers to change and the failure takes its
  // course.
  if (paused.responseErrorReason !== undefined) {
    page.tell('Fetch.continueRequest', { requestId })
    return
  }
  // A status is present only at the response stage; the navigation rules and handlers below belong
  // to the request stage.
  if (paused.responseStatusCode !== undefined) {
    const status = paused.responseStatusCode
    const statusText = paused.responseStatusText ?? ''
    const headers = groupHeaders(paused.responseHeaders ?? [])
    const changed = await hostHeaders({ ...asked, status, statusText, headers })
    page.tell('Fetch.continueResponse', {
      requestId,
      responseCode: status,
      ...(statusText && { responsePhrase: statusText }),
      responseHeaders: listHeaders(changed),
    })
    return
  }

  // A request that follows a redirect carries the id of its predecessor, so the host is asked
  // about the first address of a navigation and not about each hop.
  if (isDocument && isMainFrame && !redirectedRequestId && !rules.mayLoad(url)) {
    page.tell('Fetch.failRequest', { requestId, errorReason: 'Aborted' })
    return
  }
  // The browser asks for it by itself, the page never.
  if (paused.resourceType === 'Other' && url.endsWith('/favicon.ico')) {
    page.tell('Fetch.failRequest', { requestId, errorReason: 'Aborted' })
    return
  }
  // A media address takes precedence over the handler. The browser then fetches from the other
  // address while the page still sees the one it asked for.
  const media = mediaAddress(url)
  const handler = schemeHandler(url)
  if (media || !handler) {
    page.tell('Fetch.continueRequest', { requestId, ...(media && { url: media }) })
    return
  }

  const response = await handler(toRequest(url, request))
  const { status, statusText } = response
  // When a file is known to stand behind the response, its type and bytes are used directly and
  // the response stream is not read.
  const file = fileBehind(response)
  // Whatever names no type is a document.
  if (!response.headers.has('content-type')) {
    response.headers.set('content-type', file?.type ?? 'text/html')
  }
  const received = groupHeaders([...response.headers].map(([name, value]) => ({ name, value })))
  const headers = listHeaders(await hostHeaders({ ...asked, status, statusText, headers: received }))
  const body = file?.bytes ?? Buffer.from(await response.arrayBuffer())
  // A script of 200,000 bytes becomes a parcel, one of exactly 131,072 still uses the pipe.
  // Documents of any size are fulfilled directly.
  if (body.length > LARGE_BODY_BYTES && !isDocument) {
    const parcel = await leaveParcel({ status, headers, body })
    page.tell('Fetch.continueRequest', { requestId, url: parcel })
    return
  }
  page.tell('Fetch.fulfillRequest', {
    requestId,
    responseCode: status,
    ...(statusText && { responsePhrase: statusText }),
    responseHeaders: headers,
    body: body.toString('base64'),
  })
}

function toRequest(
  url: string,
  { method, headers, postDataEntries = [] }: PausedRequest['request'],
): Request {
  // The posted data comes as base64 pieces. An empty result must be left out altogether, because
  // `Request` throws when a GET or HEAD has a body.
  const body = Buffer.concat(postDataEntries.map(({ bytes = '' }) => Buffer.from(bytes, 'base64')))
  return new Request(url, { method, headers: { ...headers }, ...(body.length > 0 && { body }) })
}

function groupHeaders(entries: readonly HeaderEntry[]): ResponseHeaders {
  const headers: ResponseHeaders = {}
  // Repeated names gather in order: two `Set-Cookie` entries a and b become one key with [a, b],
  // which `listHeaders` spreads out again. Names that differ in case stay separate.
  for (const { name, value } of entries) headers[name] = [...(headers[name] ?? []), value]
  return headers
}

const listHeaders = (headers: ResponseHeaders): HeaderEntry[] =>
  Object.entries(headers).flatMap(([name, values]) => values.map((value) => ({ name, value })))
