import { legacyEventId } from './older-judgment'
import { type OutboxItem, parseOutboxItem, timeOf } from './outbox-item'

/** The judgments of this account among the records of older versions, each once, oldest first. */
export async function adoptOlderRecords(
  accountId: string,
  records: readonly unknown[],
  reopenStopped: boolean,
): Promise<OutboxItem[]> {
  const adopted = new Map<string, OutboxItem>()
  for (const record of records) {
    const item = parseOutboxItem(record)
    if (item?.userId !== accountId) continue
    const judgment = reopenStopped ? reopened(item) : item
    const event_id = judgment.event_id || (await legacyEventId(judgment))
    const earlier = adopted.get(event_id)
    const later: OutboxItem = { ...judgment, event_id, retryCount: 0, origin: 'legacy' }
    adopted.set(event_id, earlier ? mergeRecords(earlier, later) : later)
  }
  return [...adopted.values()].sort((a, b) => timeOf(a) - timeOf(b))
}

/** An item that was stopped, as if it had never been tried. */
export function reopened(item: OutboxItem): OutboxItem {
  if (item.stoppedReason === undefined) return item
  const { stoppedReason: _, ...rest } = item
  return { ...rest, roundFailCount: 0 }
}

/** Two records of one judgment: what either knows of its failures stays. */
function mergeRecords(earlier: OutboxItem, later: OutboxItem): OutboxItem {
  const onlyLaterStopped = later.stoppedReason !== undefined && earlier.stoppedReason === undefined
  return {
    ...(onlyLaterStopped ? later : earlier),
    roundFailCount: Math.max(earlier.roundFailCount, later.roundFailCount),
  }
}
