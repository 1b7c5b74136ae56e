import {
  DAY_ATTEMPT_STRATEGIES,
  type DayAttemptStrategy,
  REVIEW_QUEUE_ORDERS,
  type ReviewQueueOrder,
} from '@/shared/contracts/learning/days'

/** The order of a review Day, as an address asks for it. */
export function parseWordOrderParam(value: unknown): ReviewQueueOrder | undefined {
  return REVIEW_QUEUE_ORDERS.find((order) => order === value)
}

/** How an address asks a Day to be started. */
export function parseStartIntent(value: unknown): DayAttemptStrategy | undefined {
  return DAY_ATTEMPT_STRATEGIES.find((strategy) => strategy === value)
}
