import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { Accent } from '@/shared/contracts/content/voices'
import type { SentenceProjection } from '@/ui/word/content/use-word-card-detail'

/** A word that a screen shows now or will show soon. */
export interface ContentDemand {
  readonly wordId: string
  /** Null: any book. */
  readonly bookId: string | null
  readonly source?: MarkupSource | null | undefined
  readonly priority: 'now' | 'later'
  readonly sentenceProjection?: SentenceProjection
}

/** A pronunciation that a screen will play. */
export interface AudioDemand {
  readonly need: 'audio'
  readonly wordId: string
  readonly bookId: string
  readonly accent: Accent
}

export type Demand = ContentDemand | AudioDemand

/** Says which content is meant; how soon it is wanted, and by whom, doesn't matter for that. */
export type WantedContent = Pick<ContentDemand, 'wordId' | 'bookId' | 'source' | 'sentenceProjection'>

export const projectionOf = ({ sentenceProjection = 'full' }: WantedContent): SentenceProjection =>
  sentenceProjection

export const contentKeyOf = (wanted: WantedContent): string =>
  [wanted.bookId ?? '*', projectionOf(wanted), wanted.wordId].join(':')

export const audioKeyOf = ({ bookId, accent, wordId }: AudioDemand): string =>
  [bookId, accent, wordId].join(':')
