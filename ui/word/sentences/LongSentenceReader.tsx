/*
 * Joins a sentence, the entries of its grammar and a navigation row around one `ReaderView`. The
 * analysis is turned into entries, and choosing a segment, jumping, stepping and toggling a row
 * each pass a function to `change`, which derives the next view from the last. The highlighted
 * segments and the visible entries are read from that view and flow down to hero, entries and
 * navigation. The measured panel width and the root font size set the density, and the height goes
 * to the hero.
 */
import {
  type KeyboardEvent,
  type MouseEvent,
  useCallback,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { useAsideBodyFill, useAsideFooterSlot } from '@/ui/word/asides/aside-context'
import { ReaderEntries } from './ReaderEntries'
import { ReaderHero } from './ReaderHero'
import { ReaderNav } from './ReaderNav'
import { heroStep, readerDensityBand, readerStyleVariables } from './reader-density'
import { buildReaderEntries, indexEntryRefs } from './reader-entries'
import {
  clearSegmentFocus,
  entryBeside,
  highlightedSegments,
  jumpToEntry,
  openingView,
  type ReaderStep,
  type ReaderView,
  selectSegment,
  toggleSegmentRow,
} from './reader-view'
import type { StudiedWordForm } from './StudiedWord'
import { useReaderKeys } from './use-reader-keys'

export interface LongSentenceReaderProps {
  /**
   * Identifies what is being read: a new id puts the view back to its opening state.
   */
  readonly itemId: string
  readonly sentence: string
  readonly translation: string | null
  /** Its segments spell the sentence. */
  readonly analysis: SentenceAnalysisV2
  readonly target: StudiedWordForm
  readonly zoneBookId: string | null
}

/** A long sentence with its grammar: the segments lead to what is said about them, and the other way round. */
export function LongSentenceReader({
  itemId,
  sentence,
  translation,
  analysis,
  target,
  zoneBookId,
}: LongSentenceReaderProps) {
  const panelRef = useRef<HTMLDivElement>(null)
  const entriesRef = useRef<HTMLDivElement>(null)
  const size = useElementSize(panelRef, useAsideBodyFill(true))
  const band = readerDensityBand(size.width, useRootFontSize())
  const step = heroStep(sentence)
  const style = useMemo(() => readerStyleVariables(band, step), [band, step])
  const entries = useMemo(() => buildReaderEntries(analysis), [analysis])
  // Keyed by segment index; the hero makes just these segments choosable.
  const explained = useMemo(() => indexEntryRefs(entries), [entries])

  const [shown, setShown] = useState({ itemId, view: openingView })
  // Reset during render, so React renders again before children or screen see the old item's view;
  // an effect would let the old view meet the new entries for one pass. The comparison stops this
  // from looping.
  if (shown.itemId !== itemId) setShown({ itemId, view: openingView })
  const { view } = shown
  const highlighted = highlightedSegments(view)
  const hasPrevious = entryBeside(view, entries, -1) !== undefined
  const hasNext = entryBeside(view, entries, 1) !== undefined

  // Keeps its identity across renders and works on the latest state, so two changes in quick
  // succession build on each other.
  const change = useCallback(
    (next: (before: ReaderView) => ReaderView) =>
      setShown((before) => ({ ...before, view: next(before.view) })),
    [],
  )
  const jump = useCallback(
    (id: number) => change((before) => jumpToEntry(before, entries, id)),
    [change, entries],
  )
  // The neighbour is looked up within the update, not from the rendered `view`, so the second of
  // two fast steps starts where the first one ended. Where there is no neighbour, -1 is passed as
  // the id.
  const takeStep = useCallback(
    (direction: ReaderStep) =>
      change((before) => jumpToEntry(before, entries, entryBeside(before, entries, direction) ?? -1)),
    [change, entries],
  )
  useReaderKeys({ panelRef, hasPrevious, hasNext, onStep: takeStep })

  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice of entries starts at their top
  useLayoutEffect(() => {
    // Runs before paint, so the new entries do not first appear at the old scroll position.
    if (entriesRef.current) entriesRef.current.scrollTop = 0
  }, [view.visible, itemId])

  const clearOnEscape = (event: KeyboardEvent) => {
    // With no segment in focus Escape passes through to whatever surrounds the reader; with one,
    // it clears the focus and goes no further.
    if (event.key !== 'Escape' || view.segmentFocus.length === 0) return
    event.preventDefault()
    event.stopPropagation()
    change(clearSegmentFocus)
  }
  const clearOnPress = ({ target: pressed }: MouseEvent) => {
    // Controls handle their own press. A segment of the hero with the role `button` would
    // otherwise be chosen by its own handler and cleared again here, as the click bubbles up.
    if (pressed instanceof Element && !pressed.closest('button, a, [role=button]')) change(clearSegmentFocus)
  }

  const footer = useAsideFooterSlot(true)
  // Gets `style` itself because custom properties do not follow a portal: in the footer it stands
  // outside the element that sets them.
  const nav = (
    <ReaderNav
      entries={entries}
      visible={view.visible}
      hasPrevious={hasPrevious}
      hasNext={hasNext}
      onJump={jump}
      onStep={takeStep}
      style={style}
    />
  )

  return (
    // In a panel, text lines up with the panel's own, and the inset reaches into the panel's.
    <div
      className={mergeClassNames('flex h-full min-h-0 flex-col', footer && '-mx-(--reader-inset)')}
      style={style}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys and presses of what stands inside */}
      <div
        ref={panelRef}
        data-testid="long-sentence-reader"
        data-density={band}
        onKeyDown={clearOnEscape}
        onClick={clearOnPress}
        className="flex min-h-0 flex-1 flex-col"
      >
        <ReaderHero
          itemId={itemId}
          sentence={sentence}
          translation={translation}
          analysis={analysis}
          target={target}
          zoneBookId={zoneBookId}
          panelHeight={size.height}
          explained={explained}
          highlighted={highlighted}
          onSelect={(segment) => change((before) => selectSegment(before, entries, segment))}
        />
        <ScrollView
          ref={entriesRef}
          height="panel"
          gutter="overlay"
          data-reading-focus=""
          contentClassName="px-(--reader-inset) pt-(--reader-zone-gap) pb-[calc(var(--reader-padding)*1.2)]"
        >
          <ReaderEntries
            itemId={itemId}
            entries={entries}
            visible={view.visible}
            analysis={analysis}
            target={target}
            highlighted={highlighted}
            onToggleRow={(segment) => change((before) => toggleSegmentRow(before, segment))}
          />
        </ScrollView>
      </div>
      {footer ? (
        createPortal(nav, footer)
      ) : (
        <div className="shrink-0 px-(--reader-inset) pt-[calc(var(--reader-padding)*0.3)]">{nav}</div>
      )}
    </div>
  )
}

/** Known before the first paint, so that nothing is set in one size and then in another. */
function useElementSize(elementRef: { readonly current: HTMLElement | null }, isFilling: boolean) {
  const [size, setSize] = useState({ width: 0, height: 0 })
  const measure = useCallback(() => {
    const element = elementRef.current
    if (!element) return
    const { clientWidth: width, clientHeight: height } = element
    // Returning the same object when nothing changed lets React skip the update; 800 by 600
    // measured twice changes the state once.
    setSize((before) => (before.width === width && before.height === height ? before : { width, height }))
  }, [elementRef])
  // biome-ignore lint/correctness/useExhaustiveDependencies: it has its final height only once it fills its panel
  useLayoutEffect(measure, [measure, isFilling])
  useElementResize(elementRef, measure)
  return size
}
