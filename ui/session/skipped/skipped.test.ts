/*
 * Checks the skipped lists from three sides: pages read from a server, the equation and date notes
 * that explain a history, and a settled session that joins both with words held in memory. Small
 * builders make words and segments, and pagesOf follows each next offset until null, so an
 * expected value shows where pages break as well as what they hold. The clock is fixed for each
 * test, because the date labels depend on the current day.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { ReasonCounts } from '@/shared/contracts/learning/practice'
import type { ResumeSkippedWord, SkipSegment } from '@/shared/contracts/learning/settlement'
import { skipHistoryEquation } from './skip-equation'
import { HISTORY_REASON_ORDER, skipGroupsFromCounts } from './skipped-groups'
import { skippedWithHistory } from './skipped-history'
import type { SkippedList } from './skipped-list'
import { skippedListFromPages } from './skipped-pages'
import { skippedListFromWords } from './skipped-words'

// At this moment a date of 2026-03-20T00:00Z reads as 今天, and other dates of 2026 can go without
// their year.
beforeEach(() => vi.useFakeTimers({ now: Date.parse('2026-03-20T04:00:00Z') }))
afterEach(() => vi.useRealTimers())

const word = <Reason extends ExclusionReason>(word_id: string, reason: Reason) => ({
  word_id,
  spelling: word_id,
  reason,
})

/** Every page up to the end, as a list on screen reads them. */
async function pagesOf(list: SkippedList, reason: ExclusionReason, segment?: string) {
  const pages: string[][] = []
  // Only null ends the loop. A test for truthiness would stop at offset 0, before the first page.
  for (let offset: number | null = 0; offset !== null; ) {
    const page = await list.loadWords(reason, offset, segment)
    // A word without a change note is just its id, as in "a"; one with a note reads like "b1
    // 3月6日".
    pages.push(page.words.map(({ word_id, change_note }) => [word_id, change_note].filter(Boolean).join(' ')))
    offset = page.nextOffset
  }
  return pages
}

describe('the words that the server lists', () => {
  const all = ['a', 'b', 'c', 'd', 'e'].map((id) => word(id, 'known'))

  function listOf(counts: ReasonCounts | undefined, sessionWordIds: readonly string[] = []) {
    // Answers two words at a time from the offset, plus a stray one with another reason. No
    // expected page contains x, and the second page begins with c, so x must neither be listed nor
    // move the offset.
    const loadPage = async (_reason: ExclusionReason, offset: number) => ({
      skipped: [...all.slice(offset, offset + 2), word('x', 'seen')],
      skipped_counts: counts,
    })
    return skippedListFromPages(skipGroupsFromCounts(counts), loadPage, sessionWordIds)
  }

  // Each row gives the counts, the words in the session, the segment and the expected pages. An
  // empty page is not the end: with a, b and c in the session the first page is empty and reading
  // still goes on to d. A count of 9 for five words ends after one empty page instead of asking
  // forever. Without counts the opening has one page, while a visit is read until nothing comes
  // and keeps a, although a is in the session.
  test.each<[string, ReasonCounts | undefined, string[], string | undefined, string[][]]>([
    ['up to their count', { known: 5 }, [], undefined, [['a', 'b'], ['c', 'd'], ['e']]],
    ['without those in the session', { known: 5 }, ['a', 'b', 'c'], undefined, [[], ['d'], ['e']]],
    ['no further than there are any', { known: 9 }, [], undefined, [['a', 'b'], ['c', 'd'], ['e'], []]],
    ['one page where nothing is counted', undefined, [], undefined, [['a', 'b']]],
    ['all of a visit', undefined, ['a'], 'visit', [['a', 'b'], ['c', 'd'], ['e'], []]],
  ])('%s', async (_name, counts, sessionWordIds, segment, pages) => {
    expect(await pagesOf(listOf(counts, sessionWordIds), 'known', segment)).toEqual(pages)
  })
})

/**
 * Keeps the counts of a segment consistent by summing its reasons: known 2 and judged_today 1 give
 * 3 for both the original and the remaining count. The fields are spread last, so a case can
 * override any of these.
 */
const segment = (id: string, at: string, reasons: ReasonCounts, fields: Partial<SkipSegment> = {}) => {
  const still_by_reason = skipGroupsFromCounts(reasons, HISTORY_REASON_ORDER)
  const still_count = still_by_reason.reduce((sum, { count }) => sum + count, 0)
  return {
    id,
    at,
    original_count: still_count,
    still_count,
    restored_count: 0,
    still_by_reason: [...still_by_reason],
    restored_span: null,
    ...fields,
  }
}
/**
 * The 9 fits the opening below: 7 words still skipped and 2 restored.
 */
const restoredOn = (...days: readonly [string, string]): Partial<SkipSegment> => ({
  original_count: 9,
  restored_count: 2,
  restored_span: { first_at: days[0], last_at: days[1] },
})

describe('how skipped words came about', () => {
  // Days are counted in a zone ahead of UTC, as 16:30Z on March 1 is expected to read 3月2日.
  const opening = (at: string, fields?: Partial<SkipSegment>) => segment('opening', at, { known: 7 }, fields)

  // Each row gives the segments, the terms of the equation and the notes. Later visits merge into
  // one resumed term, so 1 and 2 words become 3 with the span 3月4日–5日. A span over the turn of the
  // year names the year at both ends. Restored words without a span add no term, and with nothing
  // still skipped since the opening there is no equation at all.
  test.each<[string, SkipSegment[], string[] | null, (string | undefined)[]]>([
    [
      'on one day',
      [opening('2026-03-20T00:00:00Z'), segment('a', '2026-03-20T02:00:00Z', { seen: 1 })],
      ['opening 7 今天', 'resumed 1 今天'],
      ['今天', undefined],
    ],
    [
      'within one month',
      [
        opening('2026-03-01T16:30:00Z', restoredOn('2026-03-04T00:00:00Z', '2026-03-06T00:00:00Z')),
        segment('a', '2026-03-04T00:00:00Z', { seen: 1 }),
        segment('b', '2026-03-05T00:00:00Z', { done: 2 }),
      ],
      ['opening 9 3月2日', 'resumed 3 3月4日–5日', 'restored 2 3月4日–6日'],
      ['3月5日', '3月4日', undefined],
    ],
    [
      'over the turn of the year',
      [
        opening('2025-12-30T00:00:00Z'),
        segment('a', '2025-12-31T00:00:00Z', { seen: 1 }),
        segment('b', '2026-01-02T00:00:00Z', { seen: 1 }),
      ],
      ['opening 7 2025年12月30日', 'resumed 2 2025年12月31日–2026年1月2日'],
      ['2026年1月2日', '2025年12月31日', undefined],
    ],
    [
      'without the date of what came back',
      [
        opening('2026-03-20T00:00:00Z', { restored_count: 2 }),
        segment('a', '2026-03-20T00:00:00Z', { seen: 1 }),
      ],
      ['opening 7 今天', 'resumed 1 今天'],
      ['今天', undefined],
    ],
    [
      'with nothing new since the opening',
      [opening('2026-03-01T00:00:00Z'), segment('a', '2026-03-05T00:00:00Z', {}, { original_count: 3 })],
      null,
      [undefined],
    ],
  ])('%s', (_name, segments, equation, notes) => {
    const summary = skipHistoryEquation({ segments }, HISTORY_REASON_ORDER)
    expect(summary.equation?.map(({ term, value, when }) => `${term} ${value} ${when}`) ?? null).toEqual(
      equation,
    )
    // Notes run from the latest visit back to the opening, the reverse of the segments passed in,
    // and the opening has none.
    expect(summary.segments.map(({ note }) => note)).toEqual(notes)
    // The total counts what is still skipped, not what once was: the case within one month gives 7
    // + 1 + 2 = 10, though its opening began with 9.
    expect(summary.total).toBe(segments.reduce((sum, { still_count }) => sum + still_count, 0))
  })
})

test('a settled session lists the words of its last visit first, and those of the opening last', async () => {
  // One more than the 50 of a page, so the opening words of this reason can't fit into one.
  const many = Array.from({ length: 51 }, (_, index) => word(`o${index}`, 'known'))
  // b2 has another reason and stands between b1 and b3, so a page of known words must filter
  // within the visit too.
  const resumed: ResumeSkippedWord[] = [
    { ...word('a1', 'known'), segment_id: 'a' },
    { ...word('b1', 'known'), segment_id: 'b' },
    { ...word('b2', 'judged_today'), segment_id: 'b' },
    { ...word('b3', 'known'), segment_id: 'b' },
  ]
  const list = skippedListFromWords([...many, word('m', 'judged')], resumed)
  const known = { status: 'known', list } as const
  // Without a history the list passes through unchanged, and the total is that of its groups: 51 +
  // 1 = 52.
  expect(skippedWithHistory(known, null)).toEqual({ ...known, total: 52, equation: null })

  const settled = skippedWithHistory(known, {
    segments: [
      segment('opening', '2026-03-01T00:00:00Z', { known: 51, judged: 1 }),
      segment('a', '2026-03-05T00:00:00Z', { known: 1 }),
      segment('b', '2026-03-06T00:00:00Z', { known: 2, judged_today: 1 }),
    ],
  })
  if (settled.status !== 'known') throw new Error('The words are known')
  // 52 words from the opening and 1 + 3 from the two visits make 56.
  expect(settled).toMatchObject({ total: 56, equation: [{ value: 52 }, { value: 4 }] })
  // The groups are summed over all segments, so known is 51 + 1 + 2 = 54.
  expect(settled.list.groups).toEqual([
    { reason: 'judged', count: 1 },
    { reason: 'known', count: 54 },
    { reason: 'judged_today', count: 1 },
  ])
  // Each visit begins a page of its own, the latest first. The rest is flattened, since the
  // opening takes more than one page.
  const [latest, before, ...opening] = await pagesOf(settled.list, 'known')
  expect([latest, before]).toEqual([['b1 3月6日', 'b3 3月6日'], ['a1 3月5日']])
  expect(opening.flat()).toEqual(many.map(({ word_id }) => word_id))
  expect(await pagesOf(settled.list, 'judged_today')).toEqual([['b2 3月6日']])
  // 54 is the number of known words over all segments, so this offset lies just past the last one
  // and must give an empty final page.
  expect(await settled.list.loadWords('known', 54)).toEqual({ words: [], nextOffset: null })
})
