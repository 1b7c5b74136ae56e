import type { SessionWordSource } from './session-word-source'
import type { OpeningSkipped, SkippedList } from './skipped-list'

interface OpeningSkippedListOptions {
  readonly sessionId: string
  readonly source: SessionWordSource
  readonly pool: OpeningSkipped & { readonly confirmed: boolean }
  readonly sessionWordIds: readonly string[]
}

/** What the opening of this session left out; null until that is known. It stays as it was then. */
export function useOpeningSkippedList(_options: OpeningSkippedListOptions): SkippedList | null {
  throw new Error('NOT BUILT')
}
