import type { DayProgressStatus, Side } from '@/shared/contracts/learning/enumerations'
import type { Account } from '../data/account'
import { type Book, bookOfDay, type Day, type Place } from '../data/catalogue'
import { isLearned, learnedAt } from '../data/facts'
import type { Attempt } from '../data/study-log'
import { isExempt } from './scope'

export interface PlaceState extends Place {
  /** Its number on the Day, from 0. */
  readonly index: number
  readonly exempt: boolean
  readonly done: boolean
}

const nothingHeld: ReadonlySet<number> = new Set()

/**
 * The places of a Day; the review side has none for exempt words. On a Day of new words a place is done when its
 * word is learned, elsewhere when it was passed. Places that an attempt holds are never exempt: it was opened
 * before another book came to cover them.
 */
export function placesOf(account: Account, day: Day, held = nothingHeld): readonly PlaceState[] {
  const book = bookOfDay(day)
  const passed = new Set(account.days[day.id]?.passed)
  const places = day.places.map(({ word_id, round }, index) => ({
    word_id,
    round,
    index,
    exempt: !held.has(index) && isExempt(account, book, word_id),
    done: day.type === 'study' ? isLearned(account, day.book_id, word_id) : passed.has(index),
  }))
  return day.side === 'review' ? places.filter((place) => !place.exempt) : places
}

/** A Day of new words is completed exactly while all are learned; any other stays completed once it was. */
export function isDayCompleted(account: Account, day: Day): boolean {
  const book = bookOfDay(day)
  if (day.type === 'review' && account.days[day.id]?.completed_at !== undefined) return true
  return day.places.every(
    ({ word_id }) =>
      (day.type === 'study' && isLearned(account, day.book_id, word_id)) || isExempt(account, book, word_id),
  )
}

/** When a completed Day became one; null when it has nothing to complete. */
export function dayCompletedAt(account: Account, day: Day): number | null {
  if (!isDayCompleted(account, day)) return null
  if (day.type === 'review') return account.days[day.id]?.completed_at ?? null
  const book = bookOfDay(day)
  const times = day.places
    .filter((place) => !isExempt(account, book, place.word_id))
    .map((place) => learnedAt(account, day.book_id, place.word_id))
  return times.length > 0 ? Math.max(...times) : null
}

export function openAttempt(account: Account, day: Day): Attempt | undefined {
  return account.attempts.items.findLast((attempt) => attempt.day_id === day.id && !attempt.closed)
}

/** The review side is open while every Day of the study side is completed. */
export function isReviewOpen(account: Account, book: Book): boolean {
  return book.days.study.every((day) => isDayCompleted(account, day))
}

export function unfinishedDays(account: Account, book: Book, side: Side): readonly Day[] {
  return book.days[side].filter((day) => !isDayCompleted(account, day))
}

/** Other books cover all that a Day has, if it has anything. */
export function isWithoutWords(account: Account, day: Day): boolean {
  const book = bookOfDay(day)
  return day.places.every((place) => isExempt(account, book, place.word_id))
}

/** Why a Day cannot be started now, in the words that the learner's screen knows. */
export function blockedReason(account: Account, day: Day): '这天没有安排词' | '复习未解锁' | null {
  if (isWithoutWords(account, day) && !openAttempt(account, day)) return '这天没有安排词'
  if (day.type === 'study') return null
  const days = bookOfDay(day).days[day.side]
  const before = days.slice(0, day.number - 1)
  const needed =
    day.side === 'review'
      ? before.slice(-1)
      : before.slice(before.findLastIndex((earlier) => earlier.type === 'review') + 1)
  return needed.every((earlier) => isDayCompleted(account, earlier)) ? null : '复习未解锁'
}

export function dayStatus(account: Account, day: Day, places = placesOf(account, day)): DayProgressStatus {
  if (isDayCompleted(account, day)) return 'completed'
  const begun = places.some((place) => place.done) || openAttempt(account, day) !== undefined
  return begun ? 'in_progress' : 'not_started'
}
