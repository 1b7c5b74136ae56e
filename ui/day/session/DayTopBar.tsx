/*
 * Wraps the session's top bar for a Day and spares it from being drawn with each change around it.
 * memo compares props shallowly, so the caller has to hand in the same words, progress and onExit
 * while nothing about them has changed.
 */
import { memo } from 'react'
import type { ReviewRound, Side } from '@/shared/contracts/learning/enumerations'
import { ReviewRoundDetailPopover } from '@/ui/day/rounds/ReviewRoundDetailPopover'
import { SessionTopBar, type SessionTopBarWord } from '@/ui/session/screen/SessionTopBar'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'

interface DayTopBarProps {
  readonly side: Side
  readonly progress: SessionProgress
  readonly words: readonly SessionTopBarWord[]
  readonly round: ReviewRound | null | undefined
  readonly r5Seconds: number
  readonly onExit: () => void
}

/** Drawn anew only when the learner has come further: it holds every word of the Day. */
export const DayTopBar = memo(function DayTopBar(props: DayTopBarProps) {
  const { side, progress, words, round, r5Seconds, onExit } = props
  // On the study side the round label is null and the popover is not rendered, whatever round was
  // handed in.
  const isReview = side === 'review'
  return (
    <SessionTopBar
      entry={`planned-${side}`}
      side={side}
      progress={progress}
      sessionWords={words}
      roundLabel={isReview ? round : null}
      actions={isReview && <ReviewRoundDetailPopover currentRound={round} r5Seconds={r5Seconds} />}
      onExit={onExit}
    />
  )
})
