/*
 * Checks the rules for choosing columns and filling cells as plain data, with nothing drawn. The
 * column tests follow one narrow page from a stored choice through toggling to revealing. The cell
 * tests give the facts of a word and compare the cell, mostly where several facts compete for it
 * or where a value is missing.
 */
import { describe, expect, test } from 'vitest'
import type { JudgmentStatusFacts } from './judgment-status'
import { toStatusCell } from './judgment-status'
import { type ListWordFacts, listCellWithInlineLabel, renderListCell } from './list-cells'
import {
  type ListColumnPage,
  parseListColumns,
  revealListColumns,
  toggleListColumn,
  visibleListColumns,
} from './list-columns'

describe('a narrow list', () => {
  // The available columns are out of order on purpose of the check: results must follow
  // LIST_COLUMN_IDS, not this list.
  const page: ListColumnPage = {
    scope: 'recap-word-list',
    available: ['status', 'learned', 'round', 'marks', 'definition'],
    defaults: ['definition', 'status'],
    narrow: true,
  }
  // Phonetic drops out because the page doesn't offer it. The rest is ordered as definition,
  // marks, round, status, and the status goes as the third info column.
  const shown = visibleListColumns(page, ['status', 'definition', 'round', 'phonetic', 'marks'])

  test('has room for two info columns, and all its text columns', () => {
    expect(shown).toEqual(['definition', 'marks', 'round'])
    // One unknown name makes the whole stored choice undefined, so the defaults return instead of
    // marks alone.
    expect(visibleListColumns(page, parseListColumns(['marks', 'gone']))).toEqual(['definition', 'status'])
  })

  test('refuses a third that the learner asks for, and makes room for one that is needed', () => {
    expect(toggleListColumn(page, shown, 'learned')).toEqual({ ok: false, reason: 'narrow-limit' })
    // Hiding works in a full list too, as the limit is checked only when a column is added.
    expect(toggleListColumn(page, shown, 'definition')).toEqual({ ok: true, next: ['marks', 'round'] })
    // Marks are already shown and phonetic isn't available, so both change nothing; the status
    // then replaces round, the last info column.
    expect(revealListColumns(page, shown, ['marks', 'phonetic', 'status'])).toEqual([
      'definition',
      'marks',
      'status',
    ])
    expect(revealListColumns({ ...page, narrow: false }, shown, ['status'])).toEqual([...shown, 'status'])
  })
})

test('the status tells what matters most now', () => {
  const everything: JudgmentStatusFacts = {
    skipReason: '今天判断过',
    pending: true,
    fresh: { judgment: 'fuzzy' },
    latest: { judgment: 'unknown', hint: '昨天' },
    neverJudged: 'study',
  }
  // Each step takes away the fact that won before, so the five results show the whole order of
  // precedence.
  const withoutReason = { ...everything, skipReason: null }
  const confirmed = { ...withoutReason, pending: false }
  const earlier = { ...confirmed, fresh: null }
  const never = { ...earlier, latest: null }
  // The fresh judgment has no hint, and its cell holds hint as undefined; toEqual lets that pass,
  // where toStrictEqual would not.
  expect([everything, withoutReason, confirmed, earlier, never].map(toStatusCell)).toEqual([
    { kind: 'skipped', reason: '今天判断过' },
    { kind: 'pending' },
    { kind: 'judged', judgment: 'fuzzy', fresh: true },
    { kind: 'judged', judgment: 'unknown', fresh: false, hint: '昨天' },
    { kind: 'unjudged', studySide: true },
  ])
  expect(toStatusCell({ ...never, neverJudged: null })).toBeNull()
})

test('a fresh judgment takes the place of the overdue date', () => {
  const overdue = { overdueDays: 3 }
  const judged = (fresh: boolean, hint?: string): ListWordFacts => ({
    ...overdue,
    status: { kind: 'judged', judgment: 'recognized', fresh, hint },
  })
  expect(renderListCell('schedule', overdue)).toMatchObject({ text: '逾期 3 天', tone: 'warning' })
  expect(renderListCell('schedule', judged(false))).toMatchObject({ text: '逾期 3 天' })
  expect(renderListCell('schedule', judged(true))).toBeNull()
  expect(renderListCell('status', judged(true))).toMatchObject({ hint: '刚判为「认识」，原排期逾期 3 天' })
  // An older judgment says nothing of the delay here, since the schedule cell still shows it.
  expect(renderListCell('status', judged(false, '昨天'))).toMatchObject({ hint: '最近判为「认识」，昨天' })
})

test('marks tell apart a word without any, one that was only read, and one that is not known yet', () => {
  const unmarked = { analysis: false, mnemonic: false }
  expect(renderListCell('marks', { marks: unmarked, browsed: true })).toMatchObject({ text: '纯背过' })
  expect(renderListCell('marks', { marks: unmarked, browsed: false })).toEqual({ kind: 'marks', ...unmarked })
  expect(renderListCell('marks', { marks: { ...unmarked, mnemonic: true }, browsed: true })).toMatchObject({
    kind: 'marks',
  })
  // Without marks there is no telling whether the word has any, so having been read is not enough
  // for a text.
  expect(renderListCell('marks', { browsed: true })).toBeNull()
})

test('counts are named where no header names them, and nothing is no count', () => {
  const facts: ListWordFacts = { missCount: 1234, frequency: 5, wordCount: 0, sourceDay: 1200 }
  const texts = (headerless: boolean) =>
    (['missCount', 'frequency', 'wordCount', 'sourceDay'] as const).map((column) => {
      const cell = listCellWithInlineLabel(column, facts, { headerless })
      return cell?.kind === 'text' ? cell.text : cell
    })
  // The day is a name rather than a count and gets no thousands separator.
  expect(texts(false)).toEqual(['1,234 次', '5', null, 'Day 1200'])
  expect(texts(true)).toEqual(['不认识 1,234 次', '词频 5', null, 'Day 1200'])
})
