/*
 * Puts together the smart review queue of a book and presents its entries. smartReviewQueue first
 * takes out skipped words and only then applies the daily limits, so a skipped word uses up no
 * room. It returns bare entries in two lists; queueWord turns one queued entry into its full
 * answer, and queueSkipped does so for one that was left out.
 */
import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { dueWords, neverJudgedWords, reviewedToday, wasJudgedElsewhereToday } from '../books/review-load'
import type { Book } from '../data/catalogue'
import { isoTime } from '../data/clock'
import { scheduleOn, tracesOf, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import type { Skips } from '../data/study-log'
import { practiceWord } from './candidates'
import { describeSkipped } from './skip-history'
import { type SkippedWord, skipReason } from './skips'

export interface QueueSettings {
  readonly limit: number
  readonly new_words_daily_limit: number
  readonly beyond_target: boolean
  readonly skip_other_modes_today: boolean
  readonly skips: Skips
}

interface QueueEntry {
  readonly word_id: string
  readonly entry_kind: 'new' | 'due'
}

interface SkippedEntry extends QueueEntry, SkippedWord {}

/** The words of today's smart review: those due, then those never judged, within the limits of the day. */
export function smartReviewQueue(learner: Learner, book: Book, settings: QueueSettings) {
  const { account } = learner
  const due = dueWords(learner, book).map(({ word_id }) => ({ word_id, entry_kind: 'due' as const }))
  const fresh = neverJudgedWords(account, book).map((word_id) => ({ word_id, entry_kind: 'new' as const }))
  const skipped: SkippedEntry[] = []
  // Besides answering the filter, this records each refused entry in skipped, so it must run once
  // per entry. Due words are filtered first and so come first in that list.
  const keep = (entry: QueueEntry) => {
    // A reason from the skip settings goes before 'judged_today', which is looked for only when
    // they give none.
    const reason =
      skipReason(account, book.id, entry.word_id, settings.skips) ??
      (settings.skip_other_modes_today && wasJudgedElsewhereToday(learner, book.id, entry.word_id)
        ? ('judged_today' as const)
        : null)
    if (reason) skipped.push({ ...entry, reason })
    return !reason
  }
  const keptDue = due.filter(keep)
  const keptNew = fresh.filter(keep)
  const done = reviewedToday(learner, book)
  // Past the target there is no limit, and slice up to infinity takes everything. Otherwise a
  // limit of 20 with 15 used leaves 5, and with 25 used leaves 0. Without the floor at 0, the end
  // would be -5 and slice would return all but the last 5 words.
  const room = (limit: number, used: number) =>
    settings.beyond_target ? Number.POSITIVE_INFINITY : Math.max(0, limit - used)
  const dueNow = keptDue.slice(0, room(settings.limit, done.reviews))
  const newNow = keptNew.slice(0, room(settings.new_words_daily_limit, done.newWords))
  // totalDue counts the due words after skipping but before the limit, so it can exceed the due
  // entries returned; dueLimited is then true.
  return {
    entries: [...dueNow, ...newNow],
    skipped,
    totalDue: keptDue.length,
    dueLimited: dueNow.length < keptDue.length,
    newWordsLimited: newNow.length < keptNew.length,
    done,
  }
}

export function queueWord(learner: Learner, book: Book, { word_id, entry_kind }: QueueEntry) {
  const today = businessDayStartOf(learner.clock.studyNow())
  // There may be no schedule for the word, and due is then null even for a 'due' entry.
  const schedule = scheduleOn(wordInBook(learner.account, book.id, word_id), today)
  return {
    ...practiceWord(learner, book, word_id),
    entry_kind,
    due: entry_kind === 'due' && schedule ? isoTime(schedule.due_from) : null,
    ...tracesOf(learner.account, book.id, word_id),
  }
}

export function queueSkipped(learner: Learner, book: Book, entry: SkippedEntry) {
  return {
    ...describeSkipped(learner, entry),
    entry_kind: entry.entry_kind,
    ...tracesOf(learner.account, book.id, entry.word_id),
  }
}
