import { businessDateOf, businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { clampResponseTime } from '@/shared/contracts/learning/response-time'
import type { SessionTimes } from './session-times'

/** How long this session has lasted, and how much was studied today, between the moments the server says it. */
export interface StudyClock {
  /** Begins a new session. */
  readonly resetClock: (sessionSeconds: number) => void
  readonly applySessionTime: (answer: SessionTimes) => void
  readonly recordStudyAction: () => void
  /** Stops the clock, with the end answer's times when there are any. */
  readonly settleSessionTime: (answer?: SessionTimes) => void
  readonly getTimeSpentSeconds: () => number
  readonly getTodayTotalSeconds: () => number
  readonly crossedBusinessDay: () => boolean
}

/** Seconds of the session and of one study day. */
interface Totals {
  readonly session: number
  readonly today: number
  /** The study day that `today` counts. */
  readonly day: string
}

interface RunningTimes extends Totals {
  readonly status: 'running'
  /** Credited since the server last said the totals. */
  readonly sessionPendingMs: number
  readonly todayPendingMs: number
  /** What follows the last action is credited only when it is asked for. */
  readonly lastActionAt: number
}

type StudyTimesKept = RunningTimes | (Totals & { readonly status: 'settled' })

function runningFrom(totals: Totals, now: number): RunningTimes {
  return { ...totals, status: 'running', sessionPendingMs: 0, todayPendingMs: 0, lastActionAt: now }
}

/** Pauses count up to a limit, and not at all when the learner was clearly away. */
function creditSince(lastActionAt: number, now: number): number {
  return clampResponseTime(now - lastActionAt) ?? 0
}

/** The part of the credit that falls on the study day of now. */
function creditToday(lastActionAt: number, now: number): number {
  const creditedUntil = lastActionAt + creditSince(lastActionAt, now)
  return Math.max(0, creditedUntil - Math.max(lastActionAt, businessDayStartOf(now)))
}

function sessionSeconds(times: StudyTimesKept, now: number): number {
  if (times.status === 'settled') return Math.floor(times.session)
  const pendingMs = times.sessionPendingMs + creditSince(times.lastActionAt, now)
  return Math.floor(times.session + pendingMs / 1000)
}

function todaySeconds(times: StudyTimesKept, now: number): number {
  if (times.status === 'settled') return Math.floor(times.today)
  if (times.day !== businessDateOf(now)) return Math.floor(creditToday(times.lastActionAt, now) / 1000)
  const pendingMs = times.todayPendingMs + creditSince(times.lastActionAt, now)
  return Math.floor(times.today + pendingMs / 1000)
}

function afterAction(times: RunningTimes, now: number): RunningTimes {
  const { lastActionAt, sessionPendingMs, todayPendingMs } = times
  const credit = creditSince(lastActionAt, now)
  const day = businessDateOf(now)
  const ofToday =
    day === times.day
      ? { todayPendingMs: todayPendingMs + credit }
      : { day, today: 0, todayPendingMs: creditToday(lastActionAt, now) }
  return { ...times, ...ofToday, sessionPendingMs: sessionPendingMs + credit, lastActionAt: now }
}

/** The server is the authority on study times; the clock adds what passed since its last word. */
export function createStudyClock(now: () => number): StudyClock {
  let startDay = businessDateOf(now())
  let settledDay: string | null = null
  let times: StudyTimesKept = runningFrom({ session: 0, today: 0, day: startDay }, now())

  return {
    resetClock(session) {
      const at = now()
      const day = businessDateOf(at)
      const isOver = times.status === 'settled' && times.day !== day
      times = runningFrom({ session, today: isOver ? 0 : todaySeconds(times, at), day }, at)
      startDay = day
      settledDay = null
    },

    applySessionTime({ time_spent_seconds, today_total_seconds }) {
      if (times.status === 'settled') return
      if (time_spent_seconds === undefined && today_total_seconds === undefined) return
      const at = now()
      const session = time_spent_seconds ?? times.session
      const today = today_total_seconds ?? todaySeconds(times, at)
      times = runningFrom({ session, today, day: businessDateOf(at) }, at)
    },

    recordStudyAction() {
      if (times.status === 'running') times = afterAction(times, now())
    },

    settleSessionTime({ time_spent_seconds, today_total_seconds } = {}) {
      const at = now()
      const currentDay = businessDateOf(at)
      settledDay ??= currentDay
      const day = times.status === 'settled' ? times.day : currentDay
      // The end answer may come after midnight: its total is then that of another day.
      const saidToday = day === currentDay ? today_total_seconds : undefined
      times = {
        status: 'settled',
        session: time_spent_seconds ?? sessionSeconds(times, at),
        today: saidToday ?? todaySeconds(times, at),
        day,
      }
    },

    getTimeSpentSeconds: () => sessionSeconds(times, now()),
    getTodayTotalSeconds: () => todaySeconds(times, now()),
    crossedBusinessDay: () => startDay !== (settledDay ?? businessDateOf(now())),
  }
}
