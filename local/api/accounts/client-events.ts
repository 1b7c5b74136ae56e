/*
 * Takes in a batch of client events and reports which were turned down, by their index in the
 * batch.
 */
import { randomUUID } from 'node:crypto'
import type { EventsReceipt } from '@/shared/contracts/events/client-events'
import { type ContractIssue, validateClientEvent } from '@/shared/contracts/events/validate-client-event'
import type { Learner } from '../data/learner'
import type { Served } from '../data/served'

/** Stores each event that keeps the contract; one sent again counts as accepted and is kept once. */
export function receiveEvents(
  { account, clock }: Learner,
  events: readonly unknown[],
  failItems: number,
): Served<typeof EventsReceipt> {
  const rejected: { index: number; issues: readonly ContractIssue[] }[] = []
  for (const [index, sent] of events.entries()) {
    const checked = validateClientEvent(sent)
    // The first failItems events are rejected even when valid: with 3 valid events and failItems
    // 1, index 0 is rejected and accepted_count is 2.
    if (index < failItems || !checked.ok) {
      const issues = checked.ok
        ? [{ loc: 'event_name', type: 'custom', msg: '事件没有保存' }]
        : checked.issues
      rejected.push({ index, issues })
      continue
    }
    const { event_id, ...event } = checked.event
    // Without an event_id a resend cannot be recognised, so it is stored again.
    const id = event_id ?? randomUUID()
    if (!account.events.get(id)) account.events.put({ id, ...event, received_at: clock.studyNow() })
  }
  return { accepted_count: events.length - rejected.length, rejected }
}
