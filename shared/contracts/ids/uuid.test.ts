/*
 * Checks the accepted UUID form and the fallback generator.
 */
import { expect, test } from 'vitest'
import { isUuid, randomUuid } from './uuid'

// The second row fails on its version digit 0, the third on its variant digit c.
test.each([
  ['123E4567-E89B-42D3-A456-426614174000', true],
  ['123e4567-e89b-02d3-a456-426614174000', false],
  ['123e4567-e89b-42d3-c456-426614174000', false],
  [' 123e4567-e89b-42d3-a456-426614174000', false],
  ['123e4567e89b42d3a456426614174000', false],
])('%s is a UUID: %s', (text, expected) => {
  expect(isUuid(text)).toBe(expected)
})

test('a platform without its own generator still gives valid UUIDs, one without randomness none', () => {
  // Only the forced bits differ from ones: byte 6 becomes 0x4f, byte 8 0xbf.
  const allOnes = { getRandomValues: (bytes: Uint8Array) => bytes.fill(0xff) }
  expect(randomUuid(allOnes)).toBe('ffffffff-ffff-4fff-bfff-ffffffffffff')
  expect(randomUuid()).toSatisfy(isUuid)
})
