/*
 * Composes a side panel from corner controls, a scroll view with a sticky topic, an optional
 * overlay and an optional footer. The inset classes are chosen once and shared by topic, body and
 * footer, which keeps their columns in line. Making the content inert reaches each of these parts
 * and also switches off the favourite shortcut. With a note, the whole panel is wrapped in a host,
 * whose context the title inside reads.
 */
import { type ReactNode, useRef } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { pageContentWidthLayout } from '@/ui/kit/page/content-width'
import { panelCompactRowClass } from '@/ui/kit/page/PanelTopRow'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { NoteHost } from '@/ui/word/notes/NoteHost'
import type { NoteTarget } from '@/ui/word/notes/note-target'
import { PanelBody } from './PanelBody'
import { chromeInsetClass, PanelChrome, type PanelChromeProps } from './PanelChrome'
import { PanelFooter, type SidePanelBookmark } from './PanelFooter'
import { StickyTopicHeader } from './StickyTopicHeader'

/**
 * The keys are also the values that the layout prop accepts, so a new entry here is at once a new
 * choice for callers.
 */
export const sidePanelBodyLayouts = {
  stack: 'flex flex-col gap-5',
  'stack-loose': 'flex flex-col gap-6',
  grid: 'grid gap-8',
} as const

/**
 * The outer class holds the gutter box and the inner one the column within it. The bottom padding
 * goes inside the scroll view, so it scrolls along with the text.
 */
const insets = {
  page: { ...pageContentWidthLayout('reading', 'px-inset-page'), bottom: 'pb-inset-page' },
  panel: { ...pageContentWidthLayout('reading', 'px-inset-panel'), bottom: 'pb-inset-panel' },
} as const

export interface SidePanelNote {
  /**
   * Decides the shape of the note's target, and whether the footer is given a word id: for a root
   * it gets none.
   */
  readonly kind: 'word' | 'root'
  readonly entityId: string
  readonly entityLabel: string
  readonly sourceBookId?: string | null | undefined
  readonly sourceDayNumber?: number | null | undefined
}

export interface WordSidePanelProps extends PanelChromeProps {
  /** The shown word or root. */
  readonly entityId: string
  readonly title: ReactNode
  readonly titleTrailing?: ReactNode
  readonly ariaLabel?: string | undefined
  readonly leading?: ReactNode
  readonly children?: ReactNode
  readonly bookmark?: SidePanelBookmark | undefined
  readonly note?: SidePanelNote | undefined
  readonly contentSource?: MarkupSource | null | undefined
  /**
   * Enough on its own to make the footer appear, even with neither bookmark nor note.
   */
  readonly bottomTrailing?: ReactNode
  readonly bodyLayout?: keyof typeof sidePanelBodyLayouts
  readonly insetRole?: keyof typeof insets
  readonly mainRegionLabel?: string | undefined
  /**
   * Lies beside the scroll view, not in it, so code inside finds the column through the overlay's
   * slot name and its parent. The layer lets the pointer through; whatever should be clicked must
   * turn pointer events on again.
   */
  readonly scrollOverlay?: ReactNode
  readonly contentTestId?: string | undefined
  readonly contentInert?: boolean
  /** Lets the word favourite shortcut toggle the bookmark. */
  readonly favoriteKey?: boolean
}

/** A word or a root to read beside something else, with what can be done with it below. */
export function WordSidePanel({
  entityId,
  title,
  titleTrailing,
  note,
  ariaLabel = note?.entityLabel,
  close,
  aside,
  leading,
  children,
  bookmark,
  contentSource,
  bottomTrailing,
  bodyLayout = 'stack',
  insetRole = 'page',
  mainRegionLabel,
  scrollOverlay,
  contentTestId,
  contentInert = false,
  favoriteKey = false,
}: WordSidePanelProps) {
  const panelRef = useRef<HTMLDivElement>(null)
  // While a toggle is pending the key does nothing, so a quick second press doesn't toggle twice.
  // The shortcut also needs a bookmark to act on and content that isn't inert.
  useWordCapabilities(
    panelRef,
    { favorite: () => bookmark?.isPending || bookmark?.onToggle() },
    favoriteKey && bookmark !== undefined && !contentInert,
  )

  const inset = insets[insetRole]
  // Used twice: around the leading part and the body, and again within the body. The gap after the
  // leading part thus equals the gaps between the children.
  const layoutClass = sidePanelBodyLayouts[bodyLayout]
  const panel = (
    <div
      ref={panelRef}
      data-scroll-view-layer-host=""
      className={mergeClassNames(
        'relative flex h-full w-full min-w-0 flex-col',
        chromeInsetClass({ close, aside }),
      )}
    >
      <PanelChrome close={close} aside={aside} inert={contentInert} />
      <ScrollView
        height="panel"
        gutter="overlay"
        role={mainRegionLabel && 'region'}
        aria-label={mainRegionLabel}
        contentInert={contentInert}
        // What sticks inside it stays below the corner buttons and the overlay.
        className="isolate"
        contentClassName={inset.bottom}
      >
        <StickyTopicHeader
          title={title}
          titleTrailing={titleTrailing}
          ariaLabel={ariaLabel}
          gutterClassName={inset.outer}
          frameClassName={inset.inner}
          bodyClassName={layoutClass}
        >
          {leading}
          <PanelBody entityId={entityId} testId={contentTestId} className={layoutClass}>
            {children}
          </PanelBody>
        </StickyTopicHeader>
      </ScrollView>
      {scrollOverlay && (
        <div
          data-slot="word-side-panel-scroll-overlay"
          inert={contentInert}
          className="pointer-events-none absolute inset-0 z-(--sf-sticky-layer)"
        >
          {scrollOverlay}
        </div>
      )}
      {(bookmark || note || bottomTrailing) && (
        <div inert={contentInert} className={mergeClassNames('shrink-0', inset.outer)}>
          <div className={mergeClassNames('flex items-center', panelCompactRowClass, inset.inner)}>
            <PanelFooter
              bookmark={bookmark}
              hasNote={note !== undefined}
              markedWordId={note?.kind === 'word' ? note.entityId : undefined}
              contentSource={contentSource}
              trailing={bottomTrailing}
            />
          </div>
        </div>
      )}
    </div>
  )
  // A note that comes or goes later changes the root element, so React mounts the panel anew and
  // its scroll position is lost. Callers should keep either form for as long as the panel is open.
  return note ? <NoteHost target={noteTargetOf(note, contentSource)}>{panel}</NoteHost> : panel
}

function noteTargetOf(note: SidePanelNote, contentSource: MarkupSource | null | undefined): NoteTarget {
  // What is left after these three names, the book and the day, is passed on unchanged. A word
  // with id "w1", label "apple" and day 3 becomes wordId "w1", wordSpelling "apple" and day 3,
  // along with the content source; a root is given no content source.
  const { kind, entityId, entityLabel, ...origin } = note
  return kind === 'word'
    ? { kind, wordId: entityId, wordSpelling: entityLabel, contentSource, ...origin }
    : { kind, rootId: entityId, rootSpelling: entityLabel, ...origin }
}
