/*
 * Checks the figures and sentences of the end screen through plain functions, without rendering.
 * The fixtures describe one Day of twelve words and run through plannedDaySettlement; snapshotOf
 * takes the settled snapshot from there and overrides single fields for the cell tests. Tables
 * cover the outcome views, the confetti speed and the Day's outcome, while the other tests check
 * which answer wins, the cell texts and the motivation lines.
 */
import { expect, test } from 'vitest'
import type { SettlementFacts } from '@/shared/contracts/learning/settlement'
import { confettiLaunchSpeed } from './confetti-speed'
import { settlementFactCells } from './fact-cells'
import { motivationLine, softTargetText } from './motivation'
import { settlementOutcomeView } from './outcome-view'
import { plannedDaySettlement } from './planned-day-settlement'
import type { SettlementOutcome, SettlementSnapshot } from './settlement-state'

test.each<[SettlementOutcome, object]>([
  [
    { kind: 'judged', recognized: 8, fuzzy: 3, unknown: 1 },
    { rate: 92, celebrationRate: 92 },
  ],
  [{ kind: 'judged', recognized: 0, fuzzy: 0, unknown: 0 }, { sentence: '这一场没有判断任何词' }],
  [{ kind: 'walked' }, { sentence: '这一遍看完了', celebrationRate: 0 }],
  [{ kind: 'browsed', flipped: 0 }, { sentence: '这一场没有翻过任何词' }],
  [
    { kind: 'browsed', flipped: 4 },
    { flipped: 4, motivationRate: null, celebrationRate: 100 },
  ],
])('%o is shown as %o', (outcome, view) => {
  // Compares only the keys that a row lists, so each row names just what matters to it.
  expect(settlementOutcomeView(outcome)).toMatchObject(view)
})

// The same 500 px takes 35.8 when thrown at 90° but 45 at 30°, and a height of 0 still gives a
// speed of 2.
test.each([
  [655, 90, 70, 45],
  [500, 90, 70, 35.8],
  // Leaning to the side, a burst rises less, and may start faster.
  [500, 30, 20, 45],
  [0, 90, 70, 2],
])(
  'confetti %i px below the top, thrown at %i° ± half of %i°, starts at %f',
  (height, angle, spread, speed) => {
    // One decimal digit of precision: the result may be off by less than 0.05.
    expect(confettiLaunchSpeed(height, angle, spread)).toBeCloseTo(speed, 1)
  },
)

const at = '2026-03-01T02:00:00Z'
/**
 * Two words skipped at the opening and one on resuming. The two segments of the history agree with
 * these lists, 2 + 1, and the settled state is expected to total 3.
 */
const settlement: SettlementFacts = {
  session_new_marks: { analysis: 1, mnemonic: 2 },
  opening_skipped_words: [
    { word_id: 'a', spelling: 'abandon', reason: 'known' },
    { word_id: 'b', spelling: 'bold', reason: 'known' },
  ],
  day_remaining_tasks: 0,
  resume_skipped_words: [{ word_id: 'c', spelling: 'calm', reason: 'fuzzy', segment_id: 's1' }],
  skip_history: {
    segments: [
      {
        id: 'opening',
        at,
        original_count: 2,
        still_count: 2,
        restored_count: 0,
        still_by_reason: [{ reason: 'known', count: 2 }],
        restored_span: null,
      },
      {
        id: 's1',
        at,
        original_count: 1,
        still_count: 1,
        restored_count: 0,
        still_by_reason: [{ reason: 'fuzzy', count: 1 }],
        restored_span: null,
      },
    ],
  },
}
/**
 * The three judgments add up to totalWords. 723 seconds are shown as 12 minutes 3 seconds, and
 * 3905 as 1 hour 5 minutes, without the last 5 seconds.
 */
const summary = {
  totalWords: 12,
  recognizedWords: 8,
  fuzzyWords: 3,
  notRecognizedWords: 1,
  timeSpentSeconds: 723,
  todayTotalSeconds: 3905,
  crossedMidnight: false,
}
const end = { dayNumber: 3, side: 'study', passMethod: 'judgment', summary } as const
/**
 * totalWords stays at 12, so the walked outcome below is shown to rest on the judgments alone.
 */
const nothingJudged = { ...summary, recognizedWords: 0, fuzzyWords: 0, notRecognizedWords: 0 }
const waiting = { sessionKey: 's', status: 'pending', receipt: null, marks: null } as const

test('the end of a Day waits for the server, and is settled by its answer whatever the wrap-up says', () => {
  expect(plannedDaySettlement(null, end)).toMatchObject({
    status: 'pending',
    shape: { title: 'DAY 3 完成', skipped: { status: 'unknown' } },
  })
  // A pending wrap-up does not make a pending state: its outcome exists, so the figures are shown
  // with a note.
  expect(plannedDaySettlement(waiting, end)).toMatchObject({ status: 'unsynced', note: 'queued' })
  expect(plannedDaySettlement(waiting, { ...end, side: 'review', settlement })).toMatchObject({
    status: 'ready',
    snapshot: {
      title: '复习 DAY 3 完成',
      marks: { analysis: 1, mnemonic: 2 },
      skipped: { total: 3, equation: [{ term: 'opening' }, { term: 'resumed' }] },
    },
  })
})

test.each([
  [
    { ...end, passMethod: 'browse' as const },
    { kind: 'browsed', flipped: 12 },
  ],
  [
    { ...end, summary: nothingJudged },
    { kind: 'judged', recognized: 0, fuzzy: 0, unknown: 0 },
  ],
  [{ ...end, side: 'review' as const, summary: nothingJudged }, { kind: 'walked' }],
])('%o counts as %o', (day, outcome) => {
  expect(plannedDaySettlement(null, day)).toMatchObject({ shape: { outcome } })
})

function snapshotOf(fields: Partial<SettlementSnapshot>): SettlementSnapshot {
  // The settlement makes the state ready. The throw narrows the union so that the snapshot can be
  // read.
  const state = plannedDaySettlement(null, { ...end, settlement })
  if (state.status !== 'ready') throw new Error('Not settled')
  return { ...state.snapshot, ...fields }
}
/**
 * Joins the parts of each cell with slashes. The filter drops undefined and false but keeps an
 * empty string, so a cell with an unknown value still appears as ''.
 */
const cellTexts = (fields: Partial<SettlementSnapshot>) =>
  settlementFactCells(snapshotOf(fields), () => {}).map(({ value, denominator, reached }) =>
    [value, denominator, reached && 'reached']
      .filter((text) => text !== undefined && text !== false)
      .join('/'),
  )
/**
 * Starting at 18 and ending at 21 crosses the target of 20, hence the reached mark. With a start
 * of 20 the target was already met, and the mark is absent.
 */
const rageDaily = { startDone: 18, done: 21, target: 20 }
const acrossMidnight = { ...snapshotOf({}).efficiency, crossedMidnight: true }

test('the figures are those that the session has and knows', () => {
  expect(cellTexts({ rageDaily })).toEqual(['12 分 3 秒', '1 小时 5 分', '21/20/reached', '3 个', '3 个'])
  expect(cellTexts({ rageDaily: { ...rageDaily, startDone: 20 } })[2]).toBe('21/20')
  const skipped = { status: 'not-applicable' } as const
  // Skips that don't apply and a session across midnight together take two of the five cells away.
  expect(cellTexts({ rageDaily, skipped, efficiency: acrossMidnight })).toHaveLength(3)
  // Without rage practice there are four cells. The last two keep their places with empty values
  // while marks and skips are unknown.
  expect(cellTexts({ marks: { status: 'unknown' }, skipped: { status: 'unknown' } }).slice(2)).toEqual([
    '',
    '',
  ])
  const names = settlementFactCells(snapshotOf({}), () => {}).map(({ open }) => open?.name)
  expect(names).toEqual([undefined, undefined, undefined, '这次跳过的词 3 个，查看名单'])
})

test('a learner is told how the Day went, or what is done for today', () => {
  // Fixed functions near both ends of the range from 0 to 1 keep the chosen line repeatable.
  expect(motivationLine('study', 90, () => 0)).toBe('这一遍几乎都想起来了，状态很好')
  expect(motivationLine('review', 49, () => 0.999)).toBe('这些词刚重新过了一遍，下一轮会好很多')
  expect(softTargetText({ dueDone: 12, newWordsDone: 3 })).toBe(
    '今天的 12 个到期词和 3 个没判断过的词都做完了，可以继续复习，也可以留到明天。',
  )
  expect(softTargetText({ dueDone: 0, newWordsDone: 0 })).toMatch(/^今天这一组都做完了/)
})
