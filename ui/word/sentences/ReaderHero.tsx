/*
 * Shows the analysed sentence and its translation at the head of the reader, and cuts both when
 * useHeroFit reports them as compressed. The fit is measured on an invisible copy with the full
 * texts, so the cut itself doesn't affect the measurement. Pointer movement or focus expands the
 * block, and leaving it shrinks it again. The cut sentence is either a window of segments or a
 * number of lines, and useHeightMotion animates the block from one height to the next.
 */
import { type CSSProperties, type FocusEvent, useLayoutEffect, useRef, useState } from 'react'
import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { prefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEaseOut } from '@/ui/kit/motion/transitions'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useSentenceWordLookup } from '@/ui/word/detail/sentence-lookup'
import { HeroSentence } from './HeroSentence'
import { heroWindow } from './hero-fit'
import { heroTextClass, translationTextClass } from './reader-looks'
import type { StudiedWordForm } from './StudiedWord'
import { segmentStarts } from './segment-rows'
import { useHeroFit } from './use-hero-fit'

interface ReaderHeroProps {
  readonly itemId: string
  readonly sentence: string
  readonly translation: string | null
  readonly analysis: SentenceAnalysisV2
  readonly target: StudiedWordForm
  readonly zoneBookId: string | null
  /**
   * In pixels. Zero or less sets no limit on the height: `--reader-height` becomes "none", while
   * 480 gives "480px".
   */
  readonly panelHeight: number
  /**
   * The values are typed unknown because nothing here reads them; the map is just passed on to
   * HeroSentence.
   */
  readonly explained: ReadonlyMap<number, unknown>
  readonly highlighted: readonly number[]
  readonly onSelect: (segment: number) => void
}

/**
 * Shared by the visible frame and the hidden copy. With different insets the copy would wrap at
 * another width and its measurements would no longer fit the visible text.
 */
const frameClass = 'px-(--reader-inset) pb-(--reader-zone-gap)'

/** The sentence with its translation. Where both are long they show in part, and whole while looked at. */
export function ReaderHero({
  itemId,
  sentence,
  translation,
  analysis,
  target,
  zoneBookId,
  panelHeight,
  explained,
  highlighted,
  onSelect,
}: ReaderHeroProps) {
  const blockRef = useRef<HTMLDivElement>(null)
  const viewportRef = useRef<HTMLDivElement>(null)
  // The refs go on the hidden copy at the end of the markup, not on the visible text, which may be
  // cut.
  const { fit, refs } = useHeroFit(panelHeight, { sentence, translation })
  // Holds the id of the expanded item instead of a flag, so a new item counts as cut in the very
  // render in which it arrives.
  const [expandedItem, setExpandedItem] = useState<string | null>(null)
  // State set during render makes React render again before anything shows. Without this reset,
  // going from item a to b and back would find a still expanded.
  if (expandedItem !== null && expandedItem !== itemId) setExpandedItem(null)
  // The stored id has no effect while the texts fit, since there is nothing to expand then.
  const expanded = fit.compressed && expandedItem === itemId
  const isCut = fit.compressed && !expanded
  const segmentLengths = analysis.segments.map(({ text }) => text.length)
  // Shadows the global `window` in this component. If it is null while the block is cut,
  // HeroSentence gets a number of lines instead. With a window, the whole sentence is also
  // rendered for screen readers.
  const window = isCut ? heroWindow(segmentLengths, highlighted, fit.sentenceShare) : null
  // The last argument is a key for what shows: expanding from a window of 1 and 2 turns "false
  // 1,2" into "true undefined", and that difference starts the animation.
  useHeightMotion(blockRef, viewportRef, itemId, `${expanded} ${window?.join()}`)
  const lookUpWord = useSentenceWordLookup({
    text: sentence,
    sentenceKind: 'long_sentence',
    sentenceId: itemId,
    zoneBookId,
  })

  // Runs on each pointer move over the block; storing the same id again changes nothing.
  const expand = () => setExpandedItem(itemId)
  const shrink = () => setExpandedItem(null)
  const shrinkUnlessRead = () => {
    // Who walks through the segments by keyboard would lose the one that the focus is on.
    if (!blockRef.current?.matches(':has(:focus-visible), :focus-visible')) shrink()
  }
  // Blur bubbles in React, so this also runs when the focus moves between segments; a target
  // within the block keeps it open. When the focus goes nowhere, `relatedTarget` is null,
  // `contains` returns false and the block shrinks.
  const shrinkOnLeave = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) shrink()
  }

  return (
    // biome-ignore lint/a11y/useSemanticElements: no field set: it holds no fields
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: told to whoever reads it; the whole text is there for others
    <div
      ref={blockRef}
      role="group"
      aria-label="长难句原文"
      aria-expanded={fit.compressed ? expanded : undefined}
      tabIndex={fit.compressed ? 0 : undefined}
      data-compressed={fit.compressed ? '1' : '0'}
      data-window={window ? '1' : '0'}
      data-expanded={expanded ? '1' : '0'}
      onPointerMove={expand}
      onPointerLeave={shrinkUnlessRead}
      onFocus={expand}
      onBlur={shrinkOnLeave}
      style={{ '--reader-height': panelHeight > 0 ? `${panelHeight}px` : 'none' } as CSSProperties}
      className="relative shrink-0 overflow-clip rounded-sm outline-none focus-visible:ring-2 focus-visible:ring-ring focus-visible:ring-inset"
    >
      {/* A sentence that is longer than the whole reader scrolls in it. */}
      <ScrollView ref={viewportRef} gutter="overlay" viewportClassName="max-h-(--reader-height)">
        <div className={frameClass}>
          <HeroSentence
            analysis={analysis}
            starts={segmentStarts(analysis)}
            target={target}
            explained={explained}
            highlighted={highlighted}
            window={window}
            lines={isCut && !window ? fit.sentenceLines : undefined}
            onSelect={onSelect}
            onContextMenu={lookUpWord}
          />
          {window && (
            <p lang="en" className="sr-only">
              {sentence}
            </p>
          )}
          {translation && (
            <p
              lang="zh-CN"
              className={mergeClassNames(
                translationTextClass,
                isCut && 'line-clamp-(--reader-translation-lines)',
              )}
              style={{ '--reader-translation-lines': fit.translationLines } as CSSProperties}
            >
              {translation}
            </p>
          )}
        </div>
      </ScrollView>
      <div
        ref={refs.copy}
        aria-hidden="true"
        className={`invisible absolute inset-x-0 top-0 -z-1 ${frameClass}`}
      >
        <p ref={refs.sentenceCopy} lang="en" className={heroTextClass}>
          {sentence}
        </p>
        {translation && (
          <p ref={refs.translationCopy} lang="zh-CN" className={translationTextClass}>
            {translation}
          </p>
        )}
      </div>
    </div>
  )
}

/**
 * The hook reads these refs and can't reassign them.
 */
type ElementRef = { readonly current: HTMLElement | null }

/** Lets the block grow or shrink to its content when another part of the same sentence shows. */
function useHeightMotion(blockRef: ElementRef, contentRef: ElementRef, itemId: string, shownPart: string) {
  // Keeps the last height that the resize callback reported, which serves as the start of the next
  // animation.
  const height = useRef(0)
  useElementResize(contentRef, ({ contentRect }) => {
    height.current = contentRect.height
  })
  const shown = useRef({ itemId, shownPart })
  useLayoutEffect(() => {
    const before = shown.current
    // Stored before the early return, so that a change without animation still becomes the state
    // that the next one is compared with.
    shown.current = { itemId, shownPart }
    // Also true for another item: its height has nothing to do with the old one, so the block
    // jumps there. On mount both sides are equal and nothing moves.
    const isSamePart = before.itemId !== itemId || before.shownPart === shownPart
    if (isSamePart || prefersReducedMotion()) return
    // No fill is set, so the fixed height goes away when the animation ends and the block follows
    // its content again.
    blockRef.current?.animate(
      [{ height: `${height.current}px` }, { height: `${contentRef.current?.offsetHeight}px` }],
      { duration: motionDurationMs('fast'), easing: `cubic-bezier(${motionEaseOut.join()})` },
    )
  }, [blockRef, contentRef, itemId, shownPart])
}
