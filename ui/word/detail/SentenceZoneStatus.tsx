/*
 * Chooses between a skeleton that is also announced to screen readers, a failure that can offer a
 * retry, and a plain explanation, depending on the status.
 */
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'

interface SentenceZoneStatusProps {
  readonly status: string | undefined
  /** What is missing: "例句". */
  readonly zoneLabel: string
  /**
   * Used for the `error` status alone; the other states offer no action.
   */
  readonly onRetry?: (() => void) | undefined
  readonly isRetrying?: boolean
}

/** Stands in the place of sentences that are not there, and says why. */
export function SentenceZoneStatus({
  status,
  zoneLabel,
  onRetry,
  isRetrying = false,
}: SentenceZoneStatusProps) {
  switch (status) {
    case 'loading':
      return (
        <div role="status">
          <span className="sr-only">{zoneLabel}加载中…</span>
          <SkeletonText lines={3} lastLineClassName="w-3/5" className="text-reading" />
        </div>
      )
    case 'error':
      return <InlineFeedback message={`${zoneLabel}加载失败`} onAction={onRetry} actionPending={isRetrying} />
    case 'context_missing':
      return <p className="text-body text-muted-foreground">未能确定该词的词书来源，{zoneLabel}暂不可用。</p>
    // An undefined or unlisted status draws nothing, so a caller may pass on whatever it has.
    default:
      return null
  }
}
