import type { ReactNode, Ref } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import { useWordCard } from '@/ui/word/card/word-card-context'
import { ReviewHintPanel } from './ReviewHintPanel'

/** Draws the whole centre around the details: a word that is typed stands in a view of its own. */
export type RenderCenterContent = (details: ReactNode) => ReactNode

interface CanvasCenterProps {
  /** The element that scrolls, and takes the focus of a wing that goes. */
  readonly viewportRef: Ref<HTMLDivElement>
  readonly revealed: boolean
  readonly details: ReactNode
  readonly supplement: ReactNode
  readonly columnTools: ReactNode
  readonly centerContent: RenderCenterContent | undefined
}

export function CanvasCenter({
  viewportRef,
  revealed,
  details,
  supplement,
  columnTools,
  centerContent,
}: CanvasCenterProps) {
  const { centerBottomSlot } = useWordCard()
  return (
    <div className="flex h-full flex-col">
      {centerContent ? (
        <div className="min-h-0 flex-1">
          {centerContent(
            <>
              <WordCardHeader showTopic={false} columnTools={columnTools} />
              {details}
              {supplement}
            </>,
          )}
        </div>
      ) : (
        <ScrollView
          ref={viewportRef}
          tabIndex={-1}
          height="panel"
          gutter="overlay"
          viewportClassName="outline-none"
          contentClassName={mergeClassNames(
            'relative mx-auto flex w-full flex-col gap-8 px-8 pt-10 pb-12',
            !revealed && 'min-h-full justify-center',
          )}
        >
          <WordCardHeader
            showPhonetic={revealed}
            pronunciationButtonPresentation={revealed ? 'visible' : 'hidden'}
            columnTools={columnTools}
          />
          {revealed ? (
            <>
              {details}
              {supplement}
            </>
          ) : (
            <ReviewHintPanel />
          )}
        </ScrollView>
      )}
      {centerBottomSlot && (
        <div data-testid="learning-judgment-shelf" className="shrink-0">
          {centerBottomSlot}
        </div>
      )}
    </div>
  )
}
