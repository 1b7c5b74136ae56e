import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/** The entry that is looked for in the list. */
export interface LocateTarget {
  readonly contentId: string
  readonly targetTypeId: number
  /** Where the server lists it, from 0; null when it doesn't, undefined until it has told. */
  readonly position?: number | null
  /** The server was asked for the position, or for a further page. */
  readonly isWaiting?: boolean
}

interface SearchedList {
  readonly entries: readonly Pick<VocabularyItem, 'id' | 'content_id'>[]
  /** By a filter or a search text. */
  readonly isNarrowed: boolean
  readonly isRefetching: boolean
  readonly canLoadMore: boolean
}

export type LocateStep =
  | { readonly kind: 'wait' | 'ask-position' | 'load-more' | 'tell-missing' | 'give-up' }
  | { readonly kind: 'show'; readonly index: number; readonly entryId: string }

/** What brings the learner nearer to the entry. Only the whole list counts, once it has come to rest. */
export function nextLocateStep(
  { contentId, position, isWaiting = false }: LocateTarget,
  { entries, isNarrowed, isRefetching, canLoadMore }: SearchedList,
): LocateStep {
  // At first the filters of before are on their way out; later ones are the learner's, who now looks for something else.
  if (isNarrowed) return { kind: position === undefined ? 'wait' : 'give-up' }
  if (isRefetching) return { kind: 'wait' }
  const index = entries.findIndex(({ content_id }) => content_id === contentId)
  const entry = entries[index]
  if (entry) return { kind: 'show', index, entryId: entry.id }
  if (isWaiting) return { kind: 'wait' }
  if (position === undefined) return { kind: 'ask-position' }
  if (position === null) return { kind: 'tell-missing' }
  // The list could not be read. The learner will try again.
  if (entries.length === 0) return { kind: 'wait' }
  return { kind: canLoadMore && position >= entries.length ? 'load-more' : 'give-up' }
}
