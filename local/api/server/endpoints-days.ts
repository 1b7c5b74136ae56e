/*
 * Serves the course of a study day: previewing, starting and ending it, judging words singly or as
 * a list, and looking back through recaps. Three private tables are joined into the one that is
 * exported. Much of the care goes into repeated requests: single judgments are wrapped so that an
 * earlier answer can be found by event id, while starting or completing a day and judging a list
 * look for signs of a repeat before doing their work. Routes that name a book pass it through
 * `releasedBook`, and skip flags are gathered by `skipsOf`.
 */
import { z } from '@/shared/contracts/content/schema'
import {
  DayEndRequest,
  DayStartFields,
  ReviewCompletionRequest,
} from '@/shared/contracts/learning/day-bodies'
import { DayPreview, DayProgress } from '@/shared/contracts/learning/days'
import { SIDES } from '@/shared/contracts/learning/enumerations'
import {
  JudgmentList,
  JudgmentListSummary,
  ListJudgeRequest,
  ListJudgeResults,
} from '@/shared/contracts/learning/judgment-lists'
import { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { PAGE_DEFAULT_100 } from '@/shared/contracts/learning/limits'
import { AssaultRecapResult, SweepRecapResult } from '@/shared/contracts/learning/recap'
import { StudyTimes } from '@/shared/contracts/learning/study-times'
import { givenAnswer } from '../data/given-answers'
import type { Learner } from '../data/learner'
import { Skips } from '../data/study-log'
import { dayPreview } from '../study/day-preview'
import { completeDay, dayProgress, exitDay, startDay } from '../study/day-sessions'
import { wasApplied } from '../study/drift'
import { judge, markSeen } from '../study/judging'
import { judgeList, judgmentList, listResult } from '../study/judgment-lists'
import { assaultRecap, sweepRecap } from '../study/recap'
import { NO_SKIPS, skipsOf } from '../study/skips'
import { answeredOnce, type Endpoint, endpoint } from './endpoint'
import { releasedBook } from './endpoints-books'
import { skipFlags, wholeNumber } from './query'

const text = z.string()
const side = z.enum(SIDES)
/**
 * Both wrapped routes use this lookup and the same 'study' record, so an event id already answered
 * by one of them is also found by the other. Event ids must therefore be unique across the two.
 */
const earlierAnswer = ({ account }: Learner, eventId: string) => givenAnswer(account, 'study', eventId)

/** An attempt is opened with all of these, said or not. */
const DayStart = Skips.extend({
  ...DayStartFields.shape,
  review_queue_order: DayStartFields.shape.review_queue_order.default('canonical'),
  pass_method: DayStartFields.shape.pass_method.default('judgment'),
})

const plannedEndpoints: readonly Endpoint[] = [
  endpoint(
    'GET',
    '/learning/preview',
    {
      query: z.object({
        book_id: text,
        mode: side,
        day_number: wholeNumber(1),
        ...skipFlags,
        fields: text.optional(),
      }),
      answer: DayPreview,
    },
    ({ learner, query }) => {
      const { mode, day_number, fields } = query
      // Only the exact value 'metadata' turns `fromSession` on; leaving `fields` out, or sending
      // it with anything added, gives false.
      const asked = { mode, day_number, skips: skipsOf(query), fromSession: fields === 'metadata' }
      return dayPreview(learner, releasedBook(query.book_id), asked)
    },
  ),
  endpoint('POST', '/learning/day/{id}/start', { body: DayStart }, (call) => {
    const { learner, body, ids } = call
    // Asked before `startDay` receives the same decision. Asked afterwards, a decision first
    // applied by this very call could look like a repeat.
    if (wasApplied(learner.account, body.resume_drift_decision)) call.noteReplay()
    // `skips` is written after the spread, so the gathered value is the one `startDay` sees, next
    // to the separate flags that are still in the body.
    return startDay(learner, ids[0] ?? '', { ...body, skips: skipsOf(body) })
  }),
  endpoint('GET', '/learning/day/{id}/progress', { answer: DayProgress }, ({ learner, ids: [dayId = ''] }) =>
    dayProgress(learner, dayId, NO_SKIPS),
  ),
  endpoint(
    'POST',
    '/learning/day/{id}/complete',
    { body: DayEndRequest },
    ({ learner, body, ids, noteReplay }) => {
      // Read before `completeDay`, for an attempt closed by this call would otherwise count as a
      // repeat. An attempt that is not found gives undefined and is not noted. Noting a replay
      // does not end the handler: `completeDay` still runs and provides the answer.
      if (learner.account.attempts.get(body.attempt_id ?? '')?.closed) noteReplay()
      return completeDay(learner, ids[0] ?? '', body)
    },
  ),
  endpoint(
    'POST',
    '/learning/day/{id}/exit',
    { body: DayEndRequest, answer: StudyTimes },
    ({ learner, body, ids: [dayId = ''] }) => exitDay(learner, dayId, body),
  ),
]

/**
 * Shared by the list and its summary, so both accept the same request. The summary counts the very
 * list the other route returns, which keeps `total` equal to the number of words as long as
 * nothing changes in between.
 */
const listQuery = z.object({ book_id: text, source: z.enum(['home_list', 'smart_review_list']) })

const judgingEndpoints: readonly Endpoint[] = [
  answeredOnce(
    endpoint(
      'POST',
      '/learning/judge',
      { body: JudgmentRequest, answer: JudgeResponse },
      ({ learner, body }) => judge(learner, body),
    ),
    earlierAnswer,
  ),
  answeredOnce(
    endpoint(
      'POST',
      '/learning/review-completion',
      { body: ReviewCompletionRequest, answer: JudgeResponse },
      ({ learner, body }) => markSeen(learner, body),
    ),
    earlierAnswer,
  ),
  endpoint(
    'GET',
    '/learning/judgment-list',
    { query: listQuery, answer: JudgmentList },
    ({ learner, query }) => ({
      words: judgmentList(learner, releasedBook(query.book_id)),
    }),
  ),
  endpoint(
    'GET',
    '/learning/judgment-list/summary',
    { query: listQuery, answer: JudgmentListSummary },
    ({ learner, query }) => ({
      total: judgmentList(learner, releasedBook(query.book_id)).length,
    }),
  ),
  endpoint(
    'POST',
    '/learning/judgment-list/judge',
    { body: ListJudgeRequest, answer: ListJudgeResults },
    ({ learner, body, failItems, noteReplay }) => {
      const { items } = body
      // A batch is a replay only if every item already has an answer; a single new one makes it an
      // ordinary request. This has to come before `judgeList`, which may record answers for the
      // new items.
      if (items.every((item) => givenAnswer(learner.account, 'study', item.event_id))) noteReplay()
      // The first `failItems` items are answered as failed and never judged. With five items and
      // `failItems` at 2, items one and two fail here and the other three go to `judgeList`.
      const failed = items.slice(0, failItems).map(({ event_id }) => listResult(event_id, 'failed'))
      // Cuts at the same index as the line above, so no item is both failed and judged, and none
      // is lost.
      const request = { ...body, items: items.slice(failItems) }
      const judged = judgeList(learner, releasedBook(body.book_id), request)
      // The failed items were taken from the front, so putting them first keeps the results in the
      // order of the request.
      return { results: [...failed, ...judged] }
    },
  ),
]

/**
 * Kept as plain fields and not as a schema so that the sweep route can spread them next to its
 * `book_id`. Neither paging value has a default: a client must send a cursor, 0 or higher, and a
 * limit.
 */
const recapQuery = {
  mode: side,
  cursor: wholeNumber(0),
  limit: wholeNumber(1, PAGE_DEFAULT_100),
}

/**
 * The assault recap finds its day by the path id, so no book is asked for; the sweep has no day
 * and must name a released book.
 */
const recapEndpoints: readonly Endpoint[] = [
  endpoint(
    'GET',
    '/recap/assault/{day_id}',
    { query: z.object(recapQuery), answer: AssaultRecapResult },
    (call) => assaultRecap(call.learner, call.ids[0] ?? '', call.query),
  ),
  endpoint(
    'GET',
    '/recap/sweep',
    { query: z.object({ book_id: text, ...recapQuery }), answer: SweepRecapResult },
    ({ learner, query }) => sweepRecap(learner, releasedBook(query.book_id), query),
  ),
]

/** Days, single judgments, lists of words to judge, and looking back. */
export const dayEndpoints: readonly Endpoint[] = [...plannedEndpoints, ...judgingEndpoints, ...recapEndpoints]
