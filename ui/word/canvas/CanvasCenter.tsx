import { type ReactNode, type Ref, useState } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import { useWordCard } from '@/ui/word/card/word-card-context'
import { centerContentClass, centerTextClass, centerTextWidth } from './center-spacing'
import { ReviewHintPanel } from './ReviewHintPanel'

/** Draws the whole centre around the details: a word that is typed stands in a view of its own. */
export type RenderCenterContent = (details: ReactNode) => ReactNode

interface CanvasCenterProps {
  /** The element that scrolls, and takes the focus of a wing that goes. */
  readonly viewportRef: Ref<HTMLDivElement>
  /** What it is going to be once the columns stand still. Text takes it at once, so that no line wraps anew meanwhile. */
  readonly width: number
  readonly revealed: boolean
  readonly details: ReactNode
  readonly supplement: ReactNode
  readonly columnTools: ReactNode
  readonly centerContent: RenderCenterContent | undefined
}

export function CanvasCenter({
  viewportRef,
  width,
  revealed,
  details,
  supplement,
  columnTools,
  centerContent,
}: CanvasCenterProps) {
  const { centerBottomSlot } = useWordCard()
  const [isToBeRevealed] = useState(!revealed)
  return (
    <div className="flex h-full flex-col">
      {centerContent ? (
        <div className="min-h-0 flex-1 self-center" style={{ width }}>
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
          contentClassName={mergeClassNames(centerContentClass, !revealed && 'min-h-full justify-center')}
        >
          <WordCardHeader
            showPhonetic={revealed}
            pronunciationButtonPresentation={revealed ? 'visible' : 'hidden'}
            columnTools={columnTools}
          />
          {revealed ? (
            <div
              style={{ width: centerTextWidth(width) }}
              className={mergeClassNames(
                centerTextClass,
                // The title passes over this place on its way up.
                isToBeRevealed &&
                  'transition-opacity motion-fade motion-safe:delay-(--motion-duration-fast) motion-safe:starting:opacity-0',
              )}
            >
              {details}
              {supplement}
            </div>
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
