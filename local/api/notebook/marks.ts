/*
 * Reads and writes the marks that learners leave on words, either mnemonic or tied to a root whose
 * analysis was seen. A mark can be all that makes a word count as learned, so taking it away may
 * undo a completed Day. `revokeImpact` works out which Days that concerns and gives a hash of
 * them, and `writeMarks` demands this hash before it removes anything of that kind. Answers are
 * kept by event id, so a repeated write gets its first answer back.
 */
import { createHash } from 'node:crypto'
import { isDayCompleted } from '../books/days'
import { isExempt } from '../books/scope'
import { type Book, books } from '../data/catalogue'
import { isoTime } from '../data/clock'
import { marksOf, putMarkChange, wordInBook } from '../data/facts'
import { givenAnswer, keepAnswer } from '../data/given-answers'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { MarkChange } from '../data/study-log'
import { wordById } from '../words/presented'
import { rootById } from '../words/roots'

export function mnemonicMarks({ account }: Learner, wordIds: readonly string[]) {
  return wordIds.flatMap((word_id) => {
    const { mnemonic } = marksOf(account, word_id)
    return mnemonic ? [{ word_id, marked_at: isoTime(mnemonic.at) }] : []
  })
}

/**
 * Gives one row for each pair of word and root; a word without analysis marks adds none.
 */
export function analysisMarks({ account }: Learner, wordIds: readonly string[]) {
  return wordIds.flatMap((word_id) =>
    [...marksOf(account, word_id).analysis].map(([root_id, mark]) => ({
      word_id,
      root_id,
      seen_at: isoTime(mark.at),
    })),
  )
}

/** A mark on a word: with a root it says that the word's analysis was read there, without one it is mnemonic. */
export interface MarkTarget {
  readonly word_id: string
  readonly root_id?: string | undefined
}

interface Impact {
  readonly requires_confirmation: boolean
  readonly confirmation: string | null
  readonly books: readonly {
    readonly book_id: string
    readonly book_name: string
    readonly reverted_day_numbers: readonly number[]
  }[]
}

/** The word counts as learned in a book by these marks alone. */
function losesWord(learner: Learner, book: Book, targets: readonly MarkTarget[]): boolean {
  const { account } = learner
  const [first] = targets
  // The targets must all be on the same word, since only the first one's `word_id` is read. A word
  // that is exempt or not in the book can't be lost there.
  if (!first || !book.origin.has(first.word_id) || isExempt(account, book, first.word_id)) return false
  const { judgments, browses } = wordInBook(account, book.id, first.word_id)
  // A judgment or a browse in this book keeps the word learned whatever happens to its marks.
  if (judgments.length > 0 || browses.length > 0) return false
  const marks = marksOf(account, first.word_id)
  const live = marks.analysis.size + (marks.mnemonic ? 1 : 0)
  // Targets whose mark isn't set don't count. A word with a mnemonic mark and two analysis marks
  // has three live ones: taking two away keeps it learned, taking all three loses it.
  const removed = targets.filter(({ root_id }) =>
    root_id === undefined ? marks.mnemonic : marks.analysis.has(root_id),
  ).length
  return removed > 0 && removed === live
}

function checkTarget({ word_id, root_id }: MarkTarget): void {
  wordById(word_id)
  if (root_id !== undefined) rootById(root_id)
}

const studied = books.filter((book) => !book.expired)

/** Which completed Days would fall back if these marks went away. */
export function revokeImpact(learner: Learner, targets: readonly MarkTarget[]): Impact {
  for (const target of targets) checkTarget(target)
  const wordIds = [...new Set(targets.map((target) => target.word_id))]
  const affected = studied.flatMap((book) => {
    const lost = wordIds.filter((wordId) =>
      losesWord(
        learner,
        book,
        targets.filter((target) => target.word_id === wordId),
      ),
    )
    // Each lost word leads to the Day it belongs to in this book, and only study Days that are
    // completed now can fall back.
    const numbers = new Set(lost.map((wordId) => book.origin.get(wordId)?.day_number))
    const reverted = book.days.study.filter(
      (day) => day.type === 'study' && numbers.has(day.number) && isDayCompleted(learner.account, day),
    )
    if (reverted.length === 0) return []
    const reverted_day_numbers = reverted.map((day) => day.number)
    return [{ book_id: book.id, book_name: book.name, reverted_day_numbers }]
  })
  if (affected.length === 0) return { requires_confirmation: false, confirmation: null, books: [] }
  // The hash covers books, names and Day numbers, so it changes with the impact: if one more Day
  // is completed after the learner was asked, the old confirmation no longer fits.
  const confirmation = createHash('sha256').update(JSON.stringify(affected)).digest('hex')
  return { requires_confirmation: true, confirmation, books: affected }
}

export interface MarkWrite {
  readonly event_id: string
  readonly occurred_at: number
  readonly entry_context: MarkChange['entry_context']
  readonly session_record_id?: string | undefined
  readonly day_attempt_id?: string | undefined
}

function liveMark({ account }: Learner, { word_id, root_id }: MarkTarget): MarkChange | undefined {
  const marks = marksOf(account, word_id)
  return root_id === undefined ? marks.mnemonic : marks.analysis.get(root_id)
}

export interface MarkResult extends MarkTarget {
  readonly marked: boolean
  readonly marked_at: string | null
}

function writeMark(learner: Learner, marked: boolean, write: MarkTarget & MarkWrite): MarkResult {
  const { event_id, occurred_at, word_id, root_id, ...context } = write
  const target = { word_id, ...(root_id !== undefined && { root_id }) }
  // A change is logged only when it alters the state. Marking a marked word again writes nothing,
  // and the answer below carries the time of the earlier mark.
  if ((liveMark(learner, target) !== undefined) !== marked) {
    putMarkChange(learner.account, {
      id: event_id,
      ...target,
      marked,
      at: occurred_at,
      entry_context: context.entry_context,
      ...(context.session_record_id !== undefined && { session_record_id: context.session_record_id }),
      ...(context.day_attempt_id !== undefined && { day_attempt_id: context.day_attempt_id }),
    })
  }
  const live = liveMark(learner, target)
  return { ...target, marked, marked_at: live ? isoTime(live.at) : null }
}

function isMarkResult(data: Record<string, unknown>): data is Record<string, unknown> & MarkResult {
  return typeof data.word_id === 'string' && typeof data.marked === 'boolean'
}

/** The result of a write that was answered before. */
export function earlierMark({ account }: Learner, eventId: string): MarkResult | undefined {
  const data = givenAnswer(account, 'mark', eventId)
  return data && isMarkResult(data) ? data : undefined
}

/**
 * Sets or takes away marks. Doing either twice changes nothing. Taking some away may revert completed Days, and
 * the call then has to name what it will revert.
 */
export function writeMarks(
  learner: Learner,
  marked: boolean,
  writes: readonly (MarkTarget & MarkWrite)[],
  confirmation: string | undefined,
): readonly MarkResult[] {
  // All targets are looked up before the first write, so a lookup that throws leaves no part of
  // the batch written.
  for (const write of writes) checkTarget(write)
  // Writes already answered are left out of the impact, so repeating a finished removal needs no
  // new confirmation.
  const fresh = writes.filter((write) => !earlierMark(learner, write.event_id))
  if (!marked) refuseUnconfirmed(learner, fresh, confirmation)
  return writes.map((write) => {
    const earlier = earlierMark(learner, write.event_id)
    if (earlier) return earlier
    const result = writeMark(learner, marked, write)
    keepAnswer(learner.account, 'mark', write.event_id, { ...result })
    return result
  })
}

function refuseUnconfirmed(
  learner: Learner,
  targets: readonly MarkTarget[],
  confirmation: string | undefined,
): void {
  const impact = revokeImpact(learner, targets)
  // A missing confirmation is refused like a wrong one, but one sent without need is ignored.
  if (impact.requires_confirmation && impact.confirmation !== confirmation) {
    throw new Refusal('MARK_REVOKE_CONFIRMATION_REQUIRED')
  }
}
