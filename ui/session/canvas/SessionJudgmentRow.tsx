import type { ReactNode } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentFeedback } from './judgment-feedback'
import type { JudgmentGrade, JudgmentLabels } from './judgment-grades'

export interface SessionJudgmentRowProps {
  readonly judgmentLabels?: JudgmentLabels | undefined
  readonly grades?: readonly JudgmentGrade[] | undefined
  readonly showKeyboardBadges?: boolean
  readonly activeJudgment?: Judgment | null | undefined
  readonly confirmation?: JudgmentFeedback | null | undefined
  readonly disabled?: boolean
  readonly onRecognized: () => void
  readonly onFuzzy: () => void
  readonly onNotRecognized: () => void
}

/** The grades of a word side by side. */
export function SessionJudgmentRow(_: SessionJudgmentRowProps): ReactNode {
  return 'NOT BUILT'
}
