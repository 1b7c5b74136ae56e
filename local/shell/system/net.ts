import { readFile } from 'node:fs/promises'
import { extname } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Net } from 'electron'
import { request } from './auto-updater'
import { netError } from './net-errors'

const CONTENT_TYPES: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html',
  '.ico': 'image/x-icon',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mjs': 'text/javascript',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
}

const fileTypes = new WeakMap<Response, string>()

/** The type of a file that was read. It stands in no header, and a copy of the answer has lost it. */
export const fileTypeOf = (answer: Response): string | undefined => fileTypes.get(answer)

async function fetchFile(address: string): Promise<Response> {
  const path = fileURLToPath(address)
  const bytes = await readFile(path).catch(() => {
    throw new Error('net::ERR_FILE_NOT_FOUND')
  })
  const answer = new Response(new Uint8Array(bytes), { headers: { 'content-length': String(bytes.length) } })
  fileTypes.set(answer, CONTENT_TYPES[extname(path).toLowerCase()] ?? 'application/octet-stream')
  return answer
}

/** Chromium's network stack, as far as its callers can tell it from Node's. */
export const net: Pick<Net, 'fetch' | 'request' | 'isOnline'> = {
  async fetch(input, init) {
    const request = new Request(input, init)
    if (request.url.startsWith('file:')) return fetchFile(request.url)
    try {
      return await fetch(request)
    } catch (failure) {
      throw request.signal.aborted ? request.signal.reason : netError(failure)
    }
  },
  request,
  isOnline: () => true,
}
