import { createAnnouncer } from '@/ui/core/listeners/announcer'
import { createCommandRunner, type Deliver, oncePerTask } from './command-runner'
import { bindMedium, isMediumBusy, type MediaBinding, setMediumSpeed, stopMedium } from './media-binding'
import type {
  FollowUpEnd,
  FollowUpToken,
  IntentEnd,
  LeaseEnd,
  PlaybackEvent,
  PlaybackLifecycleNotice,
} from './playback-events'
import { createPlaybackLeases, type Lease } from './playback-leases'
import type {
  PlaybackIntent,
  PlaybackKind,
  PlaybackMedium,
  PlaybackOwner,
  PlaybackStart,
} from './playback-owner'

export interface IntentOptions {
  readonly presentationGen?: number | undefined
}

export interface FollowUpOptions extends IntentOptions {
  /** An owner's content waits in the queue only once. */
  readonly contentKey?: string | undefined
  /** Asked just before the start. It may only look: commands given here refuse the start. */
  readonly admit?: (() => boolean) | undefined
}

interface FollowUp extends FollowUpOptions {
  readonly token: FollowUpToken
  readonly owner: PlaybackOwner
  readonly epoch: number
  readonly start: (intent: PlaybackIntent) => void
  readonly cancel: () => void
  /** `starting`: it was given its intent, but no medium yet. */
  turn:
    | { readonly phase: 'queued'; readonly intent?: undefined }
    | { readonly phase: 'starting' | 'playing'; readonly intent: PlaybackIntent }
}

/** Which follow-ups the next drain may start; without a hint, all. */
type DrainHint = { readonly kind: 'pending'; readonly presentationGen: number | undefined } | null

export interface PlaybackServices {
  speedOf(kind: PlaybackKind): number
  reportError(error: unknown): void
}

/**
 * Decides who may sound. At most one medium is bound at a time; what the learner pressed wins over everything;
 * one automatic sound may wait for its medium, and the others follow in a queue once nothing sounds.
 *
 * - lease: an owner's place on the page; without one it stays silent
 * - epoch: which of its leases, one after the other, an owner holds
 * - intent: the permission to sound; a newer one of the owner, or a press anywhere, ends it
 * - follow-up: a sound that waits in the queue for its intent, such as the sentence after a word
 * - presentation: one showing of an entry in a popover; what sounds belongs to it, or to the page itself
 * - slot: the decision, made once, whether one content plays by itself where it is shown (`create-autoplay-slots.ts`)
 */
export function createPlaybackKernel({ speedOf, reportError }: PlaybackServices) {
  const { runKernelCommand, guard, consent } = createCommandRunner(reportError)
  const leases = createPlaybackLeases()
  const events = createAnnouncer<PlaybackEvent>()
  const emit = events.announce
  const flushes = createAnnouncer<PlaybackLifecycleNotice>()
  const departedProviders = new Set<string>()
  let reattachedProviders: string[] = []
  let followUps: readonly FollowUp[] = []
  let binding: MediaBinding | null = null
  /** The newest automatic intent, while nobody knows yet whether it will sound. */
  let pendingIntent: PlaybackIntent | null = null
  let hint: DrainHint = null
  /** False from the first departure in a task until the flush at its end. */
  let isSettled = true
  let isDrainDeferred = false
  const scheduleDrain = oncePerTask(drainFollowUps)
  const scheduleFlush = oncePerTask(flushPlaybackLifecycle)

  function silence(deliver: Deliver, isMeant: (intent: PlaybackIntent) => boolean): boolean {
    if (!binding || !isMeant(binding.intent)) return false
    const taken = binding
    binding = null
    deliver(() => stopMedium(taken))
    return true
  }

  function endIntentOf(deliver: Deliver, lease: Lease, why: IntentEnd): void {
    const { owner, epoch, intent } = lease
    if (!intent) return
    lease.intent = null
    deliver(() => emit({ kind: 'cancelled', owner, epoch, intent, why }))
  }

  /** Takes entries out of the queue, together with their intents. */
  function takeFollowUps(isMeant: (entry: FollowUp) => boolean): readonly FollowUp[] {
    const taken = followUps.filter(isMeant)
    followUps = followUps.filter((entry) => !taken.includes(entry))
    for (const { turn } of taken) leases.end(turn.intent)
    return taken
  }

  function tellDequeued(deliver: Deliver, entries: readonly FollowUp[], why: FollowUpEnd): void {
    for (const { owner, epoch, token, turn } of entries) {
      deliver(() => emit({ kind: 'dequeued', owner, epoch, token, intent: turn.intent, why }))
    }
  }

  function closeLease(deliver: Deliver, lease: Lease, why: LeaseEnd): void {
    const { owner, epoch, disposers } = lease
    silence(deliver, (intent) => intent.owner === owner)
    for (const dispose of disposers) deliver(dispose)
    deliver(() => emit({ kind: 'leaseRetired', owner, epoch, why }))
    endIntentOf(deliver, lease, why)
    tellDequeued(
      deliver,
      takeFollowUps((entry) => entry.owner === owner),
      why,
    )
    if (pendingIntent?.owner === owner) pendingIntent = null
    leases.close(lease)
  }

  /** Gives the epoch of the owner's lease, 0 when there is none. */
  function attachPlaybackLease(owner: PlaybackOwner, parent: PlaybackOwner | null): number {
    return runKernelCommand(0, (deliver) => {
      leases.stay(owner)
      const lease = leases.get(owner)
      if (lease?.parent === parent) return lease.epoch
      if (lease) closeLease(deliver, lease, 'rebound')
      const { epoch } = leases.open(owner, parent)
      deliver(() => emit({ kind: 'leaseAttached', owner, epoch }))
      return epoch
    })
  }

  /** Takes effect at the end of the task: until then the owner may attach again as if nothing had been. */
  function detachPlaybackLease(owner: PlaybackOwner): void {
    runKernelCommand(undefined, () => {
      if (!leases.get(owner)) return
      leases.leave(owner)
      isSettled = false
      scheduleFlush()
    })
  }

  /** The epoch of an owner that is on the page, else null. */
  function getAttachedEpoch(owner: PlaybackOwner): number | null {
    return leases.attached(owner)?.epoch ?? null
  }

  function cancelOwnerPlayback(owner: PlaybackOwner): void {
    runKernelCommand(undefined, (deliver) => {
      if (leases.epochOf(owner) === 0) return
      silence(deliver, (intent) => intent.owner === owner)
      const lease = leases.get(owner)
      if (lease) endIntentOf(deliver, lease, 'cancel')
      tellDequeued(
        deliver,
        takeFollowUps((entry) => entry.owner === owner),
        'cancel',
      )
      if (pendingIntent?.owner === owner) dropPendingIntent(pendingIntent)
    })
  }

  /** What follows in the same presentation may start now. */
  function dropPendingIntent({ presentationGen }: PlaybackIntent): void {
    pendingIntent = null
    hint = { kind: 'pending', presentationGen }
    scheduleDrain()
  }

  /** Runs when the owner leaves the page or moves under another parent. Returns a function that takes it back. */
  function registerPlaybackDisposer(owner: PlaybackOwner, dispose: () => void): () => void {
    return runKernelCommand(
      () => {},
      (deliver) => {
        const lease = leases.attached(owner)
        if (!lease) {
          deliver(dispose)
          return () => {}
        }
        // One function may be registered twice, each time for itself.
        const entry = () => dispose()
        lease.disposers.add(entry)
        return () => lease.disposers.delete(entry)
      },
    )
  }

  /** The permission to sound. An owner that is not on the page gets one that never holds. */
  function issuePlaybackIntent(
    owner: PlaybackOwner,
    start: PlaybackStart,
    { presentationGen }: IntentOptions = {},
  ): PlaybackIntent {
    const refusal = Object.freeze({ owner, epoch: 0, generation: 0, start, presentationGen })
    return runKernelCommand<PlaybackIntent>(refusal, (deliver) => {
      const lease = leases.attached(owner)
      if (!lease) return refusal
      endIntentOf(deliver, lease, 'superseded')
      const intent = leases.issue(lease, start, presentationGen)
      if (start === 'manual') overruleOthers(deliver, lease)
      else putPending(deliver, intent)
      return intent
    })
  }

  /** Another word that sounds may sound on until the new one has its medium; what followed a word stops at once. */
  function overruleOthers(deliver: Deliver, lease: Lease): void {
    const hadPending = pendingIntent !== null
    pendingIntent = null
    const swept = takeFollowUps(() => true)
    for (const other of leases.all()) {
      if (other !== lease) endIntentOf(deliver, other, 'superseded')
    }
    silence(deliver, (intent) => swept.some(({ turn }) => turn.intent === intent))
    tellDequeued(deliver, swept, 'superseded')
    if (swept.length > 0) hint = null
    if (swept.length > 0 || hadPending) scheduleDrain()
  }

  /** A word that is about to sound comes before what follows it in the same presentation. */
  function putPending(deliver: Deliver, intent: PlaybackIntent): void {
    pendingIntent = intent
    for (const entry of followUps) {
      const { owner, epoch, token, turn } = entry
      if (turn.phase !== 'starting' || entry.presentationGen !== intent.presentationGen) continue
      const retiredIntent = turn.intent
      leases.end(retiredIntent)
      entry.turn = { phase: 'queued' }
      if (binding?.intent === retiredIntent) {
        deliver(binding.unlisten)
        binding = null
      }
      deliver(() => emit({ kind: 'followUpRequeued', owner, epoch, token, retiredIntent }))
    }
  }

  /** There is nothing to play for this automatic intent after all; what follows need not wait for it. */
  function settlePlaybackIntent(intent: PlaybackIntent | null | undefined): void {
    runKernelCommand(undefined, (deliver) => {
      if (!intent || intent !== pendingIntent) return
      dropPendingIntent(intent)
      deliver(() => emit({ kind: 'settled', intent }))
    })
  }

  /** Asked before a medium starts: true when it may, and then every other medium is silent. */
  function acceptPlaybackMedia(
    medium: PlaybackMedium,
    kind: PlaybackKind,
    stopAndReset: () => void,
    intent: PlaybackIntent,
  ): boolean {
    const bound = runKernelCommand(null, (deliver) => {
      if (!leases.isCurrent(intent)) return null
      const previous = binding
      setMediumSpeed(medium, speedOf(kind))
      if (previous?.medium === medium && previous.intent === intent) {
        previous.stopAndReset = stopAndReset
        return previous
      }
      binding = bindMedium(medium, kind, intent, stopAndReset, { onSounding, onSilent, onEnded })
      if (previous) deliver(() => (previous.medium === medium ? previous.unlisten() : stopMedium(previous)))
      return binding
    })
    if (!bound) return false

    // Stopping the previous medium called its owner, who may have changed everything.
    if (!leases.isCurrent(intent) || binding !== bound) {
      bound.unlisten()
      if (binding === bound) binding = null
      return false
    }
    if (pendingIntent === intent) pendingIntent = null
    for (const entry of followUps) {
      if (entry.turn.phase === 'starting' && entry.turn.intent === intent) {
        entry.turn = { phase: 'playing', intent }
      }
    }
    return true
  }

  function onSounding(sounding: MediaBinding): void {
    runKernelCommand(undefined, (deliver) => {
      if (binding !== sounding) return
      const { intent } = sounding
      sounding.hasStarted = true
      sounding.isSilent = false
      const lease = leases.attached(intent.owner)
      if (lease?.intent !== intent || lease.wasHeard) return
      lease.wasHeard = true
      deliver(() => emit({ kind: 'sounding', intent }))
    })
  }

  function onSilent(silent: MediaBinding): void {
    runKernelCommand(undefined, () => {
      if (binding !== silent) return
      silent.isSilent = true
      letFollow()
    })
  }

  function onEnded(ended: MediaBinding): void {
    runKernelCommand(undefined, (deliver) => release(deliver, ended.medium, ended.intent))
  }

  function letFollow(): void {
    hint = null
    scheduleDrain()
  }

  function release(deliver: Deliver, medium: PlaybackMedium, intent: PlaybackIntent): void {
    if (binding?.medium !== medium || binding.intent !== intent) return
    deliver(binding.unlisten)
    binding = null
    letFollow()
  }

  /** The medium has ended or failed. */
  function releasePlaybackMedia(medium: PlaybackMedium, intent: PlaybackIntent): void {
    runKernelCommand(undefined, (deliver) => release(deliver, medium, intent))
  }

  /** True when the intent was no longer current: then nothing is shown of the interruption. */
  function releaseMediaIfStale(medium: PlaybackMedium, intent: PlaybackIntent): boolean {
    return runKernelCommand(false, (deliver) => {
      if (leases.isCurrent(intent)) return false
      release(deliver, medium, intent)
      return true
    })
  }

  /** Queues a sound for when nothing else sounds. Returns a function that takes it back. */
  function enqueueFollowUp(
    owner: PlaybackOwner,
    start: (intent: PlaybackIntent) => void,
    { contentKey, presentationGen, admit }: FollowUpOptions = {},
  ): () => void {
    return runKernelCommand(
      () => {},
      (deliver) => {
        const previous = followUps.find((entry) => entry.owner === owner)
        if (previous && contentKey !== undefined && previous.contentKey === contentKey) return previous.cancel

        const epoch = leases.epochOf(owner)
        const token: FollowUpToken = Symbol('quorvane.playback.follow-up')
        const cancel = () => cancelFollowUp(entry)
        const turn = { phase: 'queued' } as const
        const entry: FollowUp = {
          token,
          owner,
          epoch,
          contentKey,
          presentationGen,
          admit,
          start,
          cancel,
          turn,
        }
        const replaced = takeFollowUps((other) => other === previous)
        followUps = [...followUps, entry]
        if (previous?.turn.intent) {
          silence(deliver, (intent) => intent === previous.turn.intent)
          hint = null
        }
        tellDequeued(deliver, replaced, 'replaced')
        deliver(() => emit({ kind: 'queued', owner, epoch, token, presentationGen }))
        scheduleDrain()
        return cancel
      },
    )
  }

  function cancelFollowUp(entry: FollowUp): void {
    runKernelCommand(undefined, (deliver) => {
      const taken = takeFollowUps((other) => other === entry)
      if (taken.length === 0) return
      const { owner, turn } = entry
      const wasSounding = silence(deliver, (intent) => intent === turn.intent)
      if (wasSounding || turn.phase === 'starting') letFollow()
      tellDequeued(deliver, taken, 'cancel')
      const { intent } = turn
      if (!intent) return
      deliver(() => emit({ kind: 'cancelled', owner, epoch: intent.epoch, intent, why: 'cancel' }))
    })
  }

  function isDrainAllowed(): boolean {
    const isStarting = followUps.some(({ turn }) => turn.phase === 'starting')
    return isSettled && !pendingIntent && !isStarting && !(binding && isMediumBusy(binding))
  }

  function drainFollowUps(): void {
    runKernelCommand(undefined, (deliver) => {
      if (!isDrainAllowed()) {
        if (!isSettled) isDrainDeferred = true
        return
      }
      const usedHint = hint
      hint = null
      const mayStart = ({ turn, presentationGen }: FollowUp) =>
        turn.phase === 'queued' && (!usedHint || usedHint.presentationGen === presentationGen)
      for (const entry of followUps.filter(mayStart)) {
        const lease = leases.attached(entry.owner)
        if (lease && consent(entry.admit ?? (() => true))) {
          startFollowUp(deliver, entry, lease)
          return
        }
        const rejected = takeFollowUps((other) => other === entry)
        tellDequeued(deliver, rejected, 'rejected')
      }
    })
  }

  function startFollowUp(deliver: Deliver, entry: FollowUp, lease: Lease): void {
    const { owner, epoch, token } = entry
    const intent = leases.issue(lease, 'automatic', entry.presentationGen)
    entry.turn = { phase: 'starting', intent }
    deliver(() => {
      try {
        entry.start(intent)
      } catch (error) {
        dropFailedFollowUp(entry, intent)
        throw error
      }
    })
    deliver(() => emit({ kind: 'followUpIssued', owner, epoch, token, intent }))
  }

  function dropFailedFollowUp(entry: FollowUp, intent: PlaybackIntent): void {
    const isStarting = entry.turn.phase === 'starting' && entry.turn.intent === intent
    if (!isStarting || !followUps.includes(entry)) return
    runKernelCommand(undefined, (deliver) => {
      const failed = takeFollowUps((other) => other === entry)
      letFollow()
      tellDequeued(deliver, failed, 'cancel')
    })
  }

  function flushPlaybackLifecycle(): void {
    const hasDeferredDrain = runKernelCommand(false, (deliver) => {
      const left = leases.takeLeaving()
      const notice: PlaybackLifecycleNotice = {
        departedProviders: [...departedProviders],
        reattachedProviders,
        departedOwners: left.map(({ owner }) => owner),
      }
      departedProviders.clear()
      reattachedProviders = []
      for (const lease of left) closeLease(deliver, lease, 'departed')
      flushes.announce(notice)
      isSettled = true
      const wasDeferred = isDrainDeferred
      isDrainDeferred = false
      deliver(() => emit({ kind: 'lifecycleFlushed' }))
      return wasDeferred
    })
    if (hasDeferredDrain) scheduleDrain()
  }

  function markPresentationProviderDeparted(provider: string): void {
    runKernelCommand(undefined, () => {
      departedProviders.add(provider)
      isSettled = false
      scheduleFlush()
    })
  }

  function markPresentationProviderReattached(provider: string): void {
    runKernelCommand(undefined, () => {
      if (departedProviders.delete(provider)) reattachedProviders.push(provider)
    })
  }

  /** What happened here decides what plays by itself next. */
  function subscribePlaybackTrace(listener: (event: PlaybackEvent) => void): () => void {
    return events.subscribe((event) => guard(() => listener(event)))
  }

  /** Called in the middle of the flush: the listener may look, but give no command. */
  function subscribePlaybackLifecycle(listener: (notice: PlaybackLifecycleNotice) => void): () => void {
    return flushes.subscribe((notice) => guard(() => listener(notice)))
  }

  /** What sounds goes on at the speed that was chosen since. */
  function renewSpeed(): void {
    if (binding) setMediumSpeed(binding.medium, speedOf(binding.kind))
  }

  return {
    attachPlaybackLease,
    detachPlaybackLease,
    getAttachedEpoch,
    cancelOwnerPlayback,
    registerPlaybackDisposer,
    issuePlaybackIntent,
    isIntentCurrent: leases.isCurrent,
    settlePlaybackIntent,
    acceptPlaybackMedia,
    releasePlaybackMedia,
    releaseMediaIfStale,
    enqueueFollowUp,
    renewSpeed,
    markPresentationProviderDeparted,
    markPresentationProviderReattached,
    subscribePlaybackTrace,
    subscribePlaybackLifecycle,
  }
}

export type PlaybackKernel = ReturnType<typeof createPlaybackKernel>
