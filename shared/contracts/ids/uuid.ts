/** What of the platform's `crypto` an id needs; the generator is missing on insecure origins. */
export interface RandomSource {
  randomUUID?(): string
  getRandomValues(bytes: Uint8Array<ArrayBuffer>): unknown
}

const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-[1-8][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i

export function isUuid(text: string): boolean {
  return UUID.test(text)
}

/** Bytes nobody can guess; fails rather than fall back to a weaker source. */
export function randomBytes(length: number, source: RandomSource | undefined = globalThis.crypto) {
  if (!source) throw new Error('The cryptographic random source is unavailable')
  const bytes = new Uint8Array(length)
  source.getRandomValues(bytes)
  return bytes
}

export function randomUuid(source: RandomSource | undefined = globalThis.crypto): string {
  if (source?.randomUUID) return source.randomUUID()
  const hex = Array.from(randomBytes(16, source), (byte, index) => {
    if (index === 6) return (byte & 0x0f) | 0x40
    if (index === 8) return (byte & 0x3f) | 0x80
    return byte
  })
    .map((byte) => byte.toString(16).padStart(2, '0'))
    .join('')
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5')
}
