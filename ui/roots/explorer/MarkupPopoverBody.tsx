/*
 * Chooses what the body of a link's popover shows: the content, a loading skeleton or an
 * explanation of the failure. Words are rendered here, while roots and notices about quota or
 * access come from the content explorer adapter. Either kind is wrapped in a source provider that
 * tells the links inside where they stand.
 */
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { Button } from '@/ui/kit/buttons/Button'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { WordDetailSectionsSkeleton } from '@/ui/word/detail/detail-skeletons'
import { type ExploredContent, useContentExplorerAdapter } from '@/ui/word/links/content-explorer'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import { MarkupPopoverWordContent } from './MarkupPopoverWordContent'
import { withheldPart } from './popover-subject'

interface MarkupPopoverBodyProps {
  /**
   * Known before the content is, so that the skeleton can suit it.
   */
  readonly kind: ExploredContent['kind']
  /**
   * Undefined while loading and after a load that brought nothing.
   */
  readonly content: ExploredContent | undefined
  /** Why there is no content. */
  readonly failure: unknown
  readonly onRetry: () => void
}

export function MarkupPopoverBody({ kind, content, failure, onRetry }: MarkupPopoverBodyProps) {
  const adapter = useContentExplorerAdapter()
  // Content comes first: when a later fetch fails, what is already there stays on show. Without
  // content, a failure is explained, and no failure means that the load is still running.
  if (!content) return failure ? <LoadFailure failure={failure} onRetry={onRetry} /> : <Loading kind={kind} />
  // A part may be held back by a quota while the rest has arrived. The notice then stands above
  // the content and doesn't replace it.
  const deferral = withheldPart(content)
  return (
    <div className="flex flex-col gap-section">
      {deferral && adapter.renderQuotaBlocked(contentQuotaError(deferral))}
      {content.kind === 'word' ? (
        <MarkupSourceProvider source={{ type: 'word', id: content.data.id, field: 'memory_markup' }}>
          <MarkupPopoverWordContent word={content.data} />
        </MarkupSourceProvider>
      ) : (
        <MarkupSourceProvider source={{ type: 'root', id: content.data.id, field: 'root_family_section' }}>
          {adapter.renderRootCompactContent(content.data)}
        </MarkupSourceProvider>
      )}
    </div>
  )
}

function Loading({ kind }: Pick<MarkupPopoverBodyProps, 'kind'>) {
  return (
    <div role="status">
      <span className="sr-only">内容加载中…</span>
      {kind === 'word' ? (
        <WordDetailSectionsSkeleton />
      ) : (
        <SkeletonText lines={4} lastLineClassName="w-3/5" className="text-reading" />
      )}
    </div>
  )
}

function LoadFailure({ failure, onRetry }: Pick<MarkupPopoverBodyProps, 'failure' | 'onRetry'>) {
  // The adapter is asked first. When it has an explanation for blocked access, that is shown with
  // a retry button; otherwise the general message below is used.
  const explanation = useContentExplorerAdapter().renderAccessBlocked(failure)
  if (explanation) {
    return (
      <div className="flex flex-col items-start gap-4">
        {explanation}
        <Button variant="outline" onClick={onRetry}>
          重试
        </Button>
      </div>
    )
  }
  const { code, userMessage } = normalizeError(failure)
  // The message of an unknown error is left out. For other errors it follows the general sentence
  // after a comma.
  const reason = code === ERROR_CODES.UNKNOWN_ERROR ? '' : `，${userMessage}`
  return <InlineFeedback message={`内容加载失败${reason}`} onAction={onRetry} />
}
