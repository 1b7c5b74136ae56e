/*
 * Turns a snapshot into the ordered cells of the figures grid, with their texts already formatted.
 * Session time, today's time and marks are present in each case; the rage and skipped cells come
 * from helpers that return an empty array to leave themselves out.
 */
import { durationParts } from '@/ui/core/phrases/durations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { SKIPPED_WORDS_TITLE } from '@/ui/session/plans/skipped-texts'
import type { SettlementSnapshot } from './settlement-state'

/** One figure of the end screen. */
export interface FactCell {
  readonly key: 'session' | 'today' | 'rage' | 'marks' | 'skipped'
  /** Null while nobody knows. */
  readonly value: string | null
  readonly denominator?: string
  readonly label: string
  /** The learner got there in this session. */
  readonly reached?: boolean
  readonly explain?: string
  readonly open?: { readonly onOpen: () => void; readonly name: string }
}

const wordCount = (count: number): string => `${formatCount(count)} 个`

const durationText = (seconds: number): string =>
  durationParts(seconds, { dropSecondsPastHour: true })
    .map(({ value, unit }) => `${formatCount(value)} ${unit}`)
    .join(' ')

/**
 * Returns a list rather than a cell or null, so the caller can spread it in place.
 */
function rageCell({ rageDaily, efficiency }: SettlementSnapshot): readonly FactCell[] {
  // Across midnight, "today" is another day than the one the session began on.
  if (!rageDaily || efficiency.crossedMidnight) return []
  // `reached` needs the target to be crossed during this session: with a target of 50, 40 to 50 is
  // true, but 50 to 60 is false.
  const { done, target, startDone } = rageDaily
  return [
    {
      key: 'rage',
      value: formatCount(done),
      denominator: formatCount(target),
      label: '今天狂暴已做',
      reached: startDone < target && target <= done,
    },
  ]
}

/**
 * No cell when skipping does not apply, a null value when the total is unknown, and a plain "0 个"
 * when nothing was skipped. Only a positive total can be opened, as there is no list to show
 * otherwise.
 */
function skippedCell({ skipped }: SettlementSnapshot, onOpen: () => void): readonly FactCell[] {
  if (skipped.status === 'not-applicable') return []
  const cell = { key: 'skipped', label: SKIPPED_WORDS_TITLE } as const
  if (skipped.status === 'unknown') return [{ ...cell, value: null }]
  const value = wordCount(skipped.total)
  if (skipped.total === 0) return [{ ...cell, value }]
  return [{ ...cell, value, open: { onOpen, name: `${SKIPPED_WORDS_TITLE} ${value}，查看名单` } }]
}

/** The figures under the result, in their order. */
export function settlementFactCells(
  snapshot: SettlementSnapshot,
  openSkipped: () => void,
): readonly FactCell[] {
  const { efficiency, marks } = snapshot
  return [
    {
      key: 'session',
      value: durationText(efficiency.sessionSeconds),
      label: '本次用时',
      explain: '按学习操作间隔累计，每段最多计 5 分钟；退出、完成、停止也算一次操作。',
    },
    { key: 'today', value: durationText(efficiency.todaySeconds), label: '今天累计' },
    ...rageCell(snapshot),
    {
      key: 'marks',
      value: marks.status === 'known' ? wordCount(marks.analysis + marks.mnemonic) : null,
      label: '本场新打的标记',
    },
    ...skippedCell(snapshot, openSkipped),
  ]
}
