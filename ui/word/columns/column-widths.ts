import { JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import { tokenLengthPx } from '@/shared/contracts/tokens/accessors'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import { type ListCell, type ListWordFacts, renderListCell } from './list-cells'
import { type ListColumnId, listColumns } from './list-columns'
import { createTextMeasurer, type MeasureText, widestTextWidth } from './text-widths'

const BORDERS_PX = 2
/** By how much of the font size a figure of equal width, which can't be measured, is wider than a plain 0. */
const FIGURE_EXTRA = 0.03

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

/** The same for the column of phonetics. */
export function measurePhoneticColumnWidth(phonetics: readonly string[], rootFontSizePx: number): number {
  return measureTextColumnWidth(
    listColumns.phonetic.label,
    phonetics.map((text) => ({ text })),
    rootFontSizePx,
    400,
  )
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

const digitsOf = (number: number | undefined) =>
  number !== undefined && Number.isInteger(number) ? String(number).length : number

/**
 * What decides how wide a word's cell is, where the samples leave it open. Writing the cells of 20,000 words takes
 * longer than a frame, so of those alike in this only one is written.
 */
const widthKeys: Partial<
  Readonly<Record<ListColumnId, (facts: ListWordFacts) => string | number | undefined>>
> = {
  sourceDay: ({ sourceDay }) => digitsOf(sourceDay),
  round: ({ round }) => round,
  missCount: ({ missCount }) => digitsOf(missCount),
  frequency: ({ frequency }) => digitsOf(frequency),
  wordCount: ({ wordCount }) => digitsOf(wordCount),
  status: ({ status }) => (status?.kind === 'skipped' ? status.reason : undefined),
  schedule: ({ overdueDays }) => digitsOf(overdueDays),
}

/** How wide an info column must be for its header and for every cell, in whole px. */
export function measureInfoColumnWidth(
  id: ListColumnId,
  facts: readonly ListWordFacts[],
  rootFontSizePx: number,
  measure: MeasureText = createTextMeasurer(),
): number {
  const cellWidth = cellMeasurer(rootFontSizePx, measure)
  let widest = measure(listColumns[id].label, tokenLengthPx('--text-body', rootFontSizePx), 500)
  const makeRoom = (word: ListWordFacts): boolean => {
    const cell = renderListCell(id, word)
    if (cell) widest = Math.max(widest, cellWidth(cell))
    return cell !== null
  }

  for (const word of sampleFacts[id] ?? []) makeRoom(word)
  if (id === 'marks' && facts.some(({ browsed }) => browsed !== undefined)) makeRoom(browsedSample)

  const keyOf = widthKeys[id]
  const known = new Set<string | number>()
  for (const word of keyOf ? facts : []) {
    const key = keyOf?.(word)
    if (key !== undefined && !known.has(key) && makeRoom(word)) known.add(key)
  }
  return Math.ceil(widest + 2 * tokenLengthPx('--spacing-control-inset-xs', rootFontSizePx))
}

function cellMeasurer(rootFontSizePx: number, measure: MeasureText): (cell: ListCell) => number {
  const captionSize = tokenLengthPx('--text-caption', rootFontSizePx)
  const badgeFont = tokenLengthPx('--text-control-sm', rootFontSizePx)
  const badgeFrame = 2 * tokenLengthPx('--spacing-control-inset-sm', rootFontSizePx) + BORDERS_PX
  const badgeIcon = tokenLengthPx('--spacing-icon-sm', rootFontSizePx) + spacing(1, rootFontSizePx)
  const capsuleFrame = 2 * tokenLengthPx('--spacing-control-inset-md', rootFontSizePx) + BORDERS_PX
  const textWidth = ({ text, numeric, tone }: Extract<ListCell, { kind: 'text' }>) => {
    const weight = tone === 'warning' ? 500 : 400
    if (!numeric) return measure(text, captionSize, weight)
    const digits = text.match(/\d/g)?.length ?? 0
    return measure(text.replace(/\d/g, '0'), captionSize, weight) + digits * FIGURE_EXTRA * captionSize
  }
  return (cell) => {
    switch (cell.kind) {
      case 'text':
        return textWidth(cell)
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
