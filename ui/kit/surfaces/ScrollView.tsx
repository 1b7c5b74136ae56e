/*
 * Builds a vertical scroll area from Base UI parts and splits the caller's properties between the
 * outer root and the viewport, the element that scrolls. Naming, role, `inert` and `tabIndex` go
 * to the viewport, while `className` and the rest go to the root. Corner actions inside the
 * content register through context, and their count marks root and content so that the styles can
 * react.
 */
import { ScrollArea } from '@base-ui/react/scroll-area'
import {
  type ComponentPropsWithoutRef,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { CornerSlotsContext } from './scroll-view-corner'

export type ScrollViewHeight = 'auto' | 'fixed' | 'max' | 'full' | 'panel'
export type ScrollViewSurface = 'none' | 'insight'
export type ScrollViewGutter = 'reserve' | 'overlay'

/**
 * These describe the scrolling element, so they are taken out of `rest` and don't reach the root.
 */
type ViewportProps = Pick<
  ComponentPropsWithoutRef<'div'>,
  'aria-label' | 'aria-labelledby' | 'aria-busy' | 'aria-describedby' | 'role' | 'inert' | 'tabIndex'
>

export interface ScrollViewProps extends ComponentPropsWithoutRef<'div'> {
  /** The element that scrolls. */
  readonly ref?: Ref<HTMLDivElement>
  readonly children?: ReactNode
  readonly contentClassName?: string
  readonly contentInert?: boolean
  readonly viewportClassName?: string
  readonly viewportTestId?: string | undefined
  /**
   * Gets the browser's own event, not React's. Pass a stable function, since a new one on each
   * render removes and adds the listener again.
   */
  readonly onViewportScroll?: (event: Event) => void
  readonly surface?: ScrollViewSurface
  readonly height?: ScrollViewHeight
  readonly gutter?: ScrollViewGutter
}

/**
 * `auto` and `max` have no entry, which leaves the root without a height class.
 */
const rootClasses: Partial<Record<ScrollViewHeight, string>> = {
  fixed: 'h-72',
  full: 'h-full min-h-0',
  panel: 'flex min-h-0 flex-1 flex-col',
}

/**
 * Only `max` and `panel` shape the viewport itself; for `fixed` and `full` the height is set on
 * the root.
 */
const viewportClasses: Partial<Record<ScrollViewHeight, string>> = {
  max: 'max-h-52',
  panel: 'flex min-h-0 flex-1 flex-col data-has-overflow-y:overscroll-contain',
}

/** Scrolling panels inside one another: the inner one scrolls, the outer one only gives it its height. */
const panelContentClass =
  'flex-none has-data-scroll-view-panel:flex has-data-scroll-view-panel:min-h-0 has-data-scroll-view-panel:flex-1 has-data-scroll-view-panel:flex-col'

/** The scroll area would write an overflow of its own. */
const overflowFromStyleSheet = { overflow: undefined }

/** What scrolls vertically, everywhere in the interface. Properties of the scrolling element itself go to it. */
export function ScrollView({
  ref,
  className,
  children,
  contentClassName,
  contentInert,
  viewportClassName,
  viewportTestId,
  onViewportScroll,
  surface = 'none',
  height = 'auto',
  gutter = 'reserve',
  'aria-label': ariaLabel,
  'aria-labelledby': ariaLabelledBy,
  'aria-busy': ariaBusy,
  'aria-describedby': ariaDescribedBy,
  role,
  inert,
  tabIndex,
  ...rest
}: ScrollViewProps) {
  const viewportRef = useRef<HTMLDivElement>(null)
  // The component needs the viewport for its own listener as well, so it keeps a ref and hands the
  // same element on to the caller's.
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(ref, () => viewportRef.current, [])
  useViewportScroll(viewportRef, onViewportScroll)
  const cornerSlots = useCornerSlots()
  // An empty string writes the attribute without a value; undefined leaves it out.
  const cornerMark = cornerSlots.hasCorner ? '' : undefined
  const isNamed = Boolean(ariaLabel ?? ariaLabelledBy)
  // A named viewport becomes a Tab stop by default. A `tabIndex` from the caller wins, also 0 or
  // -1, because `??` replaces only null and undefined.
  const viewportProps: ViewportProps = {
    'aria-label': ariaLabel,
    'aria-labelledby': ariaLabelledBy,
    'aria-busy': ariaBusy,
    'aria-describedby': ariaDescribedBy,
    role,
    inert,
    // Without one, the browser makes it a stop of the Tab key where nothing inside it is.
    tabIndex: tabIndex ?? (isNamed ? 0 : undefined),
  }

  // On the root, `rest` can override the attributes before it but not the gutter, the corner mark
  // or the merged classes after it.
  return (
    <ScrollArea.Root
      data-scroll-view=""
      data-scroll-view-panel={height === 'panel' ? '' : undefined}
      {...rest}
      data-gutter={gutter}
      data-has-corner={cornerMark}
      className={mergeClassNames(
        'scroll-view',
        rootClasses[height],
        surface === 'insight' &&
          'rounded-lg border border-edge-surface bg-insight-panel [--sf-surface:var(--insight-panel)]',
        className,
      )}
    >
      <ScrollArea.Viewport
        {...viewportProps}
        ref={viewportRef}
        data-scroll-view-viewport=""
        data-testid={viewportTestId}
        style={overflowFromStyleSheet}
        className={mergeClassNames(
          viewportClasses[height],
          surface === 'insight' && 'max-h-52',
          viewportClassName,
        )}
      >
        <ScrollArea.Content
          data-scroll-view-content=""
          data-has-corner={cornerMark}
          inert={contentInert}
          style={{ minWidth: 0 }}
          className={mergeClassNames(height === 'panel' && panelContentClass, contentClassName)}
        >
          <CornerSlotsContext value={cornerSlots}>{children}</CornerSlotsContext>
        </ScrollArea.Content>
      </ScrollArea.Viewport>
      <ScrollArea.Scrollbar data-scroll-view-scrollbar="">
        <ScrollArea.Thumb data-scroll-view-thumb="" />
      </ScrollArea.Scrollbar>
    </ScrollArea.Root>
  )
}

function useViewportScroll(
  viewportRef: { readonly current: HTMLDivElement | null },
  onViewportScroll: ((event: Event) => void) | undefined,
) {
  // Effects run after the refs are set, so the viewport is there on the first run.
  useEffect(() => {
    const viewport = viewportRef.current
    if (!viewport || !onViewportScroll) return
    viewport.addEventListener('scroll', onViewportScroll, { passive: true })
    // `passive` isn't needed to remove the listener: the browser matches type, function and
    // capture only.
    return () => viewport.removeEventListener('scroll', onViewportScroll)
  }, [viewportRef, onViewportScroll])
}

/**
 * Counts the corners instead of keeping a flag: with two registered, one leaving takes the count
 * from 2 to 1, and the mark stays.
 */
function useCornerSlots() {
  const [count, setCount] = useState(0)
  // Returns its own undo, which suits an effect's cleanup. The identity stays the same, so an
  // effect that depends on it doesn't register again.
  const register = useCallback(() => {
    setCount((before) => before + 1)
    return () => setCount((before) => before - 1)
  }, [])
  const hasCorner = count > 0
  // Depends on `hasCorner`, not on the count, so going from 1 to 2 gives context readers the same
  // object.
  return useMemo(() => ({ hasCorner, register }), [hasCorner, register])
}
