import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import { dailyLimits, dueWords, neverJudgedWords, reviewedToday } from '../books/review-load'
import { type Account, bookState } from '../data/account'
import type { Book } from '../data/catalogue'
import { isoTime } from '../data/clock'
import { marksOf, wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'
import type { MemoryStrength, Skips } from '../data/study-log'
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

function wasJudgedElsewhereToday({ account, clock }: Learner, book: Book, wordId: string): boolean {
  const today = businessDayStartOf(clock.studyNow())
  return wordInBook(account, book.id, wordId).judgments.some(
    (answer) => answer.at >= today && answer.mode !== 'fsrs',
  )
}

/** The words of today's smart review: those due, then those never judged, within the limits of the day. */
export function smartReviewQueue(learner: Learner, book: Book, settings: QueueSettings) {
  const { account } = learner
  const due = dueWords(learner, book).map(({ word_id }) => ({ word_id, entry_kind: 'due' as const }))
  const fresh = neverJudgedWords(account, book).map((word_id) => ({ word_id, entry_kind: 'new' as const }))
  const skipped: SkippedEntry[] = []
  const keep = (entry: QueueEntry) => {
    const reason =
      skipReason(account, book.id, entry.word_id, settings.skips) ??
      (settings.skip_other_modes_today && wasJudgedElsewhereToday(learner, book, entry.word_id)
        ? ('judged_today' as const)
        : null)
    if (reason) skipped.push({ ...entry, reason })
    return !reason
  }
  const keptDue = due.filter(keep)
  const keptNew = fresh.filter(keep)
  const done = reviewedToday(learner, book)
  const room = (limit: number, used: number) =>
    settings.beyond_target ? Number.POSITIVE_INFINITY : Math.max(0, limit - used)
  const dueNow = keptDue.slice(0, room(settings.limit, done.reviews))
  const newNow = keptNew.slice(0, room(settings.new_words_daily_limit, done.newWords))
  return {
    entries: [...dueNow, ...newNow],
    skipped,
    totalDue: keptDue.length,
    dueLimited: dueNow.length < keptDue.length,
    newWordsLimited: newNow.length < keptNew.length,
    done,
  }
}

function factsOfWord({ account }: Learner, book: Book, wordId: string) {
  const marks = marksOf(account, wordId)
  return {
    analysis_marked: marks.analysis.size > 0,
    mnemonic_marked: marks.mnemonic !== undefined,
    browsed: wordInBook(account, book.id, wordId).browses.length > 0,
  }
}

export function queueWord(learner: Learner, book: Book, { word_id, entry_kind }: QueueEntry) {
  const schedule = wordInBook(learner.account, book.id, word_id).schedule
  return {
    ...practiceWord(learner, book, word_id),
    entry_kind,
    due: entry_kind === 'due' && schedule ? isoTime(schedule.due_from) : null,
    ...factsOfWord(learner, book, word_id),
  }
}

export function queueSkipped(learner: Learner, book: Book, entry: SkippedEntry) {
  return {
    ...describeSkipped(learner, entry),
    entry_kind: entry.entry_kind,
    ...factsOfWord(learner, book, entry.word_id),
  }
}

interface LimitChange {
  readonly daily_review_limit?: number | undefined
  readonly new_words_daily_limit?: number | undefined
  readonly initialize_if_unset: boolean
}

export function changeLimits(account: Account, book: Book, change: LimitChange) {
  const state = bookState(account, book.id)
  for (const name of ['daily_review_limit', 'new_words_daily_limit'] as const) {
    const limit = change[name]
    if (limit === undefined || (change.initialize_if_unset && state[name] !== undefined)) continue
    state[name] = limit
  }
  return dailyLimits(account, book)
}

export function memoryStrength({ memory_strength }: Account) {
  return { memory_strength: memory_strength ?? 'standard', chosen: memory_strength !== null }
}

export function chooseStrength(account: Account, strength: MemoryStrength, onlyIfUnset: boolean) {
  if (!onlyIfUnset || account.memory_strength === null) account.memory_strength = strength
  return memoryStrength(account)
}

const STRENGTH_LOAD = { relaxed: 0.7, standard: 1, firm: 1.4 } as const

/** Words a day to expect; a firmer memory always costs more. */
export function workloadEstimate({ account }: Learner, book: Book, newWordsDailyLimit: number) {
  const scheduled = book.word_ids.filter((wordId) => wordInBook(account, book.id, wordId).schedule).length
  const load = scheduled / 12 + newWordsDailyLimit / 4
  const relaxed = Math.round(load * STRENGTH_LOAD.relaxed)
  const standard = Math.max(relaxed + 1, Math.round(load * STRENGTH_LOAD.standard))
  const firm = Math.max(standard + 1, Math.round(load * STRENGTH_LOAD.firm))
  return { estimates: { relaxed, standard, firm } }
}
