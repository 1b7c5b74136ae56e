/*
 * Builds a titled panel with a scrolling body and a footer, and lends parts of it to the content
 * inside. Through a context the content gets the title host, the footer host and functions to
 * claim them or the whole body. It portals its rows into the hosts, and the panel turns the claims
 * into layout: heading or borrowed row, footer or none, scrolling or filled. Closing hides the
 * body but keeps it mounted, so the content's own state survives.
 */
import { useIsPresent } from 'motion/react'
import { type ReactNode, useContext, useLayoutEffect, useMemo, useState } from 'react'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { pageContentWidthLayout } from '@/ui/kit/page/content-width'
import { panelCompactRowClass, panelInsetClass } from '@/ui/kit/page/PanelTopRow'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type AsideCollapse, AsideTitleRow } from './AsideTitleRow'
import { AsideContext } from './aside-context'
import { edgeButtonsClass } from './edge-buttons'
import { SlotPlace } from './SlotPlace'
import { useOccupancy, useSlotHost } from './slot-host'
import { WingSurfaceContext } from './wing-surface'

export type { AsideCollapse }

/** `inline`: a landmark of its own; `workspace`: fades whenever its content becomes another. */
export type AsideSurface =
  { readonly kind: 'inline' } | { readonly kind: 'workspace'; readonly contentKey: string }

export interface ContentAsideProps {
  readonly title: string
  readonly titleContent?: ReactNode
  readonly density?: 'default' | 'compact'
  /**
   * Fills the body on the caller's word; a claim from the content has the same effect, and either
   * is enough.
   */
  readonly bodyFill?: boolean
  readonly surface?: AsideSurface
  readonly collapse?: AsideCollapse | undefined
  readonly onClose?: (() => void) | undefined
  /** Shows at the end of the title row while the pointer or the focus is in it. */
  readonly titleHoverAction?: ReactNode
  readonly children?: ReactNode
}

const inline: AsideSurface = { kind: 'inline' }
const bodyWidth = pageContentWidthLayout('reading', panelInsetClass)

/** A titled panel. Its content may take over the title row, add a footer, or fill the body instead of scrolling. */
export function ContentAside({
  title,
  titleContent,
  density = 'default',
  bodyFill = false,
  surface = inline,
  collapse,
  onClose,
  titleHoverAction,
  children,
}: ContentAsideProps) {
  // Without collapse there is no way to close the panel, so it counts as open.
  const isOpen = collapse?.open ?? true
  const isWorkspace = surface.kind === 'workspace'
  // Undefined for an inline panel, which also selects the plain column below instead of the fading
  // one.
  const contentKey = isWorkspace ? surface.contentKey : undefined
  // Tells whether the panel itself is leaving. Content compares this with its own presence: it
  // gives up its claims when it alone is replaced, but keeps them when the whole panel fades, so
  // the title row doesn't change on the way out.
  const isPresent = useIsPresent()
  const paintsSurface = useContext(WingSurfaceContext)
  const ownTitleHost = useSlotHost('flex w-full min-w-0 items-center')
  const ownFooterHost = useSlotHost('flex w-full min-w-0 items-center justify-end')
  // Closing the panel makes this null. The content's claim then ends, the plain heading returns,
  // and a content that falls back to drawing its row in place does so inside the hidden body.
  const titleHost = isOpen && !titleContent ? ownTitleHost : null
  const footerHost = isOpen ? ownFooterHost : null
  const [viewport, setViewport] = useState<HTMLElement | null>(null)
  // Claims are counted, not switched on and off. If one user lets go while another still holds the
  // place, it stays occupied.
  const [isTitleOccupied, occupyTitle] = useOccupancy()
  const [isFooterOccupied, occupyFooter] = useOccupancy()
  const [isFilledByContent, fillBody] = useOccupancy()
  const isBodyFilled = bodyFill || isFilledByContent
  const scrollViewport = isBodyFilled ? null : viewport

  // biome-ignore lint/correctness/useExhaustiveDependencies: other content starts at its top
  useLayoutEffect(() => {
    // Runs before the browser paints, so the old offset isn't seen first. A redraw with the same
    // key leaves the learner's place alone.
    if (viewport) viewport.scrollTop = 0
  }, [viewport, contentKey])

  // A fresh object in each render would redraw every reader of the context; this one changes only
  // when one of its values does.
  const slots = useMemo(
    () => ({
      isPresent,
      titleHost,
      footerHost,
      isBodyFilled,
      scrollViewport,
      occupyTitle,
      occupyFooter,
      fillBody,
    }),
    [isPresent, titleHost, footerHost, isBodyFilled, scrollViewport, occupyTitle, occupyFooter, fillBody],
  )

  // Used by the fading and the plain column alike. When filled, min-h-0 lets the column shrink to
  // the body's height instead of growing with its content; otherwise it keeps a padding below the
  // last line.
  const columnClass = mergeClassNames(
    'relative',
    bodyWidth.inner,
    density === 'default' && 'pt-1',
    // An action in the corner floats at the panel's lower edge, however short the content.
    '[[data-has-corner]>&]:flex [[data-has-corner]>&]:flex-1 [[data-has-corner]>&]:flex-col',
    // The column keeps the action off the edge already.
    '[[data-has-corner]>&]:[--sv-gutter:--spacing(3)]',
    isBodyFilled ? 'min-h-0 flex-1' : 'pb-inset-panel',
  )
  // With its aria-label a section has the role region, an aside the role complementary.
  const Panel = isWorkspace ? 'section' : 'aside'
  // Inert and hidden together take the closed body out of sight and out of the tab order. The
  // footer's box is there whenever the panel is open, so its host has a place before a row
  // arrives. Its flex class is added only when occupied, because a display class would override
  // the hidden attribute.
  return (
    <Panel
      aria-label={`${title}面板`}
      data-density={density}
      data-shortcut-scope="native"
      data-shared-surface="keep"
      data-collapsed={isOpen ? undefined : ''}
      data-body-fill={isOpen && isBodyFilled ? '' : undefined}
      className={mergeClassNames(
        'flex h-full min-h-0 w-full min-w-0 flex-col',
        isWorkspace && paintsSurface && 'workspace-panel',
      )}
    >
      <AsideTitleRow
        title={title}
        titleContent={titleContent}
        host={titleHost}
        isHostOccupied={isTitleOccupied}
        isCompact={density === 'compact'}
        collapse={collapse}
        onClose={onClose}
        hoverAction={titleHoverAction}
      />
      <AsideContext value={slots}>
        <ScrollView
          ref={setViewport}
          height="panel"
          gutter="overlay"
          inert={!isOpen}
          className={isOpen ? undefined : 'hidden'}
          contentClassName={mergeClassNames(
            bodyWidth.outer,
            isBodyFilled && 'flex min-h-0 flex-1 flex-col overflow-hidden',
          )}
        >
          {contentKey !== undefined ? (
            <FadePresence
              tier="fast"
              contentKey={contentKey}
              data-slot="content-aside-workspace-content"
              className={columnClass}
            >
              {children}
            </FadePresence>
          ) : (
            <div data-slot="content-aside-body-column" className={columnClass}>
              {children}
            </div>
          )}
        </ScrollView>
      </AsideContext>
      {footerHost && (
        <div
          data-slot="content-aside-footer"
          hidden={!isFooterOccupied}
          className={mergeClassNames(
            'shrink-0 items-center',
            panelInsetClass,
            panelCompactRowClass,
            edgeButtonsClass,
            isFooterOccupied && 'flex',
          )}
        >
          <SlotPlace host={footerHost} isOccupied={isFooterOccupied} />
        </div>
      )}
    </Panel>
  )
}
