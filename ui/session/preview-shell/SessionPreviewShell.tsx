/*
 * Lays out the page before a session as three stacked parts: a header with facts and tools, the
 * content, and a footer for the start action. The header's measured width and the allowed maximum
 * go into a width channel, which `WidthFitProvider` shares with whatever table sits in the
 * content. The resulting style comes back to size the content and those bands that have no outer
 * layout of their own. Content also finds the ref of its section through `PreviewInsetContext`.
 */
import { type ReactNode, useRef } from 'react'
import {
  type PageContentWidth,
  pageContentWidthLayout,
  pageContentWidthVar,
} from '@/ui/kit/page/content-width'
import { useWidthFitChannel } from '@/ui/kit/page/use-width-fit-channel'
import { WidthFitProvider } from '@/ui/kit/page/WidthFitProvider'
import { widthFitStyle } from '@/ui/kit/page/width-fit-style'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SessionFactRow } from '@/ui/session/facts/SessionFactRow'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { PreviewInsetContext } from './preview-inset'
import { useHeaderWidth } from './use-header-width'

interface SessionPreviewShellProps {
  readonly header: ReactNode
  readonly tools?: ReactNode
  /** What holds whatever the session will be. */
  readonly persistentFacts?: ReactNode
  readonly info?: ReactNode
  readonly sessionFacts?: readonly SessionFact[] | undefined
  /** In place of the facts while they load. */
  readonly sessionFactsPending?: Parameters<typeof SessionFactRow>[0]['pendingSamples']
  readonly content?: ReactNode
  /** The content takes the height that is left. */
  readonly contentFill?: boolean
  readonly width?: PageContentWidth
  readonly headerWidth?: PageContentWidth
  readonly footerWidth?: PageContentWidth
  readonly footer?: ReactNode
  readonly testIds?: Partial<typeof defaultTestIds>
  readonly headerLabel?: string
  readonly contentLabel?: string
  readonly footerLabel?: string
  readonly contentBusy?: boolean
  readonly contentBusyLabel?: string
}

const defaultTestIds = {
  layout: 'session-preview-layout',
  summary: 'session-preview-summary',
  content: 'session-preview-content',
  cta: 'session-preview-cta',
}

/**
 * One shared array, so the default keeps the same identity on every render.
 */
const noFacts: readonly SessionFact[] = []
const inset = 'px-inset-page'

/** The page before a session: what is to be known of it, its words, and the way in. */
export function SessionPreviewShell({
  header,
  tools,
  persistentFacts,
  info,
  sessionFacts = noFacts,
  sessionFactsPending,
  content,
  contentFill = true,
  width = 'narrow',
  headerWidth = 'narrow',
  footerWidth = 'narrow',
  footer,
  testIds,
  headerLabel = '会话摘要',
  contentLabel = '会话内容',
  footerLabel = '开始操作',
  contentBusy = false,
  contentBusyLabel = '单词列表加载中',
}: SessionPreviewShellProps) {
  // The caller's ids are spread last, so passing just `cta` renames that one and keeps the other
  // three.
  const ids = { ...defaultTestIds, ...testIds }
  const contentRef = useRef<HTMLElement>(null)
  // `parts` holds the refs that must stay on the lead, tools and facts elements below;
  // `neededWidth` is the header width that comes from the same hook.
  const { width: neededWidth, parts } = useHeaderWidth()
  const maxWidth = pageContentWidthVar(width)
  // `fit.style` takes precedence; the fallback on the next line applies only while the channel has
  // none, and is built from the same header width and maximum.
  const fit = useWidthFitChannel(neededWidth, maxWidth)
  // Without a table the page is as wide as its header needs.
  const style = fit.style ?? widthFitStyle(0, { comfortWidthPx: neededWidth, maxWidth }, false)
  /** A band whose padding lies outside keeps to its own width. */
  const band = (of: PageContentWidth) => {
    // If the layout gives an outer class, the band uses its own classes and gets no inline style.
    // Otherwise its inner element is centred, padded, and sized by the shared `style`, so it lines
    // up with the content section, which uses the same padding and style.
    const { outer, inner } = pageContentWidthLayout(of, inset)
    return outer ? { outer, inner } : { outer, inner: `mx-auto ${inset}`, style }
  }
  const headerBand = band(headerWidth)
  const footerBand = band(footerWidth)
  // Pending samples count as facts, so the row is there while the list is still empty. With
  // neither, the row and its measured element are left out altogether.
  const hasFacts = sessionFactsPending !== undefined || sessionFacts.length > 0

  // The status paragraph stays mounted and only its text changes, because screen readers announce
  // changes within an existing live region. The content section grows when `contentFill` is set;
  // without it, an empty flexible block takes the spare height, so the footer stays at the bottom
  // either way. `min-h-0` lets the filling content shrink below its natural height, which a flex
  // item would otherwise refuse, pushing the footer out of view on long word lists.
  return (
    <WidthFitProvider fit={fit}>
      <div data-testid={ids.layout} className="flex size-full min-h-0 flex-col">
        <p role="status" className="sr-only">
          {contentBusy ? contentBusyLabel : ''}
        </p>
        <section
          aria-label={headerLabel}
          data-testid={ids.summary}
          className={mergeClassNames('shrink-0 pt-inset-page pb-4', headerBand.outer)}
        >
          <div className={mergeClassNames('flex flex-col gap-3', headerBand.inner)} style={headerBand.style}>
            <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
              <div
                ref={parts.lead}
                className="flex min-w-0 flex-wrap items-center gap-x-4 gap-y-1 *:shrink-0"
              >
                {header}
                {persistentFacts}
                {info}
              </div>
              {tools && (
                <div ref={parts.tools} className="flex shrink-0 items-center gap-2">
                  {tools}
                </div>
              )}
            </div>
            {hasFacts && (
              <div ref={parts.facts} className="w-fit max-w-full">
                <SessionFactRow facts={sessionFacts} pendingSamples={sessionFactsPending} />
              </div>
            )}
          </div>
        </section>
        <section
          ref={contentRef}
          aria-label={contentLabel}
          aria-busy={contentBusy}
          data-testid={ids.content}
          className={mergeClassNames('mx-auto', inset, contentFill && 'min-h-0 flex-1')}
          style={style}
        >
          <PreviewInsetContext value={contentRef}>{content}</PreviewInsetContext>
        </section>
        {!contentFill && <div className="flex-1" />}
        <section
          aria-label={footerLabel}
          data-testid={ids.cta}
          className={mergeClassNames('shrink-0 py-4', footerBand.outer)}
        >
          <div className={mergeClassNames('flex justify-center', footerBand.inner)} style={footerBand.style}>
            {footer}
          </div>
        </section>
      </div>
    </WidthFitProvider>
  )
}
