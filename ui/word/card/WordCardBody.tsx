/*
 * Feeds the word's detail sections from the card context, letting the caller's props take
 * precedence where both can supply a value.
 */
import { toTypedMarkupLinks } from '@/ui/word/detail/typed-links'
import { type WordDetailScene, WordDetailSections } from '@/ui/word/detail/WordDetailSections'
import { useWordCard } from './word-card-context'

export interface WordCardBodyProps {
  readonly scene?: WordDetailScene
  readonly showEtymology?: boolean
  readonly showLearnedRootHint?: boolean
  readonly onRetryCollocations?: (() => void) | undefined
  readonly isRetryingCollocations?: boolean
}

/**
 * The fallbacks use ??, so only a missing prop gives way to the card: an explicit false for
 * isRetryingCollocations stays false even while the card is retrying. The quota notice comes from
 * the card's renderSentenceZoneBlocked and can't be set by the caller.
 */
export function WordCardBody({
  scene,
  showEtymology = false,
  showLearnedRootHint = true,
  onRetryCollocations,
  isRetryingCollocations,
}: WordCardBodyProps) {
  const card = useWordCard()
  return (
    <WordDetailSections
      word={card.word}
      markupLinks={toTypedMarkupLinks(card.word.markup_links)}
      scene={scene ?? card.detailScene}
      showEtymology={showEtymology}
      showLearnedRootHint={showLearnedRootHint}
      autoPlayScene={card.autoPlayScene}
      onRetryCollocations={onRetryCollocations ?? card.onRetryCollocations}
      isRetryingCollocations={isRetryingCollocations ?? card.isRetryingCollocations}
      renderQuotaBlocked={card.renderSentenceZoneBlocked}
    />
  )
}
