/*
 * Loads the word or root behind a link and hands it, with its sound, menu and note target, to the
 * popover shell. The request gives the query key, and the subject described from the request and
 * the content supplies the head, so the shell can be rendered before the content arrives. The
 * providers around it pass the layer, the captured mark and the books on to the links inside,
 * which may open the next popover. Loading and failure are left to the body.
 */
import { useQuery } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { queryKeys } from '@/ui/core/cache/query-keys'
import type { PopoverContentProps } from '@/ui/kit/popups/popover'
import { WordAudioButton } from '@/ui/word/audio/WordAudioButton'
import { quotaAwareQueryFn } from '@/ui/word/content/quota-aware-query-fn'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import { useContentExplorerAdapter } from '@/ui/word/links/content-explorer'
import { CapturedMarkContextProvider } from '@/ui/word/links/mark-context'
import {
  type MarkupPopoverLayer,
  MarkupPopoverLayerContext,
  type MarkupPopoverRequest,
} from '@/ui/word/links/markup-popover'
import { markupSourceKey } from '@/ui/word/links/markup-source'
import {
  ChainContextBookProvider,
  ExampleScopeBookProvider,
  SessionWordReadProvider,
} from '@/ui/word/links/reading-contexts'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'
import { MarkupPopoverBody } from './MarkupPopoverBody'
import { MarkupPopoverShell } from './MarkupPopoverShell'
import type { BreadcrumbStep } from './PopoverBreadcrumb'
import { chainContextBook, describeSubject, noteOfSubject, withheldPart } from './popover-subject'
import { popoverPrefetchDemands } from './prefetch-demands'
import { usePopoverSound } from './use-popover-sound'

export interface MarkupPopoverContentProps {
  /**
   * The request without its dismiss callback; closing goes through the two callbacks below.
   */
  readonly target: Omit<MarkupPopoverRequest, 'onDismiss'>
  /**
   * A popover is never on the page layer, which belongs to the text itself.
   */
  readonly layer: Exclude<MarkupPopoverLayer, 'page'>
  readonly anchor: PopoverContentProps['anchor']
  readonly positionAlign: PopoverContentProps['align']
  readonly positionSide?: PopoverContentProps['side']
  readonly open: boolean
  /** False: the close button was pressed. */
  readonly onOpenChange: (open: boolean) => void
  /**
   * Given to the action menu as closePopover, while the close button calls onOpenChange with
   * false.
   */
  readonly onCloseAll: () => void
  /**
   * Empty by default, in which case the shell shows no breadcrumb.
   */
  readonly breadcrumb?: readonly BreadcrumbStep[]
  /** Goes one step back in the chain. */
  readonly onBack?: (() => void) | undefined
  /**
   * Makes the shell show that the chain of links has reached its limit.
   */
  readonly limitHintVisible?: boolean
  readonly finalFocus?: PopoverContentProps['finalFocus']
  /** The popover beside this one. */
  readonly nestedPopoverSlot?: ReactNode
}

/** Shows the word or root that a link leads to, inside the popover around it. */
export function MarkupPopoverContent({
  target,
  layer,
  anchor,
  positionAlign,
  positionSide = 'right',
  open,
  onOpenChange,
  onCloseAll,
  breadcrumb = [],
  onBack,
  limitHintVisible = false,
  finalFocus,
  nestedPopoverSlot,
}: MarkupPopoverContentProps) {
  const { targetType, targetId, source } = target
  const adapter = useContentExplorerAdapter()
  // Part of the query key, the sound key and the supply scope, so the same word reached from two
  // sources is kept apart in all three.
  const sourceKey = markupSourceKey(source)
  // Nothing is fetched while the popover is closed. With a stale time of zero, cached content is
  // shown at once and fetched again on the next mount or opening. The request must stay covered by
  // the key: type, id and source all appear in both.
  const {
    data: content,
    error,
    refetch,
  } = useQuery({
    queryKey: queryKeys.markupPopoverRequest(targetType, targetId, sourceKey),
    queryFn: quotaAwareQueryFn(() => adapter.fetchContent({ targetType, targetId, source }), {
      deferralOf: withheldPart,
    }),
    enabled: open,
    // The reads behind it have caches, retries and notices of their own.
    staleTime: 0,
    retry: false,
    meta: { errorHandledLocally: true },
  })

  // The content may still be undefined here. From this point on, use the type and id of the
  // subject for what is shown; the target's own values serve the request and the sound key.
  const subject = describeSubject(target, content)
  const { type, id, title, phonetic, meaning, audioUrl } = subject
  // At most one of these two is set, and neither before the content arrives. That is why the
  // root's type label and its docked entry appear only after loading.
  const word = content?.kind === 'word' ? content.data : undefined
  const root = content?.kind === 'root' ? content.data : undefined
  // Goes to three places that must agree: the links inside, the prefetch demands and the entry to
  // the deep view of a root.
  const bookId = chainContextBook(source, content)
  // The sound hook has to know whether the content has arrived, as the audio address may come with
  // it. It also gets refetch. Its soundKey is the React key of the audio button, so a new key
  // mounts a fresh button.
  const { soundKey, speaker, read } = usePopoverSound({
    open,
    contentKey: [targetType, targetId, sourceKey].join(':'),
    hasArrived: content !== undefined,
    audioUrl,
    refetch,
  })
  // Only words ask for content ahead of time; for a root the hook is still called, as hooks must
  // be, but disabled. The demands are built on each render, with the word undefined until it has
  // loaded.
  useContentSupplyDemands({
    scope: ['markup-popover', type, id, sourceKey].join(':'),
    demands: popoverPrefetchDemands({
      targetType: type,
      targetId: id,
      source,
      chainContextBookId: bookId,
      word,
    }),
    enabled: type === 'word',
  })

  // Anything that isn't a word is treated as a root by the shell and the body. Without an audio
  // address there is neither a button nor a read handler. The menu gets the vocabulary id, and for
  // words the content book, only after loading, so it has to cope with undefined. A retry calls
  // the same refetch as the query above.
  return (
    <SessionWordReadProvider value={target.sessionWordRead}>
      <CapturedMarkContextProvider captured={target.markEntry}>
        <MarkupPopoverLayerContext value={layer}>
          <ChainContextBookProvider bookId={bookId}>
            <ExampleScopeBookProvider bookId={target.exampleScopeBookId}>
              <MarkupPopoverShell
                {...{ layer, anchor, title, phonetic, meaning, breadcrumb, onBack, limitHintVisible }}
                {...{ finalFocus, nestedPopoverSlot }}
                side={positionSide}
                align={positionAlign}
                kind={type === 'word' ? type : 'root'}
                titleAccessory={root && <RootTypeLabel rootType={root.root_type} />}
                noteTarget={noteOfSubject(subject, source, content)}
                audioAction={
                  audioUrl && (
                    <WordAudioButton
                      key={soundKey}
                      {...speaker}
                      density="action"
                      audioUrl={audioUrl}
                      ariaLabel={`播放${title}的发音`}
                    />
                  )
                }
                onRead={audioUrl ? read : undefined}
                renderMenu={(renderMenu) =>
                  adapter.renderActionMenu(
                    {
                      targetType: type,
                      targetId: id,
                      title,
                      source,
                      vocabularyId: content?.data.vocabulary_id,
                      contentBookId: word?.content_book_id,
                      closePopover: onCloseAll,
                    },
                    renderMenu,
                  )
                }
                onClose={() => onOpenChange(false)}
                dockedEntry={root && adapter.renderRootDeepEntry(root, bookId)}
              >
                <MarkupPopoverBody
                  kind={type === 'word' ? type : 'root'}
                  content={content}
                  failure={error}
                  onRetry={() => void refetch()}
                />
              </MarkupPopoverShell>
            </ExampleScopeBookProvider>
          </ChainContextBookProvider>
        </MarkupPopoverLayerContext>
      </CapturedMarkContextProvider>
    </SessionWordReadProvider>
  )
}
