/*
 * Drives the memory with explicit times, so no test waits for a clock.
 */
import { expect, test } from 'vitest'
import { createReportMemory } from './report-memory'

test('a repeating error is reported once a minute, counted from its first report', () => {
  const shouldSend = createReportMemory()
  const error = new Error('disk')
  // The yes at 60,000 starts a new minute, which still covers 90,000.
  expect([0, 30_000, 59_999, 60_000, 90_000].map((now) => shouldSend(error, now))).toEqual([
    true,
    false,
    false,
    true,
    false,
  ])
  // The digest is part of the key, so this is another problem.
  expect(shouldSend(Object.assign(new Error('disk'), { digest: 7 }), 90_000)).toBe(true)
})

test('of more than 500 errors the one reported longest ago is forgotten', () => {
  const shouldSend = createReportMemory()
  for (let index = 0; index <= 500; index++) shouldSend(`fault ${index}`, 0)
  expect(shouldSend('fault 1', 1)).toBe(false)
  expect(shouldSend('fault 0', 1)).toBe(true)
})
