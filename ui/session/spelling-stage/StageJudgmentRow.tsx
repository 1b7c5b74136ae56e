/*
 * Narrows the session's judgment row to what the stage needs: its three callbacks become one
 * onJudge that is given the judgment.
 */
import { memo } from 'react'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentGrade } from '@/ui/session/canvas/judgment-grades'
import { SessionJudgmentRow } from '@/ui/session/canvas/SessionJudgmentRow'

interface StageJudgmentRowProps {
  readonly grades: readonly JudgmentGrade[]
  readonly current?: Judgment | null
  /** Keeps its place until the word is typed. */
  readonly isAwaited?: boolean
  /** The same one in every render. */
  readonly onJudge: (judgment: Judgment) => void
}

/**
 * The memo compares props by identity, so a new grades array draws the row again even if its
 * content is the same.
 */
export const StageJudgmentRow = memo(function StageJudgmentRow(props: StageJudgmentRowProps) {
  // While awaited the row is invisible but still laid out, so nothing shifts when it appears, and
  // it is disabled as well.
  const { grades, current, isAwaited = false, onJudge } = props
  return (
    <div className={isAwaited ? 'invisible' : undefined}>
      <SessionJudgmentRow
        grades={grades}
        showKeyboardBadges
        activeJudgment={current}
        disabled={isAwaited}
        onRecognized={() => onJudge('recognized')}
        onFuzzy={() => onJudge('fuzzy')}
        onNotRecognized={() => onJudge('unknown')}
      />
    </div>
  )
})
