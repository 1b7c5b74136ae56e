/*
 * Drives startStudyReminders with fake timers, starting at 07:59 on the first of the month, and
 * records the moment of each ring. Advancing the timers moves the clock along with them; setting
 * the system time moves the clock alone, which stands in for sleep or a changed clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { startStudyReminders } from './study-reminders'

const HOUR = 3_600_000
/**
 * Months count from zero, so 2 is March.
 */
const at = (day: number, hours: number, minutes = 0) => new Date(2026, 2, day, hours, minutes).getTime()

let rung: string[]
/**
 * The Swedish format gives "2026-03-01 08:00:00", of which the slice keeps "01 08:00".
 */
const ring = () => rung.push(new Date().toLocaleString('sv').slice(8, 16))
const always = async () => true

beforeEach(() => {
  rung = []
  vi.useFakeTimers({ now: at(1, 7, 59) })
})
afterEach(() => {
  vi.useRealTimers()
})

test('rings at every time once a day', async () => {
  const stop = startStudyReminders(['08:00', '20:30', '08:00'], { shouldRing: always, ring })
  await vi.advanceTimersByTimeAsync(25 * HOUR)
  expect(rung).toEqual(['01 08:00', '01 20:30', '02 08:00'])
  stop()
  await vi.advanceTimersByTimeAsync(25 * HOUR)
  expect(rung).toHaveLength(3)
})

test('a time that is now is over for today, and a clock set back does not bring it again', async () => {
  vi.setSystemTime(at(1, 8))
  startStudyReminders(['08:00'], { shouldRing: always, ring })
  await vi.advanceTimersByTimeAsync(24 * HOUR)
  expect(rung).toEqual(['02 08:00'])
  vi.setSystemTime(at(2, 7, 59))
  await vi.advanceTimersByTimeAsync(2 * HOUR)
  expect(rung).toHaveLength(1)
})

test('a computer that slept rings once when it wakes, not hours later', async () => {
  startStudyReminders(['08:00'], { shouldRing: always, ring })
  // The clock jumps three days while the pending one-minute timer still has its full minute to go,
  // hence a ring at 09:01.
  vi.setSystemTime(at(4, 9))
  await vi.advanceTimersByTimeAsync(2 * HOUR)
  expect(rung).toEqual(['04 09:01'])
})

test('a day on leave is silent, an unknown one is not, and a reminder switched off meanwhile stays off', async () => {
  const slow = later<boolean>()
  const shouldRing = vi
    .fn<() => Promise<boolean>>()
    .mockResolvedValueOnce(false)
    .mockRejectedValueOnce(new Error('offline'))
    .mockReturnValueOnce(slow.promise)
  const stop = startStudyReminders(['08:00'], { shouldRing, ring })
  // Three days bring three questions: the first is answered no, the second fails and so rings, the
  // third is still open when the reminders stop.
  await vi.advanceTimersByTimeAsync(3 * 24 * HOUR)
  expect(rung).toEqual(['02 08:00'])
  stop()
  slow.resolve(true)
  await vi.advanceTimersByTimeAsync(48 * HOUR)
  expect(rung).toHaveLength(1)
})
