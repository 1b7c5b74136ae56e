/*
 * Checks how the current word gets its sound along three paths: played without a button, through
 * `PhoneticAudioPlayer`, and through the `useCurrentWordAudio` hook. A fake host answers each
 * request from `answers`, by the word id in its endpoint. `play` on media elements and the
 * system's speech are replaced by functions that write into `heard`, so the order and number of
 * sounds can be compared without anything being audible. The hook tests render a tiny component
 * that copies the latest result into `sounding`, and two of them move fake time forward.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { attachPlaybackLease } from '@/ui/word/playback/playback-kernel'
import { createPlaybackOwner } from '@/ui/word/playback/playback-owner'
import { sampleSound } from '@/ui/word/playback/sound.fixture'
import { PhoneticAudioPlayer, type PhoneticAudioPlayerHandle } from './PhoneticAudioPlayer'
import { playCurrentWordNow } from './play-current-word'
import { type AskedWordAudio, type CurrentWordAudio, useCurrentWordAudio } from './use-current-word-audio'

/** What was to be heard: addresses, and what the system's voice says. */
let heard: string[]
/**
 * Keyed by word id. A promise as the value holds the request open until the test resolves it; a
 * word without an entry is refused with 404.
 */
let answers: Record<string, FakeAnswer | Promise<FakeAnswer>>
let host: ReturnType<typeof fakeHost>
let client: QueryClient

beforeEach(() => {
  heard = []
  answers = {}
  host = fakeHost(({ endpoint }) => {
    const word = Object.keys(answers).find((id) => endpoint.includes(`/${id}/`))
    return (word && answers[word]) || refusal(404, 'NOT_FOUND')
  })
  // Without retries a refusal reaches the code at once, and `always` lets queries run even if the
  // browser believes it is offline.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })
  vi.stubGlobal('desktop', host)
  vi.stubGlobal('speechSynthesis', {
    speak: ({ text, lang }: SpeechSynthesisUtterance) => heard.push(`${text} (${lang})`),
    cancel() {},
  })
  // Has to be a `function`, since an arrow function would not receive the element as `this`.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    heard.push(this.src)
  })
})

afterEach(() => {
  // Some tests switch to fake timers; left on, they would stall the polling in the next one.
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  toast.dismiss()
})

const draw = (content: ReactNode) =>
  drawOnPage(<QueryClientProvider client={client}>{content}</QueryClientProvider>)
const sound = (audio_url: string | null) => success({ audio_url, degraded: false })

it('plays a word without a button, in the system’s voice where it has no sound, and only the last one', async () => {
  const owner = createPlaybackOwner()
  attachPlaybackLease(owner, null)
  const play = (bookId: string | null, wordId: string) =>
    playCurrentWordNow({ queryClient: client, bookId, wordId, spelling: wordId, owner })
  const address = sampleSound(1)
  const slow = later<FakeAnswer>()
  answers = { act: sound(address), mute: sound(null), slow: slow.promise }

  play(null, 'act')
  // Without a book there is nothing to request, so the voice speaks within the call itself and no
  // polling is needed.
  expect(heard).toEqual(['act (en-US)'])
  for (const [wordId, expected] of [
    ['act', address],
    ['mute', 'mute (en-US)'],
    ['unknown', 'unknown (en-US)'],
  ] as const) {
    play('b', wordId)
    await expect.poll(() => heard.at(-1)).toBe(expected)
  }
  play('b', 'slow')
  play('b', 'act')
  // One word without a book, three from the loop and this last `act` make five; `slow` was
  // overtaken before its answer came.
  await expect.poll(() => heard).toHaveLength(5)
  slow.resolve(sound(sampleSound(1)))
  // The late answer has to be fully handled first, otherwise the count below could pass too early.
  await expect.poll(() => client.isFetching()).toBe(0)
  expect(heard).toHaveLength(5)
})

// Four words are played, and only `limited` and `unknown` may leave a message. `slow` is refused
// with 403 after `act` has taken its place, so its failure is nobody's concern any more.
it('tells one failure of a word in a text, and none of a word that was left for another', async () => {
  const player: { current: PhoneticAudioPlayerHandle | null } = { current: null }
  draw(
    <>
      <PhoneticAudioPlayer ref={player} />
      <Toaster duration={Number.POSITIVE_INFINITY} />
    </>,
  )
  const slow = later<FakeAnswer>()
  const address = sampleSound(1)
  answers = { act: sound(address), slow: slow.promise, limited: refusal(429, 'TOO_MANY_REQUESTS') }
  player.current?.play('slow')
  player.current?.play('act')
  await expect.poll(() => heard).toEqual([address])
  slow.resolve(refusal(403, 'FORBIDDEN'))
  await expect.poll(() => client.isFetching()).toBe(0)
  player.current?.play('limited')
  await expect.element(page.getByText('发音暂时受限，稍后重试')).toBeVisible()
  player.current?.play('unknown')
  await expect.element(page.getByText('这个词暂无发音')).toBeVisible()
  // The toasts never expire here, so a message for `slow` would still be on the page and make this
  // three.
  expect(document.querySelectorAll('[data-sonner-toast]')).toHaveLength(2)
})

/**
 * `Expires` is in whole seconds since the epoch: with `validMs` of 600_000 it lies 600 seconds
 * ahead. `Date.now()` follows the fake clock, so an address signed later in a test expires later
 * too.
 */
const signed = (address: string, validMs: number) =>
  `https://sounds.invalid/${address}?Expires=${Math.round((Date.now() + validMs) / 1000)}`

let sounding: CurrentWordAudio
/**
 * Latches: one render without an address keeps it true, which reveals a gap that a look at the
 * final value would miss. It outlives a test, so it is reset before use.
 */
let isInterrupted = false

function Word(asked: AskedWordAudio) {
  sounding = useCurrentWordAudio(asked)
  isInterrupted ||= sounding.audioUrl === null
  return null
}

const show = (asked: AskedWordAudio) => draw(<Word {...asked} />)

it('uses the address that came with the word until it runs out, then asks for another', async () => {
  vi.useFakeTimers()
  const embedded = signed('embedded', 600_000)
  const renewed = signed('renewed', 3_600_000)
  answers = { act: sound(renewed) }
  isInterrupted = false
  show({ wordId: 'act', bookId: 'b', embeddedAudioUrl: embedded })
  // The embedded address lasts 600 s. It is still used at 530 s without any request, and by 550 s
  // the renewed one has replaced it, so the change comes before the old one expires.
  await vi.advanceTimersByTimeAsync(530_000)
  expect(sounding.audioUrl).toBe(embedded)
  expect(host.sent).toHaveLength(0)
  await vi.advanceTimersByTimeAsync(20_000)
  expect(sounding.audioUrl).toBe(renewed)
  answers = { act: sound(signed('again', 7_200_000)) }
  // This brings the clock to 3550 s, 50 s before the renewed address expires at 3600 s, and the
  // next one must already be there.
  await vi.advanceTimersByTimeAsync(3_000_000)
  expect(sounding.audioUrl).toContain('again')
  expect(isInterrupted).toBe(false)
})

// A missing book, an answer without an address and a 404 all count as errors; a 429 is reported as
// `rateLimited` instead, with `isError` false.
it('says why there is no sound', async () => {
  answers = { mute: sound(null), limited: refusal(429, 'TOO_MANY_REQUESTS') }
  const cases: readonly (readonly [AskedWordAudio, Partial<CurrentWordAudio>])[] = [
    [
      { wordId: 'act', bookId: null },
      { isError: true, rateLimited: false },
    ],
    [
      { wordId: 'mute', bookId: 'b' },
      { isError: true, rateLimited: false },
    ],
    [
      { wordId: 'unknown', bookId: 'b' },
      { isError: true, rateLimited: false },
    ],
    [
      { wordId: 'limited', bookId: 'b' },
      { isError: false, rateLimited: true },
    ],
  ]
  for (const [asked, expected] of cases) {
    // Draws nothing in between, so that each case begins with a freshly mounted hook.
    draw(null)
    show(asked)
    await expect.poll(() => sounding).toMatchObject({ ...expected, audioUrl: null })
  }
})

// The first word is asked for at once. `add` and `aim` each follow a word shown for only 300 ms
// and are held back: `aim` has no address after 900 ms, but has one after 1100 ms. `air` comes
// after that longer stay and is again served within 100 ms.
it('asks for no sound of words that the learner only passes by, unless it is to be played', async () => {
  vi.useFakeTimers()
  answers = { act: sound('a'), add: sound('b'), aim: sound('c'), air: sound('d') }
  const pass = async (wordId: string, ms: number) => {
    show({ wordId, bookId: 'b' })
    await vi.advanceTimersByTimeAsync(ms)
    return sounding.audioUrl
  }
  expect(await pass('act', 300)).toBe('a')
  expect(await pass('add', 300)).toBeNull()
  expect(await pass('aim', 900)).toBeNull()
  expect(await pass('aim', 200)).toBe('c')
  // Just `act` and `aim` were requested; `add` was left before its turn came.
  expect(host.sent).toHaveLength(2)
  expect(await pass('air', 100)).toBe('d')
  expect(await pass('add', 100)).toBeNull()
  // Asking for the sound now ends the wait: the same word had no address before this call and has
  // one within the next 100 ms.
  sounding.signNow()
  expect(await pass('add', 100)).toBe('b')
})
