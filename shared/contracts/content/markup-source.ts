import type { RootFamilySectionKind, RootSectionKind } from './morphemes'

export const SENTENCE_KINDS = ['example', 'exam', 'long_sentence'] as const
export type SentenceKind = (typeof SENTENCE_KINDS)[number]

export interface WordSource {
  readonly source_type: 'word'
  readonly source_id: string
  readonly source_field: RootSectionKind
  readonly source_context_book_id: string
}

export interface RootSource {
  readonly source_type: 'root'
  readonly source_id: string
  readonly source_field: RootFamilySectionKind
  readonly source_context_book_id: string
}

export interface SentenceSource {
  readonly source_type: 'sentence'
  readonly source_id: string
  readonly source_sentence_kind: SentenceKind
  readonly source_token_index: number
  readonly source_zone_book_id: string
  /** Where the sentence itself was read. */
  readonly source_owner?: MarkupSource
}

/** Where a word or root was opened from. The fields travel to the server under these names. */
export type MarkupSource = WordSource | RootSource | SentenceSource

const MOST_SENTENCE_OWNERS = 15

/** Keeps the nearest owners of a chain that grows with every word looked up inside a sentence. */
function trimOwners(source: MarkupSource, budget: number): MarkupSource {
  if (source.source_type !== 'sentence' || !source.source_owner) return source
  const { source_owner, ...alone } = source
  if (budget > 1) return { ...alone, source_owner: trimOwners(source_owner, budget - 1) }
  return source_owner.source_type === 'sentence' ? alone : source
}

export function withSentenceSourceOwner(
  source: Omit<SentenceSource, 'source_type'> & Partial<Pick<SentenceSource, 'source_type'>>,
  owner: MarkupSource | null,
): SentenceSource {
  const sentence: SentenceSource = { source_type: 'sentence', ...source }
  return owner ? { ...sentence, source_owner: trimOwners(owner, MOST_SENTENCE_OWNERS) } : sentence
}
