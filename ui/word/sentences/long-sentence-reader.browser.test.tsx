/*
 * Draws the reader in a real browser and checks what needs layout, focus or key events: the way
 * between segments and entries, the shortcuts, and how the sentence is cut and expanded. Each test
 * goes through drawReader, often several times, to see what a change of item or size does to a
 * reader already in use. What settles after a render is polled; what must hold at once is read
 * directly.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { liveBindingFor } from '@/ui/core/keys/live-shortcuts'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ContentAside } from '@/ui/word/asides/ContentAside'
import { LongSentenceReader, type LongSentenceReaderProps } from './LongSentenceReader'
import { respectAnalysis, respectLong } from './sentences.fixture'

interface Surroundings {
  readonly width?: number
  readonly height?: number
  readonly inert?: boolean
}

/**
 * Shared by all draws, so that a redraw does not hand the provider another client.
 */
const client = new QueryClient()

/**
 * Props given by a test override the defaults, since they are spread last.
 */
function drawReader(
  props: Partial<LongSentenceReaderProps> = {},
  { width = 320, height = 900, inert }: Surroundings = {},
) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ width, height }} inert={inert}>
        <ContentAside title="长难句" density="compact">
          <LongSentenceReader
            itemId="long"
            sentence={respectLong.sentence}
            translation={respectLong.translation}
            analysis={respectAnalysis}
            target={{ word: 'respect', surface: 'respected' }}
            zoneBookId="book"
            {...props}
          />
        </ContentAside>
      </div>
    </QueryClientProvider>,
  )
}

const sentence = () => page.getByTestId('sentence-en').element()
const hero = () => page.getByRole('group', { name: '长难句原文' })
const segment = (name: string) => hero().getByRole('button', { name })
/**
 * Dataset values are strings, hence '0' and not 0 in the expectations.
 */
const entries = () =>
  [...document.querySelectorAll<HTMLElement>('[data-entry]')].map((it) => it.dataset.entry)
const lit = () => [...sentence().querySelectorAll('[aria-pressed=true]')].map((it) => it.textContent?.trim())
/**
 * A missing binding and one without chords both read as an empty list.
 */
const chords = () => liveBindingFor('session.sentence')?.chords.map(({ key }) => key) ?? []

it('spells the sentence to the letter, each segment at its own offset', () => {
  drawReader()
  expect(sentence().textContent).toBe(respectLong.sentence)
  const segments = [...sentence().querySelectorAll<HTMLElement>('[data-sentence-start]')]
  // One more than the seven rows that buildSegmentRows makes of the same analysis: mere
  // punctuation gets no row, but the sentence must still spell it.
  expect(segments).toHaveLength(8)
  for (const part of segments) {
    const start = Number(part.dataset.sentenceStart)
    const text = part.textContent ?? ''
    expect(respectLong.sentence.slice(start, start + text.length)).toBe(text)
  }
  expect(sentence().querySelector('[data-target-hit]')?.textContent).toBe('respected')
})

it('leads from a segment to what is said about it, and back with Escape', async () => {
  const onKey = vi.fn()
  window.addEventListener('keydown', onKey)
  drawReader()
  segment('respected').element().focus()
  // The space bar leaves the overview in place; Enter is the key that selects.
  await userEvent.keyboard(' ')
  expect(entries()).toEqual(['0'])
  await userEvent.keyboard('{Enter}')
  expect(entries()).toEqual(['1', '4'])
  expect(lit()).toEqual(['respected'])

  onKey.mockClear()
  // Two stages: the first Escape drops the chosen segment, which lights up all segments of the
  // visible entries, and does not get through to the window. The second has nothing to drop and
  // does.
  await userEvent.keyboard('{Escape}')
  expect(lit()).toEqual(['the students', 'respected', 'him'])
  expect(onKey).not.toHaveBeenCalled()
  await userEvent.keyboard('{Escape}')
  expect(onKey).toHaveBeenCalled()

  await segment('they offered').click()
  expect(entries()).toEqual(['3'])
  onKey.mockClear()
  // After a click, unlike after focusing by keyboard, Enter is left to listeners on the window.
  await userEvent.keyboard('{Enter}')
  expect(onKey).toHaveBeenCalled()
  window.removeEventListener('keydown', onKey)

  await page.getByRole('button', { name: '下一条' }).click()
  expect(entries()).toEqual(['4'])
  // Another item starts at the overview, although the reader stood at entry 4.
  drawReader({ itemId: 'another' })
  expect(entries()).toEqual(['0'])
})

it('takes and announces its keys only while they lead somewhere', async () => {
  const press = (key: string) => {
    // Must be cancelable, or defaultPrevented would stay false even for a key that the reader
    // takes.
    const event = new KeyboardEvent('keydown', { key, ctrlKey: true, bubbles: true, cancelable: true })
    document.body.dispatchEvent(event)
    return event.defaultPrevented
  }
  drawReader()
  expect(chords()).toEqual(['ArrowRight'])
  expect(press('ArrowLeft')).toBe(false)
  for (const entry of ['1', '2', '3', '4']) {
    expect(press('ArrowRight')).toBe(true)
    // Wait for each entry to be drawn before the next press, which steps on from it.
    await expect.poll(entries).toEqual([entry])
  }
  expect(press('ArrowRight')).toBe(false)
  await expect.poll(chords).toEqual(['ArrowLeft'])

  // Inside an inert subtree the reader neither takes the keys nor announces them.
  drawReader({}, { inert: true })
  expect(press('ArrowLeft')).toBe(false)
  await expect.poll(chords).toEqual([])
})

it('keeps the focus on a way to step when the last entry is reached', async () => {
  drawReader()
  await page.getByRole('button', { name: '第 4 条：难点 2' }).click()
  // Entry 3 is the last but one, so this press leads to the end, where no further step exists and
  // the focus has to move to the button for stepping back.
  page.getByRole('button', { name: '下一条' }).element().focus()
  await userEvent.keyboard('{Enter}')
  expect(entries()).toEqual(['4'])
  await expect.element(page.getByRole('button', { name: '上一条' })).toHaveFocus()
})

it('cuts a long sentence to the part that matters, until it is looked at', async () => {
  drawReader({}, { height: 420 })
  const state = () => ({ ...hero().element().dataset })
  // Uses elements(), which may be empty: a segment that is hidden and one that is not found both
  // count as not shown.
  const isShown = (name: string) =>
    segment(name)
      .elements()
      .some((part) => part.checkVisibility())
  // The overview highlights nothing, so there is no window to cut to and the first lines stand.
  expect(state()).toMatchObject({ compressed: '1', window: '0', expanded: '0' })
  const cutHeight = hero().element().clientHeight

  await page.getByRole('button', { name: '第 4 条：难点 2' }).click()
  // This entry speaks about segments 5 and 6; the window keeps those and leaves out the start of
  // the sentence.
  expect(state()).toMatchObject({ window: '1' })
  expect([isShown('they offered'), isShown('the students')]).toEqual([true, false])

  await hero().hover()
  expect(state()).toMatchObject({ window: '0', expanded: '1' })
  expect(isShown('the students')).toBe(true)
  // Polled, because the height may still be growing after the state has changed.
  await expect.poll(() => hero().element().clientHeight).toBeGreaterThan(cutHeight)

  // The new item starts cut, although the sentence before it was expanded.
  drawReader({ itemId: 'another' }, { height: 420 })
  expect(state()).toMatchObject({ compressed: '1', expanded: '0' })
  drawReader({ itemId: 'another' }, { height: 900 })
  await expect.poll(state).toMatchObject({ compressed: '0' })
})

it('settles at once, also where the sentence only just has room', async () => {
  drawReader()
  // A first draw loads the fonts and is then removed. Otherwise a font arriving late could change
  // the line heights during the measurement below.
  await document.fonts.ready
  drawOnPage(null)
  drawReader({}, { height: 544 })
  const panel = page.getByTestId('long-sentence-reader').element()
  // Read without polling: the height has to be right on the first draw, not after a correction.
  const height = getComputedStyle(hero().element()).getPropertyValue('--reader-height')
  expect(height).toBe(`${panel.clientHeight}px`)
})

it('scrolls a sentence that is longer than the reader while it is looked at', async () => {
  drawReader({}, { width: 200, height: 300 })
  await hero().hover()
  const viewport = hero().element().querySelector('[data-scroll-view-viewport]')
  const panel = page.getByTestId('long-sentence-reader').element()
  // Expanded, the sentence grows to the height of the reader and no further; the rest is reached
  // by scrolling.
  await expect.poll(() => viewport?.clientHeight).toBe(panel.clientHeight)
  expect(viewport?.scrollHeight).toBeGreaterThan(panel.clientHeight)
})
