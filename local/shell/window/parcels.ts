/*
 * Serves stored answers from an HTTP server on the loopback interface, started with the first
 * parcel and then kept. A parcel waits under a random path until a request takes it out of the
 * map; a path that is unknown or already used gets a 404.
 */
import { randomUUID } from 'node:crypto'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { HeaderEntry } from './devtools-commands'

interface Parcel {
  readonly status: number
  readonly headers: readonly HeaderEntry[]
  readonly body: Buffer
}

const parcels = new Map<string, Parcel>()
let port: Promise<number> | null = null

function openCounter(): Promise<number> {
  const server = createServer((request, response) => {
    const parcel = parcels.get(request.url ?? '')
    parcels.delete(request.url ?? '')
    for (const { name, value } of parcel?.headers ?? []) response.appendHeader(name, value)
    response.writeHead(parcel?.status ?? 404).end(parcel?.body)
  })
  return new Promise((resolve, reject) => {
    server.once('error', reject)
    server.listen(0, '127.0.0.1', () => resolve((server.address() as AddressInfo).port))
    // The server alone does not keep the process running.
    server.unref()
  })
}

/** Where the browser can fetch an answer, once. For large ones its network stack is several times faster. */
export async function leaveParcel(parcel: Parcel): Promise<string> {
  // The promise is kept rather than the number, so calls that overlap during start-up share one
  // server.
  port ??= openCounter()
  const path = `/${randomUUID()}`
  parcels.set(path, parcel)
  return `http://127.0.0.1:${await port}${path}`
}
