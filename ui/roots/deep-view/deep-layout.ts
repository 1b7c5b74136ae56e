import { stripMarkupText } from '@/ui/word/markup/link-tokens'

/**
 * How a root's deep view places what there is: the core (what the root is and how to remember it), its meta words and
 * its examples. In `core-switch` the last two share a column.
 */
export type DeepLayout = 'core-reference' | 'core-meta-reference' | 'core-switch' | 'three-column'

export const THREE_COLUMNS_FROM_PX = 1040

interface DeepContents {
  readonly hasMeta: boolean
  readonly isCompact: boolean
  readonly isWide: boolean
}

export function deepLayoutFor({ hasMeta, isCompact, isWide }: DeepContents): DeepLayout {
  if (!hasMeta) return 'core-reference'
  if (isCompact) return 'core-meta-reference'
  return isWide ? 'three-column' : 'core-switch'
}

const shares: Readonly<Record<DeepLayout, { readonly withReference: number[]; readonly without: number[] }>> =
  {
    'three-column': { withReference: [0.85, 1.15, 1], without: [0.9, 1.1] },
    'core-switch': { withReference: [1, 1], without: [0.9, 1.1] },
    'core-meta-reference': { withReference: [1, 1], without: [1] },
    'core-reference': { withReference: [1, 1], without: [1] },
  }

/** For `grid-template-columns`. */
export function deepColumns(layout: DeepLayout, hasReference: boolean): string {
  return shares[layout][hasReference ? 'withReference' : 'without']
    .map((share) => `minmax(0, ${share}fr)`)
    .join(' ')
}

const COMPACT_CHARACTERS = 100

/** Whether what there is to read about a root leaves room for its meta words in the same column. */
export function fitsCompactRootMemo(meaning: string, memory = ''): boolean {
  const characters = [...stripMarkupText(`${meaning}\n${memory}`).replace(/\s/g, '')]
  const paragraphs = memory.trim().split(/\n\s*\n/)
  return characters.length <= COMPACT_CHARACTERS && paragraphs.length <= 1
}
