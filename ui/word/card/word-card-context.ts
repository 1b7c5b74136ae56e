import { createContext, type ReactNode, type Ref, useContext } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import type { RenderBlocked } from '@/ui/word/detail/blocked-renderer'
import type { WordDetailScene } from '@/ui/word/detail/WordDetailSections'
import type { PlaybackIntent } from '@/ui/word/playback/playback-owner'

export interface CardVocabularyAction {
  readonly hasAdded: boolean
  readonly isLoading: boolean
  readonly disabled?: boolean
  readonly onClick: () => void
}

export interface CardActions {
  readonly vocabularyAction?: CardVocabularyAction | undefined
  /** The card offers the note of the note host around it. */
  readonly noteMorph?:
    | { readonly sourceBookId?: string | null; readonly sourceDayNumber?: number | null }
    | undefined
}

/** Everything that the parts of a word card read. The screen makes it anew for each word. */
export interface WordCardContext {
  readonly word: WordDetailRecord
  /** The learner has judged the word in this study session. */
  readonly hasJudged: boolean
  /** Absent: open to the header, and as `hasJudged` says to the details. */
  readonly detailsRevealed?: boolean | undefined
  readonly audioControllerRef?: Ref<AudioButtonHandle> | undefined
  /** `external`: the screen plays the word, the card never does so by itself. */
  readonly audioAutoPlayOwner?: 'settings' | 'external'
  readonly autoPlayScene?: string | undefined
  /** The address of the sound is final; until then a missing one means nothing. */
  readonly audioResolved?: boolean
  readonly audioInitiatedIntent?: PlaybackIntent | null | undefined
  /** `masked`: the learner is to write the word. */
  readonly spellingPresentation?: 'visible' | 'masked'
  readonly mode: 'study' | 'review'
  readonly round?: ReviewRound | undefined
  readonly density?: 'default' | 'compact'
  readonly detailScene?: WordDetailScene | undefined
  readonly actions?: CardActions | undefined
  readonly headerEyebrowSlot?: ReactNode

  readonly onRetryFrequencies?: (() => void) | undefined
  readonly onRetryCollocations?: (() => void) | undefined
  readonly onRetrySentenceZone?: (() => void) | undefined
  readonly isRetryingFrequencies?: boolean
  readonly isRetryingCollocations?: boolean
  readonly isRetryingSentenceZone?: boolean
  readonly renderSentenceZoneBlocked?: RenderBlocked | undefined

  readonly detailsLayout?: 'standard' | 'canvas'
  /** Stays in place under the centre of the canvas. */
  readonly centerBottomSlot?: ReactNode
  readonly centerMinPx?: number | undefined
  readonly reviewHint?: string | undefined
  readonly reviewExample?: { readonly sentence: string } | undefined
  readonly detailLoading?: boolean
  /** The details could not be had. */
  readonly detailUnfetched?: boolean
}

export const CardContext = createContext<WordCardContext | null>(null)

export function useWordCard(): WordCardContext {
  const card = useContext(CardContext)
  if (!card) throw new Error('WordCard 子组件必须在 <WordCard> 内部使用')
  return card
}
