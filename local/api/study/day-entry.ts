/*
 * Works out what a learner would meet on starting a Day now, and words it for the screen. dayScope
 * gathers the facts once, and dayEntry and roundProgress derive their answers from that scope.
 * With an open attempt, the queue and the skipped words come from the attempt; otherwise they come
 * from a fresh queue built with the given settings. A scope is a snapshot, so a caller that
 * changes attempts must do so before it calls dayScope.
 */
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import { REVIEW_ROUNDS } from '@/shared/contracts/learning/enumerations'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import {
  blockedReason,
  dayCompletedAt,
  isDayCompleted,
  openAttempt,
  type PlaceState,
  placesOf,
} from '../books/days'
import type { Account } from '../data/account'
import type { Day } from '../data/catalogue'
import { isoTime } from '../data/clock'
import type { Learner } from '../data/learner'
import type { Attempt, Skips } from '../data/study-log'
import { attemptAsResumable, freshQueue, positionOf } from './attempts'
import { resumeDrift } from './drift'
import { type SkippedWord, stillSkipped } from './skips'

export type EntryStatus = 'start' | 'continue' | 'restart' | 'blocked'

/** What starting a Day now would go through. */
export interface DayScope {
  readonly status: EntryStatus
  readonly attempt: Attempt | undefined
  readonly places: readonly PlaceState[]
  /** Numbers of the Day's places still to be passed, in the order of the queue. */
  readonly ahead: readonly number[]
  /** Places left out by the skip settings. */
  readonly skipped: ReadonlyMap<number, SkippedWord['reason']>
  readonly restartTotal: number
}

function entryStatus(account: Account, day: Day, attempt: Attempt | undefined): EntryStatus {
  // The order of the checks decides: a blocked Day reads as blocked even while an attempt is open,
  // and a completed Day with an open attempt reads as 'continue', not 'restart'.
  if (blockedReason(account, day)) return 'blocked'
  if (attempt) return 'continue'
  return isDayCompleted(account, day) ? 'restart' : 'start'
}

function skippedByAttempt(places: readonly PlaceState[], attempt: Attempt): DayScope['skipped'] {
  const reasons = new Map(stillSkipped(attempt.skipped).map((word) => [word.word_id, word.reason]))
  const queued = new Set(attempt.queue)
  // Keys are place indexes, not word ids, so a word that stands in several review rounds can give
  // several entries. A place still in the queue is not counted even if its word is on the skip
  // record: an answered place stays queued when its word is skipped later.
  return new Map(
    places.flatMap((place) => {
      const reason = reasons.get(place.word_id)
      return reason && !place.exempt && !queued.has(place.index) ? [[place.index, reason] as const] : []
    }),
  )
}

/** An open attempt keeps the settings it was opened with; those given count for a new one. */
export function dayScope(account: Account, day: Day, skips: Skips): DayScope {
  const attempt = openAttempt(account, day)
  const status = entryStatus(account, day, attempt)
  const places = placesOf(account, day, new Set(attempt?.queue))
  // Counted with the skips given, even when an open attempt has its own, since a restart opens a
  // new attempt under them.
  const restartTotal = freshQueue(account, day, skips, true).places.length
  if (attempt) {
    return {
      status,
      attempt,
      places,
      ahead: attempt.queue.slice(positionOf(attempt)),
      skipped: skippedByAttempt(places, attempt),
      restartTotal,
    }
  }
  const queue = freshQueue(account, day, skips, false)
  return {
    status,
    attempt,
    places,
    ahead: queue.places.map((place) => place.index),
    skipped: new Map(queue.skipped.map((place) => [place.index, place.reason])),
    restartTotal,
  }
}

const ACTION_WORDS: Readonly<Record<EntryStatus, string>> = {
  start: '开始',
  blocked: '开始',
  continue: '继续',
  restart: '重新',
}

/** When the Day was last gone through to its end. */
function lastPassAt(account: Account, day: Day): number | null {
  const last = account.attempts.items.findLast(
    (attempt) => attempt.day_id === day.id && attempt.closed?.how === 'complete',
  )
  // A Day can be completed without an attempt, when all that was left was skipped, so the Day's
  // own completion time stands in.
  return last?.closed?.at ?? dayCompletedAt(account, day)
}

function previousPassNote(account: Account, day: Day): string | null {
  const at = isDayCompleted(account, day) ? lastPassAt(account, day) : null
  if (at === null) return null
  const [, month, date] = businessDateOf(at).split('-').map(Number)
  return `上一遍完成于 ${month}月${date}日`
}

function describeAttempt(attempt: Attempt) {
  return {
    id: attempt.id,
    position: positionOf(attempt),
    queue_total: attempt.queue.length,
    pass_method: attempt.pass_method,
    review_queue_order: attempt.review_queue_order,
    started_at: isoTime(attempt.started_at),
    ...attempt.skips,
  }
}

export function dayEntry(learner: Learner, day: Day, scope: DayScope, applied?: ResumeDriftDecision) {
  const { account } = learner
  const { status, attempt, ahead, skipped, restartTotal } = scope
  // For an attempt with 20 places in its queue and position 8, will_pass is 12 while queue_total
  // stays 20; without an attempt both are the length of what lies ahead. can_start is also false
  // for an unblocked Day when nothing is ahead.
  return {
    status,
    blocked_reason: blockedReason(account, day),
    can_start: status !== 'blocked' && ahead.length > 0,
    action_label: `${ACTION_WORDS[status]}${day.side === 'review' ? '复习' : '学习'}`,
    needs_confirmation: status === 'restart',
    previous_pass_note: previousPassNote(account, day),
    scope:
      status === 'blocked'
        ? null
        : {
            will_pass: ahead.length,
            skipped: skipped.size,
            queue_total: attempt?.queue.length ?? ahead.length,
            restart_will_pass: restartTotal,
          },
    attempt: attempt ? describeAttempt(attempt) : null,
    resume_drift: attempt ? resumeDrift(learner, attemptAsResumable(attempt)) : null,
    resume_drift_applied: applied,
  }
}

/** How far each review round has come, apart from words left out. */
export function roundProgress(day: Day, { places: all, ahead, skipped }: DayScope) {
  if (day.side === 'study') return []
  const waiting = new Set(ahead)
  // A place that is neither exempt nor skipped counts as completed once it is not ahead. With 10
  // such places in a round and 3 of them ahead, total is 10 and completed is 7.
  return REVIEW_ROUNDS.map((round) => {
    const places = all.filter((place) => place.round === round && !place.exempt && !skipped.has(place.index))
    const completed = places.filter((place) => !waiting.has(place.index)).length
    return { round, total: places.length, completed }
  })
}
