/*
 * Builds what stands in the three columns of the word card: a root wing with the word analysis
 * above its exam sentence, a wing with the long sentence, and the details in the centre.
 * buildCanvasColumns only places the elements by root side; the wings read the word and its
 * loading state from the card context when they render, so they must be drawn inside a WordCard.
 * Both wings go through the same states, first loading, then unfetched, then the content, and the
 * action in the title is passed along in each of them.
 */
import type { ReactNode } from 'react'
import type { Sides, WingSide } from '@/ui/kit/columns/triptych-layout'
import { EmptyAside, LoadingAside } from '@/ui/word/asides/aside-states'
import { type AsideSurface, ContentAside } from '@/ui/word/asides/ContentAside'
import { ContentAsideStack } from '@/ui/word/asides/ContentAsideStack'
import { WordCardBody } from '@/ui/word/card/WordCardBody'
import { useWordCard } from '@/ui/word/card/word-card-context'
import { examOriginLabel } from '@/ui/word/detail/exam-labels'
import { isSentenceZoneUnavailable, selectExamplesByBand } from '@/ui/word/detail/select-examples'
import { useExampleScopeBook } from '@/ui/word/links/reading-contexts'
import { ExamZone } from '@/ui/word/sentences/ExamZone'
import { RootAnalysisPanel } from '@/ui/word/sentences/RootAnalysisPanel'
import { SentenceZone } from '@/ui/word/sentences/SentenceZone'
import { RootCandidateTabsSkeleton } from '@/ui/word/sentences/title-skeletons'
import type { CanvasContent } from './canvas-columns'

const ROOT_TITLE = '词根词缀分析'
const SENTENCE_TITLE = '长难句'

/** Names the handle between the two panels of the root wing. */
export const ROOT_WING_HANDLE_LABEL = '调整词根词缀分析与真题高度'

/**
 * The hide action goes to the top panel only, since one action hides the whole wing. The wing
 * itself uses these panels while its detail loads.
 */
export const rootWingLoadingPanels = (surface: AsideSurface, hideAction?: ReactNode) => ({
  top: (
    <LoadingAside
      title={ROOT_TITLE}
      titleContent={<RootCandidateTabsSkeleton />}
      titleHoverAction={hideAction}
      surface={surface}
    />
  ),
  bottom: <LoadingAside title="真题" surface={surface} />,
})

export const longSentenceWingLoadingPanel = (hideAction?: ReactNode) => (
  <LoadingAside title={SENTENCE_TITLE} titleHoverAction={hideAction} />
)

interface WingProps {
  readonly hideAction?: ReactNode
}

/**
 * Gives the panels for the current state of the card. Without a fetched detail there is only an
 * empty top panel, and bottom is left out.
 */
function useRootWingPanels(hideAction: ReactNode): { readonly top: ReactNode; readonly bottom?: ReactNode } {
  const card = useWordCard()
  const { word, detailLoading, detailUnfetched } = card
  // Called before the early returns, because hooks have to run in the same order on every render.
  const bookId = useExampleScopeBook()
  // The word's id is the content key of both panels' surfaces, so they change together with the
  // word.
  const surface: AsideSurface = { kind: 'workspace', contentKey: word.id }
  if (detailLoading) return rootWingLoadingPanels(surface, hideAction)
  if (detailUnfetched) {
    return { top: <EmptyAside title={ROOT_TITLE} titleHoverAction={hideAction} surface={surface} /> }
  }
  // Only the first exam is taken here, to decide on the panel and name it; ExamZone gets the whole
  // word.
  const [exam] = selectExamplesByBand(word).exams
  // An unavailable sentence zone keeps the panel even without an exam, so that ExamZone can offer
  // the retry or the blocked notice. In that case examOriginLabel is called with undefined.
  const hasExam = exam !== undefined || isSentenceZoneUnavailable(word.sentence_zone_status)
  return {
    top: (
      <ContentAside title={ROOT_TITLE} density="compact" surface={surface} titleHoverAction={hideAction}>
        <RootAnalysisPanel word={word} bookId={bookId} />
      </ContentAside>
    ),
    bottom: hasExam && (
      <ContentAside title={examOriginLabel(exam)} density="compact" surface={surface}>
        <ExamZone
          word={word}
          onRetrySentenceZone={card.onRetrySentenceZone}
          isRetryingSentenceZone={card.isRetryingSentenceZone}
          renderSentenceZoneBlocked={card.renderSentenceZoneBlocked}
        />
      </ContentAside>
    ),
  }
}

function RootWing({ hideAction }: WingProps) {
  const { word } = useWordCard()
  // bottom can be false when there is no exam, which is turned into undefined before it reaches
  // the stack.
  const { top, bottom } = useRootWingPanels(hideAction)
  return (
    <ContentAsideStack
      top={top}
      bottom={bottom || undefined}
      contentKey={word.id}
      handleLabel={ROOT_WING_HANDLE_LABEL}
    />
  )
}

function SentenceWing({ hideAction }: WingProps) {
  const card = useWordCard()
  // Loading is tested before unfetched, as in the root wing, so both wings show the same state if
  // both flags are set.
  if (card.detailLoading) return longSentenceWingLoadingPanel(hideAction)
  if (card.detailUnfetched) return <EmptyAside title={SENTENCE_TITLE} titleHoverAction={hideAction} />
  return (
    <ContentAside title={SENTENCE_TITLE} density="compact" titleHoverAction={hideAction}>
      <SentenceZone
        word={card.word}
        form="long-only"
        onRetrySentenceZone={card.onRetrySentenceZone}
        isRetryingSentenceZone={card.isRetryingSentenceZone}
        renderSentenceZoneBlocked={card.renderSentenceZoneBlocked}
      />
    </ContentAside>
  )
}

export interface CanvasColumn {
  /** The panels inside paint their own surfaces; otherwise the column paints one behind them. */
  readonly ownsSurface: boolean
  readonly content: ReactNode
}

interface CanvasColumnsOptions {
  readonly rootSide?: WingSide
  readonly showLearnedRootHint?: boolean
  /**
   * Keyed by content rather than side, so an action stays with its wing when the root changes
   * sides.
   */
  readonly titleHoverActions?: Partial<Readonly<Record<CanvasContent, ReactNode>>>
}

/** What stands in the three columns of a word card. */
export function buildCanvasColumns({
  rootSide = 'left',
  showLearnedRootHint = true,
  titleHoverActions = {},
}: CanvasColumnsOptions): Sides<CanvasColumn> & { readonly center: CanvasColumn } {
  // The root panels are given a workspace surface each, while the sentence wing passes none and
  // relies on the column to paint it.
  const root = { ownsSurface: true, content: <RootWing hideAction={titleHoverActions.root} /> }
  const sentence = { ownsSurface: false, content: <SentenceWing hideAction={titleHoverActions.sentence} /> }
  return {
    left: rootSide === 'left' ? root : sentence,
    center: { ownsSurface: false, content: <CenterDetails showLearnedRootHint={showLearnedRootHint} /> },
    right: rootSide === 'left' ? sentence : root,
  }
}

function CenterDetails({ showLearnedRootHint }: { readonly showLearnedRootHint: boolean }) {
  // The scene falls back to 'learning-reveal' here, before WordCardBody could fall back to the
  // card's own value.
  const { detailScene = 'learning-reveal' } = useWordCard()
  return <WordCardBody scene={detailScene} showEtymology showLearnedRootHint={showLearnedRootHint} />
}
