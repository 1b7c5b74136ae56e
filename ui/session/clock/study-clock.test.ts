/*
 * Pins down how the study clock counts between answers of the server, over midnight and after a
 * session has ended. The clock reads its time from a function, so the tests move a variable
 * instead of waiting. Expected pairs hold the seconds of the session first and the total of today
 * second.
 */
import { describe, expect, test } from 'vitest'
import { sessionTimesOf } from './session-times'
import { createStudyClock } from './study-clock'

const MINUTE = 60_000

/** A clock started at a time of day in Shanghai, and the means to let time pass. */
function startClock(time = '10:00') {
  // The fixed offset ties the start to the Shanghai day, whatever time zone the tests run in.
  let now = Date.parse(`2026-03-01T${time}:00+08:00`)
  const clock = createStudyClock(() => now)
  return {
    ...clock,
    pass(minutes: number) {
      now += minutes * MINUTE
    },
    shown: () => [clock.getTimeSpentSeconds(), clock.getTodayTotalSeconds()],
  }
}

const answer = (time_spent_seconds: number, today_total_seconds: number) => ({
  time_spent_seconds,
  today_total_seconds,
})

describe('between two words of the server', () => {
  // A pause counts in full up to 5 minutes and as 300 seconds up to 15. A longer one, or a clock
  // set back, counts as nothing.
  test.each([
    [4, 240],
    [5, 300],
    [10, 300],
    [15, 300],
    [16, 0],
    [-3, 0],
  ])('a pause of %i minutes counts as %i seconds, shown and noted', (minutes, credited) => {
    const clock = startClock()
    clock.applySessionTime(answer(10, 100))
    clock.pass(minutes)
    expect(clock.shown()).toEqual([10 + credited, 100 + credited])
    // Noting the action keeps the credit and starts a new pause: after 10 minutes and one more,
    // the session holds 10 + 300 + 60 = 370 seconds.
    clock.recordStudyAction()
    clock.pass(1)
    expect(clock.shown()).toEqual([70 + credited, 160 + credited])
  })

  test('an answer takes the place of what was counted here, also when it holds only one of the times', () => {
    const clock = startClock()
    clock.applySessionTime(answer(10, 100))
    clock.pass(1)
    // An empty answer takes nothing away: the minute counted here stays, 10 + 60 = 70.
    clock.applySessionTime({})
    expect(clock.shown()).toEqual([70, 160])
    clock.applySessionTime({ time_spent_seconds: 55 })
    expect(clock.shown()).toEqual([55, 160])
    clock.pass(1)
    clock.applySessionTime({ today_total_seconds: 200 })
    // The session shows 55 and not 115: an answer with either time drops the minute counted since
    // the last one.
    expect(clock.shown()).toEqual([55, 200])
  })
})

describe('at midnight in Shanghai', () => {
  test.each(['shown', 'recorded'])('today begins anew with its part of the pause, %s', (how) => {
    const clock = startClock('23:58')
    clock.applySessionTime(answer(10, 100))
    clock.pass(3)
    if (how === 'recorded') clock.recordStudyAction()
    // From 23:58 to 00:01 the session gains all 180 seconds, but today only the 60 after midnight,
    // without the 100 of the day before.
    expect(clock.shown()).toEqual([190, 60])
    expect(clock.crossedBusinessDay()).toBe(true)
  })

  test('a session that ended the evening before keeps its day, and a new one starts from nothing', () => {
    const clock = startClock('23:58')
    clock.applySessionTime(answer(10, 100))
    clock.pass(1)
    clock.settleSessionTime()
    expect(clock.shown()).toEqual([70, 160])
    clock.pass(2)
    // The answer comes after midnight, so its 5 seconds belong to the new day. The session takes
    // its 75, while the total stays that of the evening it ended on.
    clock.settleSessionTime(answer(75, 5))
    expect(clock.shown()).toEqual([75, 160])
    expect(clock.crossedBusinessDay()).toBe(false)
    clock.resetClock(0)
    expect(clock.shown()).toEqual([0, 0])
  })

  test('it was crossed until the next session, however late the session is settled', () => {
    const clock = startClock('23:58')
    clock.pass(3)
    // Settled only at 00:01, this session did run over midnight, unlike the one above that was
    // settled at 23:59.
    clock.settleSessionTime()
    expect(clock.crossedBusinessDay()).toBe(true)
    clock.resetClock(0)
    expect(clock.crossedBusinessDay()).toBe(false)
  })
})

test('a settled clock stands until the next session, which keeps the total of today', () => {
  const clock = startClock()
  clock.applySessionTime(answer(10, 100))
  clock.pass(1)
  clock.settleSessionTime()
  clock.pass(1)
  // Once settled, neither a later answer nor an action moves the clock; only a further settling
  // with times does.
  clock.applySessionTime(answer(500, 500))
  clock.recordStudyAction()
  expect(clock.shown()).toEqual([70, 160])
  clock.settleSessionTime(answer(65, 155))
  expect(clock.shown()).toEqual([65, 155])
  clock.resetClock(20)
  clock.pass(1)
  // The new session starts at 20 and today at the kept 155, and the minute adds 60 to both.
  expect(clock.shown()).toEqual([80, 215])
})

test('only numbers are times', () => {
  expect(sessionTimesOf({ time_spent_seconds: '12', today_total_seconds: 5 })).toEqual({
    today_total_seconds: 5,
  })
})
