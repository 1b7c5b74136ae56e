/*
 * Lists the words of a book that still wait for a first judgment, and stores batches of judgments
 * made in such lists, in previews and in planned Days. listPlace turns the request's source into
 * rules: which words qualify, and the mode, side and Day that a judgment there carries. judgeList
 * builds these rules once, then takes the items in order through a check for an earlier answer, a
 * possible correction, the membership test and the recording. Each item gets its own result, so an
 * ineligible word doesn't stop the rest.
 */
import type { LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import type { ListJudgeRequest, ListJudgeResult } from '@/shared/contracts/learning/judgment-lists'
import { dueWords, neverJudgedWords } from '../books/review-load'
import { isExempt } from '../books/scope'
import { studyTimes } from '../books/study-time'
import { type Book, type Day, dayById } from '../data/catalogue'
import { tracesOf } from '../data/facts'
import { givenAnswer, keepAnswer } from '../data/given-answers'
import type { Learner } from '../data/learner'
import { Refusal } from '../data/refusal'
import type { Served } from '../data/served'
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

interface ListPlace {
  readonly mode?: LearningMode
  readonly side: (wordId: string) => Side
  readonly day?: Day
  readonly holds: (wordId: string) => boolean
}

/** Which words a list holds now, and as what a judgment made there counts. */
function listPlace(learner: Learner, book: Book, request: ListJudgeRequest): ListPlace {
  const { account } = learner
  const isPresent = (wordId: string) => book.origin.has(wordId) && !isExempt(account, book, wordId)
  // A snapshot: judgments recorded later in the batch don't take words out of this set, which is
  // why judgeList tracks repeats itself.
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
        // Never judged wins over due: a word in both sets counts as study.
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
      // Thrown before any item is handled, so a batch for an unknown Day stores nothing.
      if (!day) throw new Refusal('NOT_FOUND')
      const words = new Set(day.places.map((place) => place.word_id))
      return {
        mode: 'planned',
        side: () => day.side,
        day,
        // The Day may still list a word that is exempt or no longer in the book; such a word
        // doesn't qualify.
        holds: (wordId) => words.has(wordId) && isPresent(wordId),
      }
    }
  }
}

type ListResult = Served<typeof ListJudgeResult>

/** A judgment made in a list leaves the notebook as it is. */
export const listResult = (event_id: string, status: ListResult['status']): ListResult => ({
  event_id,
  status,
  auto_added_to_vocabulary: undefined,
  auto_removed_vocabulary_id: undefined,
})

/** Stores the judgments of one list; its words are looked up once, as they stood when the batch arrived. */
export function judgeList(learner: Learner, book: Book, request: ListJudgeRequest): readonly ListResult[] {
  const { account, clock } = learner
  const place = listPlace(learner, book, request)
  const isUnjudgedList = request.source === 'home_list' || request.source === 'smart_review_list'
  const judgedHere = new Set<string>()
  // A judgment whose answer was lost may come again by itself: it then gets the answer of a single one.
  const answerAlone = { success: true, ...studyTimes(account, request.session_id, clock.studyNow()) }
  const applied = (event_id: string, judgmentId: string): ListResult => {
    keepAnswer(account, 'study', event_id, answerAlone, judgmentId)
    return listResult(event_id, 'applied')
  }
  return request.items.map(({ event_id, word_id, judgment, corrected_event_id }) => {
    // Must come before the membership test: the first sending may have taken the word off the
    // list, and a resent item would then be called ineligible.
    if (givenAnswer(account, 'study', event_id)) return listResult(event_id, 'applied')
    const old = judgmentMadeBy(account, corrected_event_id)
    // A correction changes the stored judgment and bypasses the list rules, which a judged word
    // may no longer meet. If no judgment is found, the item goes on as a new one.
    if (old) {
      correctJudgment(learner, old, judgment)
      return applied(event_id, old.id)
    }
    // With two items for w1 under different event ids, home_list applies the first and calls the
    // second ineligible, while a preview or planned list can accept both. No answer is kept for an
    // ineligible item, so sending it again tests it anew.
    if (!place.holds(word_id) || (isUnjudgedList && judgedHere.has(word_id))) {
      return listResult(event_id, 'ineligible')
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
