import type { PlaybackIntent, PlaybackOwner, PlaybackStart } from './playback-owner'

/** An owner's place on the page, from its mounting until it is gone or moves under another parent. */
export interface Lease {
  readonly owner: PlaybackOwner
  readonly epoch: number
  readonly parent: PlaybackOwner | null
  readonly disposers: Set<() => void>
  /** The owner's newest intent, until something ends it; older ones have ended with its start. */
  intent: PlaybackIntent | null
  /** Whether the newest intent was heard. */
  wasHeard: boolean
}

export function createPlaybackLeases() {
  const leases = new Map<PlaybackOwner, Lease>()
  const pastEpochs = new WeakMap<PlaybackOwner, number>()
  /** Owners that left the page in this task; they may yet come back. */
  const leaving = new Set<PlaybackOwner>()
  let lastGeneration = 0

  function epochOf(owner: PlaybackOwner): number {
    return leases.get(owner)?.epoch ?? pastEpochs.get(owner) ?? 0
  }

  function attached(owner: PlaybackOwner): Lease | undefined {
    return leaving.has(owner) ? undefined : leases.get(owner)
  }

  function open(owner: PlaybackOwner, parent: PlaybackOwner | null): Lease {
    const lease: Lease = {
      owner,
      epoch: epochOf(owner) + 1,
      parent,
      disposers: new Set(),
      intent: null,
      wasHeard: false,
    }
    leases.set(owner, lease)
    return lease
  }

  function close({ owner, epoch }: Lease): void {
    pastEpochs.set(owner, epoch)
    leases.delete(owner)
    leaving.delete(owner)
  }

  function takeLeaving(): Lease[] {
    const left = [...leaving].flatMap((owner) => leases.get(owner) ?? [])
    leaving.clear()
    return left
  }

  function issue(lease: Lease, start: PlaybackStart, presentationGen: number | undefined): PlaybackIntent {
    lastGeneration += 1
    const { owner, epoch } = lease
    const intent = Object.freeze({ owner, epoch, generation: lastGeneration, start, presentationGen })
    lease.intent = intent
    lease.wasHeard = false
    return intent
  }

  function end(intent: PlaybackIntent | undefined): void {
    const lease = intent && leases.get(intent.owner)
    if (lease && lease.intent === intent) lease.intent = null
  }

  return {
    epochOf,
    attached,
    open,
    close,
    takeLeaving,
    issue,
    end,
    get: (owner: PlaybackOwner) => leases.get(owner),
    all: () => [...leases.values()],
    leave: (owner: PlaybackOwner) => leaving.add(owner),
    stay: (owner: PlaybackOwner) => leaving.delete(owner),
    isCurrent: (intent: PlaybackIntent) => attached(intent.owner)?.intent === intent,
  }
}
