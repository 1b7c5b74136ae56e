import type { ReactNode } from 'react'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import { blockedStateForCode, isBlockedStateCode } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { EmptyPanel } from '@/ui/kit/feedback/EmptyPanel'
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
  const failure = error ? normalizeError(error) : null
  return (
    <div className="flex size-full items-center justify-center p-6">
      <QueryBlock
        loadingLabel="加载中"
        loadingFallback={<span />}
        state={{
          isLoading: !failure,
          isError: failure !== null,
          errorMessage: failure?.userMessage ?? '',
          retry,
        }}
        errorFallback={
          failure && isBlockedStateCode(failure.code) ? <BlockedGate code={failure.code} /> : undefined
        }
      />
    </div>
  )
}

function BlockedGate({ code }: { readonly code: string }) {
  const state = blockedStateForCode(code)
  return (
    state && (
      <EmptyPanel
        icon={LockIcon}
        title={state.title}
        fill
        action={
          <BlockedStateBlock
            state={state}
            showTitle={false}
            onSelectBook={() => useBookSelectionStore.getState().setStageOpen(true)}
          />
        }
      />
    )
  )
}
