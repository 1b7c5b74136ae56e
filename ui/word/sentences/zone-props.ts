/*
 * What a sentence panel is given: the word, and optionally a way to retry and to draw a blocked
 * zone.
 */
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import type { RenderBlocked } from '@/ui/word/detail/blocked-renderer'

export interface SentencePanelProps {
  readonly word: WordDetailRecord
  readonly onRetrySentenceZone?: (() => void) | undefined
  readonly isRetryingSentenceZone?: boolean
  readonly renderSentenceZoneBlocked?: RenderBlocked | undefined
}
