/*
 * Checks the reader's rules as plain functions, without drawing anything: the order and labels of
 * entries, the changes of view, the rows of the overview, and the arithmetic of density and of
 * cutting a sentence. The tests of entries and views share one list built from the fixture, which
 * none of these functions change. Many cases sit exactly on a bound, so that a shifted comparison
 * fails.
 */
import { expect, it } from 'vitest'
import { segmentMetaLabel } from './grammar-roles'
import { fitHero, heroWindow } from './hero-fit'
import { heroStep, readerDensityBand } from './reader-density'
import { buildReaderEntries, entryLabel, indexEntryRefs, splitPoints } from './reader-entries'
import {
  clearSegmentFocus,
  entryBeside,
  highlightedSegments,
  jumpToEntry,
  openingView,
  selectSegment,
  toggleSegmentRow,
} from './reader-view'
import { buildSegmentRows, splitSegmentText } from './segment-rows'
import { respectAnalysis } from './sentences.fixture'

/**
 * Five entries whose ids equal their places, 0 to 4; the views below refer to these.
 */
const entries = buildReaderEntries(respectAnalysis)

it('lists the explanations by kind, after the overview, and numbers those of the same kind', () => {
  expect(entries.map((_, index) => entryLabel(entries, index))).toEqual([
    '结构总览',
    '结构',
    '难点 1',
    '难点 2',
    '目标词',
  ])
  // Spreading the map makes its order count too: by entry, then by the order of refs. Segments 0
  // and 7 are missing because no entry speaks about them.
  expect([...indexEntryRefs(entries)]).toEqual([
    [1, [1]],
    [3, [1, 4]],
    [4, [1]],
    [2, [2]],
    [5, [3]],
    [6, [3]],
  ])
})

it('shows all that is said about a segment, and steps on from the first of it', () => {
  // Entries 1 and 4 both mention segment 3; their refs are merged without duplicates and sorted.
  const view = selectSegment(openingView, entries, 3)
  expect(view).toEqual({ visible: [1, 4], entryFocus: [1, 3, 4], segmentFocus: [3] })
  expect(highlightedSegments(view)).toEqual([3])
  expect(highlightedSegments(clearSegmentFocus(view))).toEqual([1, 3, 4])
  // Steps count from entry 1, the first visible one, so forward leads to 2 and not past entry 4.
  expect([entryBeside(view, entries, -1), entryBeside(view, entries, 1)]).toEqual([0, 2])
  // Nothing is said about segment 7, so the very same view object comes back, which toBe checks.
  expect(selectSegment(view, entries, 7)).toBe(view)

  const last = jumpToEntry(view, entries, 4)
  expect(last).toEqual({ visible: [4], entryFocus: [3], segmentFocus: [] })
  expect(entryBeside(last, entries, 1)).toBeUndefined()
  expect(jumpToEntry(last, entries, 5)).toBe(last)
})

it('lights up a segment of the overview until it is pressed again', () => {
  const pressed = toggleSegmentRow(openingView, 0)
  expect(highlightedSegments(pressed)).toEqual([0])
  expect(highlightedSegments(toggleSegmentRow(pressed, 0))).toEqual([])
  // Pressing another row moves the highlight but leaves the overview visible.
  expect(toggleSegmentRow(pressed, 2).visible).toEqual([0])
})

// Empty points are dropped before counting, so "①② 二" has a single point and makes no list.
it.each([
  ['①只有一点', null],
  ['先看①一②二③三', { lead: '先看', points: ['一', '二', '三'] }],
  ['①② 二', null],
  ['①一 ②二', { lead: '', points: ['一', '二'] }],
])('reads the points of "%s"', (text, expected) => {
  expect(splitPoints(text)).toEqual(expected)
})

it('leaves out rows of mere punctuation, and blanks around the others', () => {
  const rows = buildSegmentRows(respectAnalysis)
  expect(rows).toHaveLength(7)
  expect(rows[0]).toEqual({
    segment: 0,
    text: 'Although Mercer rarely raised his voice',
    label: '让步状语',
    gloss: '虽然默瑟很少提高嗓门',
  })
  // Lead, core and trail still join to the original text; blanks inside the core stay.
  expect(splitSegmentText(', and so: ')).toEqual({ lead: ', ', core: 'and so', trail: ': ' })
})

// Five characters are the longest label left whole, and a roleLabel goes before the role.
it.each([
  [{ roleLabel: '一二三四五六七八' }, '一二三四五…'],
  [{ role: 'subj', roleLabel: '一二三四五' }, '一二三四五'],
  [{ role: 'subj' }, '主语'],
  [{ spine: true }, '主干'],
  [{}, '修饰'],
] as const)('names the part of %j', (segment, label) => {
  expect(segmentMetaLabel({ text: 'a', ...segment })).toBe(label)
})

it('follows the width of the panel and the length of the sentence', () => {
  expect([199, 200, 329, 330].map((width) => readerDensityBand(width, 16))).toEqual([
    'ultra',
    'base',
    'base',
    'roomy',
  ])
  expect([130, 131, 180, 181].map((length) => heroStep('a'.repeat(length)))).toEqual([0, 1, 1, 2])
})

it('cuts a sentence that would take more than a third of the panel', () => {
  const sizes = {
    panel: 600,
    chrome: 20,
    sentence: 120,
    translation: 60,
    sentenceLine: 30,
    translationLine: 20,
  }
  // The limit is 600 / 3 = 200 and the parts add up to exactly 200, which still fits.
  expect(fitHero(sizes).compressed).toBe(false)
  // Now 260 px exceed the limit. Chrome and one line of translation leave 160 px, room for five
  // lines of 30 px out of six.
  expect(fitHero({ ...sizes, sentence: 180 })).toEqual({
    compressed: true,
    sentenceLines: 5,
    translationLines: 1,
    sentenceShare: 5 / 6,
  })
  // Two lines, whose height was rounded up: only the translation is too long.
  expect(fitHero({ ...sizes, panel: 180, sentence: 61, sentenceLine: 30.4 }).sentenceShare).toBe(1)
  // The limit of 30 px leaves no room at all, yet two lines remain as the minimum.
  expect(fitHero({ ...sizes, panel: 90 }).sentenceLines).toBe(2)
  // A line height that is not a number falls back to two lines instead of spreading NaN.
  expect(fitHero({ ...sizes, panel: 300, sentenceLine: Number.NaN }).sentenceLines).toBe(2)
  expect(fitHero({ ...sizes, panel: 0 }).compressed).toBe(false)
})

// Each segment has 10 characters, and each range costs 2 more for its ellipsis. For [1, 3] the
// range 1 to 3 costs 32: it fits into 35 but not into 30, where two single ranges cost 24. With 20
// the last highlight is given up, leaving 12. If even one segment does not fit, as with 12 against
// 10, the result is null.
it.each([
  { highlighted: [], share: 0.5, shown: null },
  { highlighted: [4], share: 0.5, shown: [[3, 5]] },
  { highlighted: [1, 4], share: 0.7, shown: [[0, 5]] },
  {
    highlighted: [1, 4],
    share: 0.5,
    shown: [
      [1, 1],
      [4, 4],
    ],
  },
  { highlighted: [1, 3], share: 0.35, shown: [[1, 3]] },
  {
    highlighted: [1, 3],
    share: 0.3,
    shown: [
      [1, 1],
      [3, 3],
    ],
  },
  { highlighted: [1, 3], share: 0.2, shown: [[1, 1]] },
  { highlighted: [1, 2, 8], share: 0.3, shown: [[1, 2]] },
  { highlighted: [3], share: 0.1, shown: null },
  { highlighted: [3], share: 1, shown: null },
])('shows of ten segments with $highlighted highlighted only $shown in $share of the room', (row) => {
  expect(heroWindow(Array(10).fill(10), row.highlighted, row.share)).toEqual(row.shown)
})
