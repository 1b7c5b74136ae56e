import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import { WordDetailSectionsSkeleton } from '@/ui/word/detail/detail-skeletons'
import { sessionTitleRowClass, type TitlePhase, wordTitleClass } from './word-title'

interface WordCardSkeletonProps {
  /** Draws the title, too, as it looks in this phase. */
  readonly topic?: TitlePhase
}

/** Has the shape of a card's header while its word is on the way. */
export function WordCardSkeleton({ topic }: WordCardSkeletonProps) {
  return (
    <div aria-hidden className="flex w-full flex-col items-center gap-2">
      {topic && (
        <div className={sessionTitleRowClass}>
          <div data-phase={topic} className={wordTitleClass('session')}>
            <SkeletonInline sample="example" />
          </div>
        </div>
      )}
      {topic !== 'recall' && (
        <div className="flex items-center gap-1">
          <Skeleton className="size-control-sm" />
          <SkeletonText className="w-20" />
        </div>
      )}
    </div>
  )
}

export const WordCardBodySkeleton = () => <WordDetailSectionsSkeleton className="text-start" />
