/*
 * Fetches for the host: `file:` addresses are read from disk, and the rest goes to Node's `fetch`,
 * whose failures `netError` renames. For an answer from disk, a weak map keeps the type and bytes,
 * which `fileBehind` finds by that very object.
 */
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

export interface FileContent {
  readonly type: string
  readonly bytes: Buffer
}

/**
 * The weak keys let an entry go together with its answer, so the map does not hold on to the
 * bytes.
 */
const files = new WeakMap<Response, FileContent>()

/** The file that an answer was read from. No header names its type, and copies of the answer do not have it. */
export const fileBehind = (answer: Response): FileContent | undefined => files.get(answer)

async function fetchFile(address: string): Promise<Response> {
  const path = fileURLToPath(address)
  // Whatever stops the reading, a folder at that path included, is reported as a missing file.
  const bytes = await readFile(path).catch(() => {
    throw new Error('net::ERR_FILE_NOT_FOUND')
  })
  const answer = new Response(bytes, { headers: { 'content-length': String(bytes.length) } })
  // `LOGO.PNG` gives `.png` and so `image/png`; an ending that is not listed counts as plain
  // bytes.
  const type = CONTENT_TYPES[extname(path).toLowerCase()] ?? 'application/octet-stream'
  files.set(answer, { type, bytes })
  return answer
}

/** Chromium's network stack, as far as its callers can tell it from Node's. */
export const net: Pick<Net, 'fetch' | 'request' | 'isOnline'> = {
  async fetch(input, init) {
    const address = typeof input === 'string' ? input : input.url
    if (address.startsWith('file:')) return fetchFile(address)
    // Built here so that one `signal` can be looked at below, whether it came with `input` or with
    // `init`.
    const request = new Request(input, init)
    try {
      return await fetch(request)
    } catch (failure) {
      // An abort passes on the caller's own reason, such as the `TimeoutError` of
      // `AbortSignal.timeout`, and not a `net::` name.
      throw request.signal.aborted ? request.signal.reason : netError(failure)
    }
  },
  request,
  isOnline: () => true,
}
