import type { ReactNode } from 'react'
import type { JudgmentFeedback } from './judgment-feedback'
import type { SessionJudgmentRowProps } from './SessionJudgmentRow'
import type { RejudgeState, ShelfControlState } from './shelf-states'

interface SessionActionShelfProps
  extends Pick<
    SessionJudgmentRowProps,
    'judgmentLabels' | 'grades' | 'showKeyboardBadges' | 'onRecognized' | 'onFuzzy' | 'onNotRecognized'
  > {
  readonly judge: ShelfControlState
  readonly next: ShelfControlState
  readonly prev: ShelfControlState
  readonly isLastWord?: boolean
  readonly actionMode?: 'judge' | 'seen'
  /** Only where words are judged. */
  readonly rejudge?: RejudgeState | undefined
  readonly confirmation?: JudgmentFeedback | null
  readonly settledConfirmationSeq?: number | null
  readonly onPrev: () => void
  readonly onNext: () => void
  readonly emphasized?: boolean
}

/** What a learner can do with the word in front. */
export function SessionActionShelf(_: SessionActionShelfProps): ReactNode {
  return 'NOT BUILT'
}
