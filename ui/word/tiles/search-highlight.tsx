import type { ReactNode } from 'react'

/** Offsets into a text; the end is the first one that no longer belongs to it. */
export interface TextRange {
  readonly start: number
  readonly end: number
}

const markClass = 'rounded-xs px-px'
/** For what was found; the subtle mark is for where else it stands. */
export const searchHighlightClass = `${markClass} bg-search-highlight font-semibold text-search-highlight-foreground`
const subtleHighlightClass = `${markClass} bg-search-highlight-subtle font-medium text-foreground`

let lastPattern: { readonly query: string; readonly pattern: RegExp } | undefined

/** Rows of one list all look for the same text. */
function patternFor(query: string): RegExp {
  if (lastPattern?.query !== query) {
    const literal = query.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    lastPattern = { query, pattern: new RegExp(literal, 'gi') }
  }
  return lastPattern.pattern
}

/** Every place where the query stands in the text, whatever its case. */
export function findQueryMatches(text: string, query: string): TextRange[] {
  const wanted = query.trim()
  if (wanted === '') return []
  return [...text.matchAll(patternFor(wanted))].map((match) => ({
    start: match.index,
    end: match.index + match[0].length,
  }))
}

/** The text with its ranges marked. A range outside the text, or over an earlier one, is left out. */
export function renderHighlights(
  text: string,
  ranges: readonly TextRange[],
  keyPrefix: string,
  className: string = subtleHighlightClass,
): ReactNode {
  const parts: ReactNode[] = []
  let end = 0
  for (const range of [...ranges].sort((a, b) => a.start - b.start)) {
    if (range.start < end || range.end <= range.start || range.end > text.length) continue
    parts.push(
      text.slice(end, range.start),
      <mark key={`${keyPrefix}-${range.start}`} className={className}>
        {text.slice(range.start, range.end)}
      </mark>,
    )
    end = range.end
  }
  return parts.length === 0 ? text : [...parts, text.slice(end)]
}

export function highlightQuery(
  text: string,
  query: string,
  keyPrefix: string,
  className?: string,
): ReactNode {
  return renderHighlights(text, findQueryMatches(text, query), keyPrefix, className)
}
