/*
 * Runs the sentence button in a real browser with real media playback; only the host is faked.
 * Each test draws the button with a toaster, sets `answer` for the coming requests, and follows
 * the button by its accessible name, which changes between play, pause, resume and replay.
 * Requests are counted through `host.sent`, and the audio element itself is read for position and
 * pause.
 */
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { applyUserSettingsPatch } from '@/ui/core/preferences/preferences-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { sampleSound } from '@/ui/word/playback/sound.fixture'
import { SentenceAudioButton, type SentenceAudioButtonProps } from './SentenceAudioButton'

/**
 * A function rather than a value, so that a test can change the answer between requests or hold
 * one open with a promise.
 */
let answer: () => FakeAnswer | Promise<FakeAnswer>
let host: ReturnType<typeof fakeHost>

beforeEach(() => {
  host = fakeHost(() => answer())
  vi.stubGlobal('desktop', host)
})

afterEach(() => {
  vi.unstubAllGlobals()
  toast.dismiss()
})

const sound = (seconds: number, degraded = false) => success({ audio_url: sampleSound(seconds), degraded })

const draw = (props: Partial<SentenceAudioButtonProps> = {}) =>
  drawOnPage(
    <>
      <SentenceAudioButton bookId="b" sentenceKind="example" sentenceId="1" label="例句" {...props} />
      <Toaster duration={Number.POSITIVE_INFINITY} />
    </>,
  )

/**
 * Exact matching matters, because the name for playing is contained in the names for pausing,
 * resuming and replaying.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const element = () => {
  const [audio] = document.getElementsByTagName('audio')
  if (!audio) throw new Error('no audio element')
  return audio
}
const toasts = () =>
  [...document.querySelectorAll('[data-sonner-toast]')].map(({ textContent }) => textContent)

it('asks for the sound when it is first played, pauses it and goes on from there', async () => {
  const { promise, resolve } = later<FakeAnswer>()
  answer = () => promise
  draw()
  expect(host.sent).toHaveLength(0)
  // The second click lands while the first request is still open, and must not send another; the
  // count of one below proves it.
  await userEvent.dblClick(button('播放例句'))
  await expect.element(button('播放例句')).toHaveAttribute('aria-disabled', 'true')
  resolve(sound(60, true))
  // The button is marked with `aria-disabled` while it loads and still has the focus afterwards,
  // which the Enter presses below rely on.
  await expect.element(button('暂停播放例句')).toHaveFocus()
  expect(host.sent).toHaveLength(1)
  await expect.poll(toasts).toEqual(['发音暂时使用备用声音，音质可能略有差异'])

  await expect.poll(() => element().currentTime).toBeGreaterThan(0)
  await userEvent.keyboard('{Enter}')
  await expect.element(button('继续播放例句')).toBeVisible()
  const pausedAt = element().currentTime
  await userEvent.keyboard('{Enter}')
  await expect.element(button('暂停播放例句')).toBeVisible()
  expect(element().currentTime).toBeGreaterThanOrEqual(pausedAt)
  // Jumps to just before the end of the 60-second sound, so that it finishes almost at once and
  // the button offers a replay.
  element().currentTime = 59.9
  await expect.element(button('重新播放例句')).toBeVisible()
})

it('plays by itself, and keeps its place when it is paused', async () => {
  answer = () => sound(60)
  drawOnPage(<button type="button">开始</button>)
  // A page that nobody has touched may not sound by itself.
  await userEvent.click(button('开始'))
  draw({ autoPlay: true })
  await expect.element(button('暂停播放例句')).toBeVisible()
  await expect.poll(() => element().currentTime).toBeGreaterThan(0)
  await userEvent.click(button('暂停播放例句'))
  await expect.element(button('继续播放例句')).toBeVisible()
  expect(element().currentTime).toBeGreaterThan(0)
})

it('falls silent at once when another sentence or another voice takes its place', async () => {
  answer = () => sound(60)
  draw()
  // Each step changes one thing about the request: the sentence, then the accent, then the voice.
  // Sounding before every change and once after the last gives the four requests listed at the
  // end.
  const changes = [
    () => draw({ sentenceId: '2' }),
    () => applyUserSettingsPatch({ learning: { sentence_accent: 'uk' } }),
    () => applyUserSettingsPatch({ learning: { sentence_voice: 'male-1' } }),
  ]
  for (const change of changes) {
    await userEvent.click(button('播放例句'))
    await expect.element(button('暂停播放例句')).toBeVisible()
    change()
    await expect.element(button('播放例句')).toBeEnabled()
    // The button's name alone would not prove silence, so the element is checked as well.
    expect(element().paused).toBe(true)
  }
  await userEvent.click(button('播放例句'))
  await expect.element(button('暂停播放例句')).toBeVisible()
  const asked = host.sent.map(({ endpoint }) =>
    Object.fromEntries(new URLSearchParams(endpoint.split('?')[1])),
  )
  expect(asked.map(({ sentence_id, accent, voice }) => [sentence_id, accent, voice].join(' '))).toEqual([
    '1 us female-1',
    '2 us female-1',
    '2 uk female-1',
    '2 uk male-1',
  ])
})

it('tells only who pressed that a sentence could not be played, and asks anew at the next press', async () => {
  const failures = [refusal(403, 'FORBIDDEN'), success({ audio_url: null, degraded: false })]
  // The remainder is 0 or 1, so successive requests alternate between a refusal and an answer
  // without an address, and the two presses below meet both kinds.
  answer = () => failures[host.sent.length % 2] ?? sound(60)
  draw({ autoPlay: true })
  await expect.poll(() => host.sent.length).toBe(1)
  // Waits until the automatic attempt is over; checking for toasts earlier would pass without
  // proving anything.
  await expect.element(button('播放例句')).toBeEnabled()
  expect(toasts()).toEqual([])
  for (const count of [1, 2]) {
    await userEvent.click(button('播放例句'))
    await expect.poll(() => toasts().length).toBe(count)
  }
  expect(toasts()).toContain('音频加载失败，重试一次')
  // A failure is not kept: with a good answer in place, the next press asks again and plays.
  answer = () => sound(60)
  await userEvent.click(button('播放例句'))
  await expect.element(button('暂停播放例句')).toBeVisible()
})
