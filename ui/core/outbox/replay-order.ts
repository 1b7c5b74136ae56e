import { chainKey, type OutboxItem, timeOf } from './outbox-item'

/** Runs of the queue that may fail before a judgment waits for a new connection. */
export const ROUND_FAIL_LIMIT = 3

export function isReplayableItem(item: OutboxItem): boolean {
  return item.stoppedReason === undefined && item.roundFailCount < ROUND_FAIL_LIMIT
}

/** What was refused for good, and the corrections of it, wait for nothing. */
export function canAnyStillGo(items: readonly OutboxItem[]): boolean {
  return eligibleOutboxItems(items, () => true).length > 0
}

/**
 * What may be sent now, in the order in which the server must get it. A judgment that cannot go holds back all
 * that follow in its attempt and its corrections; one that was given up holds back its corrections only.
 */
export function eligibleOutboxItems(
  items: readonly OutboxItem[],
  maySend: (item: OutboxItem) => boolean = isReplayableItem,
): OutboxItem[] {
  const held = new HeldBack()
  const stoppedChains = new Set<string | undefined>()
  return inReplayOrder(items).filter((item) => {
    const chain = chainKey(item)
    if (stoppedChains.has(chain)) return false
    if (item.stoppedReason !== undefined) {
      if (chain !== undefined) stoppedChains.add(chain)
      return false
    }
    if (!held.holds(item) && maySend(item)) return true
    held.addChain(item)
    held.addAttempt(item)
    return false
  })
}

/** Chains and attempts whose next judgment cannot go, so that the later ones must wait. */
export class HeldBack {
  private readonly chains = new Set<string | undefined>()
  private readonly attempts = new Set<string | undefined>()

  addChain(item: OutboxItem): void {
    const chain = chainKey(item)
    if (chain !== undefined) this.chains.add(chain)
  }

  addAttempt({ attempt_id }: OutboxItem): void {
    if (attempt_id !== undefined) this.attempts.add(attempt_id)
  }

  holds(item: OutboxItem): boolean {
    return this.chains.has(chainKey(item)) || this.attempts.has(item.attempt_id)
  }
}

interface Place {
  readonly item: OutboxItem
  readonly index: number
  readonly time: number
}

/** By time; of one moment, each judgment before its corrections, and both before the next judgment. */
function inReplayOrder(items: readonly OutboxItem[]): OutboxItem[] {
  const eventTimes = new Map(items.map((item) => [item.event_id, timeOf(item)]))
  const places = items.map((item, index): Place => {
    // The clock may have been set back between a judgment and its correction.
    const corrected =
      item.corrected_event_id === undefined ? 0 : (eventTimes.get(item.corrected_event_id) ?? 0)
    return { item, index, time: Math.max(timeOf(item), corrected) }
  })
  const groupOf = ({ item, index, time }: Place) => `${time} ${chainKey(item) ?? index}`
  const groups = new Map<string, number>()
  for (const place of places) if (!groups.has(groupOf(place))) groups.set(groupOf(place), place.index)

  return places
    .toSorted(
      (a, b) =>
        a.time - b.time ||
        (groups.get(groupOf(a)) ?? 0) - (groups.get(groupOf(b)) ?? 0) ||
        Number(a.item.corrected_event_id !== undefined) - Number(b.item.corrected_event_id !== undefined) ||
        a.index - b.index,
    )
    .map(({ item }) => item)
}
