/*
 * Says which practices a plan side offers and how each turns a book and a side into a route. The
 * entries hold no book themselves: the route is built only when `targetOf` is called, so the lists
 * can be shared constants.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { practiceRoute } from '@/ui/session/records/practice-route'
import type { RouteTarget } from '@/ui/session/records/route-target'

export interface Practice {
  readonly label: string
  readonly targetOf: (bookId: string, side: Side) => RouteTarget
}

const rage: Practice = {
  label: '狂暴模式',
  targetOf: (bookId, side) => practiceRoute('rage', bookId, { side }),
}
const speed: Practice = {
  label: '竞速模式',
  targetOf: (bookId, side) => practiceRoute('speed', bookId, { side }),
}
const smartReview: Practice = {
  label: '智能复习',
  // Ignores the side, since this practice is listed under `review` alone and its route needs only
  // the book.
  targetOf: (bookId) => ({ to: '/learn/fsrs/$bookId', params: { bookId } }),
}
const sweep: Practice = {
  label: '扫荡复盘',
  targetOf: (bookId, side) => ({ to: '/recap/sweep', search: { book_id: bookId, mode: side } }),
}

/** What the whole book can be practised with, beside the Days of its plan. */
export const practicesOfSide: Readonly<Record<Side, readonly Practice[]>> = {
  study: [rage, speed, sweep],
  review: [rage, speed, smartReview, sweep],
}
