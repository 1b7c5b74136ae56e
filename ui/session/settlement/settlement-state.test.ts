/*
 * Checks how buildSettlementState joins the end of the wrap-up with the rage figure into a
 * pending, ready or unsynced state, and which celebration an end earns. The first table pairs the
 * two inputs, and its body builds each state twice, with the marks and with them declined. The
 * second table overrides fields of the shared summary.
 */
import { expect, test } from 'vitest'
import type { SkipHistory } from '@/shared/contracts/learning/settlement'
import type { RageDailyFigure } from '@/ui/session/queues/use-rage-daily-figure'
import type { WrapupOutcome } from '@/ui/session/wrapup/wrapup-outcome'
import { celebrationKind } from './celebration'
import { buildSettlementState, type SessionSummary, type SettlementSnapshot } from './settlement-state'

const summary: SessionSummary = {
  title: '这一场练习完成',
  scope: 'session',
  outcome: { kind: 'judged', recognized: 2, fuzzy: 0, unknown: 1 },
  efficiency: { sessionSeconds: 60, todaySeconds: 90, wordsPerMinute: null, crossedMidnight: false },
  skipped: {
    status: 'known',
    list: {
      groups: [{ reason: 'known', count: 4 }],
      // The tests read only totals, which come from the group counts, so the loader may return no
      // words.
      loadWords: async () => ({ words: [], nextOffset: null }),
    },
  },
  softTargetNotice: null,
  rageDaily: null,
  completion: { kind: 'session' },
}
const amounts = { done: 7, target: 20, startDone: 4 }
const marks = { analysis: 1, mnemonic: 2 }
const unknown = { status: 'unknown' }
const known = { status: 'known', ...marks }
/**
 * The amounts stay the same for each reason, so only the reason can change the note.
 */
const local = (reason: 'reload-failed' | 'unconfirmed' | 'receipt-unsynced'): RageDailyFigure => ({
  status: 'local',
  reason,
  ...amounts,
})
const confirmed: RageDailyFigure = { status: 'confirmed', ...amounts }
const at = '2026-03-01T02:00:00Z'
/** Of four words skipped at the opening, one came back. */
const skipHistory: SkipHistory = {
  segments: [
    {
      id: 'opening',
      at,
      original_count: 4,
      still_count: 3,
      restored_count: 1,
      still_by_reason: [{ reason: 'known', count: 3 }],
      restored_span: { first_at: at, last_at: at },
    },
  ],
}
/**
 * Zeros stand for a figure still being confirmed; null would mean that there is no rage figure at
 * all.
 */
const nothing = { done: 0, target: 0, startDone: 0 }

// The columns are wrap-up status, rage figure, expected state, shown amounts and shown marks.
// Trouble with the wrap-up comes before trouble with the rage figure: failed together with
// reload-failed gives the note failed, not rageFailed. A confirming figure holds even a settled
// end back as pending, with its marks unknown.
test.each<[WrapupOutcome['status'] | null, RageDailyFigure, object, object | null, object]>([
  [null, null, { status: 'pending' }, null, unknown],
  [null, local('receipt-unsynced'), { status: 'pending' }, amounts, unknown],
  ['settled', { status: 'confirming' }, { status: 'pending' }, nothing, unknown],
  ['settled', null, { status: 'ready' }, null, known],
  ['settled', confirmed, { status: 'ready' }, amounts, known],
  ['settled', local('unconfirmed'), { status: 'unsynced', note: 'rageUnconfirmed' }, amounts, known],
  ['settled', local('reload-failed'), { status: 'unsynced', note: 'rageFailed' }, amounts, known],
  ['pending', local('receipt-unsynced'), { status: 'unsynced', note: 'queued' }, amounts, known],
  ['failed', local('reload-failed'), { status: 'unsynced', note: 'failed' }, amounts, known],
])(
  'an end that is %s, with a rage figure %o, is shown as %o',
  (status, rageDaily, expected, daily, counted) => {
    // A null status passes through as a null outcome, which is an end without any answer yet.
    const outcome = status && { sessionKey: 's', status, receipt: null, marks, skipHistory }
    const state = buildSettlementState(outcome, () => ({ ...summary, rageDaily }))
    const shown = state.status === 'pending' ? state.shape : state.snapshot
    expect(state).toMatchObject(expected)
    expect([shown.rageDaily, shown.marks]).toEqual([daily, counted])
    // The history applies only once the end is known: 4 skipped words less the 1 restored leave 3.
    expect(shown.skipped).toMatchObject(
      state.status === 'pending' ? { total: 4, equation: null } : { total: 3 },
    )
    // The option overrides marks that are known, and holds for a pending shape as well.
    const unasked = buildSettlementState(outcome, () => summary, { marks: 'not-provided' })
    expect('snapshot' in unasked ? unasked.snapshot.marks : unasked.shape.marks).toEqual({
      status: 'not-provided',
    })
  },
)

// Crossing the rage target within the session makes a milestone: 19 to 20 does, while starting at
// 20 or stopping at 19 leaves an ordinary session celebration.
test.each<[string | null, Partial<SettlementSnapshot>]>([
  [null, { outcome: { kind: 'judged', recognized: 0, fuzzy: 0, unknown: 0 }, completion: { kind: 'today' } }],
  [null, { outcome: { kind: 'browsed', flipped: 0 } }],
  ['session', { outcome: { kind: 'browsed', flipped: 1 } }],
  ['milestone', { outcome: { kind: 'walked' }, completion: { kind: 'day', side: 'review' } }],
  ['milestone', { rageDaily: { startDone: 19, done: 20, target: 20 } }],
  ['session', { rageDaily: { startDone: 20, done: 25, target: 20 } }],
  ['session', { rageDaily: { startDone: 10, done: 19, target: 20 } }],
])('the celebration is %s for %o', (kind, fields) => {
  const { outcome, completion } = summary
  expect(celebrationKind({ outcome, completion, rageDaily: null, ...fields })).toBe(kind)
})
