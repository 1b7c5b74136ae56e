import { useEffect, useEffectEvent, useRef } from 'react'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { WordTableCompactSkeleton } from '@/ui/word/table/WordTableCompactSkeleton'

/** How near the end of the list comes before more is asked for. */
const AHEAD = '160px 0px'

interface VocabularyListFooterProps {
  /** What scrolls the list. */
  readonly viewport: HTMLElement | null
  readonly isBusy: boolean
  readonly hasFailed: boolean
  readonly onLoadMore: () => void
  readonly onRetry: () => void
}

/** The end of a list that goes on: it asks for more when it comes near. */
export function VocabularyListFooter({
  viewport,
  isBusy,
  hasFailed,
  onLoadMore,
  onRetry,
}: VocabularyListFooterProps) {
  const endRef = useRef<HTMLDivElement>(null)
  const loadMore = useEffectEvent(onLoadMore)
  const isPaused = isBusy || hasFailed
  useEffect(() => {
    const end = endRef.current
    if (!end || !viewport || isPaused) return
    // A new observer tells at once where the end is now, after the rows that came last.
    const observer = new IntersectionObserver((moves) => moves.at(-1)?.isIntersecting && loadMore(), {
      root: viewport,
      rootMargin: AHEAD,
    })
    observer.observe(end)
    return () => observer.disconnect()
  }, [viewport, isPaused])
  return (
    <div className="px-4">
      <div ref={endRef} className="h-px" />
      {hasFailed ? (
        <InlineFeedback message="继续加载生词失败" onAction={onRetry} className="py-3" />
      ) : (
        <WordTableCompactSkeleton />
      )}
    </div>
  )
}
