import type { ReactNode } from 'react'

interface SpellingCuePlaceholderProps {
  /** Stands where the word will. */
  readonly cue?: ReactNode
}

/** The stage with nothing live on it yet. */
export function SpellingCuePlaceholder(_: SpellingCuePlaceholderProps): ReactNode {
  return 'NOT BUILT'
}
