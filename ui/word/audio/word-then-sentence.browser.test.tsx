/*
 * Checks in a browser page that the sounds of a word card take turns: the word first, then its
 * example, which falls silent when the word is pressed again. Listeners on the document write what
 * starts and stops into the shared `events`, and the tests poll that list until it has the
 * expected order. The setup empties the list, gives the page a host that answers with the
 * example's sound and clicks once, all before a card is drawn.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleSound } from '@/ui/word/playback/sound.fixture'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { SentenceAudioButton } from './SentenceAudioButton'
import { WordAudioButton } from './WordAudioButton'

/** What sounds and what falls silent, in order. */
let events: string[]

const note = ({ type, target }: Event) => {
  if (target instanceof HTMLAudioElement) events.push(`${target.ariaLabel} ${type}`)
}

beforeEach(async () => {
  events = []
  vi.stubGlobal(
    'desktop',
    fakeHost(() => success({ audio_url: sampleSound(30), degraded: false })),
  )
  // Media events don't bubble, so the document hears them only in the capturing phase.
  for (const type of ['playing', 'pause']) document.addEventListener(type, note, true)
  drawOnPage(<button type="button">开始</button>)
  // A page that nobody has touched may not sound by itself.
  await userEvent.click(page.getByRole('button', { name: '开始' }))
})

afterEach(() => {
  for (const type of ['playing', 'pause']) document.removeEventListener(type, note, true)
  vi.unstubAllGlobals()
})

function Card({ audioUrl }: { readonly audioUrl: string }) {
  const { owner } = usePlaybackOwner()
  const autoPlayIntent = useAutoplaySlot({ owner, key: audioUrl, enabled: true })
  return (
    <>
      <WordAudioButton ariaLabel="单词" autoPlay {...{ audioUrl, autoPlayIntent }} />
      <SentenceAudioButton bookId="b" sentenceKind="example" sentenceId="1" label="例句" autoPlay />
    </>
  )
}

it('plays the word, then its example, until the word is pressed again', async () => {
  drawOnPage(<Card audioUrl={sampleSound(0.5)} />)
  await expect.poll(() => events).toEqual(['词条音频 playing', '词条音频 pause', '例句音频 playing'])
  await userEvent.click(page.getByRole('button', { name: '单词', exact: true }))
  // Leaving out the first three entries shows just what this press brought about.
  await expect.poll(() => events.slice(3)).toEqual(['例句音频 pause', '词条音频 playing', '词条音频 pause'])
})

it('goes on with the example when the word has no sound to play', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // This address holds no media, so the word adds no entry and the example's is the first.
  drawOnPage(<Card audioUrl="data:," />)
  await expect.poll(() => events).toEqual(['例句音频 playing'])
  vi.restoreAllMocks()
})
