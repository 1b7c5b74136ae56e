/*
 * Lays out the top of a word card: round badge and eyebrow, title, pronunciation, and the actions
 * in the corner. It works out what may be shown and leaves the drawing to its parts, which read
 * the rest from the card context. The pronunciation values are computed here, because the header
 * itself needs the phonetic to decide whether to show it.
 */
import { type ReactNode, useRef } from 'react'
import { Badge } from '@/ui/kit/buttons/Badge'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { CardPronunciation } from './CardPronunciation'
import { CardTitle } from './CardTitle'
import { useCardPronunciation } from './use-card-pronunciation'
import { WordCardActions } from './WordCardActions'
import { useWordCard } from './word-card-context'

export interface WordCardHeaderProps {
  readonly showTopic?: boolean
  readonly showPhonetic?: boolean
  /** A hidden button keeps its place and can still play by itself. */
  readonly pronunciationButtonPresentation?: 'visible' | 'hidden'
  readonly columnTools?: ReactNode
}

export function WordCardHeader({
  showTopic = true,
  showPhonetic = true,
  pronunciationButtonPresentation = 'visible',
  columnTools,
}: WordCardHeaderProps) {
  // A round given by the card wins; only when it is undefined is the word's own review_round used.
  const {
    word,
    mode,
    round = word.review_round,
    spellingPresentation,
    headerEyebrowSlot,
    actions,
  } = useWordCard()
  // The title is fitted against the whole header.
  const containerRef = useRef<HTMLElement>(null)
  const pronunciation = useCardPronunciation()
  const isButtonHidden = pronunciationButtonPresentation === 'hidden'
  // Round R4 in review mode gives "R4 轮"; in other modes, or without a round, there is no badge.
  const badge = mode === 'review' && round ? `${round} 轮` : null
  // While a masked title is shown, the phonetic would hint at the spelling, so it is held back.
  // Without the title it is allowed even for a masked word.
  const isPhoneticAllowed = spellingPresentation !== 'masked' || !showTopic
  return (
    <header ref={containerRef} className="w-full min-w-0">
      <div className="relative flex flex-col items-center gap-2">
        {showTopic && (badge || headerEyebrowSlot) && (
          <div
            data-slot="word-eyebrow"
            className={mergeClassNames(
              'flex items-center justify-center gap-2',
              isButtonHidden && 'absolute bottom-full mb-3',
            )}
          >
            {badge && (
              <Badge variant="soft" size="sm">
                {badge}
              </Badge>
            )}
            {headerEyebrowSlot}
          </div>
        )}
        {showTopic && <CardTitle containerRef={containerRef} />}
        <CardPronunciation
          pronunciation={pronunciation}
          showPhonetic={showPhonetic && isPhoneticAllowed && pronunciation.phonetic !== ''}
          isHidden={isButtonHidden}
        />
      </div>
      {(actions || columnTools) && <WordCardActions {...actions} leading={columnTools} />}
    </header>
  )
}
