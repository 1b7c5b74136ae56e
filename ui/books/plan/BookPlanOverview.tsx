/*
 * Lays out the head of the plan page: the cover of the book, its latest judgment and the switch
 * between the study and review sides. It keeps no state; the side comes in as a prop and a change
 * goes out through onSideChange. Two kinds of waiting are told apart, one for the judgment and one
 * for the switch.
 */
import type { Book } from '@/shared/contracts/books/book'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { useLatestJudgmentProgress } from '@/ui/core/books/latest-judgment'
import { SegmentedControl } from '@/ui/kit/fields/SegmentedControl'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { BOOK_COVER_SIZE, BookCoverButton } from './BookCoverButton'
import { LatestJudgment, LatestJudgmentSkeleton } from './LatestJudgment'
import type { SideStatus } from './plan-side'

interface BookPlanOverviewProps {
  /** Undefined until it is known which one is studied. */
  readonly book: Book | null | undefined
  readonly side: Side
  readonly sideStatus: SideStatus
  /** Nobody can tell yet where the other side leads. */
  readonly isLoading: boolean
  readonly judgment: ReturnType<typeof useLatestJudgmentProgress>
  readonly onSideChange: (side: Side) => void
}

/** The book, how far it has come, and the way to the other side of its plan. */
export function BookPlanOverview({
  book,
  side,
  sideStatus,
  isLoading,
  judgment,
  onSideChange,
}: BookPlanOverviewProps) {
  // Concerns the judgment only. The switch waits on isLoading, so either can be ready before the
  // other.
  const isPending = book === undefined || sideStatus === 'pending'
  // Built once, so that the covered and the plain branch below show the same control.
  const sideSwitch = (
    <SegmentedControl<Side>
      ariaLabel="词书计划阶段"
      options={[
        { value: 'study', label: '学习阶段' },
        { value: 'review', label: '复习阶段' },
      ]}
      value={side}
      onValueChange={onSideChange}
    />
  )
  // An undefined book gives a skeleton of the cover's own size, so the row does not jump when the
  // book arrives. A null book leaves the cover button alone, with no judgment or switch, and so
  // does a side whose status is unknown.
  return (
    <div className="flex items-center gap-6">
      {book === undefined ? <Skeleton style={BOOK_COVER_SIZE} /> : <BookCoverButton book={book} />}
      {book !== null && sideStatus !== 'unknown' && (
        <div className="grid min-w-0 flex-1 grid-cols-[minmax(0,1fr)_auto] items-center gap-x-6 gap-y-1">
          {isPending ? <LatestJudgmentSkeleton /> : <LatestJudgment judgment={judgment} side={side} />}
          <div className="col-start-2 row-start-1">
            {isLoading ? <SkeletonCover>{sideSwitch}</SkeletonCover> : sideSwitch}
          </div>
        </div>
      )}
    </div>
  )
}
