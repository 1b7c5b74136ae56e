import type { ListWordFacts } from './list-cells'
import type { ListColumnId } from './list-columns'

/** The width in px of a text in the page's font. */
export type MeasureText = (text: string, sizePx: number, weight: number) => number

export interface TextColumnEntry {
  readonly text: string
  /** The label of its root type stands after the text. */
  readonly hasTypeLabel?: boolean
}

export function measureTextColumnWidth(
  _headerLabel: string,
  _entries: readonly TextColumnEntry[],
  _rootFontSizePx: number,
  _fontWeight = 600,
): number {
  return 120 // NOT BUILT
}

export function measureInfoColumnWidth(
  _id: ListColumnId,
  _facts: readonly ListWordFacts[],
  _rootFontSizePx: number,
  _measure?: MeasureText,
): number {
  return 80 // NOT BUILT
}
