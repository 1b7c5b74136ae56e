/*
 * Sends wake signals through an event emitter to a watcher on faked time. The clock and the timers
 * move together, so the ten-second window and the 1500 ms delay can be checked to the millisecond.
 */
import { EventEmitter } from 'node:events'
import { afterEach, expect, test, vi } from 'vitest'
import { createResumeWatcher } from './resume-watcher'

afterEach(() => {
  vi.useRealTimers()
})

function watch() {
  vi.useFakeTimers({ now: 1_000_000 })
  const system = new EventEmitter()
  const onResumed = vi.fn()
  const watcher = createResumeWatcher(system, onResumed)
  watcher.start()
  // A second start must add no listeners: stopping would not remove the first set.
  watcher.start()
  return { system, onResumed, watcher }
}

test('signs within ten seconds of the first tell the page once, and do not stretch that time', () => {
  const { system, onResumed } = watch()
  system.emit('resume')
  vi.advanceTimersByTime(1499)
  system.emit('unlock-screen')
  expect(onResumed).not.toHaveBeenCalled()
  vi.advanceTimersByTime(8500)
  // At 1499 + 8500 = 9999 ms this is still ignored; the next signal, at 10000 ms, counts.
  system.emit('user-did-become-active')
  vi.advanceTimersByTime(1)
  system.emit('unlock-screen')
  vi.advanceTimersByTime(1500)
  expect(onResumed.mock.calls).toEqual([['resume'], ['unlock-screen']])
})

test('a clock that was set back does not silence the watcher', () => {
  const { system, onResumed } = watch()
  system.emit('resume')
  vi.advanceTimersByTime(1500)
  // The elapsed time becomes negative, which counts as a new wake-up.
  vi.setSystemTime(0)
  system.emit('resume')
  vi.advanceTimersByTime(1500)
  expect(onResumed).toHaveBeenCalledTimes(2)
})

test('stopping leaves nothing behind that could still tell the page', () => {
  const { system, onResumed, watcher } = watch()
  system.emit('resume')
  watcher.stop()
  vi.runAllTimers()
  expect(onResumed).not.toHaveBeenCalled()
  expect(system.eventNames()).toEqual([])
})
