/*
 * Chooses what stands in the place of the progress figures from the state of one query. Missing
 * data leads to a skeleton or a retry, and data that is there goes through latestJudgmentBlock,
 * whose kind decides between figures, a notice and nothing. The skeleton is exported, so it can
 * also stand in before there is a query to ask.
 */
import type { ReactNode } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { isSuperseded } from '@/ui/core/books/active-book-scope'
import type { useLatestJudgmentProgress } from '@/ui/core/books/latest-judgment'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { joinSceneReason, meaningfulReason } from '@/ui/core/failures/scene-reason'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import { JudgmentFigures } from './JudgmentFigures'
import { latestJudgmentBlock } from './latest-judgment-block'

interface LatestJudgmentProps {
  readonly judgment: ReturnType<typeof useLatestJudgmentProgress>
  readonly side: Side
}

/** How far the book has come on one side, or why that can't be told. */
export function LatestJudgment({ judgment, side }: LatestJudgmentProps): ReactNode {
  const { data, error, isFetching, refetch } = judgment
  // Data is asked for before the error, so a refetch that fails while earlier data is held keeps
  // the figures on the page.
  if (!data) {
    // A superseded error counts as still loading, so it brings up no failure message.
    if (!error || isSuperseded(error)) return <LatestJudgmentSkeleton />
    const reason = meaningfulReason(normalizeError(error).userMessage)
    return (
      <InlineFeedback
        message={joinSceneReason('最近判断进度加载失败', reason)}
        onAction={refetch}
        actionPending={isFetching}
      />
    )
  }
  if (!data.available) return <Empty variant="compact" title="开始学习后显示本书已学进度" />
  const block = latestJudgmentBlock(data, side)
  switch (block.kind) {
    case 'block':
      return <JudgmentFigures block={block} />
    // The numbers arrived but don't agree with each other, so a refetch is offered instead of a
    // bar that would mislead.
    case 'inconsistent':
      return (
        <InlineFeedback
          message="进度数字暂时对不上，稍后刷新再看"
          onAction={refetch}
          actionPending={isFetching}
        />
      )
    case 'unsupported':
      return null
  }
}

export function LatestJudgmentSkeleton() {
  // The rows repeat the classes of JudgmentFigures, and the samples have the shape of its texts,
  // so little moves when the figures arrive. The spoken status stands outside the shell.
  return (
    <>
      <span role="status" className="sr-only">
        最近判断进度加载中
      </span>
      <SkeletonShell className="contents">
        <p className="text-l0">
          <SkeletonInline sample="120 / 720" />
        </p>
        <p className="col-span-full text-body">
          <SkeletonInline sample="本书已学 16%" />
        </p>
        <div className="col-span-full py-2">
          <Skeleton className="h-2 rounded-full" />
        </div>
      </SkeletonShell>
    </>
  )
}
