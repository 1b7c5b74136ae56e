/*
 * Feeds the check a series of measured offsets and compares the reports it makes.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { createClockOffsetCheck } from './clock-offset'

afterEach(() => {
  vi.unstubAllGlobals()
})

// Each offset is held against the last one reported: 50 is within 60 of 3 and stays silent, 100 is
// 97 away and counts.
test.each([
  { offsets: [null, 0, 3, 50, 100], reported: ['compensated 3', 'changed 100'] },
  { offsets: [-90_000, -90_060], reported: ['exceeded -90000'] },
])('of the offsets $offsets the server hears $reported', async ({ offsets, reported }) => {
  const left = [...offsets]
  const host = fakeHost(() => success({}))
  vi.stubGlobal('desktop', { ...host, getClockOffsetSeconds: async () => left.shift() ?? null })
  const heard: string[] = []
  const check = createClockOffsetCheck((_, { reason, offset_seconds }) => {
    heard.push(`${reason} ${offset_seconds}`)
  })
  // Two calls at once must share one measurement, or the second would use up the next offset.
  while (left.length > 0) await Promise.all([check(), check()])
  expect(heard).toEqual(reported)
})
