// NOT BUILT
import type { WordDetailScene } from './word-card-context'

export interface WordCardBodyProps {
  readonly scene?: WordDetailScene
  readonly showEtymology?: boolean
  readonly showLearnedRootHint?: boolean
  readonly onRetryCollocations?: (() => void) | undefined
  readonly isRetryingCollocations?: boolean
}

export function WordCardBody(_props: WordCardBodyProps) {
  return null
}
