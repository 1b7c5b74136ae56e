/*
 * Draws the given grades as equal columns of buttons and sends a press to the callback that
 * belongs to the grade. A confirmation turns the same row into a display: the row becomes inert,
 * hints and the pressed state go, the confirmed grade receives the feedback and the others are
 * dimmed. The component keeps no state, so its caller decides when a confirmation begins and ends.
 */
import { catalogChordByKey } from '@/shared/contracts/keys/catalog'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { JudgmentButton } from './JudgmentButton'
import type { JudgmentFeedback } from './judgment-feedback'
import { type JudgmentGrade, type JudgmentLabels, judgmentGrades } from './judgment-grades'
import { sessionActionWidthClass } from './nav-row-layout'

export interface SessionJudgmentRowProps {
  /**
   * Used only to build the default of `grades`; a caller that passes its own `grades` has to put
   * the labels in there.
   */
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

/** The grades of a word side by side. While a judgment is confirmed, they only show which one it was. */
export function SessionJudgmentRow({
  judgmentLabels,
  grades = judgmentGrades('three', judgmentLabels),
  showKeyboardBadges = false,
  activeJudgment = null,
  confirmation = null,
  disabled = false,
  onRecognized,
  onFuzzy,
  onNotRecognized,
}: SessionJudgmentRowProps) {
  // While this is true, `disabled` is passed on as false: `inert` on the row already keeps pointer
  // and focus away.
  const isConfirming = confirmation !== null
  // Keyed by the whole of `Judgment`, so that a new judgment without a callback fails the type
  // check.
  const actions: Readonly<Record<Judgment, () => void>> = {
    recognized: onRecognized,
    fuzzy: onFuzzy,
    unknown: onNotRecognized,
  }
  return (
    <div
      data-slot="session-judgment-row"
      inert={isConfirming}
      className={mergeClassNames(
        'grid auto-cols-fr grid-flow-col gap-2 @max-[290px]:[&_svg]:hidden',
        sessionActionWidthClass,
      )}
    >
      {grades.map(({ key, value, label }) => (
        <JudgmentButton
          key={value}
          value={value}
          label={label}
          chord={showKeyboardBadges ? catalogChordByKey('session.judge', key) : undefined}
          hintSuppressed={isConfirming}
          pressed={activeJudgment && !isConfirming ? value === activeJudgment : undefined}
          disabled={disabled && !isConfirming}
          onClick={actions[value]}
          confirmed={confirmation?.kind === value ? confirmation : null}
          dimmed={isConfirming && confirmation.kind !== value}
        />
      ))}
    </div>
  )
}
