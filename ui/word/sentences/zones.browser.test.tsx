/*
 * Draws the sentence, exam and root panels in a real browser and checks their tabs, title rows,
 * scrolling and notices. All tests but the last go through drawPanel, which puts the content into
 * an aside of fixed size. Drawing again within a test updates what is there instead of starting
 * afresh, so chosen tabs and offsets live on and the order of the draws matters.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ContentAside } from '@/ui/word/asides/ContentAside'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { ExamZone } from './ExamZone'
import { RootAnalysisPanel } from './RootAnalysisPanel'
import { SentenceZone } from './SentenceZone'
import { respectAnalysis, respectExam, respectLong, respectWord } from './sentences.fixture'
import { ZoneTitleRow } from './ZoneTitleRow'

const client = new QueryClient()

/**
 * The fixed box makes overflow independent of the window. The scroll test lowers it to 120 so that
 * there is something to scroll.
 */
const drawPanel = (content: ReactNode, { width = 320, height = 260 } = {}) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ width, height }}>
        <ContentAside title="句子区" density="compact">
          {content}
        </ContentAside>
      </div>
    </QueryClientProvider>,
  )

const titleRow = () => document.querySelector('[data-slot=panel-top-row]')
const tabs = () =>
  page
    .getByRole('tab')
    .elements()
    .map((tab) => tab.textContent)
const selectedTab = () => page.getByRole('tab', { selected: true }).element().textContent
const viewport = () => document.querySelector('[data-scroll-view-viewport]')
/**
 * Both keys are absent here, not empty, which a word without sentences may look like as well.
 */
const { exam_examples: _, long_sentences: __, ...noSentences } = respectWord

it('opens on the sentence that holds the word, and again so for the next word', async () => {
  const draw = (word: Partial<WordDetailRecord>) =>
    drawPanel(<SentenceZone word={{ ...respectWord, ...word }} />)
  // Neither a matched surface nor the word itself in the text: no hit, so the long sentence is
  // picked first.
  const withoutHit = { ...respectExam, sentence: 'Ask questions in class.', matched_surface: undefined }
  draw({ exam_examples: [withoutHit] })
  expect([tabs(), selectedTab()]).toEqual([['真题', '长难句'], '长难句'])
  expect(titleRow()?.textContent).toContain('长难句')

  await page.getByRole('tab', { name: '真题' }).click()
  // A new object under the same word id must not undo the reader's own choice. The draw after it
  // changes the id, and the pick is made anew.
  draw({ exam_examples: [{ ...withoutHit }] })
  expect(selectedTab()).toBe('真题')
  draw({ id: 'respectful', exam_examples: [withoutHit] })
  expect(selectedTab()).toBe('长难句')
  // The long sentence is now "a", while its matched surface is still "respected", which it doesn't
  // contain. With no hit on either side the first tab wins.
  draw({
    id: 'irrespective',
    exam_examples: [withoutHit],
    long_sentences: [{ ...respectLong, sentence: 'a' }],
  })
  expect(selectedTab()).toBe('真题')

  // An empty list loses its tab. Once both lists are gone, the row falls back to the aside's own
  // title.
  draw({ exam_examples: [] })
  expect(tabs()).toEqual(['长难句'])
  drawPanel(<SentenceZone word={noSentences} />)
  expect([tabs(), titleRow()?.textContent]).toEqual([[], '句子区'])
  await expect.element(page.getByText('这个词还没有句子')).toBeVisible()
})

it('remembers how far each tab was scrolled until the next word', async () => {
  // Without an analysis the long sentence has no reader, so this part is about scrolling alone.
  const plainLong = { ...respectLong, reader_parse: undefined }
  const draw = (id: string) =>
    drawPanel(<SentenceZone word={{ ...respectWord, id, long_sentences: [plainLong] }} />, { height: 120 })
  draw('respect')
  viewport()?.scrollTo(0, 30)
  // The click stores 30 for the exam tab. The long one has no offset yet and opens at 0; from then
  // on each tab gets its own number back.
  await page.getByRole('tab', { name: '长难句' }).click()
  expect(viewport()?.scrollTop).toBe(0)
  viewport()?.scrollTo(0, 50)
  await page.getByRole('tab', { name: '真题' }).click()
  expect(viewport()?.scrollTop).toBe(30)
  await page.getByRole('tab', { name: '长难句' }).click()
  expect(viewport()?.scrollTop).toBe(50)
  // Another id drops the choice as well as both offsets: the long tab at 50 gives way to the exam
  // tab at 0.
  draw('respectful')
  expect([selectedTab(), viewport()?.scrollTop]).toEqual(['真题', 0])

  // The same once more with the reader. The test waits until it is there before going back, so
  // that the exam tab is restored from a fully drawn long one.
  drawPanel(<SentenceZone word={respectWord} />, { height: 120 })
  viewport()?.scrollTo(0, 30)
  await page.getByRole('tab', { name: '长难句' }).click()
  await expect.element(page.getByTestId('long-sentence-reader')).toBeVisible()
  await page.getByRole('tab', { name: '真题' }).click()
  expect(viewport()?.scrollTop).toBe(30)
})

it('reads out a long sentence only by an analysis of exactly its wording', async () => {
  const draw = (long: Partial<typeof respectLong>) =>
    drawPanel(
      <SentenceZone
        form="long-only"
        word={{ ...respectWord, long_sentences: [{ ...respectLong, ...long }] }}
      />,
    )
  draw({})
  await expect.element(page.getByTestId('long-sentence-reader')).toBeVisible()
  // Two ways for an analysis not to count: the sentence lacks its first comma and so differs from
  // the joined segments, or the version is 1 instead of 2.
  for (const long of [
    { sentence: respectLong.sentence.replace(',', '') },
    { reader_parse: { ...respectAnalysis, version: 1 } },
  ]) {
    draw(long)
    // Waiting for the notice comes first. A count of zero taken before the redraw is done would
    // prove nothing.
    await expect.element(page.getByText('解析内容准备中。')).toBeVisible()
    expect(page.getByTestId('long-sentence-reader').elements()).toHaveLength(0)
  }
})

it('reads no other sentence aloud in place of a missing long one', async () => {
  drawPanel(<SentenceZone form="long-only" word={{ ...respectWord, long_sentences: [] }} />)
  await expect.element(page.getByText('这个词还没有长难句')).toBeVisible()
  expect(titleRow()?.textContent).toContain('长难句')
  // The word still has its exam sentence, so the lack of any button shows that it isn't offered
  // for reading aloud instead.
  expect(page.getByRole('button').elements()).toHaveLength(0)
})

it('gives the title row back while there are no sentences, and says why', async () => {
  const onRetry = vi.fn()
  // Returns the fallback it is given, so the usual notice and its retry button are still drawn
  // while the calls are recorded.
  const renderBlocked = vi.fn((_: unknown, fallback?: ReactNode) => fallback)
  const draw = (word: Partial<WordDetailRecord>) =>
    drawPanel(
      <ExamZone
        word={{ ...respectWord, ...word }}
        onRetrySentenceZone={onRetry}
        renderSentenceZoneBlocked={renderBlocked}
      />,
    )
  draw({})
  expect(titleRow()?.textContent).toContain('真题')
  const failure = new Error('offline')
  // The panel's own title leaves the row, and the renderer must get this very error object, hence
  // toBe.
  draw({ sentence_zone_status: 'error', sentence_zone_error: failure })
  expect(titleRow()?.textContent).toBe('句子区')
  expect(renderBlocked.mock.lastCall?.[0]).toBe(failure)
  await page.getByRole('button', { name: '重试' }).click()
  expect(onRetry).toHaveBeenCalled()

  // The status is still ready here and the sentences are there. A deferral is reported to the
  // renderer as a quota error, yet the sentence stays visible.
  draw({
    sentence_zone_deferral: {
      category: 'sentence_analysis',
      scope: 'category',
      window: '1h',
      resume_at: '2026-01-01T00:00:00Z',
      policy_version: 1,
    },
  })
  expect(renderBlocked.mock.lastCall).toMatchObject([{ code: ERROR_CODES.CONTENT_NEW_QUOTA_EXCEEDED }])
  await expect.element(page.getByTestId('sentence-en')).toBeVisible()
})

it('shows each root of a word once, with the memo that belongs to it', async () => {
  drawPanel(<RootAnalysisPanel word={respectWord} />)
  expect(tabs()).toEqual(['re-', '-spect-'])
  await expect.element(page.getByText(/回旋镖/)).toBeVisible()
  await page.getByRole('tab', { name: '-spect-' }).click()
  await expect.element(page.getByText(/spectacles 是眼镜/)).toBeVisible()
  // The text exists in the root's memory_method, so finding none of it proves that the memo of the
  // meta_word took its place.
  expect(page.getByText('不该出现的旧文字').elements()).toHaveLength(0)

  // Two kinds of nothing, each with its own notice: markup that names roots whose records aren't
  // there, and no markup at all.
  drawPanel(<RootAnalysisPanel word={{ ...respectWord, root_markups: [] }} />)
  await expect.element(page.getByText('词根内容暂不可用')).toBeVisible()
  drawPanel(<RootAnalysisPanel word={{ ...respectWord, etymology_markup: null }} />)
  await expect.element(page.getByText('这个词没有可展开的构词元素')).toBeVisible()
  expect(titleRow()?.textContent).toBe('句子区')
})

it('hides a title that has no room beside its controls from the eye alone', async () => {
  const draw = (width: number) =>
    drawOnPage(
      <div style={{ width }}>
        <ZoneTitleRow title="长难句" controls={<div style={{ width: 100 }}>朗读</div>} />
      </div>,
    )
  const titleWidth = () => page.getByRole('heading', { name: '长难句' }).element().clientWidth
  draw(200)
  expect(titleWidth()).toBeGreaterThan(20)
  // The controls take 100 of the 120, and the 20 left are too few for the title. It shrinks to
  // under 2 pixels but is still found by its role, so screen readers keep it. The width is polled
  // because the row is measured again only after its resize is reported.
  draw(120)
  await expect.poll(titleWidth).toBeLessThan(2)
  draw(200)
  await expect.poll(titleWidth).toBeGreaterThan(20)
})
