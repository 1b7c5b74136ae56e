/*
 * Lays out a word's centre card between two side wings and moves them on the reveal, when a column
 * is hidden or shown and while a handle is dragged. The stored column settings, the measured sizes
 * and the phase of each wing's presence are gathered into one layout input, and the layout
 * computed from it places wings, handles and centre together. Toggles and resizing write back to
 * the column settings, which the next drawing reads. Keyboard focus goes to the centre's viewport
 * when the wing that held it gives up its place.
 */
import { motion, type Transition } from 'motion/react'
import {
  type CSSProperties,
  type ReactNode,
  useCallback,
  useDeferredValue,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react'
import { ResizableControlledHandle } from '@/ui/kit/columns/ResizableControlledHandle'
import {
  computeTriptychLayout,
  type TriptychLayoutInput,
  triptychWingRange,
  type WingSide,
} from '@/ui/kit/columns/triptych-layout'
import { useTriptychLayout } from '@/ui/kit/columns/use-triptych-layout'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSmooth } from '@/ui/kit/motion/transitions'
import { useAuxPresence } from '@/ui/kit/motion/use-aux-presence'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useWordCard } from '@/ui/word/card/word-card-context'
import { CanvasCenter, type RenderCenterContent } from './CanvasCenter'
import { CanvasColumnToggle } from './CanvasColumnToggle'
import { CanvasWing } from './CanvasWing'
import {
  type CanvasContent,
  patchCanvasColumns,
  setCanvasColumnShown,
  useCanvasColumns,
} from './canvas-columns'
import { buildCanvasColumns } from './canvas-contents'
import { columnTransition } from './column-motion'
import { useCanvasMetrics } from './use-canvas-metrics'

const sides = ['left', 'right'] as const
const handleLabels = { left: '调整左栏宽度', right: '调整右栏宽度' } as const

/** Both wings have the same limits. */
export const canvasWingRanges = { left: triptychWingRange, right: triptychWingRange } as const

const wingTiming = { enter: 'emphasis', exit: 'base' } as const
const jump: Transition = { duration: 0 }

export interface WordDetailCanvasProps {
  readonly rootSide: WingSide
  readonly showLearnedRootHint: boolean
  readonly centerContent?: RenderCenterContent | undefined
  /** Follows the details. */
  readonly centerDetailSupplement?: ReactNode
}

/** The card between its two wings, which slide out from behind it when the word is revealed. */
export function WordDetailCanvas({
  rootSide,
  showLearnedRootHint,
  centerContent,
  centerDetailSupplement,
}: WordDetailCanvasProps) {
  const { hasJudged, detailsRevealed: revealed = hasJudged, centerMinPx } = useWordCard()
  const columns = useCanvasColumns()
  const reducedMotion = usePrefersReducedMotion()
  const cardRef = useRef<HTMLDivElement>(null)
  const viewportRef = useRef<HTMLDivElement>(null)
  const wingRefs = { left: useRef<HTMLDivElement>(null), right: useRef<HTMLDivElement>(null) }
  const { canvasRef, metrics, probes } = useCanvasMetrics(cardRef)
  const justTurned = useJustTurned(revealed)
  // A new word stands there at once; its wings, which nobody sees yet, are drawn right after.
  const hasWings = useDeferredValue(true, false) || revealed

  // The settings say at once whether a column is wanted; the presence lets its wing stay mounted
  // while it leaves. Layout and focus below therefore go by the phase and not by `columns.shown`.
  const presences = {
    left: useAuxPresence(columns.shown.left, wingTiming),
    right: useAuxPresence(columns.shown.right, wingTiming),
  }
  // A wing that comes opens only around a content that has laid itself out; one that goes gives way at once.
  const hasPlace = (side: WingSide) => {
    // While a wing is 'entering' but not yet `prepared` it has no place, so its layout width is 0
    // and its content is laid out at a remembered or potential width instead. 'exiting' gives
    // false too, which lets the centre grow while the wing is still fading.
    const { phase, prepared } = presences[side]
    return phase === 'visible' || (phase === 'entering' && prepared)
  }
  const layoutInput: TriptychLayoutInput = {
    canvasWidth: metrics.canvas,
    centerDefaultPx: metrics.centerDefault,
    gapPx: metrics.gap,
    wingRange: canvasWingRanges,
    shown: { left: hasPlace('left'), right: hasPlace('right') },
    memory: columns.widths,
    revealed,
    ...(centerMinPx !== undefined && { centerMinPx }),
  }
  const focusCenter = () => viewportRef.current
  const { input, layout, resize, resizing } = useTriptychLayout({
    input: layoutInput,
    canvasRef,
    onCommit: patchCanvasColumns,
    focusWhenDisabled: { left: focusCenter, right: focusCenter },
  })
  // This takes the wings' places in the layout, so focus leaves a wing as soon as it begins to go,
  // not when it is unmounted.
  useFocusOutOfHiddenWings(layoutInput.shown, wingRefs, viewportRef)

  // During a drag the edges must keep up with the pointer, and before the reveal no wing is seen,
  // so both count as still, as does a wish for reduced motion. Wings, handles and centre share the
  // result; with different timings, gaps would open between them.
  const boxTransition = columnTransition({
    phases: [presences.left.phase, presences.right.phase],
    isStill: !revealed || reducedMotion || resizing,
  })
  // The spring belongs to the drawing in which `revealed` changed. In later ones a new offset, say
  // from a resized window, takes effect without a slide.
  const slide = justTurned && !reducedMotion ? springSmooth : jump

  // The pressed button may vanish with its column or its title row, so focus moves to the centre
  // first. The callback never changes, which keeps the memoized contents below from being built
  // anew.
  const toggleColumn = useCallback((content: CanvasContent, show: boolean) => {
    viewportRef.current?.focus({ preventScroll: true })
    setCanvasColumnShown(content, show)
  }, [])
  const { contentAt, hidingAllowed } = columns
  // While a column is dragged, only its width is drawn anew.
  const contents = useMemo(() => {
    const hide = (side: WingSide) => (
      <CanvasColumnToggle side={side} content={contentAt[side]} intent="hide" onToggle={toggleColumn} />
    )
    // The actions are keyed by content, not by side: with 'root' on the left, `root` gets the left
    // button and `sentence` the right one. Where hiding isn't allowed the key is left out
    // altogether.
    return buildCanvasColumns({
      rootSide,
      showLearnedRootHint,
      ...(hidingAllowed && {
        titleHoverActions: { [contentAt.left]: hide('left'), [contentAt.right]: hide('right') },
      }),
    })
  }, [rootSide, showLearnedRootHint, contentAt, hidingAllowed, toggleColumn])
  // Before the reveal this list is empty even if a column is hidden, so the header offers no
  // button that would give away or move a column too early.
  const hiddenSides = sides.filter((side) => revealed && !columns.shown[side])
  const columnTools =
    hiddenSides.length > 0 &&
    hiddenSides.map((side) => (
      <CanvasColumnToggle
        key={side}
        side={side}
        content={contentAt[side]}
        intent="show"
        onToggle={toggleColumn}
      />
    ))

  // A handle sits on the inner edge of its wing, measured from the wing's own side: a left wing
  // 300 wide puts it at `left: 300`, a right one at `right: 300`.
  const handlePlaces: Record<WingSide, CSSProperties> = {
    left: { left: layout.wingWidth.left },
    right: { right: layout.wingWidth.right },
  }
  // `potentialWidth` comes from a second layout in which this side counts as shown and the other
  // stays as it is. It gives a wing without a place a width to lay out its content in, so that
  // nothing wraps anew when it opens.
  const wing = (side: WingSide) => (
    <CanvasWing
      ref={wingRefs[side]}
      side={side}
      column={contents[side]}
      hasContent={hasWings}
      presence={presences[side]}
      revealed={revealed}
      width={layout.wingWidth[side]}
      potentialWidth={
        computeTriptychLayout({ ...input, shown: { ...input.shown, [side]: true } }).wingWidth[side]
      }
      cardBorderX={metrics.cardBorderX}
      slide={slide}
      reducedMotion={reducedMotion}
      boxTransition={boxTransition}
    />
  )
  const handle = (side: WingSide) => {
    // Without a range there is nothing to drag on this side and no handle is drawn. A disabled one
    // is still drawn, but the Tab key passes over it.
    const range = layout.handles[side]
    return (
      range && (
        <ResizableControlledHandle
          {...resize[side]}
          aria-label={handleLabels[side]}
          aria-orientation="vertical"
          aria-disabled={range.disabled || undefined}
          data-handle-kind={range.kind}
          tabIndex={range.disabled ? -1 : 0}
          className="absolute inset-y-0"
          style={{ ...handlePlaces[side], ...boxTransition }}
        />
      )
    )
  }
  // Until the canvas has been measured its width is 0 and the layout would be wrong. `invisible`
  // hides it but keeps its box, which `display: none` would take away, so it can still be
  // measured.
  return (
    <div
      ref={canvasRef}
      data-testid="learn-detail-canvas-layout"
      data-revealed={revealed}
      data-columns={layout.mode}
      data-resizing={resizing}
      className={mergeClassNames('relative size-full overflow-hidden', metrics.canvas === 0 && 'invisible')}
    >
      {probes}
      <motion.div
        data-slot="canvas-triptych-backing"
        aria-hidden="true"
        initial={false}
        animate={{ opacity: revealed ? 0 : 1 }}
        transition={reducedMotion ? jump : springSmooth}
        className="workspace-panel pointer-events-none absolute inset-0"
      />
      {wing('left')}
      {handle('left')}
      <div
        data-slot="canvas-triptych-center-shell"
        // The wings slide out from behind it.
        className="absolute inset-y-0 z-1"
        style={{ left: layout.centerLeft, width: layout.centerWidth, ...boxTransition }}
      >
        <motion.div
          ref={cardRef}
          data-slot="canvas-triptych-center-card"
          initial={false}
          animate={{ x: layout.centerOffsetX }}
          transition={slide}
          className={mergeClassNames(
            'workspace-panel size-full',
            !revealed && 'border-transparent bg-clip-padding',
          )}
        >
          <div data-slot="canvas-triptych-center-content" className="h-full">
            <CanvasCenter
              viewportRef={viewportRef}
              width={Math.max(0, layout.centerWidth - metrics.cardBorderX)}
              revealed={revealed}
              details={contents.center.content}
              supplement={centerDetailSupplement}
              columnTools={columnTools}
              centerContent={centerContent}
            />
          </div>
        </motion.div>
      </div>
      {handle('right')}
      {wing('right')}
    </div>
  )
}

/** Whether the value differs from the one last drawn. */
function useJustTurned(value: boolean): boolean {
  // Starting with the current value makes the first drawing count as not turned, so a card that is
  // revealed from the outset doesn't slide.
  const drawn = useRef(value)
  const hasTurned = drawn.current !== value
  // Written only after the drawing is committed, so the comparison above still sees the old value:
  // going from false to true gives true once, and the next drawing gives false. Writing to a ref
  // doesn't cause that next drawing.
  useLayoutEffect(() => {
    drawn.current = value
  })
  return hasTurned
}

interface FocusableRef {
  readonly current: HTMLElement | null
}

/** The keys must reach something that can be seen: what a hidden wing held goes on at the centre. */
function useFocusOutOfHiddenWings(
  shown: Readonly<Record<WingSide, boolean>>,
  wings: Readonly<Record<WingSide, FocusableRef>>,
  center: FocusableRef,
): void {
  // Without a dependency list this runs after every commit, since focus can move without anything
  // here changing. As a layout effect it acts before the browser paints.
  useLayoutEffect(() => {
    for (const side of sides) {
      // A wing that isn't mounted gives undefined and an absent active element gives false; both
      // are passed over, so focus outside the hidden wings is left alone.
      if (shown[side] || !wings[side].current?.contains(document.activeElement)) continue
      center.current?.focus({ preventScroll: true })
    }
  })
}
