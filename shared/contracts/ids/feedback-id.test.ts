/*
 * Checks how bytes become a feedback id and which values pass as one.
 */
import { expect, test } from 'vitest'
import { isValidRequestId, makeFeedbackId } from './feedback-id'

// The first two rows differ only in their last four bits, which 12 characters of 5 bits leave out.
test.each([
  [[0x01, 0x23, 0x45, 0x67, 0x89, 0xab, 0xcd, 0xef], '04HMASW9NF6Y'],
  [[0x01, 0x23, 0x45, 0x67, 0x89, 0xab, 0xcd, 0xe0], '04HMASW9NF6Y'],
  [[0, 0, 0, 0, 0, 0, 0, 0], '000000000000'],
])('the first 60 bits of %j read %s', (bytes, id) => {
  expect(makeFeedbackId(Uint8Array.from(bytes))).toBe(id)
})

test('an id is recognised only whole and in its own alphabet', () => {
  const id = makeFeedbackId()
  expect(isValidRequestId(id)).toBe(true)
  for (const text of [`${id}0`, id.slice(1), '04HMASW9NF6U', '04hmasw9nf6y', '04HMASW9NF6Y\n', 12, null]) {
    expect(isValidRequestId(text)).toBe(false)
  }
})
