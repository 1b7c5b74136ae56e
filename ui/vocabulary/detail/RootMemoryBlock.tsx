/*
 * Fetches a root and shows its memory text under a heading, with a skeleton while loading and a
 * retry on failure.
 */
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { RootCompactContent } from '@/ui/roots/family/RootCompactContent'
import { RootMemorySkeleton } from '@/ui/roots/family/RootMemorySkeleton'
import { DetailSubsection } from './DetailSubsection'
import { type EntryRoot, useRootOfEntry } from './root-of-entry'

/**
 * Shared by the skeleton and the loaded block, so the heading stays the same when the text
 * arrives.
 */
const title = '记忆方法'
const failureMessage = '记忆内容加载失败'

/** What helps to remember a root, where there is something. */
export function RootMemoryBlock({ root }: { readonly root: EntryRoot }) {
  const { data, error, isPending, isFetching, refetch } = useRootOfEntry(root)
  // A loaded root without memory text draws nothing, not even the heading. Without data the block
  // goes on, to show loading or failure.
  if (data && !data.memory_method) return null
  // The error state goes by missing data, not by the error, so a refetch that fails leaves the
  // loaded text on screen.
  return (
    <QueryBlock
      state={{ isLoading: isPending, isError: !data, errorMessage: failureMessage }}
      data={data}
      loadingLabel="记忆内容加载中"
      loadingFallback={
        <DetailSubsection title={title}>
          <RootMemorySkeleton />
        </DetailSubsection>
      }
      errorFallback={renderBlockedStateFallback(
        error,
        <InlineFeedback message={failureMessage} onAction={refetch} actionPending={isFetching} />,
      )}
    >
      {(root) => (
        <DetailSubsection title={title}>
          <RootCompactContent root={root} />
        </DetailSubsection>
      )}
    </QueryBlock>
  )
}
