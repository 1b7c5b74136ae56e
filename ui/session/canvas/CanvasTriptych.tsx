/*
 * Places a centre card and up to two wings, filled with skeletons, by the same layout computation
 * for all three. Measured sizes and the remembered state of the columns go into
 * computeTriptychLayout, and its widths and offsets become inline styles. A caller can put its own
 * content into the centre card. While the canvas isn't revealed, one backing panel stands in for
 * the wings.
 */
import type { ReactNode } from 'react'
import { computeTriptychLayout, type WingSide } from '@/ui/kit/columns/triptych-layout'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { ContentAsideStack } from '@/ui/word/asides/ContentAsideStack'
import { useCanvasColumns } from '@/ui/word/canvas/canvas-columns'
import {
  longSentenceWingLoadingPanel,
  ROOT_WING_HANDLE_LABEL,
  rootWingLoadingPanels,
} from '@/ui/word/canvas/canvas-contents'
import { centerContentClass, centerTextClass, centerTextWidth } from '@/ui/word/canvas/center-spacing'
import { useCanvasMetrics } from '@/ui/word/canvas/use-canvas-metrics'
import { canvasWingRanges } from '@/ui/word/canvas/WordDetailCanvas'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'

interface CanvasTriptychProps {
  /**
   * The wing with the root panels; the opposite one gets the long sentence panel.
   */
  readonly rootSide?: WingSide
  /**
   * False leaves out both wings, whichever columns are shown, and turns the border of the centre
   * card transparent. The border keeps its width, so the content inside doesn't shift.
   */
  readonly revealed?: boolean
  /**
   * Replaces the skeleton of the card and takes the height that the bottom slot leaves.
   */
  readonly centerContent?: ReactNode
  readonly centerBottomSlot?: ReactNode
}

/**
 * Each name is also the CSS property that pins its wing: left gives left: 0 and the width of the
 * left wing.
 */
const sides = ['left', 'right'] as const
const loadingSurface = { kind: 'workspace', contentKey: 'loading' } as const

/** The word canvas while the words of a session load, with everything where it is going to be. */
export function CanvasTriptych({
  rootSide = 'left',
  revealed = true,
  centerContent,
  centerBottomSlot,
}: CanvasTriptychProps) {
  const { canvasRef, metrics, probes } = useCanvasMetrics()
  const { shown, widths } = useCanvasColumns()
  // The centre width includes the card's borders, so they are taken off before the text width is
  // worked out. With a width of 600 and borders of 2 together, 598 goes into centerTextWidth; with
  // a width of 0 the result would be -2, and the clamp makes it 0.
  const layout = computeTriptychLayout({
    canvasWidth: metrics.canvas,
    centerDefaultPx: metrics.centerDefault,
    gapPx: metrics.gap,
    wingRange: canvasWingRanges,
    shown,
    memory: widths,
    revealed,
  })
  // A canvas width of 0 hides the canvas but keeps it in the layout, so that it still has a box to
  // measure. Removing it instead would leave nothing to take a width from.
  return (
    <SkeletonShell className="size-full">
      <div
        ref={canvasRef}
        data-slot="canvas-triptych-placeholder"
        className={mergeClassNames('relative size-full overflow-hidden', metrics.canvas === 0 && 'invisible')}
      >
        {probes}
        {!revealed && (
          <div data-slot="canvas-triptych-backing" className="workspace-panel absolute inset-0" />
        )}
        {revealed &&
          sides
            .filter((side) => shown[side])
            .map((side) => (
              <div
                key={side}
                data-slot="canvas-triptych-wing"
                data-wing={side}
                className="absolute inset-y-0"
                style={{ [side]: 0, width: layout.wingWidth[side] }}
              >
                {side === rootSide ? (
                  <ContentAsideStack
                    {...rootWingLoadingPanels(loadingSurface)}
                    contentKey="loading"
                    handleLabel={ROOT_WING_HANDLE_LABEL}
                  />
                ) : (
                  <div className="workspace-panel size-full">{longSentenceWingLoadingPanel()}</div>
                )}
              </div>
            ))}
        <div
          data-slot="canvas-triptych-center-card"
          className={mergeClassNames(
            'workspace-panel absolute inset-y-0 flex flex-col',
            !revealed && 'border-transparent bg-clip-padding',
          )}
          style={{
            left: layout.centerLeft + layout.centerOffsetX,
            width: layout.centerWidth,
          }}
        >
          {centerContent ? (
            <div className="min-h-0 flex-1">{centerContent}</div>
          ) : (
            <ScrollView height="panel" gutter="overlay" contentClassName={centerContentClass}>
              <WordCardSkeleton topic="detail" />
              <div
                className={centerTextClass}
                style={{ width: centerTextWidth(Math.max(0, layout.centerWidth - metrics.cardBorderX)) }}
              >
                <WordCardBodySkeleton />
              </div>
            </ScrollView>
          )}
          {centerBottomSlot && <div className="shrink-0">{centerBottomSlot}</div>}
        </div>
      </div>
    </SkeletonShell>
  )
}
