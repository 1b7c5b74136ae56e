import { JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import { tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import { type ListCell, type ListWordFacts, renderListCell } from './list-cells'
import { type ListColumnId, listColumns } from './list-columns'
import { createTextMeasurer, type MeasureText, measuredOnce, widestTextWidth } from './text-widths'

const BORDERS_PX = 2

const spacing = (steps: number, rootFontSizePx: number) => steps * 0.25 * rootFontSizePx

export interface TextColumnEntry {
  readonly text: string
  /** The label of its root type stands after the text. */
  readonly hasTypeLabel?: boolean
}

/** How wide a column of words or phonetics must be for the widest of them, in whole px. */
export function measureTextColumnWidth(
  headerLabel: string,
  entries: readonly TextColumnEntry[],
  rootFontSizePx: number,
  fontWeight = 600,
  measure: MeasureText = createTextMeasurer(),
): number {
  const bodySize = tokenLengthPx('--text-body', rootFontSizePx)
  const badgeFont = tokenLengthPx('--text-control-sm', rootFontSizePx)
  const badgeInset = tokenLengthPx('--spacing-control-inset-sm', rootFontSizePx)
  const textWidth = (text: string) => measure(text, bodySize, fontWeight)
  const widestEntry = (hasTypeLabel: boolean) =>
    widestTextWidth(
      entries.filter((entry) => (entry.hasTypeLabel ?? false) === hasTypeLabel).map(({ text }) => text),
      textWidth,
    )

  const typeLabel =
    spacing(1.5, rootFontSizePx) + measure('类型', badgeFont, fontWeight) + 2 * badgeInset + BORDERS_PX
  const header = textWidth(headerLabel) + spacing(6, rootFontSizePx)
  const plain = widestEntry(false) + spacing(2, rootFontSizePx)
  const labelled = widestEntry(true)
  return Math.ceil(Math.max(header, plain, labelled && labelled + spacing(2, rootFontSizePx) + typeLabel))
}

/** What a column has room for although no word shows it yet, so that the first one that does moves nothing. */
const sampleFacts: Partial<Readonly<Record<ListColumnId, readonly ListWordFacts[]>>> = {
  status: [
    ...JUDGMENTS.map((judgment) => ({ status: { kind: 'judged', judgment, fresh: false } }) as const),
    { status: { kind: 'pending' } },
    { status: { kind: 'mastered' } },
    { status: { kind: 'reviewed' } },
    { status: { kind: 'unjudged' } },
  ],
  marks: [{ marks: { analysis: true, mnemonic: true } }],
  learned: [{ learned: true }],
}

const browsedSample: ListWordFacts = { marks: { analysis: false, mnemonic: false }, browsed: true }

/** The number that a column shows. */
const shownNumbers: Partial<Readonly<Record<ListColumnId, (facts: ListWordFacts) => number | undefined>>> = {
  sourceDay: ({ sourceDay }) => sourceDay,
  missCount: ({ missCount }) => missCount,
  frequency: ({ frequency }) => frequency,
  wordCount: ({ wordCount }) => wordCount,
  schedule: ({ overdueDays }) => overdueDays,
}

/** How wide an info column must be for its header and for every cell, in whole px. */
export function measureInfoColumnWidth(
  id: ListColumnId,
  facts: readonly ListWordFacts[],
  rootFontSizePx: number,
  measure: MeasureText = createTextMeasurer(),
): number {
  const cellWidth = cellMeasurer(rootFontSizePx, measuredOnce(measure))
  let widest = measure(listColumns[id].label, tokenLengthPx('--text-body', rootFontSizePx), 500)
  const makeRoom = (word: ListWordFacts): boolean => {
    const cell = renderListCell(id, word)
    if (cell) widest = Math.max(widest, cellWidth(cell))
    return cell !== null
  }

  for (const word of sampleFacts[id] ?? []) makeRoom(word)
  if (id === 'marks' && facts.some(({ browsed }) => browsed !== undefined)) makeRoom(browsedSample)

  const shownNumber = shownNumbers[id]
  let mostDigits = 0
  for (const word of facts) {
    const number = shownNumber?.(word)
    const digits = Number.isInteger(number) ? String(number).length : undefined
    // Writing 20,000 numbers takes longer than a frame, and one with no more digits is no wider.
    if (digits !== undefined && digits <= mostDigits) continue
    if (makeRoom(word) && digits !== undefined) mostDigits = digits
  }
  return Math.ceil(widest + 2 * tokenLengthPx('--spacing-control-inset-xs', rootFontSizePx))
}

function cellMeasurer(rootFontSizePx: number, measure: MeasureText): (cell: ListCell) => number {
  const captionSize = tokenLengthPx('--text-caption', rootFontSizePx)
  const badgeFont = tokenLengthPx('--text-control-sm', rootFontSizePx)
  const badgeFrame = 2 * tokenLengthPx('--spacing-control-inset-sm', rootFontSizePx) + BORDERS_PX
  const badgeIcon = tokenLengthPx('--spacing-icon-sm', rootFontSizePx) + spacing(1, rootFontSizePx)
  const capsuleFrame = 2 * tokenLengthPx('--spacing-control-inset-md', rootFontSizePx) + BORDERS_PX
  return (cell) => {
    switch (cell.kind) {
      case 'text':
        return measure(
          cell.numeric ? cell.text.replace(/\d/g, '0') : cell.text,
          captionSize,
          cell.tone === 'warning' ? 500 : 400,
        )
      case 'judgment':
        return measure(judgmentTones[cell.judgment].label, badgeFont, 400) + badgeIcon + badgeFrame
      case 'badge':
        return measure(cell.text, badgeFont, 400) + badgeFrame
      case 'light':
        return spacing(2, rootFontSizePx)
      case 'marks':
        return spacing(4, rootFontSizePx) + capsuleFrame
    }
  }
}
