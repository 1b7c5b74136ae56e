/*
 * Puts a title bar above a body of text and tells whether the bar is stuck to the top of what
 * scrolls. The scrolling element, a marker and the header are handed to a watcher after mounting,
 * and what it reports lands in one state. That state colours the bar through a data attribute and
 * goes on to the title, which places and sizes itself by it. A click on the title takes the way
 * back: it looks up the same scrolling element and sends it to offset 0.
 */
import { type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { preferredScrollBehavior } from '@/ui/kit/motion/reduced-motion'
import { panelCompactRowClass } from '@/ui/kit/page/PanelTopRow'
import { useScrollViewFillProps } from '@/ui/kit/surfaces/scroll-view-corner'
import { scrollViewStickyHeaderProps } from '@/ui/kit/surfaces/scroll-view-props'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { findScrollViewport } from './scroll-viewport'
import { watchStickyTopic } from './sticky-topic'
import { TopicTitle, type TopicTitleProps } from './TopicTitle'

export interface StickyTopicHeaderProps
  extends Pick<TopicTitleProps, 'title' | 'titleTrailing' | 'ariaLabel'> {
  /** What scrolls; without it, the scroll view around. */
  readonly scrollRef?: RefObject<HTMLElement | null>
  /**
   * Without it the body and its gutter are not drawn at all, and only the title bar is left.
   */
  readonly children?: ReactNode
  readonly className?: string
  /**
   * Joins the frame class on the innermost box, so it can lay out the children without touching
   * the title's column.
   */
  readonly bodyClassName?: string
  /** Of the column that title and body share, and of the box around it. */
  readonly frameClassName?: string
  /**
   * Goes on the header and on the box around the body alike; setting it on only one of them would
   * put title and text out of line.
   */
  readonly gutterClassName?: string
}

/** A text under its topic, which stands large above it and then stays in sight as a bar that leads back to the top. */
export function StickyTopicHeader({
  title,
  titleTrailing,
  ariaLabel,
  scrollRef,
  children,
  className,
  bodyClassName,
  frameClassName,
  gutterClassName,
}: StickyTopicHeaderProps) {
  // Placed absolutely at the top of the wrapper, so it scrolls away with the text while the header
  // stays. The header alone would not show how far the text has moved.
  const markerRef = useRef<HTMLDivElement>(null)
  const headerRef = useRef<HTMLElement>(null)
  const [isStuck, setStuck] = useState(false)
  // A given ref wins while it holds an element; otherwise the search starts from the header. It is
  // looked up anew on each call, and when nothing is found, a click on the title does nothing.
  const findViewport = () =>
    scrollRef?.current ?? (headerRef.current && findScrollViewport(headerRef.current))

  // biome-ignore lint/correctness/useExhaustiveDependencies: the scrolling element stays the same
  useLayoutEffect(() => {
    const viewport = findViewport()
    const marker = markerRef.current
    const header = headerRef.current
    // What the watcher returns becomes the cleanup of the effect, so it must stay the return
    // value. If one of the three elements is missing, nothing is watched and the title stays at
    // rest.
    if (viewport && marker && header) return watchStickyTopic({ viewport, marker, header }, setStuck)
  }, [])

  return (
    <div
      data-sticky-topic-wrapper=""
      {...useScrollViewFillProps()}
      className={mergeClassNames('relative w-full', className)}
    >
      <div
        ref={markerRef}
        data-sticky-topic-marker=""
        aria-hidden="true"
        className="invisible absolute start-0 top-0 h-1 w-px"
      />
      <header
        ref={headerRef}
        {...scrollViewStickyHeaderProps}
        data-sticky-topic-header=""
        data-testid="sticky-topic-header"
        data-state={isStuck ? 'stuck' : 'resting'}
        className={mergeClassNames(
          'group/topic sticky top-0 z-(--sf-sticky-layer) flex items-center [--sv-heading:calc(var(--spacing)*12)]',
          'transition-[background-color] duration-(--motion-duration-base) ease-(--motion-ease-out)',
          'data-[state=stuck]:bg-(--sf-surface,var(--background))',
          panelCompactRowClass,
          gutterClassName,
        )}
      >
        <TopicTitle
          {...{ title, titleTrailing, ariaLabel, isStuck }}
          className={frameClassName}
          onBackToTop={() => findViewport()?.scrollTo({ top: 0, behavior: preferredScrollBehavior() })}
        />
      </header>
      {children && (
        <div className={mergeClassNames('[--sv-covered-top:calc(var(--spacing)*12)]', gutterClassName)}>
          <div data-sticky-topic-body="" className={mergeClassNames(frameClassName, bodyClassName)}>
            {children}
          </div>
        </div>
      )}
    </div>
  )
}
