/*
 * Encodes a picture as PNG bytes in memory. A callback gives the colour of each point, the points
 * fill one raw buffer, and that buffer is deflated and framed in chunks that carry their own
 * length and checksum.
 */
import { deflateSync } from 'node:zlib'

export type Colour = readonly [red: number, green: number, blue: number]

const CRC_TABLE = Array.from({ length: 256 }, (_, byte) => {
  let value = byte
  for (let bit = 0; bit < 8; bit += 1) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1
  return value >>> 0
})

function crc(bytes: Buffer): number {
  let value = 0xffffffff
  for (const byte of bytes) value = (CRC_TABLE[(value ^ byte) & 0xff] ?? 0) ^ (value >>> 8)
  return (value ^ 0xffffffff) >>> 0
}

function chunk(type: string, content: Buffer): Buffer {
  // The checksum covers the type and the content but not the length, so these two are joined first
  // and the length is put in front afterwards.
  const body = Buffer.concat([Buffer.from(type, 'latin1'), content])
  const frame = Buffer.alloc(8)
  frame.writeUInt32BE(content.length, 0)
  frame.writeUInt32BE(crc(body), 4)
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)])
}

/** A picture painted point by point. */
export function paintPng(width: number, height: number, colourAt: (x: number, y: number) => Colour): Buffer {
  // Each row begins with a filter byte, left at 0 for no filtering. With a width of 2 a row takes
  // 7 bytes, and point (1, 1) starts at 7 + 1 + 3 = 11.
  const rows = Buffer.alloc(height * (1 + width * 3))
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const start = y * (1 + width * 3) + 1 + x * 3
      for (const [index, value] of colourAt(x, y).entries()) rows[start + index] = Math.round(value)
    }
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, 2, 0, 0, 0], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
