import { businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { Account } from './account'
import { type Schedule, scheduleAfter } from './schedule'
import type { Answer, MarkChange } from './study-log'

/** The marks that a word carries now. */
export interface WordMarks {
  mnemonic: MarkChange | undefined
  /** By root. */
  readonly analysis: Map<string, MarkChange>
}

/** What the learner has done with a word in one book, in the order of time. */
export interface BookWord {
  readonly judgments: Answer[]
  readonly browses: Answer[]
  readonly seen: Answer[]
  readonly last: { [side in Side]: Answer | undefined }
  schedule: Schedule | undefined
  /** The schedule before the last date with a judgment. */
  earlierSchedule: Schedule | undefined
}

interface Facts {
  /** In the order of time; they may have arrived in another. */
  readonly answers: Answer[]
  /** The same by study day, named by the moment it began. */
  readonly byDay: Map<number, Answer[]>
  readonly lastJudgments: Map<string, Answer>
  readonly marks: ReadonlyMap<string, WordMarks>
  readonly books: Map<string, Map<string, BookWord>>
  /** How often each word was judged "unknown", whatever the book. */
  readonly unknownCounts: Map<string, number>
  /** Words judged in the notebook itself; a recap judges there too but does not count. */
  readonly reviewedInNotebook: Set<string>
}

function inTimeOrder<T extends { readonly at: number }>(items: readonly T[]): readonly T[] {
  const ordered = items.every((item, index) => index === 0 || (items[index - 1]?.at ?? 0) <= item.at)
  return ordered ? items : items.toSorted((a, b) => a.at - b.at)
}

/** The last change to arrive holds: two computers do not agree on the time to the second. */
function liveMarks(changes: readonly MarkChange[]): Map<string, WordMarks> {
  const marks = new Map<string, WordMarks>()
  for (const change of changes) {
    const word = marks.get(change.word_id) ?? { mnemonic: undefined, analysis: new Map() }
    marks.set(change.word_id, word)
    if (change.root_id === undefined) {
      word.mnemonic = change.marked ? (word.mnemonic ?? change) : undefined
    } else if (!change.marked) {
      word.analysis.delete(change.root_id)
    } else if (!word.analysis.has(change.root_id)) {
      word.analysis.set(change.root_id, change)
    }
  }
  return marks
}

function newBookWord(): BookWord {
  return {
    judgments: [],
    browses: [],
    seen: [],
    last: { study: undefined, review: undefined },
    schedule: undefined,
    earlierSchedule: undefined,
  }
}

function isFirstOfDate(word: BookWord, answer: Answer): boolean {
  const previous = word.judgments.at(-1)
  return !previous || businessDayStartOf(previous.at) !== businessDayStartOf(answer.at)
}

function addToWord(word: BookWord, answer: Answer): void {
  if (answer.kind === 'browse') word.browses.push(answer)
  else if (answer.kind === 'seen') word.seen.push(answer)
  else {
    if (isFirstOfDate(word, answer)) {
      word.earlierSchedule = word.schedule
      word.schedule = scheduleAfter(word.schedule, answer)
    }
    word.judgments.push(answer)
    word.last[answer.side] = answer
  }
}

/** Adds an answer that is later than all others. */
function addLatest(facts: Facts, answer: Answer): void {
  facts.answers.push(answer)
  const { word_id, book_id } = answer
  const day = businessDayStartOf(answer.at)
  const ofDay = facts.byDay.get(day)
  if (ofDay) ofDay.push(answer)
  else facts.byDay.set(day, [answer])
  if (answer.kind === 'judgment') facts.lastJudgments.set(word_id, answer)
  if (answer.judgment === 'unknown') {
    facts.unknownCounts.set(word_id, (facts.unknownCounts.get(word_id) ?? 0) + 1)
  }
  const isRecap = answer.entry === 'recap_assault' || answer.entry === 'recap_sweep'
  if (answer.kind === 'judgment' && answer.mode === 'vocabulary' && !isRecap) {
    facts.reviewedInNotebook.add(word_id)
  }
  if (book_id === undefined) return
  const words = facts.books.get(book_id) ?? new Map<string, BookWord>()
  facts.books.set(book_id, words)
  const word = words.get(word_id) ?? newBookWord()
  words.set(word_id, word)
  addToWord(word, answer)
}

const gathered = new WeakMap<Account, Facts>()

/** What follows from everything that the learner has done. */
function factsOf(account: Account): Facts {
  const ready = gathered.get(account)
  if (ready) return ready
  const marks = liveMarks(account.marks.items)
  const facts: Facts = {
    answers: [],
    byDay: new Map(),
    lastJudgments: new Map(),
    marks,
    books: new Map(),
    unknownCounts: new Map(),
    reviewedInNotebook: new Set(),
  }
  for (const answer of inTimeOrder(account.judgments.items)) addLatest(facts, answer)
  gathered.set(account, facts)
  return facts
}

/** Stores a new answer, or a corrected one in the place of the old. */
export function putAnswer(account: Account, answer: Answer): void {
  const facts = factsOf(account)
  const isLatest = !account.judgments.get(answer.id) && (facts.answers.at(-1)?.at ?? 0) <= answer.at
  account.judgments.put(answer)
  if (isLatest) addLatest(facts, answer)
  else gathered.delete(account)
}

export function putMarkChange(account: Account, change: MarkChange): void {
  account.marks.put(change)
  gathered.delete(account)
}

/** All judgments, browses and seen words in the order of time. */
export function answersInTime(account: Account): readonly Answer[] {
  return factsOf(account).answers
}

/** The same by study day, named by the moment it began; the lists grow, but never change otherwise. */
export function answersByDay(account: Account): ReadonlyMap<number, readonly Answer[]> {
  return factsOf(account).byDay
}

/** The last judgment of each word, wherever it was made. */
export function lastJudgments(account: Account): ReadonlyMap<string, Answer> {
  return factsOf(account).lastJudgments
}

export function unknownCount(account: Account, wordId: string): number {
  return factsOf(account).unknownCounts.get(wordId) ?? 0
}

export function isReviewedInNotebook(account: Account, wordId: string): boolean {
  return factsOf(account).reviewedInNotebook.has(wordId)
}

const untouched = newBookWord()

export function wordInBook(account: Account, bookId: string, wordId: string): Readonly<BookWord> {
  return factsOf(account).books.get(bookId)?.get(wordId) ?? untouched
}

/** The schedule with which a date began; the judgments of that date move only later ones. */
export function scheduleOn(word: Readonly<BookWord>, dayStart: number): Schedule | undefined {
  return (word.judgments.at(-1)?.at ?? 0) >= dayStart ? word.earlierSchedule : word.schedule
}

const unmarked: WordMarks = { mnemonic: undefined, analysis: new Map() }

export function marksOf(account: Account, wordId: string): Readonly<WordMarks> {
  return factsOf(account).marks.get(wordId) ?? unmarked
}

function isMarked(account: Account, wordId: string): boolean {
  const marks = marksOf(account, wordId)
  return marks.mnemonic !== undefined || marks.analysis.size > 0
}

/** What the learner has left on a word besides judgments, as lists show it. */
export function tracesOf(account: Account, bookId: string, wordId: string) {
  const marks = marksOf(account, wordId)
  return {
    analysis_marked: marks.analysis.size > 0,
    mnemonic_marked: marks.mnemonic !== undefined,
    browsed: wordInBook(account, bookId, wordId).browses.length > 0,
  }
}

/** A word is learned in a book when it was judged or browsed there, or carries a mark. */
export function isLearned(account: Account, bookId: string, wordId: string): boolean {
  const word = wordInBook(account, bookId, wordId)
  return word.judgments.length > 0 || word.browses.length > 0 || isMarked(account, wordId)
}

/** When a word was first judged or browsed in a book; infinitely late for any other. */
export function firstStudiedAt(account: Account, bookId: string, wordId: string): number {
  const { judgments, browses } = wordInBook(account, bookId, wordId)
  return Math.min(judgments[0]?.at ?? Number.POSITIVE_INFINITY, browses[0]?.at ?? Number.POSITIVE_INFINITY)
}

/** When a learned word became one; infinitely late for any other. */
export function learnedAt(account: Account, bookId: string, wordId: string): number {
  const { mnemonic, analysis } = marksOf(account, wordId)
  let first = firstStudiedAt(account, bookId, wordId)
  if (mnemonic) first = Math.min(first, mnemonic.at)
  for (const mark of analysis.values()) first = Math.min(first, mark.at)
  return first
}

/** How often a word was passed on a side: judged, read on the study side, seen on the review side. */
export function passCount(word: Readonly<BookWord>, side: Side): number {
  let count = 0
  for (const answer of word.judgments) if (answer.side === side) count += 1
  for (const answer of side === 'study' ? word.browses : word.seen) if (answer.side === side) count += 1
  return count
}
