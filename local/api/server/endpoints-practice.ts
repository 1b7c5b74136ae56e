/*
 * Declares the routes for practice outside the day plan and for the settings that steer reviews;
 * an entry couples a method and path with zod schemas and a short handler. Where a book is
 * involved, the handler first turns its id into a book through releasedBook, then refuses locked
 * review if the request concerns it, and only then calls the study modules that do the work. Skip
 * flags pass through skipsOf on their way into a pool. Nothing is kept here between calls: lasting
 * changes go through the learner's account.
 */
import { z } from '@/shared/contracts/content/schema'
import { EXCLUSION_REASONS, PRACTICE_WORD_ORDERS, SIDES } from '@/shared/contracts/learning/enumerations'
import {
  DAILY_REVIEW_LIMIT_RANGE,
  NEW_WORDS_DAILY_LIMIT_RANGE,
  PAGE_SIZE_200_OF_500,
} from '@/shared/contracts/learning/limits'
import { RageConfig } from '@/shared/contracts/learning/practice'
import {
  MEMORY_STRENGTHS,
  MemoryStrengthChoice,
  ReviewArrangement,
  WorkloadEstimate,
} from '@/shared/contracts/learning/review-settings'
import { isRecord } from '@/shared/contracts/values/record'
import { dailyLimits } from '../books/review-load'
import type { Learner } from '../data/learner'
import { Skips } from '../data/study-log'
import { type Pool, rageConfig, setRageTarget } from '../study/candidates'
import { refuseLockedReview } from '../study/day-sessions'
import { candidatePage, recordRoster, reviewQueue } from '../study/practice-pages'
import { changeLimits, chooseStrength, memoryStrength, workloadEstimate } from '../study/review-settings'
import { skipsOf } from '../study/skips'
import { type Endpoint, endpoint } from './endpoint'
import { releasedBook } from './endpoints-books'
import { flag, skipFlags, wholeNumber } from './query'

/**
 * Lets the empty string through as well; whether an id names a book is left to releasedBook.
 */
const text = z.string()
const side = z.enum(SIDES)
const skipped = {
  skipped_reason: z.enum(EXCLUSION_REASONS).optional(),
  skipped_offset: wholeNumber(0).default(0),
}
/**
 * An absent limit becomes the contract's default, while the contract's maximum bounds one that is
 * sent. The review queue below does not use this: its limit is required and has no ceiling here.
 */
const rosterLimit = wholeNumber(1, PAGE_SIZE_200_OF_500.max).default(PAGE_SIZE_200_OF_500.default)

/**
 * Shared by the candidates query and the reading of the rage config, so both describe a pool with
 * the same fields. The PUT of that config spells its fields out instead, because its flags arrive
 * as JSON booleans and not as query text.
 */
const poolQuery = {
  book_id: text,
  side,
  hide_done: flag,
  ...skipFlags,
}

/** What a record draws on was fixed with it: asked for its words, a client names neither pool nor order. */
const CandidateQuery = z.preprocess(
  (sent) =>
    isRecord(sent) && 'session_record_id' in sent
      ? { hide_done: 'false', order: 'day_order', ...sent }
      : sent,
  z.object({
    ...poolQuery,
    order: z.enum(PRACTICE_WORD_ORDERS),
    session_record_id: text.optional(),
    cursor: text.optional(),
    limit: rosterLimit,
    ...skipped,
  }),
)

/**
 * The result of refuseLockedReview is not used, so it can stop a request only by throwing. Call
 * this before anything is read or written for the side; for 'study' it does nothing.
 */
function lockForReview(learner: Learner, bookId: string, wanted: 'study' | 'review'): void {
  if (wanted === 'review') refuseLockedReview(learner, bookId)
}

/** What a day's rage practice draws on; its order does not matter to the figures. */
function ragePool({ side, hide_done, ...skips }: Skips & Pick<Pool, 'side' | 'hide_done'>): Pool {
  // The rest object still carries whatever else the caller passed, such as book_id or
  // daily_target, since the parameter type narrows nothing at run time. Passing it through skipsOf
  // keeps the choice of skip fields in one place.
  return { side, hide_done, order: 'day_order', skips: skipsOf(skips) }
}

/** Practice outside of the plan: what it can draw on, and how much of it a day. */
export const practiceEndpoints: readonly Endpoint[] = [
  endpoint('GET', '/learning/candidates', { query: CandidateQuery }, ({ learner, query }) => {
    // The book comes first because the lock is checked against book.id, and the lock comes before
    // the branch below so that it also covers the words of an existing record.
    const book = releasedBook(query.book_id)
    lockForReview(learner, book.id, query.side)
    if (query.session_record_id !== undefined) {
      // With a record id the handler ends here, so the order and hide_done filled in by the
      // preprocessing never build a pool. They exist to satisfy the schema, which requires both.
      return recordRoster(learner, book, query.session_record_id, query)
    }
    const { order, hide_done } = query
    // The query serves twice: its fields make up the pool, and the whole of it goes along as the
    // last argument for the paging, with cursor, limit and the skipped offset.
    return candidatePage(learner, book, { side: query.side, order, hide_done, skips: skipsOf(query) }, query)
  }),
  endpoint(
    'GET',
    '/learning/fsrs/review-queue',
    {
      query: z.object({
        book_id: text,
        limit: wholeNumber(1),
        new_words_daily_limit: wholeNumber(0),
        beyond_target: flag.default(false),
        skip_other_modes_today: flag.default(false),
        ...skipFlags,
        ...skipped,
        session_record_id: text.optional(),
      }),
    },
    ({ learner, query }) => {
      const book = releasedBook(query.book_id)
      // Called directly and not through lockForReview, as this route has no side to choose: it
      // always concerns review.
      refuseLockedReview(learner, book.id)
      // The override has to follow the spread. A client that sends exclude_known as true still
      // gets false here, while its other skip flags stand.
      const skips = { ...skipsOf(query), exclude_known: false }
      return reviewQueue(learner, book, { ...query, skips }, query)
    },
  ),
  endpoint(
    'GET',
    '/learning/fsrs/target-date',
    { query: z.object({ book_id: text }), answer: ReviewArrangement },
    ({ learner, query }) => dailyLimits(learner.account, releasedBook(query.book_id)),
  ),
  endpoint(
    'PUT',
    '/learning/fsrs/book-limits',
    {
      body: z.object({
        book_id: text,
        daily_review_limit: z
          .int()
          .min(DAILY_REVIEW_LIMIT_RANGE.min)
          .max(DAILY_REVIEW_LIMIT_RANGE.max)
          .optional(),
        new_words_daily_limit: z
          .int()
          .min(NEW_WORDS_DAILY_LIMIT_RANGE.min)
          .max(NEW_WORDS_DAILY_LIMIT_RANGE.max)
          .optional(),
        initialize_if_unset: z.boolean().default(false),
      }),
      answer: ReviewArrangement,
    },
    ({ learner, body }) => changeLimits(learner.account, releasedBook(body.book_id), body),
  ),
  endpoint(
    'GET',
    '/learning/fsrs/workload-estimate',
    {
      query: z.object({ book_id: text, new_words_daily_limit: wholeNumber(0) }),
      answer: WorkloadEstimate,
    },
    ({ learner, query }) =>
      workloadEstimate(learner, releasedBook(query.book_id), query.new_words_daily_limit),
  ),
  endpoint('GET', '/learning/memory-strength', { answer: MemoryStrengthChoice }, ({ learner }) =>
    memoryStrength(learner.account),
  ),
  endpoint(
    'PUT',
    '/learning/memory-strength',
    {
      body: z.object({
        memory_strength: z.enum(MEMORY_STRENGTHS),
        initialize_if_unset: z.boolean().default(false),
      }),
      answer: MemoryStrengthChoice,
    },
    ({ learner, body }) => chooseStrength(learner.account, body.memory_strength, body.initialize_if_unset),
  ),
  endpoint(
    'GET',
    '/learning/rage/config',
    { query: z.object(poolQuery), answer: RageConfig },
    ({ learner, query }) => {
      const book = releasedBook(query.book_id)
      lockForReview(learner, book.id, query.side)
      // Answers with the same figures as the PUT below, since both build their pool through
      // ragePool.
      return rageConfig(learner, book, ragePool(query))
    },
  ),
  endpoint(
    'PUT',
    '/learning/rage/config',
    {
      body: Skips.extend({
        book_id: text,
        side,
        daily_target: z.int().min(0).max(20_000),
        hide_done: z.boolean(),
      }),
      answer: RageConfig,
    },
    ({ learner, body }) => {
      const book = releasedBook(body.book_id)
      lockForReview(learner, book.id, body.side)
      // Stored before rageConfig runs, so that the answer is worked out after the change. The lock
      // check stands above it, so a refused review leaves the old target in place. The schema has
      // already held the number between 0 and 20,000.
      setRageTarget(learner.account, book, body.side, body.daily_target)
      return rageConfig(learner, book, ragePool(body))
    },
  ),
]
