import { useState } from 'react'
import { toast } from 'sonner'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent, PlaybackStart } from '@/ui/word/playback/playback-owner'
import { sampleSound } from '@/ui/word/playback/sound.fixture'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { AudioButton, type AudioButtonProps } from './AudioButton'
import { waitForAudioReady } from './audio-element'
import { WordAudioButton } from './WordAudioButton'

/** The addresses of what was heard, in order. */
let heard: string[]

const hear = ({ target }: Event) => {
  if (target instanceof HTMLAudioElement) heard.push(target.src)
}

beforeEach(() => {
  heard = []
  document.addEventListener('playing', hear, true)
})

afterEach(() => {
  document.removeEventListener('playing', hear, true)
  vi.restoreAllMocks()
  toast.dismiss()
})

/** A word that plays by itself once "出现" is pressed. */
function Word(props: AudioButtonProps) {
  const { owner } = usePlaybackOwner()
  const [intent, setIntent] = useState<PlaybackIntent | null>(null)
  const appear = (start: PlaybackStart) => () => setIntent(issuePlaybackIntent(owner, start))
  return (
    <>
      <button type="button" onClick={appear('automatic')}>
        出现
      </button>
      <AudioButton {...props} autoPlayIntent={intent} />
    </>
  )
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const isPlaying = (name: string) => () =>
  button(name).element().querySelector('[data-slot=speaker-icon]')?.getAttribute('data-playing')

it('plays by itself once, however often its address is signed, and again at each press', async () => {
  const sound = sampleSound(0.2)
  drawOnPage(<Word audioUrl={`${sound}#1`} />)
  await userEvent.click(button('出现'))
  await expect.poll(() => heard).toEqual([`${sound}#1`])
  await expect.poll(isPlaying('播放音频')).toBe('false')
  drawOnPage(<Word audioUrl={`${sound}#2`} />)
  await userEvent.click(button('播放音频'))
  await expect.poll(() => heard).toEqual([`${sound}#1`, `${sound}#2`])
  await expect.poll(isPlaying('播放音频')).toBe('false')
  await userEvent.click(button('播放音频'))
  await expect.poll(() => heard).toHaveLength(3)
})

it('is not cut off by a newly signed address, but by another word', async () => {
  const sound = sampleSound(30)
  drawOnPage(<Word audioUrl={`${sound}#1`} />)
  await userEvent.click(button('播放音频'))
  await expect.poll(isPlaying('播放音频')).toBe('true')
  drawOnPage(<Word audioUrl={`${sound}#2`} />)
  const [audio] = document.getElementsByTagName('audio')
  // The end of an earlier playing, told late.
  audio?.dispatchEvent(new Event('ended'))
  expect(isPlaying('播放音频')()).toBe('true')
  expect(audio?.paused).toBe(false)
  drawOnPage(<Word audioUrl={sampleSound(1)} />)
  expect(isPlaying('播放音频')()).toBe('false')
  expect(audio?.paused).toBe(true)
})

it('gives way to the next sound at once', async () => {
  drawOnPage(
    <>
      <WordAudioButton ariaLabel="甲" audioUrl={sampleSound(30)} />
      <WordAudioButton ariaLabel="乙" audioUrl={sampleSound(30)} />
    </>,
  )
  await userEvent.click(button('甲'))
  await expect.poll(isPlaying('甲')).toBe('true')
  await userEvent.click(button('乙'))
  await expect.poll(isPlaying('乙')).toBe('true')
  expect(isPlaying('甲')()).toBe('false')
  expect([...document.querySelectorAll('audio')].map(({ paused }) => paused)).toEqual([true, false])
})

it('is ready with the beginning of a sound alone, so that a quiet button needs no more', async () => {
  const audio = new Audio()
  audio.preload = 'metadata'
  audio.src = sampleSound(60)
  await waitForAudioReady(audio, false)
})

it('says that a sound could not be had, and plays it at the next press once it can', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const onPlaybackError = vi.fn()
  const gone = sampleSound(1)
  URL.revokeObjectURL(gone)
  const draw = (audioUrl: string) =>
    drawOnPage(
      <>
        <Word {...{ audioUrl, onPlaybackError }} playbackScene="test-load" />
        <Toaster duration={Number.POSITIVE_INFINITY} />
      </>,
    )
  draw(`${gone}?Signature=secret`)
  await expect.element(page.getByText('音频加载失败，请重试')).toBeVisible()
  await expect.element(page.getByText('当前单词的发音没能加载出来，点击发音按钮重试')).toBeVisible()
  await userEvent.click(button('播放音频失败，重新播放'))
  await expect.poll(() => onPlaybackError.mock.calls.length).toBe(2)
  await expect.element(button('播放音频失败，重新播放')).toHaveFocus()
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret')

  draw(sampleSound(30))
  await expect.element(button('播放音频')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(isPlaying('播放音频')).toBe('true')
})

it('names the key that repeats a sound whose button is still hidden', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const gone = sampleSound(1)
  URL.revokeObjectURL(gone)
  drawOnPage(
    <>
      <div inert>
        <Word audioUrl={gone} playbackScene="test-hidden" />
      </div>
      <Toaster duration={Number.POSITIVE_INFINITY} />
    </>,
  )
  await expect.element(page.getByText('当前单词的发音没能加载出来，按空格键重试')).toBeVisible()
})

it('tells once for each place that the web view let nothing sound by itself', async () => {
  const refused = new DOMException('', 'NotAllowedError')
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValue(refused)
  const onPlaybackBlocked = vi.fn()
  const draw = (key: string) =>
    drawOnPage(
      <>
        <Word key={key} audioUrl={sampleSound(1)} playbackScene="test-blocked" {...{ onPlaybackBlocked }} />
        <Toaster duration={Number.POSITIVE_INFINITY} />
      </>,
    )
  for (const [index, key] of ['甲', '乙'].entries()) {
    draw(key)
    await userEvent.click(button('出现'))
    await expect.poll(() => onPlaybackBlocked.mock.calls.length).toBe(index + 1)
  }
  await expect.element(page.getByText('当前单词未能自动播放，点发音按钮再听')).toBeVisible()
  expect(page.getByText('音频加载失败').elements()).toHaveLength(0)
})
