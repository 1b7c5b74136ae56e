import { createHash } from 'node:crypto'

const NAMESPACE = Buffer.from('5f0c7f5a0d1b4c7e9a3f6b2d8e4c1a90', 'hex')

/** The same name always gives the same id: a UUID of version 5. */
export function namedId(name: string): string {
  const bytes = createHash('sha1').update(NAMESPACE).update(name, 'utf8').digest().subarray(0, 16)
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x50
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80
  const hex = bytes.toString('hex')
  return [hex.slice(0, 8), hex.slice(8, 12), hex.slice(12, 16), hex.slice(16, 20), hex.slice(20)].join('-')
}
