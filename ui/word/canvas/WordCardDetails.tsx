/*
 * Chooses how a word's details are drawn: as a canvas with side columns, or as a plain body that
 * stays away until the details are revealed. The canvas is chosen before that check because it
 * also draws the unrevealed card.
 */
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { WordCardBody } from '@/ui/word/card/WordCardBody'
import { useWordCard } from '@/ui/word/card/word-card-context'
import { WordDetailCanvas, type WordDetailCanvasProps } from './WordDetailCanvas'

type WordCardDetailsProps = Pick<WordDetailCanvasProps, 'centerContent' | 'centerDetailSupplement'>

/** The details of a word: below its header, or as the card between its two wings. */
export function WordCardDetails(props: WordCardDetailsProps) {
  // Only an undefined `detailsRevealed` falls back to the judgment; an explicit false keeps the
  // details hidden even after it.
  const { detailsLayout = 'standard', hasJudged, detailsRevealed = hasJudged } = useWordCard()
  const rootSide = useLocalPreferencesStore((state) => state.learning.learn_detail_root_side)
  const showLearnedRootHint = useLocalPreferencesStore((state) => state.learning.show_learned_root_hint)
  if (detailsLayout === 'canvas') {
    return <WordDetailCanvas {...props} rootSide={rootSide} showLearnedRootHint={showLearnedRootHint} />
  }
  if (!detailsRevealed) return null
  return <WordCardBody scene="static-main" showEtymology showLearnedRootHint={showLearnedRootHint} />
}
