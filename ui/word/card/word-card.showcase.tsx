/*
 * Lays out word cards in their main states: one that opens and closes by a button, a narrow one
 * with failed sections, one whose spelling is masked, and the skeletons. Each card gets its data
 * as one context value, which the header and body inside it read. Only the first card holds state;
 * the others are drawn from fixed values.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { decideWord, sampleWord } from '@/ui/word/detail/word-details.fixture'
import { WordCard } from './WordCard'
import { WordCardBody } from './WordCardBody'
import { WordCardHeader } from './WordCardHeader'
import { WordCardBodySkeleton, WordCardSkeleton } from './WordCardSkeleton'
import type { WordCardContext } from './word-card-context'

export const title = '词卡'

const panelClass = 'workspace-panel relative flex min-w-0 flex-col gap-6 px-6 py-10'

function RevealedCard() {
  // One flag drives judgment, reveal, phonetic, speaker and body together, so the card can't show
  // a half-open state.
  const [isRevealed, setIsRevealed] = useState(true)
  const [hasAdded, setHasAdded] = useState(false)
  // Made anew at each render, so that a press on either button reaches the header and the body
  // through the context.
  const card: WordCardContext = {
    word: decideWord,
    hasJudged: isRevealed,
    detailsRevealed: isRevealed,
    mode: 'review',
    round: 'R2',
    detailScene: 'learning-reveal',
    actions: {
      vocabularyAction: { hasAdded, isLoading: false, onClick: () => setHasAdded(!hasAdded) },
      noteMorph: {},
    },
  }
  return (
    <div className="flex flex-col items-start gap-3">
      <Button variant="outline" onClick={() => setIsRevealed(!isRevealed)}>
        {isRevealed ? '收起' : '揭晓'}
      </Button>
      <div className={`${panelClass} min-h-80 w-full ${isRevealed ? '' : 'justify-center'}`}>
        <WordCard value={card}>
          <WordCardHeader
            showPhonetic={isRevealed}
            pronunciationButtonPresentation={isRevealed ? 'visible' : 'hidden'}
          />
          {isRevealed && <WordCardBody showEtymology />}
        </WordCard>
      </div>
    </div>
  )
}

/**
 * A long word for the narrow panel, with two sections failing in different ways: one by a status,
 * the other by a flag.
 */
const broken = sampleWord('counterrevolutionary', {
  pronunciation: '/ˌkaʊntəˌrevəˈluːʃəneri/',
  definition_cn: 'adj. 反革命的；n. 反革命分子',
  sentence_zone_status: 'error',
  collocations_error: true,
})

/**
 * The narrow card is given a way to retry its collocations but none for its sentence zone, so the
 * two failures appear under different conditions.
 */
export default function WordCardShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <RevealedCard />
      <div className={`${panelClass} w-72`}>
        <WordCard value={{ word: broken, hasJudged: true, mode: 'study', onRetryCollocations() {} }}>
          <WordCardHeader />
          <WordCardBody />
        </WordCard>
      </div>
      <div className={panelClass}>
        <WordCard
          value={{ word: decideWord, hasJudged: false, mode: 'study', spellingPresentation: 'masked' }}
        >
          <WordCardHeader />
        </WordCard>
      </div>
      <div className={panelClass}>
        <WordCardSkeleton topic="detail" />
        <WordCardBodySkeleton />
      </div>
    </div>
  )
}
