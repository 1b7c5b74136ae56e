/**
 * Values on their way between page and host. What structured cloning keeps and JSON loses (bytes, dates,
 * maps, undefined, …) travels as a pair under this key; everything else is plain JSON.
 */
const MARK = '$shell'

/**
 * How bytes become text is up to the caller; the decoder at one end has to understand the encoder
 * at the other.
 */
export interface ByteText {
  encode(bytes: Uint8Array): string
  decode(text: string): Uint8Array
}

type Packed = string | number | boolean | null | Packed[] | { [key: string]: Packed }

const marked = (kind: string, content: Packed): Packed => ({ [MARK]: [kind, content] })

export function packValue(value: unknown, bytes: ByteText): Packed {
  const pack = (inner: unknown): Packed => packValue(inner, bytes)
  switch (typeof value) {
    case 'string':
    case 'boolean':
      return value
    case 'number':
      // JSON would write NaN and the infinities as null. NaN travels as { $shell: ['number',
      // 'NaN'] }.
      return Number.isFinite(value) ? value : marked('number', String(value))
    case 'undefined':
      return marked('undefined', null)
    case 'bigint':
      return marked('bigint', String(value))
    case 'function':
    case 'symbol':
      throw new Error('An object could not be cloned.')
  }
  if (value === null || value === undefined) return null
  if (Array.isArray(value)) return value.map(pack)
  if (ArrayBuffer.isView(value)) {
    // Offset and length matter: a view of 4 bytes into a buffer of 64 sends only those 4.
    return marked('bytes', bytes.encode(new Uint8Array(value.buffer, value.byteOffset, value.byteLength)))
  }
  if (value instanceof ArrayBuffer) return marked('buffer', bytes.encode(new Uint8Array(value)))
  // The time is packed in its turn, because that of an invalid date is NaN.
  if (value instanceof Date) return marked('date', pack(value.getTime()))
  if (value instanceof Map) return marked('map', [...value].map(pack))
  if (value instanceof Set) return marked('set', [...value].map(pack))
  if (value instanceof Error) return marked('error', [value.name, value.message])
  const entries = Object.entries(value).map(([key, inner]): [string, Packed] => [key, pack(inner)])
  // An object with a key like the mark would be taken for a marked pair, so it travels as entries:
  // { $shell: 1 } becomes { $shell: ['object', [['$shell', 1]]] }.
  return Object.hasOwn(value, MARK) ? marked('object', entries) : Object.fromEntries(entries)
}

export function unpackValue(packed: Packed, bytes: ByteText): unknown {
  const unpack = (inner: Packed): unknown => unpackValue(inner, bytes)
  if (typeof packed !== 'object' || packed === null) return packed
  if (Array.isArray(packed)) return packed.map(unpack)
  const mark = packed[MARK]
  if (!Array.isArray(mark)) {
    return Object.fromEntries(Object.entries(packed).map(([key, inner]) => [key, unpack(inner)]))
  }
  const [kind, content = null] = mark
  // Unpacked here for the kinds that hold other values; for those whose content is text the list
  // stays empty.
  const list = Array.isArray(content) ? content.map(unpack) : []
  switch (kind) {
    case 'number':
      return Number(content)
    case 'bigint':
      return BigInt(String(content))
    case 'bytes':
      return bytes.decode(String(content))
    case 'buffer':
      // The decoded bytes may be a view into a larger buffer; slice of a plain Uint8Array copies
      // them into one of exactly their length.
      return bytes.decode(String(content)).slice().buffer
    case 'date':
      return new Date(Number(unpack(content)))
    case 'map':
      return new Map(list as [unknown, unknown][])
    case 'set':
      return new Set(list)
    case 'error':
      // The class doesn't survive, only name and message: a TypeError arrives as an Error named
      // 'TypeError'.
      return Object.assign(new Error(String(list[1])), { name: String(list[0]) })
    case 'object':
      return Object.fromEntries(list as [string, unknown][])
    // The kind 'undefined' ends here as well.
    default:
      return undefined
  }
}
