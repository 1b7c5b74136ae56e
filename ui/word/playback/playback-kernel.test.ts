/*
 * Runs the playback kernel against fake audio and checks what it does and in which order. A page
 * builds a kernel with a trace subscriber, and its players issue intents, offer their audio to the
 * kernel and queue follow-ups. Trace events, faults, stops and disposals all land in one shared
 * log, so a single list fixes their order across players. Fake audio changes at once but reports
 * only when told, and the kernel does part of its work at the end of a task, so the scenarios
 * choose both moments themselves.
 */
import { describe, expect, it } from 'vitest'
import { createPlaybackKernel, type FollowUpOptions } from './create-playback-kernel'
import { FakeAudio, FakeUtterance } from './media.fixture'
import {
  createPlaybackOwner,
  type PlaybackIntent,
  type PlaybackOwner,
  type PlaybackStart,
} from './playback-owner'

/** Microtasks run before it. */
const nextTask = () => new Promise((resolve) => setImmediate(resolve))

/** A page whose players write down what happens to them, each with an audio element of its own. */
function openPage() {
  const log: string[] = []
  const names = new Map<PlaybackOwner, string>()
  const speeds = { word: 0.75, sentence: 1.25 }
  const kernel = createPlaybackKernel({
    speedOf: (kind) => speeds[kind],
    reportError: (error) => log.push(`fault: ${error instanceof Error ? error.message : error}`),
  })
  kernel.subscribePlaybackTrace((event) => {
    // Settled and sounding events carry their owner only inside the intent, and lifecycleFlushed
    // has none, so that entry is logged without a name.
    const owner = 'owner' in event ? event.owner : 'intent' in event ? event.intent.owner : undefined
    const why = 'why' in event ? ` (${event.why})` : ''
    log.push(`${owner ? `${names.get(owner)} ` : ''}${event.kind}${why}`)
  })

  function player(name: string) {
    const owner = createPlaybackOwner()
    const audio = new FakeAudio()
    names.set(owner, name)
    // The name is set first because attaching is traced at once and the trace looks the name up.
    kernel.attachPlaybackLease(owner, null)
    const stopAndReset = () => {
      log.push(`${name} stops`)
      audio.pause()
    }
    function play(intent: PlaybackIntent): boolean {
      // The kernel decides before anything sounds: a refused intent leaves the audio paused. Both
      // players register as 'word', so either one's audio gets speed 0.75.
      const isAccepted = kernel.acceptPlaybackMedia(audio, 'word', stopAndReset, intent)
      if (isAccepted) audio.play()
      return isAccepted
    }
    return {
      owner,
      audio,
      play,
      stopAndReset,
      issue: (start: PlaybackStart, presentationGen?: number) =>
        kernel.issuePlaybackIntent(owner, start, { presentationGen }),
      // Issues, plays and tells in one go, so the kernel has heard 'playing' before this returns.
      // Plain play leaves that event untold, which is why follow-ups started by default log no
      // 'sounding' until a test calls tell.
      sound(start: PlaybackStart, presentationGen?: number) {
        const intent = this.issue(start, presentationGen)
        play(intent)
        audio.tell()
        return intent
      },
      follow: (options: FollowUpOptions = {}, start: (intent: PlaybackIntent) => void = play) =>
        kernel.enqueueFollowUp(owner, start, options),
    }
  }

  /** What happened since the last look, the rest of the task included. */
  async function happened(): Promise<string[]> {
    await nextTask()
    // Emptying the log makes each call report only what came since the previous one.
    return log.splice(0)
  }

  return { kernel, player, speeds, happened, log }
}

type Page = ReturnType<typeof openPage>

function twoPlayers() {
  const page = openPage()
  const word = page.player('word')
  const sentence = page.player('sentence')
  // Drops the two leaseAttached entries, so expected lists begin with the scenario itself.
  page.log.length = 0
  return { ...page, word, sentence }
}

type Scene = ReturnType<typeof twoPlayers>

describe('order of events', () => {
  // Each row holds a rule, the act and the full expected log. Acts push marks such as 'loads' to
  // show on which side of a command an event falls.
  const orders: [string, (scene: Scene) => unknown, string[]][] = [
    [
      'a press lets another word sound on until the new medium is there',
      ({ word, sentence, log }) => {
        word.sound('manual')
        // Issuing already cancels the word's intent, but its audio stops only when play offers the
        // sentence's medium, hence 'loads' before 'word stops'.
        const intent = sentence.issue('manual')
        log.push('loads')
        sentence.play(intent)
        sentence.audio.tell()
      },
      ['word sounding', 'word cancelled (superseded)', 'loads', 'word stops', 'sentence sounding'],
    ],
    [
      'a press stops what followed a word at once',
      async ({ word, sentence, log }) => {
        sentence.follow()
        await nextTask()
        sentence.audio.tell()
        word.issue('manual')
        log.push('loads')
      },
      [
        'sentence queued',
        'sentence followUpIssued',
        'sentence sounding',
        'sentence stops',
        'sentence dequeued (superseded)',
        'loads',
      ],
    ],
    [
      'a sentence follows once the word has ended',
      async ({ word, sentence, log }) => {
        word.sound('automatic')
        sentence.follow()
        await nextTask()
        log.push('ends')
        // Queues 'pause' and then 'ended'; the sentence stays queued until tell delivers them.
        word.audio.end()
        word.audio.tell()
      },
      ['word sounding', 'sentence queued', 'ends', 'sentence followUpIssued'],
    ],
    [
      'an owner that moves under another parent ends all it had, then begins anew',
      async ({ kernel, word, sentence, log }) => {
        sentence.follow()
        await nextTask()
        kernel.registerPlaybackDisposer(sentence.owner, () => log.push('disposes'))
        log.length = 0
        kernel.detachPlaybackLease(sentence.owner)
        // The first lease had no parent, so coming back under the word's owner opens a new lease
        // instead of keeping the old one.
        kernel.attachPlaybackLease(sentence.owner, word.owner)
      },
      [
        'sentence stops',
        'disposes',
        'sentence leaseRetired (rebound)',
        'sentence cancelled (rebound)',
        'sentence dequeued (rebound)',
        'sentence leaseAttached',
        'lifecycleFlushed',
      ],
    ],
    [
      'an owner that leaves ends all it had, and only then others may follow',
      ({ kernel, word, sentence, log }) => {
        word.sound('manual')
        kernel.registerPlaybackDisposer(word.owner, () => log.push('disposes'))
        // Detaching only marks the owner as leaving. The sentence is therefore queued before the
        // word stops, and it is issued only after the flush.
        kernel.detachPlaybackLease(word.owner)
        sentence.follow()
      },
      [
        'word sounding',
        'sentence queued',
        'word stops',
        'disposes',
        'word leaseRetired (departed)',
        'word cancelled (departed)',
        'lifecycleFlushed',
        'sentence followUpIssued',
      ],
    ],
    [
      'an owner that leaves and comes back within a task sounds on',
      ({ kernel, word }) => {
        word.sound('manual')
        kernel.detachPlaybackLease(word.owner)
        // The same parent as before, within the same task, so the lease, its intent and the sound
        // survive.
        kernel.attachPlaybackLease(word.owner, null)
      },
      ['word sounding', 'lifecycleFlushed'],
    ],
    [
      'a word of the same presentation comes before the sentence that is about to start',
      async ({ kernel, word, sentence, log }) => {
        // The start does nothing, so the follow-up is issued but has no medium yet; only in that
        // state can a word still push it back into the queue.
        sentence.follow({ presentationGen: 3 }, () => {})
        await nextTask()
        log.length = 0
        // Presentation 4 leaves the sentence of presentation 3 alone. The next issue, for 3,
        // supersedes this one and requeues the sentence, and settling it lets the sentence be
        // issued again.
        word.issue('automatic', 4)
        log.push('another presentation')
        kernel.settlePlaybackIntent(word.issue('automatic', 3))
      },
      [
        'another presentation',
        'word cancelled (superseded)',
        'sentence followUpRequeued',
        'word settled',
        'sentence followUpIssued',
      ],
    ],
    [
      'a start that fails leaves the queue',
      ({ sentence }) => {
        sentence.follow({}, () => {
          throw new Error('no sound card')
        })
      },
      ['sentence queued', 'sentence dequeued (cancel)', 'fault: no sound card', 'sentence followUpIssued'],
    ],
    [
      'a new sentence of an owner takes the place of its last; the same one stays',
      async ({ sentence }) => {
        const cancel = sentence.follow({ contentKey: 'first' })
        await nextTask()
        expect(sentence.follow({ contentKey: 'first' })).toBe(cancel)
        // The trailing call cancels the second sentence in the same task, so it is dequeued
        // without ever being issued.
        sentence.follow({ contentKey: 'second' }, () => {})()
      },
      [
        'sentence queued',
        'sentence followUpIssued',
        'sentence stops',
        'sentence dequeued (replaced)',
        'sentence queued',
        'sentence dequeued (cancel)',
      ],
    ],
  ]

  it.each(orders)('%s', async (_rule, act, expected) => {
    const scene = twoPlayers()
    await act(scene)
    expect(await scene.happened()).toEqual(expected)
  })
})

describe('what keeps a sentence waiting', () => {
  // Reads and empties the log, so a second call in a test asks only about the time since the
  // first.
  const hasStarted = async ({ happened }: Page) => (await happened()).includes('sentence followUpIssued')

  it('the word whose speaker is pressed while it sounds, though its element tells of the stop later', async () => {
    const scene = twoPlayers()
    const { word, sentence } = scene
    word.sound('manual')
    sentence.follow()
    // The pause is still untold when the word plays again. Once told, it finds the audio running
    // and is ignored, so the word stays busy.
    word.audio.pause()
    word.sound('manual')
    sentence.follow()
    expect(await hasStarted(scene)).toBe(false)
    word.audio.end()
    // The same race with an ending: 'pause' and 'ended' arrive after play has cleared both flags,
    // so neither counts.
    word.play(word.issue('manual'))
    word.audio.tell()
    sentence.follow()
    expect(await hasStarted(scene)).toBe(false)
    word.audio.end()
    word.audio.tell()
    expect(await hasStarted(scene)).toBe(true)
  })

  it('a word that was interrupted and sounds again, which counts as heard only once', async () => {
    const scene = twoPlayers()
    const { word, sentence, happened } = scene
    word.sound('manual')
    word.audio.pause()
    word.audio.tell()
    word.audio.play()
    word.audio.tell()
    sentence.follow()
    expect(await happened()).toEqual(['word sounding', 'sentence queued'])
  })

  it('the system voice, until it is released', async () => {
    const scene = twoPlayers()
    const { kernel, word, sentence } = scene
    const utterance = new FakeUtterance()
    const intent = word.issue('manual')
    expect(kernel.acceptPlaybackMedia(utterance, 'sentence', () => {}, intent)).toBe(true)
    expect(utterance.rate).toBe(1.25)
    utterance.dispatchEvent(new Event('start'))
    // Nobody listens for an utterance's end, so the voice keeps blocking until
    // releasePlaybackMedia.
    utterance.dispatchEvent(new Event('end'))
    sentence.follow()
    expect(await hasStarted(scene)).toBe(false)
    kernel.releasePlaybackMedia(utterance, intent)
    expect(await hasStarted(scene)).toBe(true)
  })

  it('an automatic word, until it turns out to be silent; then only its own presentation goes on', async () => {
    const scene = twoPlayers()
    const { kernel, word, sentence } = scene
    const intent = word.issue('automatic', 1)
    sentence.follow({ presentationGen: 2 })
    expect(await hasStarted(scene)).toBe(false)
    // Settling frees only presentation 1; the sentence of presentation 2 waits on until the word's
    // intent is cancelled.
    kernel.settlePlaybackIntent(intent)
    expect(await hasStarted(scene)).toBe(false)
    kernel.cancelOwnerPlayback(word.owner)
    sentence.follow({ presentationGen: 2, contentKey: 'next' })
    expect(await hasStarted(scene)).toBe(true)
  })
})

it('goes on at another speed as soon as the learner chooses one', () => {
  const { kernel, word, speeds } = twoPlayers()
  word.sound('manual')
  speeds.word = 0.5
  // The kernel asks speedOf again and sets the rate on the medium already bound, without a new
  // intent.
  kernel.renewSpeed()
  expect(word.audio.playbackRate).toBe(0.5)
})

describe('who is refused', () => {
  it('whoever is not on the page, has a newer intent, or lost its place while the last medium stopped', async () => {
    const { kernel, word, sentence } = twoPlayers()
    const older = word.issue('automatic')
    const newer = word.issue('automatic')
    expect(word.play(older)).toBe(false)
    expect(word.play(newer)).toBe(true)
    // A real element resets playbackRate to defaultPlaybackRate when it loads, so both must carry
    // the speed.
    expect(word.audio).toMatchObject({ playbackRate: 0.75, defaultPlaybackRate: 0.75, preservesPitch: true })
    expect(kernel.releaseMediaIfStale(word.audio, older)).toBe(true)
    expect(kernel.releaseMediaIfStale(word.audio, newer)).toBe(false)

    // Accepting the sentence's medium stops the word's first, and this stop cancels the sentence's
    // own intent. The kernel has to look again after stopping, or it would bind a medium for an
    // ended intent.
    kernel.acceptPlaybackMedia(word.audio, 'word', () => kernel.cancelOwnerPlayback(sentence.owner), newer)
    expect(sentence.play(sentence.issue('automatic'))).toBe(false)

    kernel.detachPlaybackLease(word.owner)
    // An owner that is leaving gets an intent with zeros, which matches no real one, since epochs
    // and generations start at 1.
    expect(word.issue('manual')).toMatchObject({ epoch: 0, generation: 0 })
    await nextTask()
    expect(word.play(word.issue('manual'))).toBe(false)
  })

  it('a sentence that is not admitted, or that gives commands when asked', async () => {
    const { word, sentence, happened } = twoPlayers()
    word.follow({ admit: () => false })
    // Issuing from inside admit is reported as a fault and the sentence is rejected, though an
    // intent of epoch 0 would make admit answer true.
    sentence.follow({ admit: () => sentence.issue('manual').epoch === 0 })
    expect(await happened()).toEqual([
      'word queued',
      'sentence queued',
      'fault: playback kernel command rejected while running',
      'word dequeued (rejected)',
      'sentence dequeued (rejected)',
    ])
  })
})
