/*
 * Answers requests for pictures and sounds with the whole file, one byte range of it, or a plain
 * refusal. The path and the Expires value go to mediaFile, and the range is worked out only once
 * the file's size is known.
 */
import type { Clock } from '../data/clock'
import { Refusal } from '../data/refusal'
import { mediaFile } from '../words/media'
import type { SoundFiles } from '../words/sound-files'
import type { Outcome, WireRequest } from './exchange'

function plain(status: number, text: string): Outcome {
  return { kind: 'bytes', status, headers: { 'Content-Type': 'text/plain' }, body: Buffer.from(text) }
}

/** The first and last byte that a range header asks for, if it asks for one range that exists. */
function wantedRange(header: string | undefined, size: number): readonly [number, number] | null {
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? []
  if (first === '' && last === '') return null
  // Without a first byte, the number counts from the end: of 1,000 bytes, "bytes=-200" gives 800
  // to 999. A last byte beyond the file is cut back, so "bytes=900-2000" gives 900 to 999.
  const start = first === '' ? Math.max(0, size - Number(last)) : Number(first)
  const end = first === '' || last === '' ? size - 1 : Math.min(Number(last), size - 1)
  return start <= end ? [start, end] : null
}

/** Pictures and sounds; players ask for them in ranges. */
export async function answerMedia(sounds: SoundFiles, clock: Clock, request: WireRequest): Promise<Outcome> {
  const expires = new URLSearchParams(request.query).get('Expires') ?? undefined
  const file = await mediaFile(sounds, request.path, expires, clock.machineNow()).catch(
    (failure: unknown) => {
      // Only a Refusal becomes a 404; other failures go on to the caller.
      if (failure instanceof Refusal) return 'missing' as const
      throw failure
    },
  )
  if (file === 'missing') return plain(404, 'Not found')
  if (file === 'expired') return plain(403, 'This address is no longer valid')
  const headers = { 'Content-Type': file.type, 'Accept-Ranges': 'bytes' }
  const range = wantedRange(request.headers.range, file.bytes.length)
  if (!range) return { kind: 'bytes', status: 200, headers, body: file.bytes }
  const [start, end] = range
  return {
    kind: 'bytes',
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${start}-${end}/${file.bytes.length}` },
    body: file.bytes.subarray(start, end + 1),
  }
}
