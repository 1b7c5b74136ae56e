/*
 * Follows a request to hear a word through its possible ends: played by a button that comes later,
 * dropped for another word, or spoken by the system. The buttons and the stubbed speech write to
 * one list, so its order tells what sounded and when. The playback owner is the real one; the
 * notices and the speech API are replaced.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { attachPlaybackLease } from '@/ui/word/playback/playback-kernel'
import { createPlaybackOwner } from '@/ui/word/playback/playback-owner'
import { createWordReading, type ReadWord } from './word-reading'

/**
 * The mock factory is lifted above the imports and writes to this list, so the list has to be
 * lifted with it.
 */
const notices = vi.hoisted((): string[] => [])
vi.mock('@/ui/word/audio/scene-notices', () => ({
  showSceneNoticeOnce: (scene: string, kind: string) => notices.push(`${scene} ${kind}`),
}))

let heard: string[]
/**
 * All words share these two mocks, so their calls are counted per test and not per word.
 */
const asked = { refetch: vi.fn(async () => {}), signNow: vi.fn() }
const audio: ReadWord['audio'] = { isError: false, rateLimited: false, ...asked }
/**
 * The presentation is the id here: two calls with the same id stand for one presentation of the
 * word, whatever their audio says.
 */
const word = (id: string, more: Partial<ReadWord['audio']> = {}): ReadWord => ({
  wordId: id,
  presentation: id,
  spelling: id,
  scene: 'session',
  audio: { ...audio, ...more },
})

function button(name: string, status: 'played' | 'unavailable' = 'played'): AudioButtonHandle {
  return {
    // The name is noted before the promise settles, so a test can look at the list right after a
    // read or an attach.
    async play() {
      heard.push(name)
      return { status }
    },
  }
}

function readingOf(first: ReadWord) {
  const owner = createPlaybackOwner()
  attachPlaybackLease(owner, null)
  return createWordReading(owner, first)
}

beforeEach(() => {
  heard = []
  // An utterance needs to take event listeners, hence the EventTarget, and to keep its text, which
  // the stubbed speak reads back.
  vi.stubGlobal(
    'SpeechSynthesisUtterance',
    class extends EventTarget {
      constructor(readonly text: string) {
        super()
      }
    },
  )
  vi.stubGlobal('speechSynthesis', {
    speak: ({ text }: { readonly text: string }) => heard.push(`${text} spoken`),
    cancel() {},
  })
})

afterEach(() => {
  vi.unstubAllGlobals()
  vi.clearAllMocks()
})

it('plays a word as soon as its sound is there, and no more once another word stands in front', () => {
  const reading = readingOf(word('act'))
  // No button is attached and the audio reports no failure, so the read waits and asks for a
  // signed address instead of playing.
  reading.read()
  expect(asked.signNow).toHaveBeenCalledOnce()
  expect(heard).toEqual([])
  const removeOld = reading.attach(button('act'), word('act'))
  expect(heard).toEqual(['act'])

  // The button of the old word is still attached, but its presentation isn't the one in front, so
  // this read waits for "bee". The button of "cat" then ends that wait without a sound.
  reading.present(word('bee'))
  reading.read()
  expect(heard).toEqual(['act'])
  reading.attach(button('cat'), word('cat'))
  reading.present(word('cat'))
  // The old button goes after the new one has come. Its removal must leave the new one attached,
  // or the last read would wait instead of playing "cat".
  removeOld()
  expect(heard).toEqual(['act'])
  reading.read()
  expect(heard).toEqual(['act', 'cat'])
})

it('takes the system’s voice where there is no sound, and asks for an address that works', async () => {
  const reading = readingOf(word('act'))
  reading.read()
  // The rate limit ends the wait with speech. The error that follows finds nothing awaited, so the
  // word is spoken once and one notice is shown.
  reading.present(word('act', { rateLimited: true }))
  reading.present(word('act', { isError: true }))
  expect([heard, notices]).toEqual([['act spoken'], ['session degraded-voice']])
  reading.attach(button('act', 'unavailable'), word('act'))
  // An attached button is tried even though the audio reports an error. Its "unavailable" answer
  // leads to the refetch, which comes after an await and so has to be waited for.
  reading.read()
  await vi.waitFor(() => expect(asked.refetch).toHaveBeenCalledOnce())
})
