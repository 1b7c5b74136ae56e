/*
 * Declares the routes for books, their plans and scope, progress figures, and the calendar with
 * its leave days. Handlers with a book id in the path pass it through `releasedBook` first, so the
 * functions behind them receive a `Book` that may be studied and never a raw id. Progress and
 * calendar routes need just the learner and, for some, a month or date. The two leave handlers
 * also report a repeated request before answering it.
 */
import { BookList, BookProgressList, SelectedBook } from '@/shared/contracts/books/book'
import { BookPlan, ReviewAccess } from '@/shared/contracts/books/book-plan'
import { DataCenterSnapshot } from '@/shared/contracts/books/data-center'
import { LatestJudgmentProgress, UserProgress } from '@/shared/contracts/books/progress'
import { LeaveRequest, LeaveResult } from '@/shared/contracts/calendar/leave'
import { CalendarMonth, DaySummary } from '@/shared/contracts/calendar/month'
import { PlanAnchor, PlanAnchorRequest } from '@/shared/contracts/calendar/plan'
import { z } from '@/shared/contracts/content/schema'
import { BookScope, BookScopeRequest } from '@/shared/contracts/learning/book-scope'
import { SIDES } from '@/shared/contracts/learning/enumerations'
import { calendarMonth, daySummary } from '../books/calendar'
import { dataCenter } from '../books/data-center'
import { changeLeave } from '../books/leave'
import { alignPlan, bookPlan, reviewAccess } from '../books/plan'
import { booksProgress, latestJudgments, listBooks, userProgress } from '../books/progress'
import { bookScope, chooseScope } from '../books/scope'
import { type Book, bookById } from '../data/catalogue'
import { Refusal } from '../data/refusal'
import { type Endpoint, endpoint } from './endpoint'
import { realDate } from './query'

/** A book that can be studied; those to come are refused by name. */
export function releasedBook(id: string | undefined): Book {
  // The order of the checks decides the refusal. An unknown or expired id gives NOT_FOUND whatever
  // its lifecycle status; a known, unexpired book with any status but 'released' gives
  // BOOK_NOT_RELEASED. An undefined id is allowed because path ids are read from an array.
  const book = bookById(id)
  if (!book || book.expired) throw new Refusal('NOT_FOUND')
  if (book.lifecycle_status !== 'released') throw new Refusal('BOOK_NOT_RELEASED')
  return book
}

/**
 * Replaces the contract's `date` with the `realDate` check that the day summary also uses. The
 * same schema serves as the body of the POST and the query of the DELETE, so both accept the same
 * fields.
 */
const LeaveCall = LeaveRequest.extend({ date: realDate })
/**
 * Four digits, a hyphen and 01 to 12: a month part of 00, 13 or a bare 7 is refused.
 */
const month = z.string().regex(/^\d{4}-(0[1-9]|1[0-2])$/)

export const bookEndpoints: readonly Endpoint[] = [
  endpoint('GET', '/books', { answer: BookList }, ({ learner }) => ({ books: listBooks(learner.account) })),
  endpoint('GET', '/books/progress', { answer: BookProgressList }, ({ learner }) => ({
    items: booksProgress(learner.account),
  })),
  endpoint('POST', '/books/{id}/select', { answer: SelectedBook }, ({ learner, ids: [id] }) => {
    // `releasedBook` throws before the assignment takes place, so a refused id leaves the earlier
    // choice as it was.
    learner.account.active_book_id = releasedBook(id).id
    return { book_id: learner.account.active_book_id }
  }),
  endpoint(
    'GET',
    '/books/{id}/plan',
    { query: z.object({ mode: z.enum(SIDES).default('study') }), answer: BookPlan },
    ({ learner, query, ids: [id] }) => bookPlan(learner, releasedBook(id), query.mode),
  ),
  endpoint('GET', '/books/{id}/review-access', { answer: ReviewAccess }, ({ learner, ids: [id] }) =>
    reviewAccess(learner, releasedBook(id)),
  ),
  endpoint('GET', '/books/{id}/scope', { answer: BookScope }, ({ learner, ids: [id] }) =>
    bookScope(learner, releasedBook(id)),
  ),
  endpoint(
    'PUT',
    '/books/{id}/scope',
    { body: BookScopeRequest, answer: BookScope },
    ({ learner, body, ids: [id] }) => chooseScope(learner, releasedBook(id), body.reference_book_ids),
  ),
  endpoint(
    'PUT',
    '/books/{id}/plan-anchor',
    { body: PlanAnchorRequest, answer: PlanAnchor },
    ({ learner, body, ids: [id] }) => alignPlan(learner, releasedBook(id), body.day_number),
  ),
  endpoint('GET', '/progress', { answer: UserProgress }, ({ learner }) => userProgress(learner)),
  endpoint('GET', '/data-center/latest-judgment', { answer: LatestJudgmentProgress }, ({ learner }) =>
    latestJudgments(learner),
  ),
  endpoint('GET', '/data-center', { answer: DataCenterSnapshot }, ({ learner }) => dataCenter(learner)),
  endpoint(
    'GET',
    '/calendar',
    { query: z.object({ month: month.optional() }), answer: CalendarMonth },
    ({ learner, query }) => calendarMonth(learner, query.month),
  ),
  endpoint(
    'GET',
    '/calendar/day',
    { query: z.object({ date: realDate }), answer: DaySummary },
    ({ learner, query }) => daySummary(learner, query.date),
  ),
  endpoint(
    'POST',
    '/calendar/leave',
    { body: LeaveCall, answer: LeaveResult },
    ({ learner, body, noteReplay }) => {
      // Whether the request is a repeat is known only from the answer, so the replay is noted
      // after the call. The answer is returned in both cases, and a client that retries still gets
      // a full body.
      const answer = changeLeave(learner, 'request', body.date, body.request_id)
      if (answer.replayed) noteReplay()
      return answer
    },
  ),
  endpoint(
    'DELETE',
    '/calendar/leave',
    { query: LeaveCall, answer: LeaveResult },
    ({ learner, query, noteReplay }) => {
      // Cancelling reads its fields from the query instead of a body. The 'cancel' argument is
      // what sets this call apart from a request for leave, as both go through `changeLeave`.
      const answer = changeLeave(learner, 'cancel', query.date, query.request_id)
      if (answer.replayed) noteReplay()
      return answer
    },
  ),
]
