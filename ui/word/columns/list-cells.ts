/*
 * Turns what is known of one word into a plain description of one cell, which the width measuring
 * reads as well. The column picks the rule, small helpers build the cell, and null stands for an
 * empty one. A wrapper adds the column's name for lists without a header. Status and schedule
 * share the overdue days: a fresh judgment empties the schedule cell and moves the delay into the
 * status hint. Nothing is kept between calls.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import type { JudgmentStatusCell } from './judgment-status'
import { type ListColumnId, listColumns } from './list-columns'

/** What a list knows of one word beside its spelling. */
export interface ListWordFacts {
  readonly status?: JudgmentStatusCell | null | undefined
  /**
   * Zero or less counts as not overdue.
   */
  readonly overdueDays?: number | undefined
  readonly learned?: boolean | undefined
  /** Undefined while it is being read. */
  readonly marks?:
    | { readonly analysis: boolean | undefined; readonly mnemonic: boolean | undefined }
    | undefined
  /** It was only read, never judged. */
  readonly browsed?: boolean | undefined
  readonly sourceDay?: number | undefined
  readonly round?: string | undefined
  readonly missCount?: number | undefined
  readonly frequency?: number | undefined
  readonly wordCount?: number | undefined
}

/** What one cell shows. */
export type ListCell =
  | {
      readonly kind: 'text'
      readonly text: string
      /**
       * Widths are measured at weight 500 for a warning and 400 for muted text, so drawing must
       * use the same weights or the text may not fit.
       */
      readonly tone: 'muted' | 'warning'
      readonly hint?: string
      /** Its figures have one width. */
      readonly numeric?: boolean
    }
  | { readonly kind: 'judgment'; readonly judgment: Judgment; readonly hint: string }
  | { readonly kind: 'light'; readonly light: 'unjudged' | 'learned'; readonly label: string }
  | { readonly kind: 'badge'; readonly text: string; readonly variant: 'neutral' | 'success' }
  | { readonly kind: 'marks'; readonly analysis: boolean | undefined; readonly mnemonic: boolean | undefined }

export type FactsOf = (id: string) => ListWordFacts | undefined

/**
 * The switch has no default, so under strict type checks a new column id fails to compile until it
 * gets a case here.
 */
export function renderListCell(column: ListColumnId, facts: ListWordFacts): ListCell | null {
  switch (column) {
    // The lists draw these themselves.
    case 'phonetic':
    case 'definition':
      return null
    case 'marks':
      return marksCell(facts)
    case 'sourceDay':
      return facts.sourceDay && facts.sourceDay > 0 ? figure(`Day ${facts.sourceDay}`) : null
    case 'round':
      return facts.round ? { kind: 'text', text: facts.round, tone: 'muted' } : null
    case 'missCount':
      return countCell(facts.missCount, ' 次')
    case 'frequency':
      return countCell(facts.frequency)
    case 'wordCount':
      return countCell(facts.wordCount, ' 词')
    case 'learned':
      return facts.learned ? { kind: 'light', light: 'learned', label: '学过' } : null
    case 'status':
      // The overdue days go along because the hint of a fresh judgment mentions them.
      return facts.status ? statusCell(facts.status, facts.overdueDays) : null
    case 'schedule':
      return scheduleCell(facts)
  }
}

/** The cell, with the column's name in its text where no header gives it. */
export function listCellWithInlineLabel(
  column: ListColumnId,
  facts: ListWordFacts,
  { headerless }: { readonly headerless: boolean },
): ListCell | null {
  const cell = renderListCell(column, facts)
  const { inlineLabel } = listColumns[column]
  // An empty cell stays null, so a label never stands without a value. Only columns with an
  // inlineLabel change: "1,234 次" becomes "不认识 1,234 次", while "Day 1200" stays as it is.
  if (!headerless || !inlineLabel || cell?.kind !== 'text') return cell
  return { ...cell, text: `${inlineLabel} ${cell.text}` }
}

export function isSkippedStatus(facts: ListWordFacts | undefined): boolean {
  return facts?.status?.kind === 'skipped'
}

/** The columns that a list must show now, whatever the learner chose. */
export function forcedListColumns(ids: readonly string[], factsOf: FactsOf): readonly ListColumnId[] {
  // One pending word is enough, and a word without facts counts as not pending. No ids give no
  // forced columns.
  return ids.some((id) => factsOf(id)?.status?.kind === 'pending') ? ['status'] : []
}

/**
 * Being numeric makes the measurer take each digit as a 0 plus a small extra, so numbers with
 * equally many digits and the same other characters come out equally wide.
 */
function figure(text: string): ListCell {
  return { kind: 'text', text, tone: 'muted', numeric: true }
}

/**
 * Undefined, zero and negative counts all give an empty cell. The unit brings its own leading
 * space: 1234 with " 次" gives "1,234 次".
 */
function countCell(count: number | undefined, unit = ''): ListCell | null {
  return count && count > 0 ? figure(formatCount(count) + unit) : null
}

function marksCell({ marks, browsed }: ListWordFacts): ListCell | null {
  if (!marks) return null
  // Must come before the marks cell is built; a single true mark is enough to skip it.
  if (browsed && !marks.analysis && !marks.mnemonic) return { kind: 'text', text: '纯背过', tone: 'muted' }
  // Undefined is passed on rather than turned into false, so a mark still being read can be told
  // from one that is absent.
  return { kind: 'marks', analysis: marks.analysis, mnemonic: marks.mnemonic }
}

function overdueText(days: number | undefined): string | undefined {
  return days && days > 0 ? `逾期 ${formatCount(days)} 天` : undefined
}

/** A word that was just judged has a new date, which is not known yet. */
function scheduleCell({ status, overdueDays }: ListWordFacts): ListCell | null {
  const text = overdueText(overdueDays)
  // Only a fresh judgment hides the date; after an older one, 3 days still give "逾期 3 天".
  if (!text || (status?.kind === 'judged' && status.fresh)) return null
  return { kind: 'text', text, tone: 'warning', numeric: true }
}

function statusCell(status: JudgmentStatusCell, overdueDays: number | undefined): ListCell {
  switch (status.kind) {
    case 'skipped':
      // The reason is shown unshortened, and the column's width is measured for each different
      // reason.
      return { kind: 'text', text: status.reason, tone: 'muted' }
    case 'pending':
      return {
        kind: 'text',
        text: '待确认',
        tone: 'muted',
        hint: '判断还没确认保存，点页头「判断待确认」里的「重试」',
      }
    case 'judged': {
      const { judgment, fresh, hint } = status
      // Left out for an older judgment, whose schedule cell still tells it.
      const overdue = fresh ? overdueText(overdueDays) : undefined
      const parts = [
        `${fresh ? '刚' : '最近'}判为「${judgmentTones[judgment].label}」`,
        hint,
        overdue && `原排期${overdue}`,
      ]
      // Missing parts are dropped before joining, so no stray comma appears. A fresh "认识" that was
      // 3 days overdue and has no hint gives "刚判为「认识」，原排期逾期 3 天".
      return { kind: 'judgment', judgment, hint: parts.filter(Boolean).join('，') }
    }
    case 'unjudged':
      // The study side changes only the label; the light itself is the same.
      return {
        kind: 'light',
        light: 'unjudged',
        label: status.studySide ? '学习时没判断过' : '没判断过',
      }
    case 'mastered':
      return { kind: 'badge', text: '已认识', variant: 'neutral' }
    case 'reviewed':
      return { kind: 'badge', text: '已复习', variant: 'success' }
  }
}
