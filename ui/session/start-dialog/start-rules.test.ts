/*
 * Checks the rules that decide what the start dialog offers, without drawing it. Settings pass
 * through the plan and `startedConfig` into `startState`, which compares them with a Day under way
 * or looks at an earlier record; `startActions` then turns that state into buttons. The attempts
 * are built by `toContinueAttempt`, so its conditions and totals are tested here as well.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { DayAttempt } from '@/shared/contracts/learning/days'
import { sampleAttempt, sampleDayEntry, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import { effectiveSessionPlanConfig, type PlanOverride } from '@/ui/session/plans/plan-config'
import { findSessionPlan } from '@/ui/session/plans/plan-table'
import { applySkipChoice, skipChoiceOfConfig } from '@/ui/session/plans/skip-choice'
import { toContinueAttempt } from './continue-attempt'
import { startActions } from './start-actions'
import { startState } from './start-state'
import { type OfferedChoices, startedConfig } from './started-config'

// The expected labels say 今天, so they hold only while the current date is pinned. Without fake
// timers switched on, this replaces the date alone and leaves timers real.
beforeEach(() => vi.setSystemTime('2026-03-01T12:00:00Z'))
afterEach(() => vi.useRealTimers())

const study: OfferedChoices = {
  planScope: 'planned-study',
  passMethods: ['judgment', 'spelling', 'browse'],
}
const review: OfferedChoices = { planScope: 'planned-review', passMethods: ['judgment'] }
const ready: SessionAvailability = { state: 'ready', willPass: 6, skipped: 0 }

function attemptAt({ planScope }: OfferedChoices, fields: Partial<DayAttempt> = {}) {
  const attempt = sampleAttempt({ position: 2, queue_total: 6, ...fields })
  return toContinueAttempt(sampleDayEntry({ status: 'continue', attempt }), planScope === 'planned-review')
}

/**
 * Goes through `startedConfig` as a real start would, so choices that the Day doesn't offer are
 * replaced before anything is compared.
 */
function configWith(offered: OfferedChoices, override: PlanOverride) {
  const plan = findSessionPlan(offered.planScope, 'complete-day')
  if (!plan) throw new Error('The Day has no plan')
  return startedConfig(effectiveSessionPlanConfig(plan, override, true), offered)
}

const everyGrade = { skipKnown: true, skipFuzzy: true, skipUnknown: true }

// The last column says whether the settings count as changed against the frozen ones. On a review
// Day 'frequency' falls back to 'day_order' and 'browse' to 'judgment', so neither deviates, while
// 'random' is offered and does. The notebook setting is no part of the signature. Skipping all
// three grades must come out equal to the single `exclude_judged` flag.
test.each<[string, OfferedChoices, PlanOverride, Partial<DayAttempt>, boolean]>([
  ['nothing', study, {}, {}, false],
  ['the notebook alone', study, { autoAddVocabulary: false }, {}, false],
  ['a skip', study, { skipKnown: true }, {}, true],
  ['the way of passing', study, { passMethod: 'spelling' }, {}, true],
  ['all grades, once skipped as one', study, everyGrade, { exclude_judged: true }, false],
  ['the order', review, { wordOrder: 'random' }, {}, true],
  ['an order that review Days don’t know', review, { wordOrder: 'frequency' }, {}, false],
  ['a way of passing that the Day doesn’t allow', review, { passMethod: 'browse' }, {}, false],
])('settings that differ in %s', (_name, offered, override, frozen, deviated) => {
  const attempt = attemptAt(offered, frozen)
  const config = configWith(offered, override)
  const inputs = { availability: ready, attempt, recordPeek: null }
  expect(startState({ ...inputs, config }).resumption).toEqual({ kind: 'attempt', deviated })

  if (!attempt) throw new Error('The attempt can be gone on with')
  // Taking over the frozen choices must undo each deviation in the table. The spread order
  // matters: what `applySkipChoice` returns has to win over the override, including the way of
  // passing and the word order, not just the skips.
  const restored = { ...override, ...applySkipChoice(attempt.frozenConfig, skipChoiceOfConfig(config)) }
  const restoredState = startState({ ...inputs, config: configWith(offered, restored) })
  expect(restoredState.resumption).toEqual({ kind: 'attempt', deviated: false })
})

test('only a Day under way can be gone on with, and its scope knows best how long it is', () => {
  const attempt = sampleAttempt({ position: 2, queue_total: 6, review_queue_order: 'random' })
  const scope = { will_pass: 4, skipped: 0, queue_total: 7, restart_will_pass: 9 }
  const entry = sampleDayEntry({ status: 'continue', attempt, scope })
  expect(toContinueAttempt({ ...entry, status: 'restart' }, true)).toBeNull()
  expect(toContinueAttempt({ ...entry, attempt: null }, true)).toBeNull()
  // The total is 7 from the scope, not 6 from the attempt, and a restart counts the 9 of
  // `restart_will_pass`.
  expect(toContinueAttempt(entry, true)).toMatchObject({
    frozenConfig: { wordOrder: 'random' },
    passed: 2,
    attemptTotal: 7,
    restartTotal: 9,
  })
  // The same attempt has a frozen order only when read as a review; for a study Day it is null.
  expect(toContinueAttempt(entry, false)?.frozenConfig.wordOrder).toBeNull()
})

const record = sampleSessionRecord([], { position: 3, queue_total: 40 })
const peeks = {
  none: null,
  resumable: { kind: 'resumable', record, resume_drift: null },
  expired: { kind: 'expired', fresh_queue_total: 3 },
} as const
const empty: SessionAvailability = { state: 'empty', reason: '今天没有到期的词', adjustTarget: null }

// Brackets mark a disabled button, and the secondary action stands before the primary one. With no
// words due, 重来 is disabled but the record at 3/40 can still be continued. An availability error
// gives no resumption at all, so even a resumable record leaves just the disabled start.
test.each<[SessionAvailability, keyof typeof peeks, string]>([
  [ready, 'none', '开始'],
  [ready, 'expired', '开始'],
  [ready, 'resumable', '重来 | 接着上次 3/40 · 今天 10:00'],
  [empty, 'resumable', '(重来) | 接着上次 3/40 · 今天 10:00'],
  [empty, 'none', '(开始)'],
  [{ state: 'error', message: '', retry() {} }, 'resumable', '(开始)'],
])('%o with a record that is %s offers %s', (availability, peek, expected) => {
  const config = configWith(study, {})
  const state = startState({ availability, config, attempt: null, recordPeek: peeks[peek] })
  // Holds because the table pairs 'expired' only with `ready`; `startState` reports an expired
  // record in no other state.
  expect(state.hasExpiredRecord).toBe(peek === 'expired')
  const { secondary, primary } = startActions(state, {
    planScope: 'rage',
    confirmLabel: '开始',
    onConfirm() {},
    attempt: null,
    onRestartRecord() {},
  })
  const shown = [secondary, primary].flatMap((action) =>
    action ? [action.disabled ? `(${action.label})` : action.label] : [],
  )
  expect(shown.join(' | ')).toBe(expected)
})
