/*
 * Draws the card with its header in a real browser and checks what the header shows and what it
 * asks of the autoplay slot. The slot and the scene notice are mocked, so the tests read the
 * arguments of the latest request instead of listening for sound. Several tests draw more than
 * once and depend on what the earlier draw left behind, so the order of draws within a test
 * matters. The calls of the mocks and the autoplay preference outlive a test and are set back
 * before each one.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { decideWord, sampleWord } from '@/ui/word/detail/word-details.fixture'
import { useAutoplaySlot } from '@/ui/word/playback/use-autoplay-slot'
import { WordCard } from './WordCard'
import { WordCardHeader, type WordCardHeaderProps } from './WordCardHeader'
import type { WordCardContext } from './word-card-context'

// The slot grants no intent here, so in `useCardPronunciation` only the autoplay decision can make
// the sound due.
vi.mock('@/ui/word/playback/use-autoplay-slot', () => ({ useAutoplaySlot: vi.fn(() => null) }))
vi.mock('@/ui/word/audio/scene-notices', () => ({ showSceneNoticeOnce: vi.fn() }))

const client = new QueryClient()
const silentWord = sampleWord('instrument', {
  pronunciation_uk: '/ˈɪnstrʊmənt/',
  pronunciation: '/ˈɪnstrəmənt/',
})

/**
 * `card` is spread last, so a test can replace any default, the word included. Without a `width`
 * the box around the card is left unbounded.
 */
function draw(card: Partial<WordCardContext>, props: WordCardHeaderProps = {}, width?: number) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ width }}>
        <WordCard
          value={{ word: decideWord, hasJudged: false, mode: 'study', autoPlayScene: 'day', ...card }}
        >
          <WordCardHeader {...props} />
        </WordCard>
      </div>
    </QueryClientProvider>,
  )
}

const speakers = () => [...document.querySelectorAll('[data-slot=word-pronunciation] button')]
/**
 * Undefined as long as the slot has not been asked since the mocks were cleared.
 */
const lastRequest = () => vi.mocked(useAutoplaySlot).mock.lastCall?.[0]

beforeEach(() => {
  // Clearing forgets the recorded calls but keeps the implementations, so the slot still answers
  // null.
  vi.clearAllMocks()
  // The store is shared by the tests, and one of them switches it to `on_reveal`.
  useLocalPreferencesStore.getState().setWordAutoPlay('on_appear')
})

it('keeps the speaker of a word that is still to be recalled, so that the word can be heard', () => {
  draw({ detailsRevealed: false }, { pronunciationButtonPresentation: 'hidden', showPhonetic: false })
  const [speaker] = speakers()
  // Hidden means inert, not absent: the button has to stay in the document to be able to play.
  expect(speaker?.closest('[inert]')).not.toBeNull()
  expect(lastRequest()).toMatchObject({ key: 'decide', enabled: true, settled: false })
  draw({ detailsRevealed: true })
  expect(speakers()).toEqual([speaker])
  // `speaker` was found before the reveal, so this asks the earlier button and not one looked up
  // again.
  expect(speaker?.closest('[inert]')).toBeNull()
})

it('lets waiting sentences go on when the word turns out to have no sound, and says so', () => {
  draw({ word: silentWord, audioResolved: false })
  // The address is missing but not yet final, so the word doesn't count as silent and the slot is
  // not settled.
  expect(lastRequest()).toMatchObject({ enabled: true, settled: false })
  draw({ word: silentWord })
  expect(lastRequest()).toMatchObject({ enabled: true, settled: true })
  // The first draw must not have given a notice: silence counts only once `audioResolved` is true,
  // which is its default in the second draw.
  expect(showSceneNoticeOnce).toHaveBeenCalledExactlyOnceWith('day', 'missing-url')
  draw({ word: silentWord, audioAutoPlayOwner: 'external' })
  // With an external owner the decision gets no scene, although the card still carries 'day'.
  expect(lastRequest()?.enabled).toBe(false)
})

it('plays at the reveal only where the details were closed before', () => {
  useLocalPreferencesStore.getState().setWordAutoPlay('on_reveal')
  const enabledFor = (word: string, detailsRevealed: boolean) => {
    draw({ word: sampleWord(word), detailsRevealed })
    return lastRequest()?.enabled
  }
  // The array is filled from left to right, so 'a' is drawn closed first and then open; 'b' is
  // never drawn closed.
  expect([enabledFor('a', false), enabledFor('a', true)]).toEqual([false, true])
  expect(enabledFor('b', true)).toBe(true)
  useLocalPreferencesStore.getState().setWordAutoPlay('on_appear')
  expect([enabledFor('a', true), enabledFor('b', true)]).toEqual([false, true])
})

it('tells nothing of a word that is to be written', () => {
  draw({ spellingPresentation: 'masked' })
  expect(document.body.innerHTML).toContain('听音拼写')
  // The search runs over the markup, so a spelling left in an attribute would fail just as visible
  // text would.
  expect(document.body.innerHTML).not.toMatch(/decide|dɪˈsaɪd/)
  draw({ spellingPresentation: 'masked' }, { showTopic: false })
  expect(document.body.innerHTML).toContain('dɪˈsaɪd')
})

it('offers the notebook only after the judgment, and shows the round of a review', async () => {
  const actions = { vocabularyAction: { hasAdded: false, isLoading: false, onClick() {} } }
  draw({ actions, mode: 'review' })
  const bookmark = page.getByRole('button', { name: '加入生词本' })
  // `elements()` looks once and at once, while `expect.element` below keeps trying. The locator
  // searches anew each time, so it serves both draws.
  expect(bookmark.elements()).toHaveLength(0)
  expect(page.getByText('轮').elements()).toHaveLength(0)
  draw({ actions, mode: 'review', hasJudged: true, round: 'R2' })
  await expect.element(bookmark).toBeVisible()
  await expect.element(page.getByText('R2 轮')).toBeVisible()
})

it('shows all of a word that is too long for its card', async () => {
  draw({ word: sampleWord('pneumonoultramicroscopicsilicovolcanoconiosis') }, {}, 240)
  const title = page.getByRole('heading', { level: 1 })
  // The title is measured only once it is opaque. `scrollWidth` counts overflowing content, so 240
  // at most means that nothing sticks out at the side.
  await expect.element(title).toHaveStyle({ opacity: '1' })
  expect(title.element().scrollWidth).toBeLessThanOrEqual(240)
})
