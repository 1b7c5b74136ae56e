import { REFRESH_ENDPOINT } from '@/shared/contracts/account/session-endpoints'
import type { ProxiedRequest, ProxiedResponse } from '@/shared/contracts/bridge/requests'
import { HTTP_STATUS_CODES } from '@/shared/contracts/failures/error-codes'

/** For tests: what the server says to one request, and what of it reaches the page. */
export interface FakeAnswer {
  readonly status?: number
  readonly headers?: Readonly<Record<string, string>>
  readonly body: unknown
}

export const success = (data: unknown): FakeAnswer => ({ body: { code: 0, message: '', data } })

/** The API gives every refusal a code; one without (`''`) is a gateway's. */
export const refusal = (
  status: number,
  code: string | undefined = HTTP_STATUS_CODES[status],
  { headers = {}, ...fields }: { message?: string; detail?: unknown; headers?: Record<string, string> } = {},
): FakeAnswer => ({ status, headers, body: { ...(code && { code }), message: '', data: null, ...fields } })

/** A failure of the host's as it crosses to the page. */
export const hostFailure = (code: string) =>
  new Error(
    `Error invoking remote method 'app:request': Error: QV_DESKTOP_ERROR:${code} request_id=04HMASW9NF6Y`,
  )

type Respond = (request: ProxiedRequest, nth: number) => FakeAnswer | Promise<FakeAnswer>

/**
 * For tests: the object `desktop` of a host whose server answers as told; give it to
 * `vi.stubGlobal('desktop', …)`. `sent` holds every request that reached it.
 */
export function fakeHost(respond: Respond) {
  const sent: ProxiedRequest[] = []

  async function send(proxied: ProxiedRequest): Promise<ProxiedResponse> {
    const nth = sent.filter(({ endpoint }) => endpoint === proxied.endpoint).length
    sent.push(proxied)
    const { status = 200, headers = {}, body } = await respond(proxied, nth)
    return {
      status,
      status_text: '',
      headers: { 'x-request-id': 'SRV000000001', ...headers },
      body: typeof body === 'string' ? body : JSON.stringify(body),
    }
  }

  return {
    sent,
    platform: 'win32',
    async request(proxied: ProxiedRequest): Promise<ProxiedResponse> {
      if (proxied.endpoint === REFRESH_ENDPOINT) throw new Error('Only the host can send a refresh')
      return send(proxied)
    },
    refreshSession: () =>
      send({
        endpoint: REFRESH_ENDPOINT,
        method: 'POST',
        body: null,
        response_type: 'json',
        app_version: null,
      }),
    clearSession: async () => {},
    getClockOffsetSeconds: async (): Promise<number | null> => null,
  }
}

/** A promise that the test settles when it chooses. */
export function later<Value>() {
  let resolve: (value: Value) => void = () => {}
  const promise = new Promise<Value>((settle) => {
    resolve = settle
  })
  return { promise, resolve }
}
