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

/**
 * By the places of their attempts. A word that is judged anew goes after all that was said before: the answer to that
 * may be lost, so that the page knew of an earlier position.
 */
function byPlace(judgments: readonly OutboxItem[]): OutboxItem[] {
  /** How far each attempt has come, by its id. */
  const farthest = new Map<string | undefined, number>()
  const placed = judgments.map((item) => {
    const { attempt_id, judgment_order, expected_position = 0 } = item
    const before = farthest.get(attempt_id) ?? 0
    const isJudgedAnew = judgment_order < expected_position
    const place = isJudgedAnew ? Math.max(expected_position, before) : judgment_order
    farthest.set(attempt_id, Math.max(place, before))
    return { item, place }
  })
  return placed.toSorted((a, b) => a.place - b.place).map(({ item }) => item)
}

/** What the server must have before each judgment: that of an earlier place of its attempt, or the one that it corrects. */
function predecessorsOf(items: readonly OutboxItem[]): ReadonlyMap<OutboxItem, OutboxItem> {
  const predecessors = new Map<OutboxItem, OutboxItem>()
  /** By the id of an attempt, or of a judgment that has corrections. */
  const latest = new Map<string | undefined, OutboxItem>()
  const corrections = items.filter((item) => item.corrected_event_id !== undefined)
  const others = items.filter((item) => item.corrected_event_id === undefined)
  for (const item of [...byPlace(others), ...corrections]) {
    const { event_id, corrected_event_id, attempt_id } = item
    const row = corrected_event_id ?? attempt_id
    const predecessor = latest.get(row)
    if (row !== undefined && predecessor) predecessors.set(item, predecessor)
    latest.set(row, item).set(event_id, item)
  }
  return predecessors
}

/** By time, as far as the clock can be trusted: it may have been set back between one judgment and the next. */
function inReplayOrder(items: readonly OutboxItem[]): OutboxItem[] {
  const predecessors = predecessorsOf(items)
  const ordered = new Set<OutboxItem>()
  function add(item: OutboxItem | undefined): void {
    if (!item || ordered.has(item)) return
    add(predecessors.get(item))
    ordered.add(item)
  }
  for (const item of items.toSorted((a, b) => timeOf(a) - timeOf(b))) add(item)
  return [...ordered]
}
