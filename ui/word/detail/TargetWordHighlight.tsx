import type { ReactNode } from 'react'
import { findTargetWordMatches } from './target-word'

interface TargetWordHighlightProps {
  readonly text: string
  readonly word: string
  /** The form in which the word stands in this text, where it is known. */
  readonly surface?: string | null
}

/** A text in which the word that is being learned stands out. */
export function TargetWordHighlight({ text, word, surface = null }: TargetWordHighlightProps) {
  const parts: ReactNode[] = []
  let end = 0
  for (const match of findTargetWordMatches(text, word, { surface })) {
    parts.push(
      text.slice(end, match.start),
      <strong key={match.start} data-target-hit="true" className="rounded-xs font-bold not-italic">
        {match.surface}
      </strong>,
    )
    end = match.end
  }
  return parts.length === 0 ? text : [...parts, text.slice(end)]
}
