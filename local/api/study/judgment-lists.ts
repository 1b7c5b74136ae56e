import type { Judgment, LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import { dueWords, neverJudgedWords } from '../books/review-load'
import { isExempt } from '../books/scope'
import { studyTimes } from '../books/study-time'
import { type Book, type Day, dayById } from '../data/catalogue'
import { tracesOf } from '../data/facts'
import { givenAnswer, keepAnswer } from '../data/given-answers'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { Answer } from '../data/study-log'
import { wordLine } from '../words/presented'
import { correctJudgment, judgmentMadeBy, recordAnswer } from './judging'

/** Words met by reading or by a mark, but never judged. */
export function judgmentList(learner: Learner, book: Book) {
  const { account } = learner
  return neverJudgedWords(account, book).map((word_id) => {
    const { spelling, pronunciation } = wordLine(learner, word_id)
    return { word_id, spelling, pronunciation, ...tracesOf(account, book.id, word_id) }
  })
}

export interface ListJudgment {
  readonly event_id: string
  readonly word_id: string
  readonly judgment: Judgment
  readonly corrected_event_id?: string | undefined
}

/** A judgment list, or a preview with what it shows. */
type ListOrigin =
  | { readonly source: 'home_list' | 'smart_review_list' | 'fsrs_preview_list' }
  | { readonly source: 'planned_day_list'; readonly day_id: string }
  | {
      readonly source: 'practice_preview_list'
      readonly practice_page: { readonly side: Side; readonly mode: 'rage' | 'speed' }
    }

export type ListRequest = ListOrigin & { readonly session_id: string }

interface ListPlace {
  readonly mode?: LearningMode
  readonly side: (wordId: string) => Side
  readonly day?: Day
  readonly holds: (wordId: string) => boolean
}

/** Which words a list holds now, and as what a judgment made there counts. */
function listPlace(learner: Learner, book: Book, request: ListRequest): ListPlace {
  const { account } = learner
  const isPresent = (wordId: string) => book.origin.has(wordId) && !isExempt(account, book, wordId)
  const neverJudged = new Set(neverJudgedWords(account, book))
  switch (request.source) {
    case 'home_list':
      return { side: () => 'study', holds: (wordId) => neverJudged.has(wordId) }
    case 'smart_review_list':
      return { mode: 'fsrs', side: () => 'study', holds: (wordId) => neverJudged.has(wordId) }
    case 'fsrs_preview_list': {
      const due = new Set(dueWords(learner, book).map((word) => word.word_id))
      return {
        mode: 'fsrs',
        side: (wordId) => (neverJudged.has(wordId) ? 'study' : 'review'),
        holds: (wordId) => due.has(wordId) || neverJudged.has(wordId),
      }
    }
    case 'practice_preview_list': {
      const { mode, side } = request.practice_page
      return { mode, side: () => side, holds: isPresent }
    }
    case 'planned_day_list': {
      const day = dayById(request.day_id)
      if (!day) throw new Refusal('NOT_FOUND')
      const words = new Set(day.places.map((place) => place.word_id))
      return {
        mode: 'planned',
        side: () => day.side,
        day,
        holds: (wordId) => words.has(wordId) && isPresent(wordId),
      }
    }
  }
}

export interface ListResult {
  readonly event_id: string
  readonly status: 'applied' | 'ineligible' | 'failed'
}

/** Stores the judgments of one list; its words are looked up once, as they stood when the batch arrived. */
export function judgeList(
  learner: Learner,
  book: Book,
  request: ListRequest,
  items: readonly ListJudgment[],
): readonly ListResult[] {
  const { account, clock } = learner
  const place = listPlace(learner, book, request)
  const isUnjudgedList = request.source === 'home_list' || request.source === 'smart_review_list'
  const judgedHere = new Set<string>()
  // A judgment whose answer was lost may come again by itself: it then gets the answer of a single one.
  const answerAlone = { success: true, ...studyTimes(account, request.session_id, clock.studyNow()) }
  const applied = (event_id: string, judgmentId: string): ListResult => {
    keepAnswer(account, 'study', event_id, answerAlone, judgmentId)
    return { event_id, status: 'applied' }
  }
  return items.map(({ event_id, word_id, judgment, corrected_event_id }) => {
    if (givenAnswer(account, 'study', event_id)) return { event_id, status: 'applied' }
    const old = judgmentMadeBy(account, corrected_event_id)
    if (old) {
      correctJudgment(learner, old, judgment)
      return applied(event_id, old.id)
    }
    if (!place.holds(word_id) || (isUnjudgedList && judgedHere.has(word_id))) {
      return { event_id, status: 'ineligible' }
    }
    judgedHere.add(word_id)
    const answer: Answer = {
      id: event_id,
      kind: 'judgment',
      word_id,
      judgment,
      book_id: book.id,
      side: place.side(word_id),
      ...(place.mode && { mode: place.mode }),
      at: clock.studyNow(),
      ...(place.day && { day_id: place.day.id }),
      session_id: request.session_id,
      list: request.source,
    }
    recordAnswer(learner, answer, request.session_id)
    return applied(event_id, answer.id)
  })
}
