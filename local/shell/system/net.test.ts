/*
 * Tries `net.fetch` on real loopback servers and real files, so that the errors come from Node's
 * network stack and not from mocks. The tests that need a server start it through `listen`, which
 * gives back the address to fetch.
 */
import { createServer as createHttpServer } from 'node:http'
import { createServer, type Server } from 'node:net'
import { pathToFileURL } from 'node:url'
import { describe, expect, it } from 'vitest'
import { net } from './net'

const own = import.meta.filename

async function listen(server: Server): Promise<string> {
  // Port 0 lets the system choose a free port, so `address` can only be asked for after listening
  // has begun.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const address = server.address()
  return `http://127.0.0.1:${typeof address === 'object' ? address?.port : ''}/`
}

describe('net.fetch', () => {
  it('names a failed connection as Chromium does', async () => {
    // Waits for the request, then ends the connection without a byte of answer.
    const silent = createServer((socket) => socket.once('data', () => socket.end()))
    const address = await listen(silent)
    await expect(net.fetch(address)).rejects.toThrow(/^net::ERR_EMPTY_RESPONSE$/)
    silent.close()
    // Nobody listens on that port any more, so the same address now refuses the connection.
    await expect(net.fetch(address)).rejects.toThrow(/^net::ERR_CONNECTION_REFUSED$/)
  })

  it('fails with the reason of the signal that ended it', async () => {
    // Accepts connections but never answers, so only the signal can end the request.
    const open = createServer()
    const address = await listen(open)
    const signal = AbortSignal.timeout(20)
    await expect(net.fetch(address, { signal })).rejects.toMatchObject({ name: 'TimeoutError' })
    open.close()
  })

  it('refuses a redirect in the words of the real shell', async () => {
    const server = createHttpServer((_request, response) =>
      response.writeHead(307, { location: 'https://elsewhere.example' }).end(),
    )
    const address = await listen(server)
    await expect(net.fetch(address, { redirect: 'error' })).rejects.toThrow(
      "Attempted to redirect, but redirect policy was 'error'",
    )
    server.close()
  })

  it('reads files with their type, and fails for a missing one', async () => {
    // The module under test lies beside this file and serves as the file to read.
    const file = await net.fetch(pathToFileURL(own.replace('.test.ts', '.ts')).href)
    expect(await file.text()).toContain('export const net')
    await expect(net.fetch('file:///nowhere.js')).rejects.toThrow(/^net::ERR_FILE_NOT_FOUND$/)
  })
})
