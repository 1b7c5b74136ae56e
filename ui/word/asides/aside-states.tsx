/*
 * Supplies what an aside shows when it has no content: a block that chooses between loading,
 * failure and an empty text, a block that is loading throughout, and two compact panels built on
 * ContentAside. While loading, the blocks claim the full body of the panel around them; outside a
 * panel the claim has no effect.
 */
import type { ReactNode } from 'react'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { Empty } from '@/ui/kit/feedback/Empty'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { useAsideBodyFill } from './aside-context'
import { type AsideSurface, ContentAside } from './ContentAside'

const threeLines = <SkeletonText lines={3} lastLineClassName="w-3/5" className="text-reading" />

interface AsidePanelStateBlockProps {
  readonly title: string
  readonly emptyText: string
  readonly isLoading: boolean
  readonly error?: unknown
  readonly onRetry?: (() => unknown) | undefined
}

/** Stands in a panel that has nothing to show, and says why. */
export function AsidePanelStateBlock({
  title,
  emptyText,
  isLoading,
  error,
  onRetry,
}: AsidePanelStateBlockProps) {
  // Called in each render with the flag, as hooks must be; the claim ends when loading does.
  useAsideBodyFill(isLoading)
  // Both null and undefined mean that nothing failed; any other value counts as a failure, even an
  // empty string.
  const failure = error === undefined || error === null ? null : normalizeError(error)
  // An unknown error gets no detail, only the general message. isEmpty is constant because this
  // block never has content of its own to show.
  return (
    <QueryBlock
      state={{
        isLoading,
        isError: failure !== null,
        errorMessage: `${title}加载失败`,
        errorDetail: failure?.code === 'UNKNOWN_ERROR' ? undefined : failure?.userMessage,
        retry: onRetry,
      }}
      isEmpty
      emptyFallback={<Empty variant="compact" title={emptyText} />}
      loadingFallback={threeLines}
      loadingLabel={`${title}加载中`}
    />
  )
}

export function AsideLoadingBlock({ title }: { readonly title: string }) {
  useAsideBodyFill(true)
  return (
    <div role="status" aria-label={`${title}加载中`}>
      {threeLines}
    </div>
  )
}

interface EmptyAsideProps {
  readonly title: string
  readonly titleHoverAction?: ReactNode
  readonly surface?: AsideSurface
}

interface LoadingAsideProps extends EmptyAsideProps {
  readonly titleContent?: ReactNode
}

/**
 * Density comes after the spread, so the props can't override it.
 */
export const EmptyAside = (props: EmptyAsideProps) => <ContentAside {...props} density="compact" />

export const LoadingAside = (props: LoadingAsideProps) => (
  <ContentAside {...props} density="compact">
    <AsideLoadingBlock title={props.title} />
  </ContentAside>
)
