/*
 * Checks the skip logic from ticks to effect: what a set of flags leaves out, how it is summed up,
 * and how the choice behaves while boxes are toggled. Flags are written as lists of names and
 * turned into full records by small helpers, so a case states only what is on. The tables give
 * expected flags after normalizing in the first test, but the raw ticks in the second.
 */
import { expect, test } from 'vitest'
import { emptyStateForSkips } from './availability'
import type { SkipFlags } from './session-plans'
import {
  applySkipChoice,
  EMPTY_SKIP_CHOICE,
  type SkipKey,
  skipChoiceOfConfig,
  skipChoiceView,
  skipConfigOfChoice,
  toggleSkipChoice,
} from './skip-choice'
import { hasActiveSkips, normalizeSkipConfig, skipSummary } from './skip-flags'

type Flag = keyof SkipFlags

/**
 * A complete record with every flag false, which the helper below builds on.
 */
const noFlags = skipConfigOfChoice(EMPTY_SKIP_CHOICE)
const withFlags = (...flags: readonly Flag[]): SkipFlags => ({
  ...noFlags,
  ...Object.fromEntries(flags.map((flag) => [flag, true])),
})
const flagsOn = (flags: SkipFlags) => Object.entries(flags).flatMap(([flag, on]) => (on ? [flag] : []))
const judged = ['skipJudged', 'skipKnown', 'skipFuzzy', 'skipUnknown'] as const
const marked = ['skipAnalysisMarked', 'skipMnemonicMarked'] as const

// A row without emptied expects no empty state at all. The rows with skipJudged and with its three
// members ticked singly expect the same result, as the two mean the same choice.
test.each<{ ticked: readonly Flag[]; skipped: readonly Flag[]; summary: string; emptied?: unknown }>([
  { ticked: [], skipped: [], summary: '不跳过' },
  {
    ticked: ['skipMarked'],
    skipped: ['skipMarked', ...marked],
    summary: '打过标记',
    emptied: ['被多项设置合并筛空', 'all'],
  },
  {
    ticked: ['skipKnown', ...marked],
    skipped: ['skipKnown', ...marked],
    summary: '打过标记 · 认识',
    emptied: ['被多项设置合并筛空', 'all'],
  },
  {
    ticked: ['skipKnown', 'skipFuzzy', 'skipMnemonicMarked'],
    skipped: ['skipKnown', 'skipFuzzy', 'skipMnemonicMarked'],
    summary: '巧记标记 · 认识 · 模糊',
    emptied: ['被多项设置合并筛空', 'all'],
  },
  { ticked: ['skipJudged'], skipped: judged, summary: '判断过', emptied: ['被已判断跳过筛空', 'judged'] },
  {
    ticked: ['skipKnown', 'skipFuzzy', 'skipUnknown'],
    skipped: judged,
    summary: '判断过',
    emptied: ['被已判断跳过筛空', 'judged'],
  },
  {
    ticked: ['skipAnalysisMarked'],
    skipped: ['skipAnalysisMarked'],
    summary: '分析标记',
    emptied: ['被分析标记跳过筛空', 'analysis'],
  },
])('$ticked skips $skipped: $summary', ({ ticked, skipped, summary, emptied }) => {
  // passMethod is no skip flag; it is added to show that normalizing carries the other fields
  // along.
  const config = normalizeSkipConfig({ ...withFlags(...ticked), passMethod: 'spelling' })
  expect(config).toEqual({ ...withFlags(...skipped), passMethod: 'spelling' })
  expect(skipSummary(withFlags(...ticked))).toBe(summary)
  expect(hasActiveSkips(withFlags(...ticked))).toBe(skipped.length > 0)
  // The message depends on the number of causes: analysis alone is named as the cause, whereas
  // known together with both marks gives the merged one.
  const empty = emptyStateForSkips(config)
  expect(empty && [empty.reason, empty.adjustTarget]).toEqual(emptied ?? null)
})

// Each step builds on the one before. In the last case a full group is cleared by the first click,
// fuzzy is ticked, and the group is then taken whole with fuzzy remembered. Unticking known starts
// from all three members, so fuzzy and unknown remain.
test.each<{ from: readonly Flag[]; steps: readonly (readonly [SkipKey, readonly Flag[]])[] }>([
  {
    from: ['skipAnalysisMarked'],
    steps: [
      ['marked', ['skipMarked', 'skipAnalysisMarked']],
      ['marked', ['skipAnalysisMarked']],
    ],
  },
  {
    from: ['skipMarked', 'skipMnemonicMarked'],
    steps: [
      ['mnemonic', ['skipAnalysisMarked']],
      ['mnemonic', [...marked]],
      ['marked', []],
      ['marked', ['skipMarked']],
      ['marked', []],
    ],
  },
  {
    from: judged,
    steps: [
      ['judged', []],
      ['fuzzy', ['skipFuzzy']],
      ['judged', ['skipJudged', 'skipFuzzy']],
      ['known', ['skipFuzzy', 'skipUnknown']],
    ],
  },
])('ticking from $from remembers what was ticked one by one', ({ from, steps }) => {
  let choice = skipChoiceOfConfig(withFlags(...from))
  for (const [key, ticked] of steps) {
    choice = toggleSkipChoice(choice, key)
    // Both sides are sorted, since the order of the flags has no meaning here.
    expect(flagsOn(skipConfigOfChoice(choice)).sort()).toEqual([...ticked].sort())
  }
})

test('settings from elsewhere keep the own choice below a whole group, and replace it elsewhere', () => {
  // The earlier choice has one tick in each group, so the test can show one being kept and the
  // other replaced.
  const previous = skipChoiceOfConfig(withFlags('skipFuzzy', 'skipAnalysisMarked'))
  const applied = applySkipChoice(
    { ...withFlags(...judged, 'skipMnemonicMarked'), wordOrder: null },
    previous,
  )
  // Judgments arrive as a whole group, so the earlier fuzzy tick survives beneath it. Marks arrive
  // singly, so mnemonic replaces the earlier analysis tick.
  expect(applied).toEqual({ ...withFlags('skipJudged', 'skipFuzzy', 'skipMnemonicMarked'), wordOrder: null })
  // The view still shows all three judgments as checked, although only fuzzy is remembered under
  // the group.
  expect(skipChoiceView(skipChoiceOfConfig(applied))).toEqual({
    marks: {
      parent: 'indeterminate',
      childChecked: { analysis: false, mnemonic: true },
      included: false,
    },
    judgment: {
      parent: 'checked',
      childChecked: { known: true, fuzzy: true, unknown: true },
      included: true,
    },
  })
})
