/*
 * Checks the pure functions behind smart review without rendering: the first-run decision, due
 * buckets, the merged word list, the facts and the availability. One sample queue runs through
 * several tests, with a due word, a new word and a skipped list that repeats a queued word.
 * Expected numbers such as 2 words to pass and 1 skipped follow from that queue.
 */
import { expect, test } from 'vitest'
import {
  samplePracticeWord,
  sampleReviewQueue,
  sampleSessionRecord,
} from '@/ui/session/endpoints/study.fixture'
import { shouldShowSmartReviewWizard } from './first-run'
import { fsrsPreviewAvailability } from './fsrs-preview-availability'
import { dueBucketOf, reviewWords, withListJudgments } from './review-words'
import { sessionFigures, smartReviewFacts } from './smart-review-facts'

// Both conditions must hold: a choice of `false` is still an answer, so it hides the wizard just
// as local completion does.
test.each([
  [{ completedLocally: false, skipOtherModesToday: null }, true],
  [{ completedLocally: false, skipOtherModesToday: false }, false],
  [{ completedLocally: true, skipOtherModesToday: null }, false],
])('the first run of %o', (flags, expected) => {
  expect(shouldShowSmartReviewWizard(flags)).toBe(expected)
})

// The study day 2026-03-02 begins at 16:00 UTC on the day before. One second earlier belongs to
// 2026-03-01 and gives 1 overdue day, while 15:00 UTC on 2026-03-02 is still the same study day.
test.each([
  ['late on the day before', '2026-03-01T15:59:59Z', { key: 'overdue', overdueDays: 1 }],
  ['as the day began', '2026-03-01T16:00:00Z', { key: 'today', overdueDays: 0 }],
  ['late today', '2026-03-02T15:00:00Z', { key: 'today', overdueDays: 0 }],
  ['never', null, null],
])('a word that was due %s', (_, due, expected) => {
  expect(dueBucketOf({ unjudged: false, due }, '2026-03-02')).toEqual(expected)
})

/**
 * The mark is false although the reason is `analysis_mark`, so `analysisMarked` can come out true
 * through the reason alone.
 */
const skippedWord = {
  ...samplePracticeWord(3),
  reason: 'analysis_mark',
  entry_kind: 'new',
  analysis_marked: false,
  mnemonic_marked: false,
  browsed: false,
} as const
/**
 * Word 1 is both queued and skipped, to show that the queued entry wins. `skipped_total` is
 * therefore 1 although the list has two entries.
 */
const queue = sampleReviewQueue([samplePracticeWord(1), { ...samplePracticeWord(2), entry_kind: 'new' }], {
  skipped: [skippedWord, { ...skippedWord, ...samplePracticeWord(1) }],
  skipped_total: 1,
  skipped_new_word_count: 1,
  total_due: 150,
})

test('each word is listed once, and one that is judged in the list is new no longer', () => {
  const words = reviewWords(queue)
  expect(words).toMatchObject([
    { spelling: 'word1', unjudged: false, skipReason: undefined },
    { spelling: 'word2', unjudged: true },
    { spelling: 'word3', unjudged: true, skipReason: 'analysis_mark', analysisMarked: true },
  ])
  // Judges all three words, but the next line passes the first two as still listed, so the third
  // counts as gone from the review.
  const judged = new Map(words.map(({ id }) => [id, 'recognized' as const]))
  const [, second, third] = withListJudgments(words, judged, words.slice(0, 2))
  // A new word has no due date, so once judged it falls into no bucket.
  expect(second && dueBucketOf(second, '2026-03-02')).toBeNull()
  // By being judged it has left what the server skips.
  expect(third).toMatchObject({ unjudged: false, skipReason: undefined })
})

const around = { skippedWords: queue.skipped, targetDone: false, pending: null, onShowSkipped: () => {} }

test('the facts of a session say where its number of words comes from', () => {
  const [scale, skipped, unscheduled] = smartReviewFacts({
    ...around,
    session: sessionFigures(queue),
    unscheduledTotal: 5,
  })
  // One due and one new word make 2. The note appears because 150 due words exceed the 1 that this
  // session takes.
  expect(scale).toMatchObject({
    label: '这次会过 2 个词',
    detail: {
      rows: [{ value: '1 个' }, { value: '1 个' }, { value: '2 个', total: true }],
      note: '今天共到期 150 个，先过每日复习量这么多。',
    },
  })
  expect(skipped).toMatchObject({ label: '跳过 1 个', detail: { note: '在复习设置里可以改成不跳过。' } })
  // Nowhere to judge them, no button for it.
  expect(unscheduled).toMatchObject({ label: '5 个词还没判断过', detail: { actions: [] } })
})

test('a session that can be gone on with takes the place of the next one', () => {
  // An empty queue has no scale of its own, so the first fact below can come from the resumed
  // session alone.
  const session = sessionFigures(sampleReviewQueue([]))
  const facts = smartReviewFacts({
    ...around,
    session,
    resumed: { passed: 3, total: 20 },
    targetDone: true,
  })
  expect(facts.map(({ label }) => label)).toEqual([
    '这一场已过 3 / 20',
    '今天的复习做完了，可以继续，也可以留到明天',
  ])
  // Without a resumed session or a reached target, each builder has nothing to tell and the list
  // is empty.
  expect(smartReviewFacts({ ...around, session })).toEqual([])
})

/**
 * `skipKnown` is on here, though the availability overrides it with false for smart review.
 */
const flags = {
  skipAnalysisMarked: true,
  skipMnemonicMarked: false,
  skipJudged: false,
  skipKnown: true,
  skipFuzzy: false,
  skipUnknown: false,
}
const nothing = { state: 'empty', reason: '今天没有到期的词', adjustTarget: null }

test.each([
  ['words', queue, { state: 'ready', willPass: 2, skipped: 1 }],
  ['all words skipped', { words: [], skipped_total: 4 }, { state: 'empty', adjustTarget: 'analysis' }],
  ['nothing due', { words: [], skipped_total: 0 }, nothing],
])('with %s', (_, read, expected) => {
  const review = { queue: read, isFetching: false, error: null, refetch: () => {} }
  expect(fsrsPreviewAvailability(review, flags, null)).toMatchObject(expected)
  // Loading wins in each case, even when words are already there.
  expect(fsrsPreviewAvailability({ ...review, isFetching: true }, flags, null)).toEqual({ state: 'loading' })
})

test('a session that can be gone on with passes what is left of it', () => {
  // Four words at position 1 leave 3, which differs from the 2 words in the queue and so shows
  // which one is counted.
  const record = sampleSessionRecord(['a', 'b', 'c', 'd'], { position: 1 })
  const opening = { kind: 'resumable', record, resume_drift: null } as const
  const review = { queue, isFetching: false, error: null, refetch: () => {} }
  expect(fsrsPreviewAvailability(review, flags, opening)).toMatchObject({ willPass: 3 })
})
