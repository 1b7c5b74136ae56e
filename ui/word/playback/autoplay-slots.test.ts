/*
 * Checks which content plays by itself as popovers open, close and come back, with the kernel, the
 * presentations and the autoplay slots working together. `openPage` builds a separate set for each
 * test, and its helpers all act on that set. A test mounts owners, shows popovers and submits
 * content, then reads the issued intent. Where the outcome is decided at the end of a task, it
 * waits with `nextTask` first.
 */
import { expect, it } from 'vitest'
import { createAutoplaySlots } from './create-autoplay-slots'
import { createPlaybackKernel } from './create-playback-kernel'
import { createPresentations } from './create-presentations'
import { createPlaybackOwner, type PlaybackKind, type PlaybackOwner } from './playback-owner'
import type { VisibleSlot } from './presentation-gens'

/**
 * The kernel drains and flushes in microtasks. An immediate comes after all of them, including
 * those queued by other microtasks.
 */
const nextTask = () => new Promise((resolve) => setImmediate(resolve))

const word: VisibleSlot = { slot: 'primary', entryKey: 'a word', reason: 'opened' }
const wordInside: VisibleSlot = { slot: 'secondary', entryKey: 'a word inside', reason: 'opened' }

function openPage() {
  const kernel = createPlaybackKernel({
    speedOf: () => 1,
    reportError(error) {
      throw error
    },
  })
  const presentations = createPresentations(kernel)
  const autoplay = createAutoplaySlots(kernel, presentations)
  const started: string[] = []

  /** Shows popovers, and tells the showing in front. */
  function show(provider: string, visible: readonly VisibleSlot[], parent: number | null = null) {
    presentations.reconcilePresentationGens(provider, visible, parent)
    return presentations.presentationGenStore.getState().foregroundId
  }

  // The lease comes first: without one a submission stays undecided and nothing is issued.
  function mount(genId: number | null = null): PlaybackOwner {
    const owner = createPlaybackOwner()
    kernel.attachPlaybackLease(owner, null)
    presentations.registerPresentationOwner(owner, genId)
    return owner
  }

  /** Whether the content plays by itself now. */
  function plays(owner: PlaybackOwner, contentKey: string, genId: number | null = null, enabled = true) {
    const place = { owner, genId, contentKey }
    autoplay.submitAutoplay({ ...place, kind: 'word', enabled })
    // The owner is compared because a slot in a popover is shared: the intent found there may have
    // been issued to another owner.
    return autoplay.getIssuedIntent(place)?.owner === owner
  }

  function queue(owner: PlaybackOwner, contentKey: string, kind: PlaybackKind = 'sentence') {
    const start = () => started.push(contentKey)
    autoplay.submitAutoplay({ owner, genId: null, contentKey, kind, enabled: true, start })
  }

  return { kernel, presentations, autoplay, started, show, mount, plays, queue }
}

it('plays what is in front, and never later what the learner could not see when it came', () => {
  const { kernel, show, mount, plays } = openPage()
  const page = mount()
  expect(plays(page, 'before')).toBe(true)
  const pressed = kernel.issuePlaybackIntent(page, 'manual')

  const primary = show('stack', [word])
  expect(kernel.isIntentCurrent(pressed)).toBe(false)
  expect(plays(page, 'behind')).toBe(false)
  const inPrimary = mount(primary)
  expect(plays(inPrimary, 'shown', primary)).toBe(true)
  // The second owner finds the slot of `shown` already issued to the first, so the same content
  // does not play twice in one popover.
  expect(plays(mount(primary), 'shown', primary)).toBe(false)

  const secondary = show('stack', [word, wordInside])
  expect(kernel.isIntentCurrent(kernel.issuePlaybackIntent(inPrimary, 'automatic'))).toBe(true)
  expect(plays(mount(secondary), 'inside', secondary)).toBe(true)
  // The primary popover still holds a lease, but the secondary one is in front, so its new content
  // is missed.
  expect(plays(inPrimary, 'next', primary)).toBe(false)

  const restored = show('stack', [{ ...word, reason: 'restored' }])
  expect(restored).not.toBe(primary)
  expect(plays(mount(restored), 'shown', restored)).toBe(false)

  expect(show('stack', [])).toBe(null)
  // The page is in front again, yet its slot for `behind` was closed as missed when first
  // submitted, and a closed slot is not decided anew.
  expect(plays(page, 'behind')).toBe(false)
})

it('plays a word again that the page comes back to, but not a popover', () => {
  const { show, mount, plays } = openPage()
  const page = mount()
  // Moving on to `b` forgets the page's slot for `a`, so the second `a` gets a new one. A popover
  // keeps its slots, hence the false below.
  expect(['a', 'b', 'a'].map((key) => plays(page, key))).toEqual([true, true, true])
  const gen = show('stack', [word])
  const popover = mount(gen)
  expect(['a', 'b', 'a'].map((key) => plays(popover, key, gen))).toEqual([true, true, false])
})

it('waits for the end of the task when a stack of popovers leaves the page, and keeps one that comes back', async () => {
  const { presentations, show, mount, plays, autoplay } = openPage()
  const page = mount()
  const leave = presentations.enterProvider('stack')
  const gen = show('stack', [word])
  leave()
  const leaveAgain = presentations.enterProvider('stack')
  await nextTask()
  expect(presentations.presentationGenStore.getState().foregroundId).toBe(gen)

  leaveAgain()
  // False for now, but the slot has to stay undecided: had it been marked missed, the flush at the
  // end of the task could not issue it.
  expect(plays(page, 'next')).toBe(false)
  await nextTask()
  expect(autoplay.getIssuedIntent({ owner: page, genId: null, contentKey: 'next' })).not.toBe(null)
})

it('lets a sentence follow once its word turns out to be silent, unless the learner has moved on', async () => {
  const { kernel, autoplay, started, mount, plays, queue } = openPage()
  const speaker = mount()
  const reader = mount()
  plays(speaker, 'word')
  queue(reader, 'first sentence')
  // The same owner moves on, which takes its first sentence out of the queue.
  queue(reader, 'second sentence')
  await nextTask()
  // The word's automatic intent is still pending, and that holds the queue back.
  expect(started).toEqual([])
  kernel.settlePlaybackIntent(autoplay.getIssuedIntent({ owner: speaker, genId: null, contentKey: 'word' }))
  await nextTask()
  expect(started).toEqual(['second sentence'])
})
