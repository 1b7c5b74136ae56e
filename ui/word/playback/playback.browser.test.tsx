/*
 * Mounts a word, a sentence and a popover with a linked word on one page and checks that starting
 * one silences the others. A `Player` gets its intent automatically or by a press, offers its
 * audio to the kernel and plays after the kernel has accepted it. The module-level `elements` and
 * `heard` record what sounds, and the test polls them while it presses the buttons in order, so
 * its steps build on one another.
 */
import { StrictMode, useEffect, useEffectEvent, useState } from 'react'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { PresentationProvider, PresentationSlot } from './PresentationSlot'
import { acceptPlaybackMedia, issuePlaybackIntent, releasePlaybackMedia } from './playback-kernel'
import type { PlaybackIntent, PlaybackKind } from './playback-owner'
import type { VisibleSlot } from './presentation-gens'
import { reconcilePresentationGens } from './presentations'
import { sampleSound } from './sound.fixture'
import { useAutoplaySlot } from './use-autoplay-slot'
import { usePlaybackOwner } from './use-playback-owner'
import { usePresentationProviderLifecycle } from './use-presentation-provider'

const elements = new Set<HTMLAudioElement>()
const sounding = () =>
  [...elements].filter(({ paused, ended }) => !paused && !ended).map(({ title }) => title)

/** What could be heard each time that something began to sound. */
const heard: string[] = []

function openAudio(name: string, src: string): HTMLAudioElement {
  const audio = new Audio(src)
  audio.title = name
  // Two at once would be logged as one entry such as `word and sentence`, so the exact lists below
  // fail even on a brief overlap.
  audio.addEventListener('playing', () => heard.push(sounding().join(' and ')))
  elements.add(audio)
  return audio
}

interface PlayerProps {
  readonly name: string
  readonly kind: PlaybackKind
  readonly src: string
}

function Player({ name, kind, src }: PlayerProps) {
  const { owner } = usePlaybackOwner()
  const [audio] = useState(() => openAudio(name, src))
  const intent = useAutoplaySlot({ owner, key: name, kind, enabled: true, start: play })

  function play(next: PlaybackIntent) {
    // Pausing and rewinding first makes a repeated press start from the beginning and fire
    // `playing` again.
    audio.pause()
    audio.currentTime = 0
    if (!acceptPlaybackMedia(audio, kind, () => audio.pause(), next)) return
    audio.onended = () => releasePlaybackMedia(audio, next)
    void audio.play()
  }

  const playWord = useEffectEvent(play)
  useEffect(() => {
    // The sentence starts through the `start` callback when its turn comes; without this check its
    // intent could start it here as well.
    if (kind === 'word' && intent) playWord(intent)
  }, [kind, intent])

  return (
    <button type="button" onClick={() => play(issuePlaybackIntent(owner, 'manual'))}>
      {name}
    </button>
  )
}

function Popover({ src }: { readonly src: string }) {
  usePresentationProviderLifecycle('stack')
  return (
    <PresentationProvider id="stack">
      <PresentationSlot slot="primary">
        <Player name="linked word" kind="word" src={src} />
      </PresentationSlot>
    </PresentationProvider>
  )
}

function Card() {
  // The word ends after 0.3 seconds and gives way to the sentence, whose 30 seconds leave it
  // sounding while the next button is pressed.
  const [sources] = useState(() => ({ short: sampleSound(0.3), long: sampleSound(30) }))
  // Browsers may refuse sound before a user gesture, so the players mount after the first click.
  const [isBegun, setIsBegun] = useState(false)
  const [popover, setPopover] = useState<'closed' | 'open' | 'fading'>('closed')
  function show(next: 'open' | 'fading') {
    const slots: VisibleSlot[] = next === 'open' ? [{ slot: 'primary', entryKey: 'a', reason: 'opened' }] : []
    // Emptying the slots ends the showing while the popover is still mounted in its `fading`
    // state, so the sound must stop without an unmount.
    reconcilePresentationGens('stack', slots, null)
    setPopover(next)
  }
  if (!isBegun) {
    return (
      <button type="button" onClick={() => setIsBegun(true)}>
        begin
      </button>
    )
  }
  return (
    <>
      <Player name="word" kind="word" src={sources.short} />
      <Player name="sentence" kind="sentence" src={sources.long} />
      <button type="button" onClick={() => show('open')}>
        open
      </button>
      <button type="button" onClick={() => show('fading')}>
        close
      </button>
      {popover !== 'closed' && <Popover src={sources.long} />}
    </>
  )
}

it('never lets two sound together, whoever starts', async () => {
  drawOnPage(
    <StrictMode>
      <Card />
    </StrictMode>,
  )
  const press = (name: string) => userEvent.click(page.getByRole('button', { name, exact: true }))
  await press('begin')
  await expect.poll(() => heard).toEqual(['word', 'sentence'])

  await press('word')
  await expect.poll(() => heard).toEqual(['word', 'sentence', 'word'])
  expect(sounding()).not.toContain('sentence')
  await press('sentence')
  await expect.poll(sounding).toEqual(['sentence'])

  await press('open')
  await expect.poll(sounding).toEqual(['linked word'])
  await press('close')
  await expect.poll(sounding).toEqual([])
  // Nothing is added after the popover closes: the sentence that it interrupted does not resume.
  expect(heard).toEqual(['word', 'sentence', 'word', 'sentence', 'linked word'])
})
