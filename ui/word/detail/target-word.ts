import { findQueryMatches, type TextRange } from '@/ui/word/tiles/search-highlight'

export interface TargetWordMatch {
  readonly start: number
  /** Exclusive. */
  readonly end: number
  readonly surface: string
}

interface TargetWordForm {
  readonly surface?: string | null
}

const latinLetter = /[a-z]/i
const wordSign = /\w/

/** Where a word stands in a text. */
export function findTargetWordMatches(
  text: string,
  word: string,
  { surface }: TargetWordForm = {},
): readonly TargetWordMatch[] {
  const ranges = surface?.trim()
    ? findQueryMatches(text, surface).filter((range) => isApart(text, range, latinLetter))
    : findSpelling(text, word)
  return ranges.map(({ start, end }) => ({ start, end, surface: text.slice(start, end) }))
}

/** The word itself; only where the text has it nowhere, its longer forms. */
function findSpelling(text: string, word: string): readonly TextRange[] {
  const found = findQueryMatches(text, word)
  const whole = found.filter((range) => isApart(text, range, wordSign))
  if (whole.length > 0) return whole
  return found
    .filter(({ start }) => !wordSign.test(text.charAt(start - 1)))
    .map(({ start, end }) => ({ start, end: end + lettersFrom(text, end) }))
}

/** Whether no such sign stands right before or right after the range. */
function isApart(text: string, { start, end }: TextRange, sign: RegExp): boolean {
  return !sign.test(text.charAt(start - 1)) && !sign.test(text.charAt(end))
}

function lettersFrom(text: string, offset: number): number {
  return text.slice(offset).match(/^[a-z]*/i)?.[0].length ?? 0
}
