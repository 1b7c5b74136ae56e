import type { ReactNode } from 'react'
import { createClientFailure } from '@/shared/contracts/failures/client-failures'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { useNetworkStatus } from '@/ui/core/connectivity/network-status'
import { type NormalizedError, normalizeError } from '@/ui/core/failures/normalize-error'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import { blockedStateForError, isBlockedStateCode } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { EmptyPanel } from '@/ui/kit/feedback/EmptyPanel'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { LockIcon } from '@/ui/kit/icons/icons'
import { useReviewRouteGate } from './use-review-route-gate'

interface ReviewRouteGateProps {
  readonly bookId: string
  readonly enabled?: boolean
  /** A function is given the way to say that something was refused because reviewing is locked. */
  readonly children: ReactNode | ((onReviewLocked: (error: unknown) => boolean) => ReactNode)
}

/** Keeps pages of the review side closed while the book has not unlocked it. */
export function ReviewRouteGate({ bookId, enabled = true, children }: ReviewRouteGateProps) {
  const { ready, error, retry, onReviewLocked } = useReviewRouteGate(bookId, enabled)
  if (ready) return typeof children === 'function' ? children(onReviewLocked) : children
  return <ShutGate error={error} retry={retry} />
}

/** Without an answer the network may be to blame, of which the learner hears before the read fails. */
function ShutGate({ error, retry }: Pick<ReturnType<typeof useReviewRouteGate>, 'error' | 'retry'>) {
  const { isOnline } = useNetworkStatus({ enabled: !error })
  const cause = error ?? (isOnline ? null : createClientFailure('offline'))
  const failure = cause ? normalizeError(cause) : null
  return (
    <QueryBlock
      loadingLabel="加载中"
      // The page behind it has a placeholder of its own, and mostly opens before one could be made out.
      loadingFallback={<span />}
      state={{ isLoading: !failure, isError: failure !== null, errorMessage: '' }}
      errorFallback={failure && <ClosedGate failure={failure} retry={retry} />}
    />
  )
}

interface ClosedGateProps {
  readonly failure: NormalizedError
  readonly retry: () => void
}

function ClosedGate({ failure, retry }: ClosedGateProps) {
  const state = isBlockedStateCode(failure.code) ? blockedStateForError(failure) : null
  if (!state) {
    return (
      <div className="flex h-full items-center justify-center p-inset-page">
        <InlineFeedback message={failure.userMessage} onAction={retry} />
      </div>
    )
  }
  return (
    <EmptyPanel
      icon={LockIcon}
      title={state.title}
      fill
      action={
        <BlockedStateBlock
          state={state}
          showTitle={false}
          surface="panel"
          onSelectBook={() => useBookSelectionStore.getState().setStageOpen(true)}
        />
      }
    />
  )
}
