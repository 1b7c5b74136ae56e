/*
 * Turns submissions of content into at most one automatic start per slot. A submission finds or
 * opens its slot; if the content is in front, a word gets its intent at once, while a sentence
 * goes into the kernel's queue. From then on the kernel's trace events move the slot along,
 * matched by intent or by token. Submissions are remembered by owner, so that undecided slots can
 * be tried again when a lease is attached or the lifecycle is flushed.
 */
import { createStore } from 'zustand'
import type { PlaybackKernel } from './create-playback-kernel'
import type { Presentations } from './create-presentations'
import type { FollowUpToken, PlaybackEvent } from './playback-events'
import type { PlaybackIntent, PlaybackKind, PlaybackOwner } from './playback-owner'
import { hasGen } from './presentation-gens'

/** Which content an owner shows, and where. */
export interface AutoplayPlace {
  readonly owner: PlaybackOwner
  /** The showing of a popover; null on the page itself. */
  readonly genId: number | null
  readonly contentKey: string
}

export interface AutoplaySubmission extends AutoplayPlace {
  readonly kind: PlaybackKind
  readonly enabled: boolean
  /** Plays a sentence once its turn has come. */
  readonly start?: ((intent: PlaybackIntent) => void) | undefined
  /** Receives what takes the queued sentence back. */
  readonly onQueued?: ((cancel: () => void) => void) | undefined
}

/**
 * A word goes from `undecided` to `issued`, a sentence by way of `queued`, and an issued sentence
 * may be put back in the queue. The other states are final: nothing leads out of them.
 */
type SlotState =
  | { readonly kind: 'undecided' }
  | { readonly kind: 'queued' }
  | { readonly kind: 'issued'; readonly intent: PlaybackIntent }
  | { readonly kind: 'consumed' | 'superseded' | 'settled' }
  | { readonly kind: 'missed'; readonly reason: 'restored' | 'background' }

interface AutoplaySlot extends AutoplayPlace {
  /** The owner for which it was last decided. */
  owner: PlaybackOwner
  kind: PlaybackKind
  state: SlotState
  /** Of the owner's lease, once something was asked for in its name. */
  epoch: number | null
  /**
   * Set when the kernel reports the sentence as queued; later events about that queue entry find
   * the slot by it.
   */
  token: FollowUpToken | null
  cancel: (() => void) | null
}

const isOpen = ({ kind }: SlotState) => kind === 'undecided' || kind === 'queued' || kind === 'issued'

/** Decides once for each content whether it plays by itself: only where the learner looks, and only when new. */
export function createAutoplaySlots(
  kernel: PlaybackKernel,
  { presentationGenStore, isInTransition }: Presentations,
) {
  /** All that show the same content in one popover share its slot. */
  const slotsOfGens = new Map<number, Map<string, AutoplaySlot>>()
  /** On the page an owner remembers only the content that it shows. */
  const slotsOfPage = new WeakMap<PlaybackOwner, AutoplaySlot>()
  /** Those that something may still happen to. */
  const openSlots = new Set<AutoplaySlot>()
  /** What each owner on the page asked for last. */
  const submissions = new Map<PlaybackOwner, AutoplaySubmission>()
  /** Counts the changes of all slots, for those who look at one. */
  const autoplayRevision = createStore<number>()(() => 0)

  // On the page, a slot that holds other content counts as not found, and `openSlot` then replaces
  // it.
  function findSlot({ owner, genId, contentKey }: AutoplayPlace): AutoplaySlot | undefined {
    if (genId !== null) return slotsOfGens.get(genId)?.get(contentKey)
    const slot = slotsOfPage.get(owner)
    return slot?.contentKey === contentKey ? slot : undefined
  }

  function openSlot({ owner, genId, contentKey, kind }: AutoplaySubmission): AutoplaySlot {
    const slot: AutoplaySlot = {
      owner,
      genId,
      contentKey,
      kind,
      state: { kind: 'undecided' },
      epoch: null,
      token: null,
      cancel: null,
    }
    if (genId === null) {
      slotsOfPage.set(owner, slot)
    } else {
      const slotsOfGen = slotsOfGens.get(genId) ?? new Map()
      slotsOfGens.set(genId, slotsOfGen.set(contentKey, slot))
    }
    openSlots.add(slot)
    return slot
  }

  // Events may concern an intent or token that no open slot holds, such as a manual press, so a
  // missing slot is simply passed over. The slot is changed in place; raising the revision is what
  // tells the readers.
  function change(slot: AutoplaySlot | undefined, state: SlotState): void {
    if (!slot) return
    slot.state = state
    if (!isOpen(state)) openSlots.delete(slot)
    autoplayRevision.setState((revision) => revision + 1)
  }

  function isInFront({ genId }: AutoplayPlace): boolean {
    // With no popover in front both sides are null, which means the page.
    return presentationGenStore.getState().foregroundId === genId
  }

  // May run many times for one submission, since it acts on an undecided slot alone. A missing
  // lease, a vanished popover or a transition leaves the slot undecided for a later try.
  function decideAutoplaySlot(submission: AutoplaySubmission): void {
    const { owner, genId, contentKey, kind, enabled, start, onQueued } = submission
    const slot = findSlot(submission) ?? openSlot(submission)
    if (slot.state.kind !== 'undecided') return
    // Several owners may share an undecided slot; the one that is being decided for now takes it
    // over.
    slot.owner = owner
    slot.kind = kind
    const gen = presentationGenStore.getState().gens.find(({ id }) => id === genId)
    const isGone = kernel.getAttachedEpoch(owner) === null || (genId !== null && !gen)
    if (isGone || isInTransition()) return

    // The order matters. Content behind a popover is missed for good even while disabled, whereas
    // disabled content in front stays undecided and can still play when it is submitted again as
    // enabled.
    if (!isInFront(submission)) change(slot, { kind: 'missed', reason: 'background' })
    else if (gen?.reason === 'restored') change(slot, { kind: 'missed', reason: 'restored' })
    else if (!enabled) return
    else if (kind === 'word') {
      const intent = kernel.issuePlaybackIntent(owner, 'automatic', { presentationGen: gen?.id })
      slot.epoch = intent.epoch
      change(slot, { kind: 'issued', intent })
    } else if (start) {
      // The kernel's answer to this makes the slot `queued`.
      const cancel = kernel.enqueueFollowUp(owner, start, {
        contentKey,
        presentationGen: gen?.id,
        admit: () => isStillWanted(submission),
      })
      slot.cancel = cancel
      onQueued?.(cancel)
    }
  }

  // Asked by the kernel just before a queued sentence starts. By then the owner may have moved on
  // or left, or another popover may have come in front of its own.
  function isStillWanted({ owner, genId, contentKey }: AutoplayPlace): boolean {
    const latest = submissions.get(owner)
    const isSame = latest?.genId === genId && latest.contentKey === contentKey
    return isSame && kernel.getAttachedEpoch(owner) !== null && (genId === null || isInFront(latest))
  }

  /** The owner moves on to other content. */
  function leave(previous: AutoplaySubmission): void {
    const { owner, genId } = previous
    const slot = findSlot(previous)
    // In a popover the slot may have passed to another owner, whose sound must not be taken back
    // here.
    if (slot?.owner === owner) {
      // Settling tells the kernel not to wait for this word any longer, so that queued sentences
      // may follow.
      if (slot.kind === 'word' && slot.state.kind === 'issued') kernel.settlePlaybackIntent(slot.state.intent)
      slot.cancel?.()
      slot.cancel = null
    }
    if (!slot || genId !== null) return
    // Forgetting the slot lets content play again when the page returns to it: `a`, `b`, `a` gives
    // three starts. In a popover the slot remains, and the second `a` stays silent.
    slotsOfPage.delete(owner)
    openSlots.delete(slot)
  }

  function submitAutoplay(submission: AutoplaySubmission): void {
    const { owner, genId, contentKey } = submission
    const previous = submissions.get(owner)
    const isSame = previous?.genId === genId && previous.contentKey === contentKey
    if (previous && !isSame) leave(previous)
    // Must come before the decision: the kernel announces `queued` before `enqueueFollowUp`
    // returns, and `noteQueued` finds the slot through this map.
    submissions.set(owner, submission)
    decideAutoplaySlot(submission)
  }

  /** The automatic intent for this content, until it is heard; it may be another owner's. */
  function getIssuedIntent(place: AutoplayPlace): PlaybackIntent | null {
    const state = findSlot(place)?.state
    return state?.kind === 'issued' ? state.intent : null
  }

  function findOpen(isMeant: (slot: AutoplaySlot) => boolean): AutoplaySlot | undefined {
    return [...openSlots].find(isMeant)
  }

  // The event names the owner but not the content, so the slot is the one of the owner's latest
  // submission, provided it is a sentence still undecided.
  function noteQueued(owner: PlaybackOwner, epoch: number, token: FollowUpToken): void {
    const latest = submissions.get(owner)
    const slot = latest && findSlot(latest)
    const isAwaited = slot?.kind === 'sentence' && slot.owner === owner && slot.state.kind === 'undecided'
    if (!isAwaited) return
    slot.token = token
    slot.epoch = epoch
    change(slot, { kind: 'queued' })
  }

  function closeSlotsOf(owner: PlaybackOwner, epoch: number): void {
    for (const slot of [...openSlots]) {
      // A slot without an epoch closes with whichever lease of its owner ends. One issued under
      // epoch 2 is untouched when epoch 1 is retired.
      if (slot.owner === owner && (slot.epoch ?? epoch) === epoch) change(slot, { kind: 'superseded' })
    }
  }

  const withIntent = (intent: PlaybackIntent) =>
    findOpen(({ state }) => state.kind === 'issued' && state.intent === intent)
  const withToken = (token: FollowUpToken) => findOpen((slot) => slot.token === token)

  function handleAutoplayTraceEvent(event: PlaybackEvent): void {
    switch (event.kind) {
      case 'sounding':
        change(withIntent(event.intent), { kind: 'consumed' })
        break
      case 'settled':
        change(withIntent(event.intent), { kind: 'settled' })
        break
      case 'cancelled':
        change(withIntent(event.intent), { kind: 'superseded' })
        break
      case 'queued':
        noteQueued(event.owner, event.epoch, event.token)
        break
      // The kernel calls the sentence's `start` before it sends this event, so during that call
      // the slot still reads as queued.
      case 'followUpIssued':
        change(withToken(event.token), { kind: 'issued', intent: event.intent })
        break
      case 'followUpRequeued':
        change(withToken(event.token), { kind: 'queued' })
        break
      case 'dequeued':
        change(withToken(event.token), { kind: 'superseded' })
        break
      case 'leaseRetired':
        closeSlotsOf(event.owner, event.epoch)
        // An owner that is merely rebound keeps its submission, because a new lease follows in the
        // same command.
        if (event.why === 'departed') submissions.delete(event.owner)
        break
      case 'leaseAttached':
      case 'lifecycleFlushed':
        // Goes over a copy, since deciding calls into the kernel, whose events may change the map
        // meanwhile.
        for (const submission of [...submissions.values()]) decideAutoplaySlot(submission)
    }
  }
  kernel.subscribePlaybackTrace(handleAutoplayTraceEvent)
  presentationGenStore.subscribe(({ gens }) => {
    // A popover's memory of what has played ends with its showing; the next showing has another id
    // and starts with no slots.
    for (const id of [...slotsOfGens.keys()]) if (!hasGen(gens, id)) slotsOfGens.delete(id)
  })

  return { submitAutoplay, getIssuedIntent, autoplayRevision }
}
